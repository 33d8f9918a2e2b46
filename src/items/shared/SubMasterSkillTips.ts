/*
 * Fills one shared bubble with a sub-general's skill: its name with a level or state, its
 * description and, for a locked skill, the condition below a separator. The static `show` passes
 * everything to the instance, which sets the texts first, then stacks the parts from the
 * description downward, and places the bubble last.
 */
import type { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { plainText } from '#engine';
import { SubMasterSkillManager } from '#subgenerals/growth/SubMasterSkillManager';
import type { SubMasterConfigVo } from '#subgenerals/roster/SubMasterConfigVo';
import { AlignType } from '#ui/base/AlignType';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { Label } from '#ui/widgets/Label';
import { SkillTipsBase } from '../tips/SkillTipsBase';

const word = languageTexts({ inactive: 399, needsPreviousSkill: 101604 });

/** The bubble of a sub-general's skill, with its level or with what opens it. */
export class SubMasterSkillTips extends SkillTipsBase {
  private conditionRule: Image;
  private condition: Label;

  static override getInstance(): SubMasterSkillTips {
    return singleton(SubMasterSkillTips);
  }

  /** At a stage point. An unknown skill shows nothing. */
  static show(skillId: number, subGeneral: SubMasterConfigVo, x: number, y: number, align = AlignType.Custom): void {
    SubMasterSkillTips.getInstance().showTips(skillId, subGeneral, x, y, align);
  }

  static override close(): void {
    SubMasterSkillTips.getInstance().tweenClose();
  }

  protected override configUI(): void {
    super.configUI();
    this.conditionRule = this.addSeparator();
    this.condition = this.add(new Label(), { x: 28, size: 22, textColor: ColorUtil.RED_NUM, touchable: false });
  }

  private showTips(skillId: number, subGeneral: SubMasterConfigVo, x: number, y: number, align: AlignType): void {
    const skills = SubMasterSkillManager.getInstance();
    const skill = skills.getSkillBaseVo(skillId);
    if (!skill) return;
    const level = subGeneral.getSkillLvById(skillId);
    const isLocked = !skill.isOpenFor(subGeneral);
    this.nameLabel.htmlText = skill.name + stateOf(level, isLocked);
    this.description.text = plainText(skills.getSkillDes(skillId, level));
    // Each position builds on the one above it, so the order of these lines counts. With the
    // description ending at 200, the separator is at 215 and the condition at 230; the bubble is
    // 285 high when locked and 240 when not.
    this.conditionRule.set({ y: this.descriptionBottom + 15, visible: isLocked });
    this.condition.y = this.conditionRule.y + 15;
    // Cleared for an open skill, as the shared label may still hold the condition of the one shown
    // before.
    this.condition.text = isLocked ? word('needsPreviousSkill', skill.preLv) : '';
    this.height = this.condition.y + (isLocked ? 55 : 10);
    this.setPos(this, x, y, align);
  }
}

/**
 * A level above 0 is shown even if the skill counts as locked. At level 0 an open skill is marked
 * inactive, while a locked one gets no mark, because the condition line already explains it.
 */
function stateOf(level: number, isLocked: boolean): string {
  if (level > 0) return HtmlUtil.sizeColor(` Lv.${level}`, ColorUtil.GREEN_STR, 22);
  return isLocked ? '' : HtmlUtil.sizeColor(word('inactive'), ColorUtil.RED_STR, 22);
}
