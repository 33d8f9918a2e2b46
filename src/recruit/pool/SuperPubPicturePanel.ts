import type { DrawPoolVo } from '../data/DrawPoolVo';
import { GENERAL_PUBS } from '../PubFamily';
import { PoolPanelBase } from './PoolPanelBase';

/** The pool of one type in the generals' super pub. */
export class SuperPubPicturePanel extends PoolPanelBase {
  protected poolOf(masterType: number): DrawPoolVo | undefined {
    return GENERAL_PUBS.superManager.getConfigByType(masterType);
  }
}
