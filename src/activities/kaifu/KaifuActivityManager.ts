/*
 * Gives each hub a manager of its own by binding the shared base to that hub's list of tabs. The
 * list is reached through a function, because KaifuActivityConst leads back to this module by way
 * of the pay managers, and the list may not be set yet when these classes are made.
 */
import { forCopy } from '#core/lib/forCopy';
import { KaifuActivityBaseManager } from './KaifuActivityBaseManager';
import * as row from './KaifuActivityConst';

/**
 * Keep the arrow: reading row.KAIFU_TABS directly here would run at load and could fail, depending
 * on which module of the circle is loaded first.
 */
export class KaifuActivityManager extends forCopy(KaifuActivityBaseManager, { tabs: () => row.KAIFU_TABS }) {}
/**
 * The number goes from none straight to 3; there is no copy 2 among the hubs.
 */
export class KaifuActivityManager_3 extends forCopy(KaifuActivityBaseManager, { tabs: () => row.KAIFU_TABS_3 }) {}
export class KaifuActivityManager_4 extends forCopy(KaifuActivityBaseManager, { tabs: () => row.KAIFU_TABS_4 }) {}
export class KaifuActivityManager_5 extends forCopy(KaifuActivityBaseManager, { tabs: () => row.KAIFU_TABS_5 }) {}
export class KaifuActivityManager_6 extends forCopy(KaifuActivityBaseManager, { tabs: () => row.KAIFU_TABS_6 }) {}
export class KaifuActivityManager_7 extends forCopy(KaifuActivityBaseManager, { tabs: () => row.KAIFU_TABS_7 }) {}
export class KaifuActivityManager_8 extends forCopy(KaifuActivityBaseManager, { tabs: () => row.KAIFU_TABS_8 }) {}
export class KaifuActivityManager_9 extends forCopy(KaifuActivityBaseManager, { tabs: () => row.KAIFU_TABS_9 }) {}
export class KaifuActivityManager_10 extends forCopy(KaifuActivityBaseManager, { tabs: () => row.KAIFU_TABS_10 }) {}
export class KaifuActivityManager_11 extends forCopy(KaifuActivityBaseManager, { tabs: () => row.KAIFU_TABS_11 }) {}
export class KaifuActivityManager_12 extends forCopy(KaifuActivityBaseManager, { tabs: () => row.KAIFU_TABS_12 }) {}
export class KaifuActivityManager_13 extends forCopy(KaifuActivityBaseManager, { tabs: () => row.KAIFU_TABS_13 }) {}
export class KaifuActivityManager_14 extends forCopy(KaifuActivityBaseManager, { tabs: () => row.KAIFU_TABS_14 }) {}
export class KaifuActivityManager_15 extends forCopy(KaifuActivityBaseManager, { tabs: () => row.KAIFU_TABS_15 }) {}
