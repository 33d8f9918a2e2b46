/*
 * Supplies the generals' own parts to the shared pub page. configUI passes the showcase, log and
 * score cells to build, and the family getter decides which manager, events and picture sheet the
 * inherited code uses. The rules differ only outside Normal pubs.
 */
import { PubLogSubView } from '../log/PubLogSubView';
import { PubGround } from '../PubConst';
import { GENERAL_PUBS, type PubFamily } from '../PubFamily';
import type { Word } from '../pubTexts';
import { PubScoreItem } from '../score/PubScoreItem';
import { PubDetailPanelBase } from './PubDetailPanelBase';
import { PubShowSubView } from './PubShowSubView';

/** The page of one of the generals' pubs. */
export class PubDetailPanel extends PubDetailPanelBase {
  constructor() {
    super('pub', PubGround.GENERALS);
  }

  protected get family(): PubFamily {
    return GENERAL_PUBS;
  }

  protected get topRules(): Word {
    return 'topRules';
  }

  protected override configUI(): void {
    this.build({
      showcase: new PubShowSubView(),
      log: new PubLogSubView(),
      takeScoreCell: PubScoreItem.getPubScoreItem,
      tipX: 486,
    });
  }
}
