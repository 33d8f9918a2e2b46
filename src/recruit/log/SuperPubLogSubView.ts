import { GENERAL_PUBS, type PubFamily } from '../PubFamily';
import { SuperPubLogViewBase } from './SuperPubLogViewBase';

/** The log of the generals' super pub. */
export class SuperPubLogSubView extends SuperPubLogViewBase {
  protected get family(): PubFamily {
    return GENERAL_PUBS;
  }
}
