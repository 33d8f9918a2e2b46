import { ScoreShopConst } from '#economy/score/ScoreShopConst';

/** The pages of the honour shop. The arena page is also the key of its red dot. */
export const HonorShopConst = {
  VIEW_INDEX_COMMON: ScoreShopConst.VIEW_INDEX_COMMON,
  VIEW_INDEX_ARENA: ScoreShopConst.VIEW_INDEX_SCORE,
  sortGood: ScoreShopConst.sortGood,
} as const;
