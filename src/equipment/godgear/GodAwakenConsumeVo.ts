import type { Requirement } from '../sacrifice/SacrificeCostVo';

/** The pieces that one sacrifice slot of an awakening asks for. */
export interface GodAwakenConsumeVo extends Requirement {
  /** A `PropsEquipSubType`. */
  readonly type: number;
  readonly color: number;
  readonly stepLv: number;
}
