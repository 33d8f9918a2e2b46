import { DiceLogItemBase } from './DiceLogItemBase';

/** A row of the tall log panel. */
export class DiceLogCommonItem extends DiceLogItemBase {
  protected get row() {
    return { height: 28, x: 0, width: 435 };
  }
}
