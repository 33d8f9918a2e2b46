import { DiceLogItemBase } from './DiceLogItemBase';

/** A row of the small log box. */
export class DiceLogItem extends DiceLogItemBase {
  protected get row() {
    return { height: 32, x: 29, width: 215 };
  }
}
