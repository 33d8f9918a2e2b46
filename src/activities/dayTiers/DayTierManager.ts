/*
 * Makes one manager class for each activity by joining its row to a hub. The hub is given as a
 * function, so its instance is looked up when asked for and not while these classes are being
 * defined.
 */
import { forCopy } from '#core/lib/forCopy';
import { DoubleTwelveYunYingActManager, NationalYunYingActManager } from '../holiday/NationalYunYingActManager';
import { OperationActivityManager } from '../operation/OperationActivityManager';
import { DayTierBaseManager } from './DayTierBaseManager';
import * as row from './DayTierConst';

export class TotalDayPayManager extends forCopy(DayTierBaseManager, {
  ...row.TOTAL_DAY_PAY,
  hub: () => OperationActivityManager.getInstance(),
}) {}
export class NationalTotalDayPayManager extends forCopy(DayTierBaseManager, {
  ...row.NATIONAL_TOTAL_DAY_PAY,
  hub: () => NationalYunYingActManager.getInstance(),
}) {}
export class DoubleTwelveTotalDayPayManager extends forCopy(DayTierBaseManager, {
  ...row.DOUBLE_TWELVE_TOTAL_DAY_PAY,
  hub: () => DoubleTwelveYunYingActManager.getInstance(),
}) {}
