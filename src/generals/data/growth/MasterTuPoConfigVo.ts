import type { LevelRow, StepItemVo } from '../tables';

/** One break-through level of a template: the price of reaching it, and the skill that it grants. */
export class MasterTuPoConfigVo {
  readonly lv: number;
  readonly materialList: readonly StepItemVo[];
  /** 0 for none. */
  readonly skillId: number;

  constructor(row: LevelRow<'generals_tupo'>) {
    this.lv = row.lv;
    this.materialList = row.materials;
    this.skillId = row.skill;
  }
}
