/*
 * Shows a box with its threshold beneath, in a picture chosen from the manager's `curlVal` and
 * `maxBox`. The owner adds the item, then gives it its box; after that it redraws itself whenever
 * the activeness changes, and a tap opens a tip with the contents.
 */
import type { GameTouch } from '#engine';
import { AlignType } from '#ui/base/AlignType';
import { BaseContainer } from '#ui/base/BaseContainer';
import { RequestTipBaseView } from '#ui/base/RequestTipBaseView';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { MeleeBoxVo } from '../MeleeActivitiesBase';
import { MeleeManager } from '../MeleeManager';
import { word } from './activityTexts';
import { BOX } from './boxPictures';

const SIZE = 79;
const TIP_WIDTH = 350;
const REACHED_COLOR = 0x05df38;
const PENDING_COLOR = 0xdcdcdc;

/** A box on the activeness bar, around its own position. A tap tells what it holds. */
export class MeleeActiveBoxItem extends BaseContainer {
  private box: MeleeBoxVo;
  private button: SimpleButton;
  private limit: Label;

  get boxId(): number {
    return this.box.id;
  }

  /**
   * Writes to the label that `configUI` makes, so it must come after that; `active` in turn reads
   * the box, so it needs this call first.
   */
  setData(box: MeleeBoxVo): void {
    this.box = box;
    this.limit.text = String(box.limit);
    this.draw();
  }

  protected override configUI(): void {
    this.button = this.add(new SimpleButton(), { width: SIZE, height: SIZE });
    this.onTap(this.button.set({ anchorOffsetX: SIZE / 2, anchorOffsetY: SIZE / 2 }), this.showContent);
    this.limit = this.add(new Label(), { x: -SIZE / 2, y: 40, width: SIZE, size: 22, textAlign: 'center' });
  }

  protected override active(): void {
    this.listen(MeleeManager.getInstance(), MeleeManager.EVENT_ACTIVE_INFO_UPDATE, this.draw);
    this.draw();
  }

  private draw(): void {
    const { curlVal, maxBox } = MeleeManager.getInstance();
    const isReached = curlVal >= this.box.limit;
    this.limit.textColor = isReached ? REACHED_COLOR : PENDING_COLOR;
    // Claimed goes before reached: with `maxBox` 2, boxes 1 and 2 show as claimed whatever the
    // activeness, and box 3 depends on its limit.
    if (maxBox >= this.box.id) this.button.source = BOX.claimed;
    else this.button.source = isReached ? BOX.reached : BOX.pending;
  }

  private showContent(touch: GameTouch): void {
    // Keeps the tap from reaching the containers around the item.
    touch.stopPropagation();
    const { limit, awardList } = this.box;
    const lines = [word('boxHolds', limit), ...awardList.map((item) => `${item.colorName}x${item.count}`)];
    const { x, y } = this.localToStage(-50, 40);
    RequestTipBaseView.setContent(lines.join('\n'), x, y, TIP_WIDTH, AlignType.Top);
  }
}
