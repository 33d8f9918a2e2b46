/** The grid of the battlefield, in tiles. */
export class MapConst {
  /** The attacker's formation begins at this column. */
  static readonly F_T_COL = 10;
  /** The defender's formation begins `F_T_COL` columns before this one. */
  static readonly T_COL = 50;
}
