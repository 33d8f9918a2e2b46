/** One step that an item takes by consuming copies of itself. */
export interface CopyStepBaseVo {
  readonly tid: number;
  /** The step it leads to. */
  readonly step: number;
  /** The template that the red dot counts. */
  readonly materiaTid: number;
  readonly count: number;
}
