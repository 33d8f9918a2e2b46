/*
 * Makes the login managers of the two holidays, each with its own row and hub.
 */
import { forCopy } from '#core/lib/forCopy';
import { DoubleTwelveYunYingActManager, NationalYunYingActManager } from '../NationalYunYingActManager';
import { DOUBLE_TWELVE_LOGIN, NATIONAL_LOGIN } from './LoginConst';
import { NationalLoginBaseManager } from './NationalLoginBaseManager';

export class NationalLoginManager extends forCopy(NationalLoginBaseManager, {
  ...NATIONAL_LOGIN,
  // A function, so the hub's manager is looked up when `checkBubble` runs and not while the
  // modules load.
  hub: () => NationalYunYingActManager.getInstance(),
}) {}
export class DoubleTwelveLoginManager extends forCopy(NationalLoginBaseManager, {
  ...DOUBLE_TWELVE_LOGIN,
  hub: () => DoubleTwelveYunYingActManager.getInstance(),
}) {}
