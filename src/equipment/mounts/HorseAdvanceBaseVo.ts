/** One advance step of a mount template. */
export interface HorseAdvanceBaseVo {
  readonly tid: number;
  readonly step: number;
  /** The step's bonus, as markup; may be empty. */
  readonly des: string;
}
