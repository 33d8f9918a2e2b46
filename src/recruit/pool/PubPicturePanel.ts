import type { DrawPoolVo } from '../data/DrawPoolVo';
import { GENERAL_PUBS } from '../PubFamily';
import { PoolPanelBase } from './PoolPanelBase';

/** The pool of one of the generals' pubs. */
export class PubPicturePanel extends PoolPanelBase {
  protected poolOf(pubId: number): DrawPoolVo | undefined {
    return GENERAL_PUBS.manager.getPubConfigById(pubId);
  }
}
