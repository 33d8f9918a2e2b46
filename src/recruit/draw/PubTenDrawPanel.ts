/*
 * Feeds the grid with generals looked up from the drawn ids, where the base class would take
 * items.
 */
import type { MasterConfigVo } from '#generals/data/MasterConfigVo';
import { generalRow } from '../data/generalRow';
import type { PubConfigVo } from '../data/PubConfigVo';
import { type AgainOffer, tenDrawOffer } from './againOffers';
import { type DrawKind, GENERAL_DRAWS } from './DrawKind';
import { GridDrawBasePanel } from './GridDrawBasePanel';

/** The generals of a ten-draw or a recruit-all. */
export class PubTenDrawPanel extends GridDrawBasePanel {
  protected get kind(): DrawKind {
    return GENERAL_DRAWS;
  }

  protected override get drawn(): MasterConfigVo[] {
    // An id without a row becomes an empty list and vanishes in the flattening, so three ids with
    // one unknown give two cards.
    return this.gMasterList.flatMap((tid) => generalRow(tid) ?? []);
  }

  protected override get recruitCount(): number {
    return this.gTimes;
  }

  protected override offerOf(pub: PubConfigVo): AgainOffer {
    return tenDrawOffer(pub);
  }
}
