import { SkillManager } from '#generals/data/skills/SkillManager';
import { type Word, word } from './godGearTexts';

/** One awakening step of a piece of god equipment or god armour. */
export class GodAwakenBaseVo {
  constructor(
    readonly tid: number,
    readonly step: number,
    private readonly skillId: number,
    /** The word that follows the step's number. */
    private readonly stepWord: Word,
  ) {}

  /** The step with the skill that it adds, as markup; empty when it adds none. */
  get des(): string {
    const skill = this.skillId > 0 && SkillManager.getInstance().getSkillConfigVo(this.skillId);
    return skill ? `${this.step}${word(this.stepWord)}：${skill.dec}` : '';
  }
}
