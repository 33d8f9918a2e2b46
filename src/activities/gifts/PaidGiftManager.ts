/*
 * Makes one manager class for each row of gifts, so that every sale keeps its own list and its own
 * listeners. The holiday ones also learn which hub shows their dot.
 */
import { forCopy } from '#core/lib/forCopy';
import { DoubleTwelveYunYingActManager, NationalYunYingActManager } from '../holiday/NationalYunYingActManager';
import { NationalGiftBaseManager } from './NationalGiftBaseManager';
import { PaidGiftBaseManager } from './PaidGiftBaseManager';
import * as row from './PaidGiftConst';

export class WeekGiftManager extends forCopy(PaidGiftBaseManager, row.WEEK_GIFT) {}
export class MonthGiftManager extends forCopy(PaidGiftBaseManager, row.MONTH_GIFT) {}
export class NationalGiftManager extends forCopy(NationalGiftBaseManager, {
  ...row.NATIONAL_GIFT,
  // A function, so that the hub's manager is fetched when the dot is set and not while this module
  // loads.
  hub: () => NationalYunYingActManager.getInstance(),
}) {}
export class DoubleTwelveGiftManager extends forCopy(NationalGiftBaseManager, {
  ...row.DOUBLE_TWELVE_GIFT,
  hub: () => DoubleTwelveYunYingActManager.getInstance(),
}) {}
