/*
 * Feeds the ticker from AutoWarManager's noticeList, which works as a queue: the controller pushes
 * results at the end, while this view reads the first entry and dropText removes it from the
 * front.
 */
import { Image } from '#core/lib/Image';
import { Stage, stage } from '#engine';
import { TickerBase, type TickerLook } from '#ui/base/TickerBase';
import { AutoWarManager } from '../AutoWarManager';

const ABOVE_BOTTOM = 170;

/** The bar at the left of the main screen that tells how the auto war goes. */
export class AutoWarNoticeView extends TickerBase {
  protected get look(): TickerLook {
    return { width: 479, height: 36, window: { x: 40, width: 400 }, textY: 8, ms: 7000 };
  }

  protected get nextText(): string | undefined {
    // Undefined when the queue is empty.
    return AutoWarManager.getInstance().noticeList[0];
  }

  removeNotice(): void {
    this.removeFromParent();
  }

  protected dropText(): void {
    AutoWarManager.getInstance().noticeList.shift();
  }

  protected override configUI(): void {
    super.configUI();
    this.touchable = false;
    this.add(new Image('autoWarSkin_json.autoWar_notice_png'), { x: 4, verticalCenter: 0 });
  }

  protected override active(): void {
    // The height is counted from the bottom edge, so it must be worked out again on each resize: a
    // stage 640 high gives y = 470.
    this.listen(stage, Stage.RESIZE, this.place);
    this.place();
  }

  private place(): void {
    this.move(0, stage.height - ABOVE_BOTTOM);
  }
}
