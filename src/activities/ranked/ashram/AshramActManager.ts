/*
 * Binds the shared managers to the rows of the three retreat copies, one class for each part and
 * copy. The classes add nothing of their own; what differs comes from the row.
 */
import { forCopy } from '#core/lib/forCopy';
import { RankedActBaseManager } from '../RankedActBaseManager';
import { RankedRankBaseManager } from '../rank/RankedRankBaseManager';
import { RankedTierBaseManager } from '../tiers/RankedTierBaseManager';
import * as row from './AshramActConst';

export class AshramActManager extends forCopy(RankedActBaseManager, row.ASHRAM_ACT) {}
/**
 * Not the class of that name in `AshramActManager_2.ts`: here `isOpen` follows from the end time
 * and is not a field to set.
 */
export class AshramActManager_2 extends forCopy(RankedActBaseManager, row.ASHRAM_ACT_2) {}
export class AshramActManager_3 extends forCopy(RankedActBaseManager, row.ASHRAM_ACT_3) {}

/**
 * Takes the whole row, which holds `tiers` beside the common part.
 */
export class AshramActExchangeManager extends forCopy(RankedTierBaseManager, row.ASHRAM_ACT) {}
export class AshramActExchangeManager_2 extends forCopy(RankedTierBaseManager, row.ASHRAM_ACT_2) {}
export class AshramActExchangeManager_3 extends forCopy(RankedTierBaseManager, row.ASHRAM_ACT_3) {}

export class AshramActRankManager extends forCopy(RankedRankBaseManager, row.ASHRAM_ACT) {}
export class AshramActRankManager_2 extends forCopy(RankedRankBaseManager, row.ASHRAM_ACT_2) {}
export class AshramActRankManager_3 extends forCopy(RankedRankBaseManager, row.ASHRAM_ACT_3) {}
