/*
 * Makes the controllers of the tier activities by binding `TierBaseController` to a row and a
 * manager; the classes add no code of their own. The row and the manager must belong to the same
 * activity: claims are heard under the row's event name on the manager's channel, and replies are
 * stored in that manager. A wrong pair would update one activity with the messages of another.
 */
import { forCopy } from '#core/lib/forCopy';
import { TierBaseController } from './TierBaseController';
import * as row from './TierConst';
import * as manager from './TierManager';

export class TotalPayController extends forCopy(TierBaseController, {
  ...row.TOTAL_PAY,
  Manager: manager.TotalPayManager,
}) {}
export class NationalTotalPayController extends forCopy(TierBaseController, {
  ...row.NATIONAL_TOTAL_PAY,
  Manager: manager.NationalTotalPayManager,
}) {}
export class DoubleTwelveTotalPayController extends forCopy(TierBaseController, {
  ...row.DOUBLE_TWELVE_TOTAL_PAY,
  Manager: manager.DoubleTwelveTotalPayManager,
}) {}

export class NationalDailyPayController extends forCopy(TierBaseController, {
  ...row.NATIONAL_DAILY_PAY,
  Manager: manager.NationalDailyPayManager,
}) {}
export class DoubleTwelveDailyPayController extends forCopy(TierBaseController, {
  ...row.DOUBLE_TWELVE_DAILY_PAY,
  Manager: manager.DoubleTwelveDailyPayManager,
}) {}

export class TotalConsumeController extends forCopy(TierBaseController, {
  ...row.TOTAL_CONSUME,
  Manager: manager.TotalConsumeManager,
}) {}
/**
 * It hears the same messages as `TotalConsumeController`; its event names and its manager keep the
 * two apart.
 */
export class NationalTotalConsumeController extends forCopy(TierBaseController, {
  ...row.NATIONAL_TOTAL_CONSUME,
  Manager: manager.NationalTotalConsumeManager,
}) {}
export class DoubleTwelveTotalConsumeController extends forCopy(TierBaseController, {
  ...row.DOUBLE_TWELVE_TOTAL_CONSUME,
  Manager: manager.DoubleTwelveTotalConsumeManager,
}) {}
