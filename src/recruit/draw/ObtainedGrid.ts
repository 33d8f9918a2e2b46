/*
 * Places the heads in rows of five and lets each slide in from the right after a delay that grows
 * with its index. As a head arrives, the list scrolls to its row. Each new show clears the former
 * heads and the scroll position first, and so does leaving the stage.
 */
import { Ease, Scroller, stopTweens } from '#engine';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { BaseContainer } from '#ui/base/BaseContainer';

const PER_ROW = 5;
/** From cell to cell, both ways. */
const STEP = 150;
/**
 * The height holds two rows of STEP, which the scroll target in follow relies on.
 */
const SIZE = { width: 720, height: 300 };
const SLIDE = 665;

/** The heads of several generals, which slide in one after another; the list follows the newest row. */
export class ObtainedGrid extends BaseContainer {
  private area: Scroller;
  private cells: MasterHeadGrid[];

  show(tids: readonly number[]): void {
    this.clear();
    // A single row stands in the middle.
    this.area.x = (Math.max(PER_ROW - tids.length, 0) * STEP) / 2;
    this.area.y = tids.length > PER_ROW ? 0 : STEP / 2;
    this.cells = tids.map((tid, index) => {
      const [x, y] = [(index % PER_ROW) * STEP, Math.floor(index / PER_ROW) * STEP];
      const cell = this.area.content.add(MasterHeadGrid.getMasterHeadGrid(), { x: x + SLIDE, y, alpha: 0 });
      cell.show(tid, HeadMode.KIND, true);
      this.startTween(cell)
        .wait(300 + 120 * index)
        .to({ x, alpha: 1 }, 300, Ease.circOut)
        .call(() => this.follow(y));
      return cell;
    });
  }

  clear(): void {
    for (const cell of this.cells.splice(0)) cell.dispose();
    stopTweens(this.area);
    this.area.stopAnimation();
    this.area.scrollV = 0;
  }

  protected override configUI(): void {
    this.cells = [];
    this.area = this.add(new Scroller(), { ...SIZE, scrollPolicyH: 'off' });
  }

  protected override deActive(): void {
    this.clear();
  }

  /**
   * A third row at 300 scrolls to 150, which leaves the second and third in view. The former tween
   * is stopped first, or two would pull at scrollV together.
   */
  private follow(rowY: number): void {
    this.area.stopAnimation();
    if (rowY === 0) return;
    stopTweens(this.area);
    this.startTween(this.area).to({ scrollV: rowY - STEP }, 100);
  }
}
