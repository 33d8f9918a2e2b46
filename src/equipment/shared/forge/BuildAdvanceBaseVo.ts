import type { CopyStepBaseVo } from '../CopyStepBaseVo';

/** One advance step of a piece of equipment. */
export interface BuildAdvanceBaseVo extends CopyStepBaseVo {
  /** The bonus of an item at this step, in hundredths of a per cent. */
  readonly attrPercent: number;
}
