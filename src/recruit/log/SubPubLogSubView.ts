import { type PubFamily, SUB_GENERAL_PUBS } from '../PubFamily';
import { PubLogViewBase } from './PubLogViewBase';

/** The log of one of the sub-generals' pubs. */
export class SubPubLogSubView extends PubLogViewBase {
  protected get family(): PubFamily {
    return SUB_GENERAL_PUBS;
  }
}
