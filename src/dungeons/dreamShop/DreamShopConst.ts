import { ShopBaseVo } from '#economy/ShopBaseVo';

/** The pages of the dream shop. */
export const DreamShopConst = { VIEW_INDEX_COMMON: 1, VIEW_INDEX_SCORE: 2, sortGood: ShopBaseVo.sortGood } as const;
