/** The sort orders of the forge. */
export class BuildConst {
  /** For `sort`: the gems of one item by hole. */
  static sortGem(a: { holeId: number }, b: { holeId: number }): number {
    return a.holeId - b.holeId;
  }
}
