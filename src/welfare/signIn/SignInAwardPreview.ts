import { Box, captured, GameTouch, type Point, stage } from '#engine';
import { PropsVo } from '#items/PropsVo';
import { AwardBox } from '../shared/AwardBox';

/** A small box that shows the items of an award, until a tap outside takes it away. */
export class SignInAwardPreview extends AwardBox {
  setData(items: readonly { tid: number; count: number }[]): void {
    this.show(items.map(({ tid, count }) => new PropsVo(tid, count)));
  }

  /** Centres the box a little to the right of a stage point. */
  setPos({ x }: Point): void {
    this.x = AwardBox.leftFor(x);
  }

  protected override active(): void {
    this.listen(stage, captured(GameTouch.TAP), ({ target }) => {
      if (!(target instanceof Box && this.contains(target))) this.removeFromParent();
    });
  }
}
