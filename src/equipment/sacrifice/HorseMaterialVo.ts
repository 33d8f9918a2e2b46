/** One thing that is chosen to be sacrificed. */
export interface HorseMaterialVo {
  /** The requirement that it is filed under. */
  readonly index: number;
  /** Its instance id, not its template. */
  readonly tid: number;
}
