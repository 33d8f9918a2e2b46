/*
 * Makes the login controllers of the two holidays from one base class, pairing each row of
 * messages with the manager that keeps that holiday's days.
 */
import { forCopy } from '#core/lib/forCopy';
import { DOUBLE_TWELVE_LOGIN, NATIONAL_LOGIN } from './LoginConst';
import { NationalLoginBaseController } from './NationalLoginBaseController';
import { DoubleTwelveLoginManager, NationalLoginManager } from './NationalLoginManager';

export class NationalLoginController extends forCopy(NationalLoginBaseController, {
  ...NATIONAL_LOGIN,
  Manager: NationalLoginManager,
}) {}
export class DoubleTwelveLoginController extends forCopy(NationalLoginBaseController, {
  ...DOUBLE_TWELVE_LOGIN,
  Manager: DoubleTwelveLoginManager,
}) {}
