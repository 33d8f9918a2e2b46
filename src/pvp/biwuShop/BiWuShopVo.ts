import { ScoreShopBaseVo } from '#economy/score/ScoreShopBaseVo';

/** One goods of the score page of the contest's shop. Its `rankLimit` is the contest score that it needs. */
export class BiWuShopVo extends ScoreShopBaseVo {}
