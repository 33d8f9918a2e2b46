/*
 * Draws one award box together with a bubble that shows what its award package holds. setData
 * picks picture and heights by box type, then updateReward fills the bubble and centres it over
 * the square. After that a tap fades the bubble in and the next tap beside it fades it out, while
 * a big box has it open from the start. Fading out or resetting the box takes the bubble along.
 */
import { Image } from '#core/lib/Image';
import { AwardPackageManager } from '#core/role/AwardPackageManager';
import { Box, captured, GameTouch, type Listener, stage, stopTweens } from '#engine';
import { PropsVo } from '#items/PropsVo';
import { DICE_BOX_TYPE } from '#protocol';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import type { DiceSquare } from '../DiceManager';
import { DiceEmptyItem, FADE_MS } from './DiceEmptyItem';

/**
 * Offsets from the square's point, negative y being above it. The other heights follow from
 * arrowY: for the small box the ground lies at -76 - 82 = -158 and the awards at -158 + 13 = -145.
 */
const LOOKS: Record<number, { source: string; x: number; y: number; arrowY: number }> = {
  [DICE_BOX_TYPE.SMALL_BOX]: { source: 'diceSkin_json.box_0_png', x: -31, y: -50, arrowY: -76 },
  [DICE_BOX_TYPE.MIDLE_BOX]: { source: 'diceSkin_json.box_1_png', x: -42, y: -65, arrowY: -84 },
  [DICE_BOX_TYPE.BIG_BOX]: { source: 'diceSkin_json.box_2_png', x: -71, y: -118, arrowY: -118 },
};
const TIP_RISE = 82;
const AWARDS_DROP = 13;
const PITCH = 76;
const CELL_SCALE = 0.56;
const ONE_AWARD_WIDTH = 132;

/** A box on its square. A tap shows what it may hold; a big one shows it for good. */
export class DiceBoxItem extends DiceEmptyItem {
  private gBaseVo: DiceSquare;
  private tip: Box;
  private tipGround: Image;
  private arrow: Image;
  private awards: Box;
  private cells: PropsGrid[];
  private outsideTaps: Listener | undefined;

  private get gIsBig(): boolean {
    return this.gBaseVo.type === DICE_BOX_TYPE.BIG_BOX;
  }

  setData(square: DiceSquare): this {
    this.gBaseVo = square;
    const { source, x, y, arrowY } = LOOKS[square.type];
    // The base class draws its picture faint, so alpha has to go back to 1 for a real box.
    this.picture.set({ source, x, y, alpha: 1 });
    this.arrow.y = arrowY;
    this.tipGround.y = arrowY - TIP_RISE;
    this.awards.y = this.tipGround.y + AWARDS_DROP;
    this.updateReward();
    return this;
  }

  updateReward(): void {
    // Emptying the list while disposing lets this run again without new cells piling up on old
    // ones.
    for (const cell of this.cells.splice(0)) cell.dispose();
    const awards = AwardPackageManager.getInstance().getAwardList(this.gBaseVo.awardId);
    this.cells = awards.map((award, index) => {
      const cell = PropsGrid.getPropGrid();
      cell.setDataByPropVo(new PropsVo().setAwardPackgeData(award));
      return this.awards.add(cell, { scaleX: CELL_SCALE, scaleY: CELL_SCALE, x: PITCH * index });
    });
    // Three awards give 76 * 3 - 12 = 216: the row starts at -108 and the ground, 256 wide, at
    // -128. A single award takes the fixed 132 instead of 104.
    const width = PITCH * awards.length - 12;
    this.awards.x = -width / 2;
    this.tipGround.width = awards.length === 1 ? ONE_AWARD_WIDTH : width + 40;
    this.tipGround.x = -this.tipGround.width / 2;
    this.resetTip();
  }

  override fadeOut(): void {
    super.fadeOut();
    this.hideTip();
  }

  override reset(): void {
    super.reset();
    this.resetTip();
  }

  protected override configUI(): void {
    super.configUI();
    this.cells = [];
    this.tip = this.add(new Box());
    this.tipGround = this.tip.add(new Image('diceSkin_json.tipsBg_png', [60, 0, 1, 0]));
    this.arrow = this.tip.add(new Image('diceSkin_json.arrow_png'), { x: -24 });
    this.awards = this.tip.add(new Box());
    this.onTap(this.boxGroup, () => {
      if (!this.tip.visible) this.showTip();
    });
  }

  protected override deActive(): void {
    this.resetTip();
  }

  private showTip(): void {
    this.tip.set({ visible: true, alpha: 0 });
    this.startTween(this.tip).to({ alpha: 1 }, FADE_MS);
    // Captured at the stage, the tap comes here before it reaches its target. Inside the bubble it
    // passes; elsewhere it is stopped, so it closes the bubble without also pressing a button.
    this.outsideTaps = this.listen(stage, captured(GameTouch.TAP), (touch) => {
      if (this.tip.contains(touch.target)) return;
      touch.stopImmediatePropagation();
      this.hideTip();
    });
  }

  private hideTip(): void {
    // Cancelled before the fade starts, or a tap during the fade would still be swallowed.
    this.outsideTaps?.cancel();
    stopTweens(this.tip);
    this.startTween(this.tip)
      .to({ alpha: 0 }, FADE_MS)
      .call(() => {
        this.tip.visible = false;
      });
  }

  private resetTip(): void {
    this.outsideTaps?.cancel();
    stopTweens(this.tip);
    this.tip.set({ visible: this.gIsBig, alpha: 1 });
  }
}
