import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Label } from '#ui/widgets/Label';
import type { DiceLogVo } from '../../../shared/DiceLogVo';
import { winOf } from '../../../shared/winOf';
import { word } from './wheelTexts';

const HEIGHT = 33;
const GAP = 6;

/** A line of the wheel's log: who has won what. */
export class TravelActLogItem extends BaseItemRenderer<DiceLogVo> {
  private label: Label;

  protected override configUI(): void {
    this.set({ width: 386, height: HEIGHT });
    this.label = this.add(new Label(), { y: 3, width: 385, size: 22 });
  }

  protected override dataChanged(): void {
    this.label.htmlText = word('logLine', ...winOf(this.data, this.data.isPri ? word('you') : undefined));
    // A long line takes a second one.
    this.height = Math.max(HEIGHT, this.label.height + GAP);
  }
}
