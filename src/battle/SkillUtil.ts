import { SkillManager } from '#generals/data/skills/SkillManager';
import { SkillType } from '#generals/data/skills/SkillType';
import { SkillVo } from '#generals/data/skills/SkillVo';

/** The one kind of skill that a general may cast under a skill lock. */
const BREAK_FREE_EXPRESSION = 4024;

const rowOf = (skillId: number) => SkillManager.getInstance().getSkillConfigVo(skillId);

/** What the skill table says about a skill id. */
export class SkillUtil {
  /** Asks the table: a `SkillVo` reads `skillType` 0 for every skill. */
  static isDefaultSkill(skillId: number): boolean {
    return rowOf(skillId)?.skillType === SkillType.DEFAULT_SKILL;
  }

  static isCanIgnoreControl(skillId: number): boolean {
    return rowOf(skillId)?.expression_id === BREAK_FREE_EXPRESSION;
  }

  /** The skill as learned to that level. A sub-skill raises no moment of use for passive skills. */
  static makeSkill(skillId: number, level = 1, isSubSkill = false): SkillVo {
    const skill = new SkillVo();
    skill.hasStudyLv = level;
    skill.isSubSkill = isSubSkill;
    skill.setBaseData(skillId);
    return skill;
  }
}
