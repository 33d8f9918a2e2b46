import { raw } from '#core/config/raw';
import type { AttVo } from '#core/role/AttVo';
import { readAttList } from '#core/role/attributes';
import { SkillManager } from '#generals/data/skills/SkillManager';

const readRow = raw.record({
  suit_id: raw.number,
  exclusive_id: raw.number,
  skill: raw.number,
  exclusive_attr: readAttList,
});

/** The suit, the owner and the special skill of an equipment template: a row of the table `equip`. */
export class EquipBaseVo {
  /** 0: none. */
  readonly suitId: number;
  /** The template of the general or sub-general it is made for; 0: none. */
  readonly exclusiveId: number;
  readonly skillId: number;
  /** What it gives when its owner wears it. */
  readonly attList: readonly AttVo[];

  constructor(
    readonly tid: number,
    source: unknown,
  ) {
    const row = readRow(source, String(tid));
    this.suitId = row.suit_id;
    this.exclusiveId = row.exclusive_id;
    this.skillId = row.skill;
    this.attList = row.exclusive_attr;
  }

  /** Its special skill, as markup; empty without one. */
  get des(): string {
    return this.skillId > 0 ? SkillManager.getInstance().getSkillDes(this.skillId) : '';
  }
}
