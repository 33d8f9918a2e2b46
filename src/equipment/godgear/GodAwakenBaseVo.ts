import { SkillManager } from '#generals/data/skills/SkillManager';
import { LanguageUtil } from '#ui/util/LanguageUtil';

/** One awakening step of a piece of god equipment or god armour. */
export class GodAwakenBaseVo {
  constructor(
    readonly tid: number,
    readonly step: number,
    private readonly skillId: number,
    /** The language id of the word that follows the step's number. */
    private readonly stepWord: number,
  ) {}

  /** The step with the skill that it adds, as markup; empty when it adds none. */
  get des(): string {
    const skill = this.skillId > 0 && SkillManager.getInstance().getSkillConfigVo(this.skillId);
    return skill ? `${this.step}${LanguageUtil.getLanguage(this.stepWord)}：${skill.dec}` : '';
  }
}
