import { type PubFamily, SUB_GENERAL_PUBS } from '../PubFamily';
import { PubShowViewBase } from './PubShowViewBase';

/** The showcase of the sub-generals' pubs. */
export class SubPubShowSubView extends PubShowViewBase {
  protected get family(): PubFamily {
    return SUB_GENERAL_PUBS;
  }
}
