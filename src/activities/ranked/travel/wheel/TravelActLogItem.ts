import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import type { DiceLogVo } from '../../../shared/DiceLogVo';
import { word } from './wheelTexts';

/** A line of the wheel's log: who has won what. */
export class TravelActLogItem extends BaseItemRenderer<DiceLogVo> {
  private label: Label;

  protected override configUI(): void {
    this.set({ width: 386, height: 33 });
    this.label = this.add(new Label(), { y: 3, width: 385, size: 22 });
  }

  protected override dataChanged(): void {
    const { isPri, playerName, award } = this.data;
    const who = HtmlUtil.color(isPri ? word('you') : HtmlUtil.escape(playerName), ColorUtil.WHITE_STR);
    this.label.htmlText = word('logLine', who, HtmlUtil.quality(`${award.name}x${award.count}`, award.color));
  }
}
