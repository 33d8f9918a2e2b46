import { UrlManager } from '#core/app/UrlManager';
import { GENERAL_PUBS, type PubFamily } from '../PubFamily';
import { PubTypeItemBase } from './PubTypeItemBase';

/** One of the generals' pubs in their list. */
export class PubTypeItem extends PubTypeItemBase {
  protected get family(): PubFamily {
    return GENERAL_PUBS;
  }

  protected pictureOf(pubId: number): string {
    return UrlManager.getPubImgUrl(pubId);
  }
}
