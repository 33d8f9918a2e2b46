/*
 * Fills one shared bubble with a skill's texts, fits its height to them and places it at the given
 * point. When the bubble is deactivated, it checks the tutorial's state and may send the events
 * that start the next step. Closing a skill bubble therefore has effects beyond the display.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { plainText, Stage, stage } from '#engine';
import { SkillManager } from '#generals/data/skills/SkillManager';
import { SkillType } from '#generals/data/skills/SkillType';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { ADVISER_FIGHT, ADVISER_OPEN } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { ArrowDir } from '#guide/GuideShowVo';
import { AlignType } from '#ui/base/AlignType';
import { languageTexts } from '#ui/util/languageTexts';
import { Label } from '#ui/widgets/Label';
import { SkillTipsBase } from '../tips/SkillTipsBase';

const word = languageTexts({ cost: 674, adviserReady: 101603 });

/**
 * Skills of these types show no cost, whatever their `costValue` says.
 */
const FREE_KINDS: readonly number[] = [SkillType.AWAKEN_SKILL, SkillType.ADVISER_SKILL];
/** The close button of a full-screen panel, in the top right corner of the design's width, which is centred. */
const CLOSE_BUTTON = { width: 137, height: 63 };

/** The bubble of a general's skill: name, cost and description. */
export class SkillTips extends SkillTipsBase {
  private costLabel: Label;

  static override getInstance(): SkillTips {
    return singleton(SkillTips);
  }

  /** At a stage point. An unknown skill shows nothing. */
  static show(skillId: number, x: number, y: number, align = AlignType.Custom): void {
    const skill = SkillManager.getInstance().getSkillConfigVo(skillId);
    if (!skill) return;
    const tip = SkillTips.getInstance();
    tip.nameLabel.text = skill.name;
    tip.description.text = plainText(skill.dec);
    tip.costLabel.htmlText = FREE_KINDS.includes(skill.skillType) ? '' : word('cost', skill.costValue);
    // Must follow the description's text, since its bottom edge depends on how long the text is,
    // and precede `setPos`, which places the bubble.
    tip.height = tip.descriptionBottom + 30;
    tip.setPos(tip, x, y, align);
  }

  static override close(): void {
    SkillTips.getInstance().tweenClose();
  }

  protected override configUI(): void {
    super.configUI();
    this.costLabel = this.add(new Label(), { right: 30, y: 30, size: 24, touchable: false });
  }

  /** The counsellor's tutorials go on when the player has read the skill. */
  protected override deActive(): void {
    const guide = GuideManager.getInstance();
    const bus = GameDispatcher.getInstance();
    // While this guide runs, only `index_3` leads on. At any other step the method returns without
    // looking at the second guide.
    if (guide.checkGuideByFunId(FunctionOpenConst.FUNOPEN_ADVISER)) {
      if (guide.guideIndex !== ADVISER_OPEN.index_3) return;
      // The rectangle's `x` and `y` are the button's centre, not its corner. The centred design
      // ends at half of stage width plus design width, and half a button is taken off that. On a
      // stage as wide as the design, the centre is 68.5 from the right edge and 31.5 from the top.
      bus.emit(EventName.SHOW_GUIDE, {
        rect: {
          x: (stage.width + Stage.DESIGN_WIDTH - CLOSE_BUTTON.width) / 2,
          y: CLOSE_BUTTON.height / 2,
          ...CLOSE_BUTTON,
        },
        arrowDir: ArrowDir.LEFT_DOWN,
        lockView: true,
        usePixelHit: true,
        showMsg: word('adviserReady'),
      });
      // Moves past `index_3`, so closing another skill bubble does not show the same hint again.
      guide.guideIndex++;
    } else if (
      guide.checkGuideEndByFunId(FunctionOpenConst.FUNOPEN_ADVISER) &&
      guide.guideIndex === ADVISER_FIGHT.index_4
    ) {
      bus.emit(EventName.SEND_NOMAL_GUIDE_ID);
      bus.emit(EventName.GUIDE_TO_PRE_SELECT_FIGHT);
    }
  }
}
