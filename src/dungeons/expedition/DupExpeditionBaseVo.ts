/*
 * Tells the shared chapter class which kind of stage object to create for an expedition chapter.
 */
import { DupMapChapterBaseVo } from '../map/DupMapChapterBaseVo';
import { DupExpeditionListBaseVo } from './DupExpeditionListBaseVo';

/** A chapter of the expedition. */
export class DupExpeditionBaseVo extends DupMapChapterBaseVo<DupExpeditionListBaseVo> {
  protected createStage(): DupExpeditionListBaseVo {
    return new DupExpeditionListBaseVo();
  }
}
