import { type PubFamily, SUB_GENERAL_PUBS } from '../PubFamily';
import { ScoreShopPanelBase } from './ScoreShopPanelBase';
import { SubMasterSelectGird } from './SubMasterSelectGird';

/** The score shop of the sub-generals' super pub. */
export class SuperSubPubScoreAwardPanel extends ScoreShopPanelBase {
  constructor() {
    super(SubMasterSelectGird);
  }

  protected get family(): PubFamily {
    return SUB_GENERAL_PUBS;
  }
}
