import { GENERAL_PUBS, type PubFamily } from '../PubFamily';
import { SuperPubTypeItemBase } from './SuperPubTypeItemBase';

/** A type card of the generals' super pub. */
export class SuperPubTypeItem extends SuperPubTypeItemBase {
  protected get family(): PubFamily {
    return GENERAL_PUBS;
  }

  protected get look() {
    return { height: 440, effectId: 10042, effectScale: 1.1 };
  }
}
