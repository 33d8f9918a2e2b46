/*
 * Shows a skill's icon and name and animates the banner from the middle of the stage to its side's
 * place. `setData` has to come before `play` or `showEnd`, because the side decides where the
 * banner rests. `touchable` doubles as the mark that it has arrived: it is off during the
 * animation, so taps open no tip and a resize does not interfere.
 */
import { EventName } from '#core/app/EventName';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Ease, eventType, type Point, Stage, stage, stopTweens } from '#engine';
import { SkillTips } from '#items/shared/SkillTips';
import { AlignType } from '#ui/base/AlignType';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';
import { FightManager } from '../../FightManager';
import { word } from '../screenTexts';

const TEXT = { x: -51, width: 102, size: 20, textAlign: 'center' } as const;
/** Beside the clock. */
const REST = { fromMiddle: 135, y: 66 };

/** The banner of a side's adviser skill, around its origin. */
export class CounsellorSkillItem extends BaseContainer {
  /** It has popped up: the skill takes effect. */
  static readonly SHOW = eventType('SHOW');
  /** It has reached its place. */
  static readonly PLAY_END = eventType('PLAY_END');

  private titleLabel: Label;
  private icon: Image;
  private nameLabel: Label;
  private skillId: number;
  private isAttacker: boolean;

  setData(skillId: number, isAttacker: boolean): void {
    const skill = FightManager.getInstance().configDataProxy.getSkillConfigVo(skillId);
    this.skillId = skillId;
    this.isAttacker = isAttacker;
    this.titleLabel.text = word(isAttacker ? 'ownAdviserSkill' : 'enemyAdviserSkill');
    this.icon.source = skill ? UrlManager.getAdviserSkillIconUrl(skill.icon) : '';
    this.nameLabel.text = skill?.name ?? '';
  }

  /** Pops up in the middle of the stage and moves to its place, in wall time. Off the stage it raises nothing more. */
  play(): void {
    const middle = { x: Math.floor(stage.width / 2), y: Math.floor(stage.height / 2) };
    // A second `play` would otherwise run against the first, whose callbacks would still raise
    // their events.
    stopTweens(this);
    // SHOW comes at 700 ms, the move starts at 900 and PLAY_END follows at 1050. The target of the
    // move is computed now, at the start.
    this.startTween(this)
      .set({ ...middle, alpha: 0, scaleX: 0.5, scaleY: 0.5, touchable: false })
      .to({ alpha: 1, scaleX: 1, scaleY: 1 }, 700, Ease.bounceOut)
      .call(() => this.emit(CounsellorSkillItem.SHOW))
      .wait(200)
      .to(this.restingPlace, 150)
      .call(() => {
        // Comes before the event, so that listeners find the banner touchable; it also works out
        // the place anew, should the stage have been resized on the way.
        this.showEnd();
        this.emit(CounsellorSkillItem.PLAY_END);
      });
  }

  /** Stands in its place at once. */
  showEnd(): void {
    this.set({ ...this.restingPlace, alpha: 1, scale: 1, touchable: true });
  }

  protected override configUI(): void {
    this.add(new Image('fightUI_json.jsj_bg_png'), { x: -52, y: -66 });
    this.titleLabel = this.add(new Label(), { ...TEXT, y: -60 });
    this.icon = this.add(new Image(), { x: -35, y: -35, width: 70, height: 70 });
    this.nameLabel = this.add(new Label(), { ...TEXT, y: 39 });
    this.onTap(this, ({ stageX, stageY }) => SkillTips.show(this.skillId, stageX, stageY, AlignType.Top));
  }

  protected override active(): void {
    this.listenBus(EventName.FIGHT_END, this.removeFromParent);
    this.listen(stage, Stage.RESIZE, () => this.touchable && this.showEnd());
  }

  protected override deActive(): void {
    this.icon.reset();
  }

  /**
   * On a stage 1280 wide this gives x = 505 for the attacker and 775 for the defender.
   */
  private get restingPlace(): Point {
    return { x: Math.floor(stage.width / 2) + (this.isAttacker ? -REST.fromMiddle : REST.fromMiddle), y: REST.y };
  }
}
