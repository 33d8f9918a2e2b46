/*
 * Stocks four shelves with the same three offers at rising prices; a shelf differs in its sub
 * type, ids and names.
 */
import { GiftSubType } from '#protocol';
import type { Amount } from '../../game/inventory';
import { awards, GOLD, SILVER } from '../awards';

export interface PaidGift {
  id: number;
  name: string;
  /** In hundredths. */
  price: number;
  maxBuy: number;
  award: Amount[];
}

export interface GiftShelf {
  subType: GiftSubType;
  gifts: PaidGift[];
}

/** Three gifts whose ids follow `first`: the holidays share a sub type, which must not sell one id twice. */
function shelf(subType: GiftSubType, first: number, names: readonly [string, string, string]): GiftShelf {
  // The gold is a fifth of the price figure: 600 gives 120 and 64,800 gives 12,960. The order
  // matters, since names and ids are matched by position.
  const offers = [
    { price: 600, maxBuy: 3, award: awards([GOLD, 120], [110002, 10], [SILVER, 50_000]) },
    { price: 6800, maxBuy: 2, award: awards([GOLD, 1360], [133007, 5], [130004, 20], [200002, 2]) },
    { price: 64_800, maxBuy: 1, award: awards([GOLD, 12_960], [133013, 3], [136014, 10], [131002, 3], [200102, 1]) },
  ];
  // A shelf that starts at 101 gets the ids 101, 102 and 103, so starting numbers must lie at
  // least three apart.
  return { subType, gifts: offers.map((offer, index) => ({ id: first + index, name: names[index], ...offer })) };
}

export const GIFT_SHELVES = {
  week: shelf(GiftSubType.WEEK, 101, ['每週小禮', '每週厚禮', '每週重禮']),
  month: shelf(GiftSubType.MONTH, 201, ['每月小禮', '每月厚禮', '每月重禮']),
  national: shelf(GiftSubType.FESTIVAL, 301, ['國慶小禮', '國慶厚禮', '國慶重禮']),
  doubleTwelve: shelf(GiftSubType.FESTIVAL, 401, ['年終小禮', '年終厚禮', '年終重禮']),
};
