/*
 * Gives each copy of the total a tier manager with its own state and a way to its hub. The hub is
 * fetched through a function, because KaifuActivityManager leads back to this module through the
 * lists of tabs.
 */
import { forCopy } from '#core/lib/forCopy';
import { TierBaseManager } from '../tiers/TierBaseManager';
import * as kaifu from './KaifuActivityManager';
import * as row from './KaifuTotalPayConst';

// From the seventh on, the hub of a copy has another number.
export class KaiFuTotalPayManager extends forCopy(TierBaseManager, {
  ...row.KAIFU_TOTAL_PAY,
  hub: () => kaifu.KaifuActivityManager.getInstance(),
}) {}
export class KaiFuTotalPayManager_4 extends forCopy(TierBaseManager, {
  ...row.KAIFU_TOTAL_PAY_4,
  hub: () => kaifu.KaifuActivityManager_4.getInstance(),
}) {}
export class KaiFuTotalPayManager_5 extends forCopy(TierBaseManager, {
  ...row.KAIFU_TOTAL_PAY_5,
  hub: () => kaifu.KaifuActivityManager_5.getInstance(),
}) {}
export class KaiFuTotalPayManager_6 extends forCopy(TierBaseManager, {
  ...row.KAIFU_TOTAL_PAY_6,
  hub: () => kaifu.KaifuActivityManager_6.getInstance(),
}) {}
export class KaiFuTotalPayManager_7 extends forCopy(TierBaseManager, {
  ...row.KAIFU_TOTAL_PAY_7,
  // One ahead, because hub 7 has no total. KAIFU_TABS_8 names this manager in return, and the two
  // must agree.
  hub: () => kaifu.KaifuActivityManager_8.getInstance(),
}) {}
export class KaiFuTotalPayManager_8 extends forCopy(TierBaseManager, {
  ...row.KAIFU_TOTAL_PAY_8,
  hub: () => kaifu.KaifuActivityManager_9.getInstance(),
}) {}
export class KaiFuTotalPayManager_9 extends forCopy(TierBaseManager, {
  ...row.KAIFU_TOTAL_PAY_9,
  // Two ahead from here on, because hub 10 has none either: 9 belongs to 11, and 13 to 15.
  hub: () => kaifu.KaifuActivityManager_11.getInstance(),
}) {}
export class KaiFuTotalPayManager_10 extends forCopy(TierBaseManager, {
  ...row.KAIFU_TOTAL_PAY_10,
  hub: () => kaifu.KaifuActivityManager_12.getInstance(),
}) {}
export class KaiFuTotalPayManager_11 extends forCopy(TierBaseManager, {
  ...row.KAIFU_TOTAL_PAY_11,
  hub: () => kaifu.KaifuActivityManager_13.getInstance(),
}) {}
export class KaiFuTotalPayManager_12 extends forCopy(TierBaseManager, {
  ...row.KAIFU_TOTAL_PAY_12,
  hub: () => kaifu.KaifuActivityManager_14.getInstance(),
}) {}
export class KaiFuTotalPayManager_13 extends forCopy(TierBaseManager, {
  ...row.KAIFU_TOTAL_PAY_13,
  // A wrong number here would still compile, as the hub managers share one base.
  hub: () => kaifu.KaifuActivityManager_15.getInstance(),
}) {}
