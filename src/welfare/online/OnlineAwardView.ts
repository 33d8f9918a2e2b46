import { LayerManager } from '#core/app/LayerManager';
import { Image } from '#core/lib/Image';
import { Box, type Point, Scroller } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import { BaseTips } from '#ui/base/BaseTips';
import { AwardGrid } from '../shared/AwardGrid';

const WIDTH = 430;
const MARGIN = 20;
const PER_ROW = 3;
const ROW_HEIGHT = 120;
/** From the icon's corner to the middle of the preview's upper edge. */
const BELOW_ICON = { x: 71, y: 70 };

/** The preview of the coming online award, below its icon. */
export class OnlineAwardView extends BaseTips {
  private content: Box;
  private area: Scroller;
  private awards: AwardGrid;

  /** Below the cards that its cells open. */
  override open(): void {
    this.alpha = 0;
    this.onResizeHandler();
    LayerManager.popLayer.addChild(this);
    this.tweenOpen();
  }

  setData(items: readonly PropsVo[]): void {
    this.open();
    const height = ROW_HEIGHT * Math.ceil(items.length / PER_ROW);
    this.area.set({ height, scrollV: 0 });
    this.content.height = height + 2 * MARGIN;
    this.awards.show(items);
  }

  /** The icon's position on the stage. */
  setPos(point: Point): void {
    const { x, y } = this.stageToLocal(point.x, point.y);
    this.content.move(Math.max(0, x + BELOW_ICON.x - WIDTH / 2), y + BELOW_ICON.y);
  }

  protected override configUI(): void {
    this.set({ percentWidth: 100, percentHeight: 100, touchEnabled: false });
    this.content = this.add(new Box(), { width: WIDTH });
    this.content.add(new Image('bgSkin_json.bg_12_png', [18, 18, 6, 6]), { percentWidth: 100, percentHeight: 100 });
    this.area = this.content.add(new Scroller(), { horizontalCenter: 0, y: MARGIN, width: 350, scrollPolicyH: 'off' });
    this.awards = this.area.content.add(new AwardGrid({ perRow: PER_ROW }));
  }
}
