import { LivethingConst } from '../../LivethingConst';
import { MasterAICtrl } from './MasterAICtrl';
import { cast, isCooling, SkillOrder, skillsOf } from './skillChoice';

const SKILLS_SHOWN = 3;

/** Either general of the scripted first battle: he shows his three skills in turn, the last first, in reach or not. */
export class GuideAttackMasterAI extends MasterAICtrl {
  /** The place in the list of the skill cast last. */
  private useIndex = SKILLS_SHOWN;

  override tryRunAIAction(): void {
    const { masterType } = this.gLivething.vo;
    if (masterType === LivethingConst.MASTER_TYPE_MARTIAL) this.charge();
    else if (masterType === LivethingConst.MASTER_TYPE_INTELLECT) this.holdBack(this.checkHasSkillUse());
    else if (masterType === LivethingConst.MASTER_TYPE_MARSHAL) this.holdBack(this.hasSoldiers);
  }

  override tryToUseSkill(order: SkillOrder = SkillOrder.DEAREST_FIRST): boolean {
    const body = this.gLivething;
    // A cast that is refused would cost the skill its turn.
    if (!body.canUseSkill) return false;
    if (this.useIndex <= 0) this.useIndex = SKILLS_SHOWN;
    const skills = skillsOf(body, order);
    const index = skills.findLastIndex((skill, at) => at < this.useIndex && body.vo.mp >= skill.costValue);
    if (index < 0 || isCooling(body, skills[index])) return false;
    this.useIndex = index;
    return cast(body, skills[index]);
  }
}
