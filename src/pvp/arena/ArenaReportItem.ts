/*
 * Draws one battle report as a line of marked-up text on a striped ground. The wording comes whole
 * from reportText; the row adds only the stripe.
 */
import { Image } from '#core/lib/Image';
import type { ReportInfoSocketVo } from '#protocol';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Label } from '#ui/widgets/Label';
import { reportText } from './reportText';

const ROW = { width: 840, height: 60 };

/** One line of the battle reports. */
export class ArenaReportItem extends BaseItemRenderer<ReportInfoSocketVo> {
  private stripe: Image;
  private line: Label;

  protected override configUI(): void {
    this.set(ROW);
    this.stripe = this.add(new Image(), { ...ROW, alpha: 0.5 });
    this.line = this.add(new Label(), { x: 20, y: 19, width: 800, size: 22 });
  }

  protected override dataChanged(): void {
    // Follows the place in the list and not the report itself: rows 0, 2 and 4 get bg_15, rows 1,
    // 3 and 5 get bg_14.
    this.stripe.source = this.itemIndex % 2 === 1 ? 'bgSkin_json.bg_14_png' : 'bgSkin_json.bg_15_png';
    this.line.htmlText = reportText(this.data);
  }
}
