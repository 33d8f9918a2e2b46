import { FightFailBasePanel } from '#battle/shared/FightFailBasePanel';
import { BiWuManager } from '../BiWuManager';
import { BiWuEndContent } from './BiWuEndContent';
import type { BiWuFightVo } from './BiWuFightVo';

/** The result of a contest fight that the player has lost. */
export class BiWuFailPanel extends FightFailBasePanel {
  private result: BiWuEndContent;

  override show(fight: BiWuFightVo): void {
    super.show();
    this.result.show(fight);
  }

  protected override configUI(): void {
    super.configUI();
    this.gLine1.visible = false;
    this.gImgLeft.height = this.gImgRight.height = 512;
    this.result = new BiWuEndContent(this.gContentGp);
  }

  /** Its rows take the room of the links. */
  protected override checkIcon(): void {}

  /** It ends no battle. */
  protected override sendFightOver(): void {
    BiWuManager.getInstance().emit(BiWuManager.FIGHT_OVER);
  }
}
