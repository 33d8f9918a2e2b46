/*
 * Gives each holiday's exchange manager its row and the way to the hub whose dot it sets.
 */
import { forCopy } from '#core/lib/forCopy';
import { DoubleTwelveYunYingActManager, NationalYunYingActManager } from '../NationalYunYingActManager';
import { DOUBLE_TWELVE_EXCHANGE, NATIONAL_EXCHANGE } from './ExchangeConst';
import { NationalExchangeBaseManager } from './NationalExchangeBaseManager';

export class NationalExchangeManager extends forCopy(NationalExchangeBaseManager, {
  ...NATIONAL_EXCHANGE,
  // A function, so the hub's manager is fetched when a dot is set and not while the modules load.
  hub: () => NationalYunYingActManager.getInstance(),
}) {}
export class DoubleTwelveExchangeManager extends forCopy(NationalExchangeBaseManager, {
  ...DOUBLE_TWELVE_EXCHANGE,
  hub: () => DoubleTwelveYunYingActManager.getInstance(),
}) {}
