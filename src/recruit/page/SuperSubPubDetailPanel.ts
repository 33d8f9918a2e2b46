/*
 * Supplies the sub-generals' card class, log and rules to the shared super pub page. Its card row
 * is lower and shorter than the generals': it starts at y 100 and is 390 high, so cards of 350 are
 * centred at y 20.
 */
import { SuperSubPubLogSubView } from '../log/SuperSubPubLogSubView';
import { PubGround } from '../PubConst';
import { type PubFamily, SUB_GENERAL_PUBS } from '../PubFamily';
import { word } from '../pubTexts';
import { SuperPubDetailPanelBase } from './SuperPubDetailPanelBase';
import { SuperSubPubTypeItem } from './SuperSubPubTypeItem';

/** The page of the sub-generals' super pub. */
export class SuperSubPubDetailPanel extends SuperPubDetailPanelBase {
  constructor() {
    super('sub_pub_super', PubGround.SUB_GENERALS);
  }

  protected get family(): PubFamily {
    return SUB_GENERAL_PUBS;
  }

  protected get rules(): string {
    return word('subSuperRules');
  }

  protected override configUI(): void {
    this.build({
      Card: SuperSubPubTypeItem,
      log: new SuperSubPubLogSubView(),
      row: { y: 100, height: 390 },
      tipX: 410,
    });
  }
}
