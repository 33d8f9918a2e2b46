/*
 * Gives the dnf activity its act, exchange, gift and rank managers by binding four shared bases to
 * the same DNF_ACT row; the classes add nothing, so behaviour is changed in the bases or the row.
 */
import { forCopy } from '#core/lib/forCopy';
import { RankedGiftBaseManager } from '../gift/RankedGiftBaseManager';
import { RankedActBaseManager } from '../RankedActBaseManager';
import { RankedRankBaseManager } from '../rank/RankedRankBaseManager';
import { RankedTierBaseManager } from '../tiers/RankedTierBaseManager';
import { DNF_ACT } from './DnfActConst';

export class DnfActManager extends forCopy(RankedActBaseManager, DNF_ACT) {}
export class DnfActExchangeManager extends forCopy(RankedTierBaseManager, DNF_ACT) {}
export class DnfActGiftManager extends forCopy(RankedGiftBaseManager, DNF_ACT) {}
export class DnfActRankManager extends forCopy(RankedRankBaseManager, DNF_ACT) {}
