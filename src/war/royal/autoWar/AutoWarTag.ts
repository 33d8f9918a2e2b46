/*
 * Draws two strips of text over the auto war icon, one fixed and one with the attacks left. The
 * controller calls showCount before it adds the tag to the icon, and takes the tag off when the
 * war ends.
 */
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { word } from './autoWarTexts';

/** Lies on the auto war's button while that runs: it says so, and how many attacks are left. */
export class AutoWarTag extends Box {
  private readonly count: Label;

  constructor() {
    super();
    this.set({ touchable: false, inLayout: false });
    this.addStrip(80, 20, 7, 38).set({ text: word('running'), textColor: ColorUtil.GREEN_NUM });
    this.count = this.addStrip(94, 19, 0, -20);
  }

  showCount(left: number): void {
    // Turns red at 0.
    this.count.set({ text: word('timesLeft', left), textColor: left > 0 ? ColorUtil.GREEN_NUM : ColorUtil.RED_NUM });
  }

  /**
   * The background is added before the label so that it lies underneath. Only the label is
   * returned, since the background never changes.
   */
  private addStrip(width: number, height: number, x: number, y: number): Label {
    this.add(new Image('bgSkin_json.bg_11_png', [65, 9, 1, 1]), { x, y, width, height, alpha: 2 });
    return this.add(new Label(), { x, y, width, size: 18, textAlign: 'center', ...Label.OUTLINED });
  }
}
