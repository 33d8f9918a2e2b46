/*
 * Binds the shared controller to three activities. Row and manager must belong to the same
 * activity: messages and event types come from the row, but the channel and the state come from
 * the manager.
 */
import { forCopy } from '#core/lib/forCopy';
import { DayTierBaseController } from './DayTierBaseController';
import * as row from './DayTierConst';
import * as manager from './DayTierManager';

export class TotalDayPayController extends forCopy(DayTierBaseController, {
  ...row.TOTAL_DAY_PAY,
  Manager: manager.TotalDayPayManager,
}) {}
export class NationalTotalDayPayController extends forCopy(DayTierBaseController, {
  ...row.NATIONAL_TOTAL_DAY_PAY,
  Manager: manager.NationalTotalDayPayManager,
}) {}
export class DoubleTwelveTotalDayPayController extends forCopy(DayTierBaseController, {
  ...row.DOUBLE_TWELVE_TOTAL_DAY_PAY,
  Manager: manager.DoubleTwelveTotalDayPayManager,
}) {}
