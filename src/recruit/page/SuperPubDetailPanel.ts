/*
 * Supplies the generals' card class, log and card row to the shared super pub page. The row is 530
 * high, so its cards of 440 are centred at y 45. Its rules text is the same for all types.
 */
import { SuperPubLogSubView } from '../log/SuperPubLogSubView';
import { PubGround } from '../PubConst';
import { GENERAL_PUBS, type PubFamily } from '../PubFamily';
import { word } from '../pubTexts';
import { SuperPubDetailPanelBase } from './SuperPubDetailPanelBase';
import { SuperPubTypeItem } from './SuperPubTypeItem';

/** The page of the generals' super pub. */
export class SuperPubDetailPanel extends SuperPubDetailPanelBase {
  constructor() {
    super('pub', PubGround.GENERALS);
  }

  protected get family(): PubFamily {
    return GENERAL_PUBS;
  }

  protected get rules(): string {
    return word('superRules');
  }

  protected override configUI(): void {
    this.build({ Card: SuperPubTypeItem, log: new SuperPubLogSubView(), row: { y: 22, height: 530 }, tipX: 360 });
  }
}
