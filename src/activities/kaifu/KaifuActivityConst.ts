/*
 * Lists the tabs that each hub offers and tells whether each tab is still open. A tab's isOpen
 * asks the single instance of the manager behind it, so the list keeps no state of its own. The
 * managers sit behind functions because the imports run in a circle: they import
 * KaifuActivityManager, which imports these lists again, and a class read while the modules load
 * might not exist yet.
 */
import { word } from '../activityTexts';
import { type HubTab, HubTabs } from '../HubTabs';
import { KAIFU_ACTIVITY_TYPE } from './KaifuTabType';
import * as day from './KaifuTotalDayPayManager';
import * as total from './KaifuTotalPayManager';

/**
 * A function that gives the class, not the class itself, so that it is looked up on the first
 * question and not at load.
 */
type Activity = () => { getInstance(): { readonly isOpen: boolean } };

/**
 * The title is a function as well, so the word is looked up when it is asked for and not when the
 * list is built.
 */
const ending = (title: () => string, activity: Activity): HubTab => ({
  title,
  // Reads the manager afresh on each call, so a tab closes as soon as its manager does, with
  // nothing to update here.
  isOpen: () => activity().getInstance().isOpen,
});

/** The tabs of a hub, each open until its own end. Not every hub has the total. */
const tabsOf = (days: Activity, sum?: Activity) =>
  new HubTabs({
    ...(sum && { [KAIFU_ACTIVITY_TYPE.TOTAL_PAY]: ending(() => word('totalPay'), sum) }),
    [KAIFU_ACTIVITY_TYPE.TOTAL_DAY_PAY]: ending(() => word('totalDayPay'), days),
  });

// By the numbers of the hubs, which are not always those of the total.
export const KAIFU_TABS = tabsOf(
  () => day.KaiFuTotalDayPayManager,
  () => total.KaiFuTotalPayManager,
);
/**
 * Without the second argument the spread of undefined adds no key, so this hub has just tab 2.
 */
export const KAIFU_TABS_3 = tabsOf(() => day.KaiFuTotalDayPayManager_3);
export const KAIFU_TABS_4 = tabsOf(
  () => day.KaiFuTotalDayPayManager_4,
  () => total.KaiFuTotalPayManager_4,
);
export const KAIFU_TABS_5 = tabsOf(
  () => day.KaiFuTotalDayPayManager_5,
  () => total.KaiFuTotalPayManager_5,
);
export const KAIFU_TABS_6 = tabsOf(
  () => day.KaiFuTotalDayPayManager_6,
  () => total.KaiFuTotalPayManager_6,
);
export const KAIFU_TABS_7 = tabsOf(() => day.KaiFuTotalDayPayManager_7);
/**
 * Here the numbers part: hub 8 has day copy 8 but total copy 7, because hub 7 has no total.
 */
export const KAIFU_TABS_8 = tabsOf(
  () => day.KaiFuTotalDayPayManager_8,
  () => total.KaiFuTotalPayManager_7,
);
export const KAIFU_TABS_9 = tabsOf(
  () => day.KaiFuTotalDayPayManager_9,
  () => total.KaiFuTotalPayManager_8,
);
export const KAIFU_TABS_10 = tabsOf(() => day.KaiFuTotalDayPayManager_10);
/**
 * Two behind from here on, as hub 10 has no total either: 11 takes 9, and 15 takes 13.
 */
export const KAIFU_TABS_11 = tabsOf(
  () => day.KaiFuTotalDayPayManager_11,
  () => total.KaiFuTotalPayManager_9,
);
export const KAIFU_TABS_12 = tabsOf(
  () => day.KaiFuTotalDayPayManager_12,
  () => total.KaiFuTotalPayManager_10,
);
export const KAIFU_TABS_13 = tabsOf(
  () => day.KaiFuTotalDayPayManager_13,
  () => total.KaiFuTotalPayManager_11,
);
export const KAIFU_TABS_14 = tabsOf(
  () => day.KaiFuTotalDayPayManager_14,
  () => total.KaiFuTotalPayManager_12,
);
export const KAIFU_TABS_15 = tabsOf(
  () => day.KaiFuTotalDayPayManager_15,
  () => total.KaiFuTotalPayManager_13,
);
