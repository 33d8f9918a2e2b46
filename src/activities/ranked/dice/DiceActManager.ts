/*
 * Declares the managers of four dice activities by binding four shared base managers to four rows
 * of constants. The class bodies are empty, so behaviour comes from the base and what differs
 * between the activities comes from the row given to forCopy. The act, exchange, gift and rank
 * managers with the same suffix take the same row and so belong to one activity.
 */
import { forCopy } from '#core/lib/forCopy';
import { RankedGiftBaseManager } from '../gift/RankedGiftBaseManager';
import { RankedActBaseManager } from '../RankedActBaseManager';
import { RankedRankBaseManager } from '../rank/RankedRankBaseManager';
import { RankedTierBaseManager } from '../tiers/RankedTierBaseManager';
import * as row from './DiceActConst';

export class DiceActManager extends forCopy(RankedActBaseManager, row.DICE_ACT) {}
export class DiceActManager_2 extends forCopy(RankedActBaseManager, row.DICE_ACT_2) {}
export class DiceActManager_3 extends forCopy(RankedActBaseManager, row.DICE_ACT_3) {}
export class DiceActManager_4 extends forCopy(RankedActBaseManager, row.DICE_ACT_4) {}

/**
 * The exchange managers build on the tier base, unlike those of dupGeneral, which have an exchange
 * base of their own.
 */
export class DiceActExchangeManager extends forCopy(RankedTierBaseManager, row.DICE_ACT) {}
export class DiceActExchangeManager_2 extends forCopy(RankedTierBaseManager, row.DICE_ACT_2) {}
export class DiceActExchangeManager_3 extends forCopy(RankedTierBaseManager, row.DICE_ACT_3) {}
export class DiceActExchangeManager_4 extends forCopy(RankedTierBaseManager, row.DICE_ACT_4) {}

export class DiceActGiftManager extends forCopy(RankedGiftBaseManager, row.DICE_ACT) {}
export class DiceActGiftManager_2 extends forCopy(RankedGiftBaseManager, row.DICE_ACT_2) {}
export class DiceActGiftManager_3 extends forCopy(RankedGiftBaseManager, row.DICE_ACT_3) {}
export class DiceActGiftManager_4 extends forCopy(RankedGiftBaseManager, row.DICE_ACT_4) {}

export class DiceActRankManager extends forCopy(RankedRankBaseManager, row.DICE_ACT) {}
export class DiceActRankManager_2 extends forCopy(RankedRankBaseManager, row.DICE_ACT_2) {}
export class DiceActRankManager_3 extends forCopy(RankedRankBaseManager, row.DICE_ACT_3) {}
export class DiceActRankManager_4 extends forCopy(RankedRankBaseManager, row.DICE_ACT_4) {}
