import { ShopBaseVo } from '../ShopBaseVo';

/** The pages of a shop with score goods. The score page is also the key of its red dot. */
export const ScoreShopConst = { VIEW_INDEX_COMMON: 1, VIEW_INDEX_SCORE: 2, sortGood: ShopBaseVo.sortGood } as const;
