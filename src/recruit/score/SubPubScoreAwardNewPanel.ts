import { type PubFamily, SUB_GENERAL_PUBS } from '../PubFamily';
import { PubScoreAwardPanelBase } from './PubScoreAwardPanelBase';

/** The claim of a score tier in the sub-generals' pubs. */
export class SubPubScoreAwardNewPanel extends PubScoreAwardPanelBase {
  constructor() {
    super('sub_score_recruit', 'subTierTip', 'btnTxtSkin_json.btn_rec_png');
  }

  protected get family(): PubFamily {
    return SUB_GENERAL_PUBS;
  }
}
