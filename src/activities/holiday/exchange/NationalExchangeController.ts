/*
 * Binds the shared exchange controller to each holiday by a row and a manager. The hub's pages
 * take the same pair from the class's `copy`, so they read what this controller fills.
 */
import { forCopy } from '#core/lib/forCopy';
import { DOUBLE_TWELVE_EXCHANGE, NATIONAL_EXCHANGE } from './ExchangeConst';
import { NationalExchangeBaseController } from './NationalExchangeBaseController';
import { DoubleTwelveExchangeManager, NationalExchangeManager } from './NationalExchangeManager';

export class NationalExchangeController extends forCopy(NationalExchangeBaseController, {
  ...NATIONAL_EXCHANGE,
  Manager: NationalExchangeManager,
}) {}
export class DoubleTwelveExchangeController extends forCopy(NationalExchangeBaseController, {
  ...DOUBLE_TWELVE_EXCHANGE,
  Manager: DoubleTwelveExchangeManager,
}) {}
