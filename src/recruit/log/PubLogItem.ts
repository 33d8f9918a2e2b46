import { Image } from '#core/lib/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import type { DrawLogVo } from '../data/DrawLogVo';
import { word } from '../pubTexts';

const QUIET = 0x8799b3;
const TEXT = { y: 34, size: 22 };
const HEIGHT = 75;
const WIDTH = 332;

/** One line of any pub's log: when, who, and what he drew. */
export class PubLogItem extends BaseItemRenderer<DrawLogVo> {
  private timeLabel: Label;
  private contentLabel: Label;

  protected override configUI(): void {
    this.set({ width: WIDTH, height: HEIGHT });
    this.timeLabel = this.add(new Label(), { y: 5, size: 22, textColor: QUIET });
    this.contentLabel = this.add(new Label(), { y: TEXT.y, textColor: QUIET, wordWrap: true });
    this.add(new Image('lineSkin_json.line_1_png'), { width: WIDTH, bottom: -3 });
  }

  protected override dataChanged(): void {
    const { time, name, gains } = this.data;
    const label = this.contentLabel;
    this.timeLabel.text = TimeUtil.getTimeStr2(time, true, true, true, true);
    label.htmlText = HtmlUtil.white(HtmlUtil.escape(name)) + word('drew') + gains;
    // The five awards of a super draw take more than a line: the words shrink until they fit the cell.
    label.set({ width: WIDTH, size: TEXT.size, y: TEXT.y });
    while (label.y + label.height > HEIGHT - 2 && label.size > 12) label.set({ size: label.size - 1, y: 28 });
  }
}
