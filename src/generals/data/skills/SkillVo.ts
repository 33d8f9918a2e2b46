import { log } from '#core/lib/log';
import { SkillConfigVo } from './SkillConfigVo';
import { SkillManager } from './SkillManager';

/** A skill as a general has learned it: its three values grow with the level. */
export class SkillVo extends SkillConfigVo {
  /** The learned level. Set it before `setBaseData`, which hands it on to the sub-skills. */
  hasStudyLv = 0;
  isSubSkill = false;
  subSkillVoList: readonly SkillVo[] = [];

  protected override get levelsGained(): number {
    return Math.max(this.hasStudyLv - 1, 0);
  }

  /** Copies the row, all but its `lv` and `skillType`. */
  setBaseData(skillId: number): void {
    const config = SkillManager.getInstance().getSkillConfigVo(skillId);
    if (!config) {
      log.error(`Skill ${skillId} is not in the skill table`);
      return;
    }
    const { lv, skillType, changCd } = this;
    Object.assign(this, config, { lv, skillType, changCd });
    this.baseCd = config.cd;
    this.subSkillVoList = this.subSkillList.map((id) => this.makeSubSkill(id));
  }

  private makeSubSkill(skillId: number): SkillVo {
    const skill = new SkillVo();
    skill.hasStudyLv = this.hasStudyLv;
    skill.isSubSkill = true;
    skill.setBaseData(skillId);
    return skill;
  }
}
