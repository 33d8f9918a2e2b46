import { AwardCellBase } from '../../shared/AwardCellBase';

/** One item of a rank award. */
export class DupGossipGrid extends AwardCellBase {
  protected get layout() {
    return { width: 94, height: 105, scale: 0.76 };
  }
}
