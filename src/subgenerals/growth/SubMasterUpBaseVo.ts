/** One level of a sub-general template. */
export interface SubMasterUpBaseVo {
  readonly tid: number;
  readonly lv: number;
  readonly materialList: readonly { tid: number; count: number }[];
}
