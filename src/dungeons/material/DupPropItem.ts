import { AwardCellBase } from '../shared/AwardCellBase';

/** An item that a stage may drop, with its name. */
export class DupPropItem extends AwardCellBase {
  protected get layout() {
    return { width: 90, height: 115, scale: 0.8 };
  }
}
