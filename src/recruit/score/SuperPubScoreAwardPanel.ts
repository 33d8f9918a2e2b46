import { GENERAL_PUBS, type PubFamily } from '../PubFamily';
import { MasterSelectGird } from './MasterSelectGird';
import { ScoreShopPanelBase } from './ScoreShopPanelBase';

/** The score shop of the generals' super pub. */
export class SuperPubScoreAwardPanel extends ScoreShopPanelBase {
  constructor() {
    super(MasterSelectGird);
  }

  protected get family(): PubFamily {
    return GENERAL_PUBS;
  }
}
