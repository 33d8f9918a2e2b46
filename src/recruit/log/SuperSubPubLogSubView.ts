import { type PubFamily, SUB_GENERAL_PUBS } from '../PubFamily';
import { SuperPubLogViewBase } from './SuperPubLogViewBase';

/** The log of the sub-generals' super pub. */
export class SuperSubPubLogSubView extends SuperPubLogViewBase {
  protected get family(): PubFamily {
    return SUB_GENERAL_PUBS;
  }
}
