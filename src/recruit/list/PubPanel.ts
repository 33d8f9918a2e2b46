/*
 * Fills the shared list panel with the generals' family and its cells, 377 apart, over a picture
 * of its own. Once open, it points the guide at the top pub's cell.
 */
import { Image } from '#core/lib/Image';
import { PubType } from '#protocol';
import { PubGround } from '../PubConst';
import { GENERAL_PUBS, type PubFamily } from '../PubFamily';
import { pubGuide } from '../pubGuide';
import { PubListPanelBase } from './PubListPanelBase';
import { PubTypeItem } from './PubTypeItem';

/** The list of the generals' pubs. */
export class PubPanel extends PubListPanelBase {
  constructor() {
    super('pub', PubGround.GENERALS);
  }

  protected get family(): PubFamily {
    return GENERAL_PUBS;
  }

  protected override configUI(): void {
    this.add(new Image('pubSkin_json.bg_png'), { touchable: false });
    this.addCells(PubTypeItem, 377);
  }

  protected override openComp(): void {
    // Undefined when no cell has the top pub's id; the guide is then left alone.
    const top = this.cells.get(this.family.manager.getPubIdByType(PubType.Top));
    if (top) pubGuide.pointAtPub(top);
  }
}
