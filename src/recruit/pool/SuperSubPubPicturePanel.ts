import type { DrawPoolVo } from '../data/DrawPoolVo';
import { SUB_GENERAL_PUBS } from '../PubFamily';
import { PoolPanelBase } from './PoolPanelBase';

/** The pool of one type in the sub-generals' super pub. */
export class SuperSubPubPicturePanel extends PoolPanelBase {
  protected poolOf(masterType: number): DrawPoolVo | undefined {
    return SUB_GENERAL_PUBS.superManager.getConfigByType(masterType);
  }
}
