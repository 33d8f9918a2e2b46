import { OPENATION_ACTIVITY_TYPE, OperationActivityBaseConst } from '#protocol';
import { word } from '../activityTexts';
import { HubTabs } from '../HubTabs';
import { TotalPayManager } from '../tiers/TierManager';

const { TOTAL_PAY, TOTAL_CONSUME, DAILY_PAY } = OPENATION_ACTIVITY_TYPE;

/** The tabs of the operation hub. */
export const OperationActivityConst = new HubTabs({
  [TOTAL_PAY]: {
    title: () => word('totalPay'),
    activityId: OperationActivityBaseConst.ActivityPay,
    isOpen: () => TotalPayManager.getInstance().isOpen,
  },
  [TOTAL_CONSUME]: { title: () => word('totalConsume'), activityId: OperationActivityBaseConst.ActivityConsume },
  [DAILY_PAY]: { title: () => word('dailyPay'), activityId: OperationActivityBaseConst.DailyPay },
});
