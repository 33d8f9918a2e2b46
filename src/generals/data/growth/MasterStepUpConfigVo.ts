import type { LevelRow, StepItemVo } from '../tables';

/** One step of a template: the price of reaching it, and what it brings. */
export class MasterStepUpConfigVo {
  readonly step: number;
  readonly itemList: readonly StepItemVo[];
  /** The awaken level needed. */
  readonly limitLvl: number;
  /** 0 for none. */
  readonly stepSkillId: number;

  constructor(row: LevelRow<'generals_upgrade'>) {
    this.step = row.step;
    this.itemList = row.items;
    this.limitLvl = row.limit_awake;
    this.stepSkillId = row.skill_id;
  }
}
