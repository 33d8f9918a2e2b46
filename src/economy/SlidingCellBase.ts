import { Box, type Point, stopTweens } from '#engine';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';

const IN_PLACE = { x: 0, y: 0, alpha: 1 };

/** A list cell whose content can slide in. New data lets it slide on; a cell that is reused stands in its place. */
export class SlidingCellBase<T> extends BaseItemRenderer<T> {
  static readonly SLIDE_MS = 300;
  static readonly FROM_RIGHT: Point = { x: 930, y: 0 };

  /** Holds all that the cell shows. */
  protected gContent: Box;

  /** After `delay` ms the content comes from that offset and fades in. */
  tween(delay: number, from = SlidingCellBase.FROM_RIGHT): void {
    stopTweens(this.gContent);
    this.startTween(this.gContent.set({ ...from, alpha: 0 }))
      .wait(delay)
      .to(IN_PLACE, SlidingCellBase.SLIDE_MS);
  }

  protected override configUI(): void {
    this.gContent = this.add(new Box(), { inLayout: false });
  }

  /** A list takes a cell off the stage before it gives it another index. */
  protected override deActive(): void {
    this.gContent.set(IN_PLACE);
  }
}
