/*
 * Draws one row of a draw log. The labels are built once in configUI, and dataChanged writes the
 * time into one and the sentence, as markup, into the other.
 */
import { Image } from '#core/lib/Image';
import { PropsManager } from '#items/PropsManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { word } from '../drawTexts';
import type { FamousPubLogVo } from '../FamousPubLogVo';

const QUIET = '#8799B3';

/** One line of a draw log: when, who, and the pieces that he drew. */
export class FamousPubLogItem extends BaseItemRenderer<FamousPubLogVo> {
  private timeLabel: Label;
  private contentLabel: Label;

  protected override configUI(): void {
    this.set({ width: 699, height: 55 });
    this.timeLabel = this.add(new Label(), { x: 12, y: 15, size: 22, textColor: 0x8799b3 });
    this.contentLabel = this.add(new Label(), { x: 232, y: 15, size: 22, textColor: 0xdcdcdc });
    this.add(new Image('lineSkin_json.line_1_png'), { width: 699, height: 8, bottom: 0 });
  }

  protected override dataChanged(): void {
    const { time, name, debrisTid, debrisCount } = this.data;
    // An item without a configuration leaves the name empty, so the line still ends in its count,
    // such as x3.
    const pieces = PropsManager.getInstance().getPropConfigData(debrisTid)?.colorName ?? '';
    // The name goes into markup, so it is escaped first: a player called <b>甲</b> is shown with
    // the tags as plain letters. Escaping after the colouring would spoil the colour's own markup.
    const who = HtmlUtil.white(HtmlUtil.escape(name));
    this.timeLabel.text = TimeUtil.getTimeStr(time);
    this.contentLabel.htmlText = `${who}${HtmlUtil.color(word('drew'), QUIET)}${pieces}x${debrisCount}`;
  }
}
