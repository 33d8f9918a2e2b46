/*
 * Joins the parts of each server-opening hub into one value and binds that value to a controller
 * class. A HUB value holds the manager of the hub, the controllers of its tabs, its icon and
 * function ids and its header, and forCopy makes a subclass of the shared base from it. All this
 * runs while the module loads, and the classes are handed over directly, so the modules imported
 * here must not import this one back. The tabs are listed apart in KaifuActivityConst, and the two
 * lists must agree on which hub has which total.
 */
import { ActivityIconConst } from '#city/ActivityIconConst';
import { UrlManager } from '#core/app/UrlManager';
import { forCopy } from '#core/lib/forCopy';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { KaifuActivityBaseController } from './KaifuActivityBaseController';
import * as manager from './KaifuActivityManager';
import * as day from './KaifuTotalDayPayController';
import * as total from './KaifuTotalPayController';
import { kaifuHub } from './kaifuHub';

/**
 * The header is passed as the function itself, so no path is asked for at load. It is taken off
 * UrlManager unbound, so a function used this way must not count on `this` being UrlManager.
 */
const HUB = kaifuHub({
  Manager: manager.KaifuActivityManager,
  total: total.KaiFuTotalPayController,
  days: day.KaiFuTotalDayPayController,
  sortId: ActivityIconConst.SORT_ID_KAIFU_ACTIVITY,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_ACTIVITY,
  headerUrl: UrlManager.getKaifuActivityBg,
});
/**
 * No total is given, in step with KAIFU_TABS_3, which has the day tab alone. A total added in one
 * of the two places has to be added in the other, or the hub would get a tab without its
 * controller or a controller without its tab.
 */
const HUB_3 = kaifuHub({
  Manager: manager.KaifuActivityManager_3,
  days: day.KaiFuTotalDayPayController_3,
  sortId: ActivityIconConst.SORT_ID_KAIFU_ACTIVITY_3,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_ACTIVITY_3,
  headerUrl: UrlManager.getKaifuActivityBg_3,
});
const HUB_4 = kaifuHub({
  Manager: manager.KaifuActivityManager_4,
  total: total.KaiFuTotalPayController_4,
  days: day.KaiFuTotalDayPayController_4,
  sortId: ActivityIconConst.SORT_ID_KAIFU_ACTIVITY_4,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_ACTIVITY_4,
  headerUrl: UrlManager.getKaifuActivityBg_4,
});
/**
 * Shares the header of the first hub, as hubs 11 to 15 do, so a change to that function shows in
 * seven hubs.
 */
const HUB_5 = kaifuHub({
  Manager: manager.KaifuActivityManager_5,
  total: total.KaiFuTotalPayController_5,
  days: day.KaiFuTotalDayPayController_5,
  sortId: ActivityIconConst.SORT_ID_KAIFU_ACTIVITY_5,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_ACTIVITY_5,
  headerUrl: UrlManager.getKaifuActivityBg,
});
const HUB_6 = kaifuHub({
  Manager: manager.KaifuActivityManager_6,
  total: total.KaiFuTotalPayController_6,
  days: day.KaiFuTotalDayPayController_6,
  sortId: ActivityIconConst.SORT_ID_KAIFU_ACTIVITY_6,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_ACTIVITY_6,
  headerUrl: UrlManager.getKaifuActivityBg_6,
});
/**
 * Has no total, like hub 3. The next total copy, 7, therefore goes to hub 8, and the two
 * numberings part from there.
 */
const HUB_7 = kaifuHub({
  Manager: manager.KaifuActivityManager_7,
  days: day.KaiFuTotalDayPayController_7,
  sortId: ActivityIconConst.SORT_ID_KAIFU_ACTIVITY_7,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_ACTIVITY_7,
  headerUrl: UrlManager.getKaifuActivityBg_7,
});
/**
 * The day controller has the number of the hub, while the total is one behind: hub 8 takes total
 * 7. Total 8 would be wrong here, since its manager names hub 9 as its own.
 */
const HUB_8 = kaifuHub({
  Manager: manager.KaifuActivityManager_8,
  total: total.KaiFuTotalPayController_7,
  days: day.KaiFuTotalDayPayController_8,
  sortId: ActivityIconConst.SORT_ID_KAIFU_ACTIVITY_8,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_ACTIVITY_8,
  headerUrl: UrlManager.getKaifuActivityBg_8,
});
const HUB_9 = kaifuHub({
  Manager: manager.KaifuActivityManager_9,
  total: total.KaiFuTotalPayController_8,
  days: day.KaiFuTotalDayPayController_9,
  sortId: ActivityIconConst.SORT_ID_KAIFU_ACTIVITY_9,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_ACTIVITY_9,
  headerUrl: UrlManager.getKaifuActivityBg_9,
});
/**
 * The third hub without a total, after 3 and 7. It widens the gap between the number of a hub and
 * that of its total from one to two.
 */
const HUB_10 = kaifuHub({
  Manager: manager.KaifuActivityManager_10,
  days: day.KaiFuTotalDayPayController_10,
  sortId: ActivityIconConst.SORT_ID_KAIFU_ACTIVITY_10,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_ACTIVITY_10,
  headerUrl: UrlManager.getKaifuActivityBg_10,
});
/**
 * Two behind from here to the last hub: 11 takes total 9, 12 takes 10, and so on up to 15, which
 * takes 13.
 */
const HUB_11 = kaifuHub({
  Manager: manager.KaifuActivityManager_11,
  total: total.KaiFuTotalPayController_9,
  days: day.KaiFuTotalDayPayController_11,
  sortId: ActivityIconConst.SORT_ID_KAIFU_ACTIVITY_11,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_ACTIVITY_11,
  headerUrl: UrlManager.getKaifuActivityBg,
});
const HUB_12 = kaifuHub({
  Manager: manager.KaifuActivityManager_12,
  total: total.KaiFuTotalPayController_10,
  days: day.KaiFuTotalDayPayController_12,
  sortId: ActivityIconConst.SORT_ID_KAIFU_ACTIVITY_12,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_ACTIVITY_12,
  headerUrl: UrlManager.getKaifuActivityBg,
});
const HUB_13 = kaifuHub({
  Manager: manager.KaifuActivityManager_13,
  total: total.KaiFuTotalPayController_11,
  days: day.KaiFuTotalDayPayController_13,
  sortId: ActivityIconConst.SORT_ID_KAIFU_ACTIVITY_13,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_ACTIVITY_13,
  headerUrl: UrlManager.getKaifuActivityBg,
});
const HUB_14 = kaifuHub({
  Manager: manager.KaifuActivityManager_14,
  total: total.KaiFuTotalPayController_12,
  days: day.KaiFuTotalDayPayController_14,
  sortId: ActivityIconConst.SORT_ID_KAIFU_ACTIVITY_14,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_ACTIVITY_14,
  headerUrl: UrlManager.getKaifuActivityBg,
});
/**
 * KaiFuTotalPayManager_13 names KaifuActivityManager_15 as its hub, and this value names the
 * controller of that total. The link is written at both ends, so both must be changed together.
 */
const HUB_15 = kaifuHub({
  Manager: manager.KaifuActivityManager_15,
  total: total.KaiFuTotalPayController_13,
  days: day.KaiFuTotalDayPayController_15,
  sortId: ActivityIconConst.SORT_ID_KAIFU_ACTIVITY_15,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_ACTIVITY_15,
  headerUrl: UrlManager.getKaifuActivityBg,
});

/**
 * The bodies are empty, so whatever sets one hub apart from another has to come from its HUB value
 * or from the shared base. The number of the class and that of its HUB value must be the same.
 */
export class KaifuActivityController extends forCopy(KaifuActivityBaseController, HUB) {}
export class KaifuActivityController_3 extends forCopy(KaifuActivityBaseController, HUB_3) {}
export class KaifuActivityController_4 extends forCopy(KaifuActivityBaseController, HUB_4) {}
export class KaifuActivityController_5 extends forCopy(KaifuActivityBaseController, HUB_5) {}
export class KaifuActivityController_6 extends forCopy(KaifuActivityBaseController, HUB_6) {}
export class KaifuActivityController_7 extends forCopy(KaifuActivityBaseController, HUB_7) {}
export class KaifuActivityController_8 extends forCopy(KaifuActivityBaseController, HUB_8) {}
export class KaifuActivityController_9 extends forCopy(KaifuActivityBaseController, HUB_9) {}
export class KaifuActivityController_10 extends forCopy(KaifuActivityBaseController, HUB_10) {}
export class KaifuActivityController_11 extends forCopy(KaifuActivityBaseController, HUB_11) {}
export class KaifuActivityController_12 extends forCopy(KaifuActivityBaseController, HUB_12) {}
export class KaifuActivityController_13 extends forCopy(KaifuActivityBaseController, HUB_13) {}
export class KaifuActivityController_14 extends forCopy(KaifuActivityBaseController, HUB_14) {}
/**
 * A new copy after this one also needs an entry in the map below. Its keys are not whole numbers,
 * so they keep the order in which they are written, and the new one belongs at the end.
 */
export class KaifuActivityController_15 extends forCopy(KaifuActivityBaseController, HUB_15) {}

/** By their screens, in copy order. */
export const KAIFU_ACTIVITIES = {
  kaifu: KaifuActivityController,
  kaifu_3: KaifuActivityController_3,
  kaifu_4: KaifuActivityController_4,
  kaifu_5: KaifuActivityController_5,
  kaifu_6: KaifuActivityController_6,
  kaifu_7: KaifuActivityController_7,
  kaifu_8: KaifuActivityController_8,
  kaifu_9: KaifuActivityController_9,
  kaifu_10: KaifuActivityController_10,
  kaifu_11: KaifuActivityController_11,
  kaifu_12: KaifuActivityController_12,
  kaifu_13: KaifuActivityController_13,
  kaifu_14: KaifuActivityController_14,
  kaifu_15: KaifuActivityController_15,
};
