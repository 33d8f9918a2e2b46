import { AwardCellBase } from '../shared/AwardCellBase';

/** One drop of an emergency's stage. */
export class SuddenPropsGrid extends AwardCellBase {
  protected get layout() {
    return { width: 120, height: 130, scale: 0.88 };
  }
}
