/*
 * Supplies the sub-generals' own parts to the shared pub page. Unlike the generals' page it passes
 * a cover picture, which build lays over the showcase but under the buttons. The family getter
 * directs all inherited requests and updates to the sub-generals' manager and events.
 */
import { SubPubLogSubView } from '../log/SubPubLogSubView';
import { PubGround } from '../PubConst';
import { type PubFamily, SUB_GENERAL_PUBS } from '../PubFamily';
import type { Word } from '../pubTexts';
import { SubPubScoreItem } from '../score/SubPubScoreItem';
import { PubDetailPanelBase } from './PubDetailPanelBase';
import { SubPubShowSubView } from './SubPubShowSubView';

/** The page of one of the sub-generals' pubs. */
export class SubPubDetailPanel extends PubDetailPanelBase {
  constructor() {
    super('sub_pub_top', PubGround.SUB_GENERALS);
  }

  protected get family(): PubFamily {
    return SUB_GENERAL_PUBS;
  }

  protected get topRules(): Word {
    return 'subTopRules';
  }

  protected override configUI(): void {
    this.build({
      showcase: new SubPubShowSubView(),
      cover: 'subPubSkin_json.bg_1_png',
      log: new SubPubLogSubView(),
      takeScoreCell: SubPubScoreItem.getPubScoreItem,
      tipX: 456,
    });
  }
}
