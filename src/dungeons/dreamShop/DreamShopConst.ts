import { ScoreShopConst } from '#economy/score/ScoreShopConst';

/** The pages of the dream shop. */
export const DreamShopConst = ScoreShopConst;
