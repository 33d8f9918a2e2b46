import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Label } from '#ui/widgets/Label';
import type { DiceLogVo } from '../../shared/DiceLogVo';
import { winOf } from '../../shared/winOf';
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
    this.label.htmlText = word('logLine', ...winOf(this.data, this.data.isPri ? word('you') : undefined));
    // A long line takes a second one.
    this.height = Math.max(this.row.height, this.label.height + GAP);
  }
}
