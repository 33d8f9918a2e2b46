import type { CopyStepBaseVo } from '../shared/CopyStepBaseVo';

/** One advance step of a mount template. */
export interface HorseAdvanceBaseVo extends CopyStepBaseVo {
  /** The step's bonus, as markup; may be empty. */
  readonly des: string;
}
