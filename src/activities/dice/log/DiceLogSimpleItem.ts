import { Label } from '#ui/widgets/Label';
import { DiceLogCommonItem } from './DiceLogCommonItem';

/** A row of the ticker, which lies over the board itself. */
export class DiceLogSimpleItem extends DiceLogCommonItem {
  protected override configUI(): void {
    super.configUI();
    this.label.set(Label.OUTLINED);
  }
}
