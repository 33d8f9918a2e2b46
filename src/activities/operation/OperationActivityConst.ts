/*
 * Describes the tabs of the operation hub. A tab is tied to a listed activity by its id, to a
 * manager's own open state, or, for the total recharge, to both.
 */
import { OPENATION_ACTIVITY_TYPE, OperationActivityBaseConst } from '#protocol';
import { word } from '../activityTexts';
import { TotalDayPayManager } from '../dayTiers/DayTierManager';
import { HubTabs } from '../HubTabs';
import { TotalPayManager } from '../tiers/TierManager';

const { TOTAL_PAY, TOTAL_CONSUME, FAMOUS_PUB, TOTAL_DAY_PAY, DAILY_PAY } = OPENATION_ACTIVITY_TYPE;

/** The tabs of the operation hub. */
export const OperationActivityConst = new HubTabs({
  [TOTAL_PAY]: {
    // A function, so the text is looked up when the title is needed and not while this module
    // loads.
    title: () => word('totalPay'),
    activityId: OperationActivityBaseConst.ActivityPay,
    // Deferred as well: the manager is fetched only when the check runs.
    isOpen: () => TotalPayManager.getInstance().isOpen,
  },
  [TOTAL_CONSUME]: { title: () => word('totalConsume'), activityId: OperationActivityBaseConst.ActivityConsume },
  [FAMOUS_PUB]: { title: () => word('famousPub'), activityId: OperationActivityBaseConst.FamousPub },
  [TOTAL_DAY_PAY]: { title: () => word('totalDayPay'), isOpen: () => TotalDayPayManager.getInstance().isOpen },
  [DAILY_PAY]: { title: () => word('dailyPay'), activityId: OperationActivityBaseConst.DailyPay },
});
