/** The grid of the battlefield. Columns count from the attacker's edge, rows from the top. */
export class MapConst {
  static readonly COL_COUNT = 48;
  static readonly ROW_COUNT = 13;
  /** The generals' row. */
  static readonly MIDDLE_ROW = Math.floor(MapConst.ROW_COUNT / 2);
  static readonly TILE_WIDTH = 50;
  static readonly TILE_HEIGHT = 30;
  /** Where row 0 begins in the field's picture: all rows lie between the order buttons and the bottom bar. */
  static readonly GRID_TOP = 130;
  static readonly MAP_WIDTH = 2400;
  static readonly MAP_HEIGHT = 720;
  /** The attacker's formation begins at this column. */
  static readonly F_T_COL = 4;
  /** The defender's formation begins `F_T_COL` columns before this one. */
  static readonly T_COL = 36;
}
