/*
 * Makes the managers of the tier activities by binding `TierBaseManager` to a row and, for those
 * that belong to a hub, to the hub that shows their red dot. Each class is a type of its own, so
 * the sums and tiers of two activities stay apart even where their rows share messages.
 */
import { forCopy } from '#core/lib/forCopy';
import { DoubleTwelveYunYingActManager, NationalYunYingActManager } from '../holiday/NationalYunYingActManager';
import { OperationActivityManager } from '../operation/OperationActivityManager';
import { TierBaseManager } from './TierBaseManager';
import * as row from './TierConst';

/**
 * The hub is fetched by a function at each use, so loading this module does not ask for an
 * instance.
 */
const operation = { hub: () => OperationActivityManager.getInstance() };
const national = { hub: () => NationalYunYingActManager.getInstance() };
const doubleTwelve = { hub: () => DoubleTwelveYunYingActManager.getInstance() };

/**
 * It has no hub, so `checkBubble` sets no flag here and just returns its result.
 */
export class DailyPayManager extends forCopy(TierBaseManager, row.DAILY_PAY) {}
export class NationalDailyPayManager extends forCopy(TierBaseManager, { ...row.NATIONAL_DAILY_PAY, ...national }) {}
export class DoubleTwelveDailyPayManager extends forCopy(TierBaseManager, {
  ...row.DOUBLE_TWELVE_DAILY_PAY,
  ...doubleTwelve,
}) {}

export class TotalPayManager extends forCopy(TierBaseManager, { ...row.TOTAL_PAY, ...operation }) {}
export class NationalTotalPayManager extends forCopy(TierBaseManager, { ...row.NATIONAL_TOTAL_PAY, ...national }) {}
export class DoubleTwelveTotalPayManager extends forCopy(TierBaseManager, {
  ...row.DOUBLE_TWELVE_TOTAL_PAY,
  ...doubleTwelve,
}) {}

export class TotalConsumeManager extends forCopy(TierBaseManager, { ...row.TOTAL_CONSUME, ...operation }) {}
export class NationalTotalConsumeManager extends forCopy(TierBaseManager, {
  ...row.NATIONAL_TOTAL_CONSUME,
  ...national,
}) {}
export class DoubleTwelveTotalConsumeManager extends forCopy(TierBaseManager, {
  ...row.DOUBLE_TWELVE_TOTAL_CONSUME,
  ...doubleTwelve,
}) {}
