import type { ReplyClass, RequestClass } from '#core/codec/index';
import type { C_BUY_GENERAL_SHOP, M_BUY_GENERAL_SHOP, M_GENERAL_JOURNEY_SHOP } from '#protocol';
import type { TiersCopy } from '../../RankedRow';
import type { Word } from '../../rankedTexts';
import type { TravelActBaseManager } from '../TravelActBaseManager';
import type { TravelActShopBaseManager } from './TravelActShopBaseManager';

/** The shop that takes an activity's score. */
export interface ShopRow {
  info: ReplyClass<M_GENERAL_JOURNEY_SHOP>;
  buy: RequestClass<C_BUY_GENERAL_SHOP>;
  bought: ReplyClass<M_BUY_GENERAL_SHOP>;
  /** Before the score. */
  score: Word;
}

/** The row of a copy's shop. */
export interface TravelShopCopy extends TiersCopy {
  Manager: { getInstance(): TravelActBaseManager };
  shop: ShopRow;
  Shop: { getInstance(): TravelActShopBaseManager };
}
