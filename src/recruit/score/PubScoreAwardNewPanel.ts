import { GENERAL_PUBS, type PubFamily } from '../PubFamily';
import { PubScoreAwardPanelBase } from './PubScoreAwardPanelBase';

/** The claim of a score tier in the generals' pubs. */
export class PubScoreAwardNewPanel extends PubScoreAwardPanelBase {
  constructor() {
    super('score_recruit', 'tierTip', 'pubSkin_json.btn_zhaomu_png');
  }

  protected get family(): PubFamily {
    return GENERAL_PUBS;
  }
}
