import { word } from '../activityTexts';
import { HubTabs } from '../HubTabs';
import { KAIFU_ACTIVITY_TYPE } from './KaifuTabType';
import * as total from './KaifuTotalPayManager';

interface Ending {
  readonly isOpen: boolean;
}

/** The tabs of a hub, each open until its own end. */
const tabsOf = (totalPay: () => Ending) =>
  new HubTabs({
    [KAIFU_ACTIVITY_TYPE.TOTAL_PAY]: { title: () => word('totalPay'), isOpen: () => totalPay().isOpen },
  });

// By the numbers of the hubs, which are not always those of their tabs.
export const KAIFU_TABS = tabsOf(() => total.KaiFuTotalPayManager.getInstance());
export const KAIFU_TABS_4 = tabsOf(() => total.KaiFuTotalPayManager_4.getInstance());
export const KAIFU_TABS_5 = tabsOf(() => total.KaiFuTotalPayManager_5.getInstance());
export const KAIFU_TABS_6 = tabsOf(() => total.KaiFuTotalPayManager_6.getInstance());
export const KAIFU_TABS_8 = tabsOf(() => total.KaiFuTotalPayManager_7.getInstance());
export const KAIFU_TABS_9 = tabsOf(() => total.KaiFuTotalPayManager_8.getInstance());
export const KAIFU_TABS_11 = tabsOf(() => total.KaiFuTotalPayManager_9.getInstance());
export const KAIFU_TABS_12 = tabsOf(() => total.KaiFuTotalPayManager_10.getInstance());
export const KAIFU_TABS_13 = tabsOf(() => total.KaiFuTotalPayManager_11.getInstance());
export const KAIFU_TABS_14 = tabsOf(() => total.KaiFuTotalPayManager_12.getInstance());
export const KAIFU_TABS_15 = tabsOf(() => total.KaiFuTotalPayManager_13.getInstance());
