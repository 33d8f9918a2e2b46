import { ScoreShopBaseVo } from '#economy/score/ScoreShopBaseVo';

/** One goods of the honour shop's arena page. Its `rankLimit` is the worst best rank that may buy it. */
export class HonorShopVo extends ScoreShopBaseVo {}
