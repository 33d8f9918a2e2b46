import { GENERAL_PUBS, type PubFamily } from '../PubFamily';
import { PubShowViewBase } from './PubShowViewBase';

/** The showcase of the generals' pubs. */
export class PubShowSubView extends PubShowViewBase {
  protected get family(): PubFamily {
    return GENERAL_PUBS;
  }
}
