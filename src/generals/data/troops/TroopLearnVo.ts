import { BaseLearnVo } from './BaseLearnVo';

/** A learned troop slot. */
export class TroopLearnVo extends BaseLearnVo {}
