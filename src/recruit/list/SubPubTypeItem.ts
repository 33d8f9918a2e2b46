/*
 * Gives the shared cell its family and a picture named after the pub's id, and lays a button
 * picture over it that ignores touches, as the whole cell takes the tap.
 */
import { Image } from '#core/lib/Image';
import { type PubFamily, SUB_GENERAL_PUBS } from '../PubFamily';
import { PubTypeItemBase } from './PubTypeItemBase';

/** One of the sub-generals' pubs in their list. */
export class SubPubTypeItem extends PubTypeItemBase {
  protected get family(): PubFamily {
    return SUB_GENERAL_PUBS;
  }

  protected pictureOf(pubId: number): string {
    return `subPubSkin_json.pub_type_${pubId}_png`;
  }

  protected override addDecoration(): void {
    this.add(new Image('subPubSkin_json.btn_zhaomu_png'), { horizontalCenter: 0, y: 474, touchable: false });
  }
}
