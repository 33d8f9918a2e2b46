/*
 * Gives the day tab of each hub a manager that holds its tiers and knows the hub it belongs to.
 * The link runs both ways: the tabs of a hub ask this manager whether it is open, and this manager
 * can reach the hub's own manager. That makes the imports circular, so the hub is given as a
 * function and fetched only when it is asked for.
 */
import { forCopy } from '#core/lib/forCopy';
import { DayTierBaseManager } from '../dayTiers/DayTierBaseManager';
import * as kaifu from './KaifuActivityManager';
import * as row from './KaifuTotalDayPayConst';

// Each copy has the number of its hub.
export class KaiFuTotalDayPayManager extends forCopy(DayTierBaseManager, {
  ...row.KAIFU_TOTAL_DAY_PAY,
  // Calling getInstance() here without the arrow would run at load, when KaifuActivityManager may
  // not have been set up yet.
  hub: () => kaifu.KaifuActivityManager.getInstance(),
}) {}
export class KaiFuTotalDayPayManager_3 extends forCopy(DayTierBaseManager, {
  ...row.KAIFU_TOTAL_DAY_PAY_3,
  // The hub must be the one whose tabs name this manager, here KAIFU_TABS_3; otherwise this copy
  // would report to a hub that does not show it.
  hub: () => kaifu.KaifuActivityManager_3.getInstance(),
}) {}
export class KaiFuTotalDayPayManager_4 extends forCopy(DayTierBaseManager, {
  ...row.KAIFU_TOTAL_DAY_PAY_4,
  hub: () => kaifu.KaifuActivityManager_4.getInstance(),
}) {}
export class KaiFuTotalDayPayManager_5 extends forCopy(DayTierBaseManager, {
  ...row.KAIFU_TOTAL_DAY_PAY_5,
  hub: () => kaifu.KaifuActivityManager_5.getInstance(),
}) {}
export class KaiFuTotalDayPayManager_6 extends forCopy(DayTierBaseManager, {
  ...row.KAIFU_TOTAL_DAY_PAY_6,
  hub: () => kaifu.KaifuActivityManager_6.getInstance(),
}) {}
export class KaiFuTotalDayPayManager_7 extends forCopy(DayTierBaseManager, {
  ...row.KAIFU_TOTAL_DAY_PAY_7,
  // This hub has no total, so the day tab is the only one that can keep it open.
  hub: () => kaifu.KaifuActivityManager_7.getInstance(),
}) {}
export class KaiFuTotalDayPayManager_8 extends forCopy(DayTierBaseManager, {
  ...row.KAIFU_TOTAL_DAY_PAY_8,
  hub: () => kaifu.KaifuActivityManager_8.getInstance(),
}) {}
export class KaiFuTotalDayPayManager_9 extends forCopy(DayTierBaseManager, {
  ...row.KAIFU_TOTAL_DAY_PAY_9,
  hub: () => kaifu.KaifuActivityManager_9.getInstance(),
}) {}
export class KaiFuTotalDayPayManager_10 extends forCopy(DayTierBaseManager, {
  ...row.KAIFU_TOTAL_DAY_PAY_10,
  // Like hubs 3 and 7, hub 10 has the day tab alone.
  hub: () => kaifu.KaifuActivityManager_10.getInstance(),
}) {}
export class KaiFuTotalDayPayManager_11 extends forCopy(DayTierBaseManager, {
  ...row.KAIFU_TOTAL_DAY_PAY_11,
  hub: () => kaifu.KaifuActivityManager_11.getInstance(),
}) {}
export class KaiFuTotalDayPayManager_12 extends forCopy(DayTierBaseManager, {
  ...row.KAIFU_TOTAL_DAY_PAY_12,
  hub: () => kaifu.KaifuActivityManager_12.getInstance(),
}) {}
export class KaiFuTotalDayPayManager_13 extends forCopy(DayTierBaseManager, {
  ...row.KAIFU_TOTAL_DAY_PAY_13,
  hub: () => kaifu.KaifuActivityManager_13.getInstance(),
}) {}
export class KaiFuTotalDayPayManager_14 extends forCopy(DayTierBaseManager, {
  ...row.KAIFU_TOTAL_DAY_PAY_14,
  hub: () => kaifu.KaifuActivityManager_14.getInstance(),
}) {}
export class KaiFuTotalDayPayManager_15 extends forCopy(DayTierBaseManager, {
  ...row.KAIFU_TOTAL_DAY_PAY_15,
  // Day copy 15 shares this hub with total copy 13; the numbers match for the days and not for the
  // total.
  hub: () => kaifu.KaifuActivityManager_15.getInstance(),
}) {}
