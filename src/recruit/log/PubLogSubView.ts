import { GENERAL_PUBS, type PubFamily } from '../PubFamily';
import { PubLogViewBase } from './PubLogViewBase';

/** The log of one of the generals' pubs. */
export class PubLogSubView extends PubLogViewBase {
  protected get family(): PubFamily {
    return GENERAL_PUBS;
  }
}
