/*
 * Lays out a row of item cells on a card and moves the card by tweens. After `setPropsList`, the
 * owner places the card, sets `firstFlyPosY` and calls `flyIn`; later it may push the card with
 * `moveTo` and ends it with `fadeOut`. The fade leads to `reset`, which returns the card to the
 * pool for another use.
 */
import { Image } from '#core/lib/Image';
import { Pool } from '#core/lib/Pool';
import { singleton } from '#core/lib/singleton';
import { Scroller, stopTweens } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import type { PropsVo } from '../PropsVo';

const WIDTH = 540;
const CELL_STEP = 138;
const MOST_UNSCROLLED = 3;
const MOVE_MS = 150;
const STAY_MS = 1000;

class Spares {
  readonly cards = new Pool(() => new PropAwardTipItem());
}

/** One card of `PropAwardTip`: a row of items under a title. */
export class PropAwardTipItem extends BaseContainer {
  /** Where it rests until a newer card pushes it up. */
  firstFlyPosY: number;

  private background: Image;
  private scroller: Scroller;
  private cells: PropsGrid[];

  static getItem(): PropAwardTipItem {
    return singleton(Spares).cards.take();
  }

  setPropsList(items: readonly PropsVo[], showBg: boolean): void {
    // Two items need 138 * 2 + 20 = 296, which centres the row at x 122. Three need 434 and start
    // at 53, the same x that the fixed 450 window takes when there are more and the row scrolls.
    const width = items.length > MOST_UNSCROLLED ? 450 : CELL_STEP * items.length + 20;
    this.background.visible = showBg;
    this.scroller.content.removeChildren();
    for (const [index, item] of items.entries()) {
      // Cells are made once and stay with the card through the pool. After a row of five, a row of
      // two reuses the first two cells; the others stay in the array, off the display.
      this.cells[index] ??= PropsGrid.getPropGrid();
      const cell = this.scroller.content.add(this.cells[index], { x: CELL_STEP * index + 20, y: 0, sizeCut: 2 });
      cell.setDataByPropVo(item);
      cell.showNameLabel();
    }
    this.scroller.set({ width, x: items.length > MOST_UNSCROLLED ? 53 : (WIDTH - width) / 2, scrollH: 0 });
  }

  /** Rises to `firstFlyPosY`. Its time runs from here, however it is pushed meanwhile. */
  flyIn(onArrived: () => void, onTimeUp: () => void): void {
    this.moveTo(this.firstFlyPosY).call(onArrived);
    this.startTimeout(MOVE_MS + STAY_MS, onTimeUp);
  }

  moveTo(y: number) {
    // Ends the earlier movement so that two tweens do not pull at `y`. The target includes full
    // alpha, so a card pushed while still appearing becomes opaque all the same.
    stopTweens(this);
    return this.startTween(this).to({ y, alpha: 1 }, MOVE_MS);
  }

  fadeOut(): void {
    stopTweens(this);
    this.startTween(this)
      .to({ alpha: 0 }, MOVE_MS)
      .call(() => this.reset());
  }

  /** Leaves the display and goes back to the pool, with its cells. */
  reset(): void {
    this.removeFromParent();
    singleton(Spares).cards.release(this);
  }

  protected override configUI(): void {
    this.width = WIDTH;
    this.height = 213;
    this.cells = [];
    this.background = this.add(new Image('mainCity_json.buildNameBg_png', [90, 10, 20, 28]));
    this.background.set({ y: 33, width: WIDTH, height: 180, alpha: 0.9 });
    this.add(new Image('iconSkin_json.icon_title_1_png'), { x: 175 });
    this.scroller = this.add(new Scroller(), { y: 62, height: 138, scrollPolicyV: 'off' });
  }
}
