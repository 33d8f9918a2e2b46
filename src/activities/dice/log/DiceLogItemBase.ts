import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import type { DiceLogVo } from '../../shared/DiceLogVo';
import { word } from '../diceTexts';

const GAP = 6;

interface DiceLogRow {
  /** For one line. */
  height: number;
  x: number;
  width: number;
}

/** The base of the log's rows: who has won what. */
export abstract class DiceLogItemBase extends BaseItemRenderer<DiceLogVo> {
  protected label: Label;

  protected abstract get row(): DiceLogRow;

  protected override configUI(): void {
    const { height, x, width } = this.row;
    this.set({ width: x + width, height });
    this.label = this.add(new Label(), { x, width, size: 22, textColor: 0x8799b4 });
  }

  protected override dataChanged(): void {
    const { isPri, playerName, award } = this.data;
    const who = HtmlUtil.color(isPri ? word('you') : HtmlUtil.escape(playerName), ColorUtil.WHITE_STR);
    this.label.htmlText = word('logLine', who, HtmlUtil.quality(`${award.name}x${award.count}`, award.color));
    // A long line takes a second one.
    this.height = Math.max(this.row.height, this.label.height + GAP);
  }
}
