/*
 * Fills the shared list panel with the sub-generals' family; its cells stand 450 apart, which
 * leaves 93 between cells 357 wide.
 */
import { PubGround } from '../PubConst';
import { type PubFamily, SUB_GENERAL_PUBS } from '../PubFamily';
import { PubListPanelBase } from './PubListPanelBase';
import { SubPubTypeItem } from './SubPubTypeItem';

/** The list of the sub-generals' pubs. */
export class SubPubPanel extends PubListPanelBase {
  constructor() {
    super('sub_pub', PubGround.SUB_GENERALS);
  }

  protected get family(): PubFamily {
    return SUB_GENERAL_PUBS;
  }

  protected override configUI(): void {
    this.addCells(SubPubTypeItem, 450);
  }
}
