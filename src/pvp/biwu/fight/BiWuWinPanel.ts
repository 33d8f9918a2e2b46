/*
 * Fits the contest's result into the shared victory panel: show fills it with score and list still
 * hidden, masterTween reveals both, and the end is reported through BiWuManager.
 */
import { FightWinBasePanel } from '#battle/shared/FightWinBasePanel';
import { BiWuManager } from '../BiWuManager';
import { BiWuEndContent } from './BiWuEndContent';
import type { BiWuFightVo } from './BiWuFightVo';

/** The result of a contest fight that the player has won. */
export class BiWuWinPanel extends FightWinBasePanel {
  private result: BiWuEndContent;

  override show(fight: BiWuFightVo): void {
    super.show();
    this.result.show(fight);
    this.result.score.visible = false;
    this.result.list.alpha = 0;
  }

  protected override configUI(): void {
    super.configUI();
    this.gLine1.visible = this.gLine2.visible = false;
    this.gImgLeft.height = this.gImgRight.height = 512;
    this.result = new BiWuEndContent(this.gContentGp);
  }

  /**
   * The score appears at once, the list fades in over 300 ms, and the result tween starts only
   * when that fade is done.
   */
  protected override masterTween(): void {
    this.result.score.visible = true;
    this.startTween(this.result.list)
      .to({ alpha: 1 }, 300)
      .call(() => this.startResultTween());
  }

  /** It ends no battle. */
  protected override sendFightOver(): void {
    BiWuManager.getInstance().emit(BiWuManager.FIGHT_OVER);
  }
}
