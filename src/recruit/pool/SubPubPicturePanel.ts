import type { DrawPoolVo } from '../data/DrawPoolVo';
import { SUB_GENERAL_PUBS } from '../PubFamily';
import { PoolPanelBase } from './PoolPanelBase';

/** The pool of one of the sub-generals' pubs. */
export class SubPubPicturePanel extends PoolPanelBase {
  protected poolOf(pubId: number): DrawPoolVo | undefined {
    return SUB_GENERAL_PUBS.manager.getPubConfigById(pubId);
  }
}
