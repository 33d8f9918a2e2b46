import { Image } from '#core/lib/Image';
import { Box, captured, GameTouch, type Point, Scroller, stage } from '#engine';
import { PropsVo } from '#items/PropsVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import { AwardGrid } from '../shared/AwardGrid';

const WIDTH = 430;
const PER_ROW = 3;
const PITCH = 120;
const MARGIN = 20;

/** A small box that shows the items of an award, until a tap outside takes it away. */
export class SignInAwardPreview extends BaseContainer {
  private list: Scroller;
  private awards: AwardGrid;

  setData(items: readonly { tid: number; count: number }[]): void {
    this.awards.show(items.map(({ tid, count }) => new PropsVo(tid, count)));
    this.list.set({ height: Math.ceil(items.length / PER_ROW) * PITCH, scrollV: 0 });
    this.height = this.list.height + 2 * MARGIN;
  }

  /** Centres the box a little to the right of a stage point. */
  setPos({ x }: Point): void {
    this.x = x + 71 - WIDTH / 2;
  }

  protected override configUI(): void {
    this.width = WIDTH;
    this.add(new Image('bgSkin_json.bg_12_png', [18, 18, 6, 6]), { percentWidth: 100, percentHeight: 100 });
    this.list = this.add(new Scroller(), { x: 35, y: MARGIN, width: PER_ROW * PITCH, scrollPolicyH: 'off' });
    this.awards = this.list.content.add(new AwardGrid({ perRow: PER_ROW, pitch: PITCH }), { x: 4, y: 4 });
  }

  protected override active(): void {
    this.listen(stage, captured(GameTouch.TAP), ({ target }) => {
      if (!(target instanceof Box && this.contains(target))) this.removeFromParent();
    });
  }
}
