import { CellPools } from '#ui/widgets/cell/CellPools';
import { GENERAL_PUBS, type PubFamily } from '../PubFamily';
import { PubScoreItemBase } from './PubScoreItemBase';

/** A score tier of the generals' pubs; pooled. */
export class PubScoreItem extends PubScoreItemBase {
  static getPubScoreItem(): PubScoreItem {
    return CellPools.of(PubScoreItem).take();
  }

  protected get family(): PubFamily {
    return GENERAL_PUBS;
  }
}
