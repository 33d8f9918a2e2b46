/** One awakening level of a sub-general template, from 0. */
export interface SubMasterAwakenBaseVo {
  readonly tid: number;
  readonly awakenLv: number;
  /** Markup; may be empty. */
  readonly des: string;
}
