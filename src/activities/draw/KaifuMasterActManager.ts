/*
 * Makes a hub manager for each numbered draw, which differs from the others in its tab table
 * alone.
 */
import { forCopy } from '#core/lib/forCopy';
import { HubManagerBase } from '../HubManagerBase';
import * as row from './KaifuMasterActConst';

/**
 * The table is read when `tabs` is called, not while loading: its module reaches back to this one
 * through the draw managers and may not have run yet.
 */
export class KaifuMasterActManager_2 extends forCopy(HubManagerBase, { tabs: () => row.MASTER_TABS_2 }) {}
export class KaifuMasterActManager_3 extends forCopy(HubManagerBase, { tabs: () => row.MASTER_TABS_3 }) {}
export class KaifuMasterActManager_4 extends forCopy(HubManagerBase, { tabs: () => row.MASTER_TABS_4 }) {}
export class KaifuMasterActManager_5 extends forCopy(HubManagerBase, { tabs: () => row.MASTER_TABS_5 }) {}
export class KaifuMasterActManager_6 extends forCopy(HubManagerBase, { tabs: () => row.MASTER_TABS_6 }) {}
export class KaifuMasterActManager_7 extends forCopy(HubManagerBase, { tabs: () => row.MASTER_TABS_7 }) {}
export class KaifuMasterActManager_8 extends forCopy(HubManagerBase, { tabs: () => row.MASTER_TABS_8 }) {}
