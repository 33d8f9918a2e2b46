/*
 * Gives each copy of the daily pay a tier manager bound to its row, and so a state of its own. The
 * rows are passed directly, as KaifuDailyPayConst does not import this module.
 */
import { forCopy } from '#core/lib/forCopy';
import { TierBaseManager } from '../tiers/TierBaseManager';
import * as row from './KaifuDailyPayConst';

/**
 * No hub is given, unlike for the pay managers of the hubs: this activity has its own icon and
 * window.
 */
export class KaifuDailyPayManager extends forCopy(TierBaseManager, row.KAIFU_DAILY_PAY) {}
export class KaifuDailyPayManager_2 extends forCopy(TierBaseManager, row.KAIFU_DAILY_PAY_2) {}
export class KaifuDailyPayManager_3 extends forCopy(TierBaseManager, row.KAIFU_DAILY_PAY_3) {}
export class KaifuDailyPayManager_4 extends forCopy(TierBaseManager, row.KAIFU_DAILY_PAY_4) {}
export class KaifuDailyPayManager_5 extends forCopy(TierBaseManager, row.KAIFU_DAILY_PAY_5) {}
export class KaifuDailyPayManager_6 extends forCopy(TierBaseManager, row.KAIFU_DAILY_PAY_6) {}
export class KaifuDailyPayManager_7 extends forCopy(TierBaseManager, row.KAIFU_DAILY_PAY_7) {}
export class KaifuDailyPayManager_8 extends forCopy(TierBaseManager, row.KAIFU_DAILY_PAY_8) {}
export class KaifuDailyPayManager_9 extends forCopy(TierBaseManager, row.KAIFU_DAILY_PAY_9) {}
export class KaifuDailyPayManager_10 extends forCopy(TierBaseManager, row.KAIFU_DAILY_PAY_10) {}
