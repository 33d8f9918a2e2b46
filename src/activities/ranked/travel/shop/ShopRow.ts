import type { RANKED_COPIES } from '#protocol/activityCopies';
import type { TiersCopy } from '../../RankedRow';
import type { Word } from '../../rankedTexts';
import type { TravelActBaseManager } from '../TravelActBaseManager';
import type { TravelActShopBaseManager } from './TravelActShopBaseManager';

type Messages = (typeof RANKED_COPIES)['travel'][1]['shop'];

/** The shop that takes an activity's score. */
export interface ShopRow extends Messages {
  /** Before the score. */
  score: Word;
}

/** The row of a copy's shop. */
export interface TravelShopCopy extends TiersCopy {
  Manager: { getInstance(): TravelActBaseManager };
  shop: ShopRow;
  Shop: { getInstance(): TravelActShopBaseManager };
}
