import { ScoreShopConst } from '#economy/score/ScoreShopConst';

/** The pages of the contest's shop. */
export const BiWuShopConst = ScoreShopConst;
