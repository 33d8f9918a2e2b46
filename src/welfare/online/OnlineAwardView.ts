import { LayerManager } from '#core/app/LayerManager';
import type { Point } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import { BaseTips } from '#ui/base/BaseTips';
import { AwardBox } from '../shared/AwardBox';

/** From the icon's upper edge to the preview's. */
const BELOW_ICON = 70;

/** The preview of the coming online award, below its icon. */
export class OnlineAwardView extends BaseTips {
  private content: AwardBox;

  /** Below the cards that its cells open. */
  override open(): void {
    this.alpha = 0;
    this.onResizeHandler();
    LayerManager.popLayer.addChild(this);
    this.tweenOpen();
  }

  setData(items: readonly PropsVo[]): void {
    this.open();
    this.content.show(items);
  }

  /** The icon's position on the stage. */
  setPos(point: Point): void {
    const { x, y } = this.stageToLocal(point.x, point.y);
    const free = this.width - this.content.width;
    this.content.move(Math.max(0, Math.min(free, AwardBox.leftFor(x))), y + BELOW_ICON);
  }

  protected override configUI(): void {
    this.set({ percentWidth: 100, percentHeight: 100, touchEnabled: false });
    this.content = this.add(new AwardBox());
  }
}
