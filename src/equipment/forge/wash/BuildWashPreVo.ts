/** The range of one pool of wash values, under the attribute of its last entry. */
export interface BuildWashPreVo {
  readonly key: number;
  readonly min: number;
  readonly max: number;
}
