/** The table's row of one direct gift. */
export class DirectBuyConfigVo {
  constructor(
    readonly id: number,
    /** The level of the gift. */
    readonly lv: number,
  ) {}
}
