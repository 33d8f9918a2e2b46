import { HtmlUtil } from '#ui/util/HtmlUtil';
import { SkillManager } from '../skills/SkillManager';
import type { LevelRow } from '../tables';

/** One officer rank of a template. */
export class MasterOfficerConfigVo {
  readonly lv: number;
  /** With the level behind it. */
  readonly name: string;
  /** The merit that reaches this rank. */
  readonly feats: number;
  /** 0 for none. */
  readonly skillId: number;
  readonly color: number;

  constructor(row: LevelRow<'general_officer'>) {
    this.lv = row.lv;
    this.name = `${row.name}(LV.${row.lv})`;
    this.feats = row.feats;
    this.skillId = row.skill_id;
    this.color = row.color;
  }

  get colorName(): string {
    return HtmlUtil.quality(this.name, this.color);
  }

  get skillDes(): string {
    return SkillManager.getInstance().getSkillDes(this.skillId);
  }
}
