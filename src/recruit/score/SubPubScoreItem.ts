/*
 * Points the base tier at the sub-generals' pubs; `getPubScoreItem` takes an instance from the
 * pool of this class instead of constructing one directly.
 */
import { CellPools } from '#ui/widgets/cell/CellPools';
import { type PubFamily, SUB_GENERAL_PUBS } from '../PubFamily';
import { PubScoreItemBase } from './PubScoreItemBase';

/** A score tier of the sub-generals' pubs; pooled. */
export class SubPubScoreItem extends PubScoreItemBase {
  static getPubScoreItem(): SubPubScoreItem {
    return CellPools.of(SubPubScoreItem).take();
  }

  protected get family(): PubFamily {
    return SUB_GENERAL_PUBS;
  }
}
