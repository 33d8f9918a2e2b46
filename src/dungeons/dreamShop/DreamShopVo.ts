import { ScoreShopBaseVo } from '#economy/score/ScoreShopBaseVo';

/** One goods of the dream shop's score page. */
export class DreamShopVo extends ScoreShopBaseVo {}
