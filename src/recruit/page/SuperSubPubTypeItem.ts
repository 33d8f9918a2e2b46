import { type PubFamily, SUB_GENERAL_PUBS } from '../PubFamily';
import { SuperPubTypeItemBase } from './SuperPubTypeItemBase';

/** A type card of the sub-generals' super pub. */
export class SuperSubPubTypeItem extends SuperPubTypeItemBase {
  protected get family(): PubFamily {
    return SUB_GENERAL_PUBS;
  }

  protected get look() {
    return { height: 350, effectId: 10098, effectScale: 1 };
  }
}
