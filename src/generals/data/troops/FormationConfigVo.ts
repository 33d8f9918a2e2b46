import { MapConst } from '#battle/MapConst';
import type { TableRow } from '../tables';

interface Tile {
  readonly x: number;
  readonly y: number;
}

const GENERAL_KEY = 1;

function layOut(tiles: ReadonlyMap<number, Tile>, shift: number) {
  const onField = ({ x, y }: Tile) => ({ x: x + shift, y });
  const soldiers = [...tiles].filter(([key]) => key !== GENERAL_KEY).map(([, tile]) => tile);
  const rowsByColumn = new Map<number, Set<number>>();
  for (const { x, y } of soldiers) rowsByColumn.set(x, (rowsByColumn.get(x) ?? new Set<number>()).add(y));
  return { general: onField(tiles.get(GENERAL_KEY) ?? { x: 0, y: 0 }), soldiers: soldiers.map(onField), rowsByColumn };
}

/** A formation: where the general and the soldiers of either side stand on the battlefield. */
export class FormationConfigVo {
  readonly name: string;
  /** The formations that it counters. */
  readonly restraint: readonly number[];
  readonly attackMasterX: number;
  readonly attackMasterY: number;
  readonly attackTileList: readonly Tile[];
  /** The soldiers' rows by column, as the table has them: not yet moved to their side of the field. */
  readonly attackTileDic: ReadonlyMap<number, ReadonlySet<number>>;
  readonly defenseMasterX: number;
  readonly defenseMasterY: number;
  readonly defenseTileList: readonly Tile[];
  readonly defenseTileDic: ReadonlyMap<number, ReadonlySet<number>>;

  constructor(
    readonly id: number,
    row: TableRow<'formation'>,
  ) {
    this.name = row.name;
    this.restraint = row.restraint;
    const left = layOut(row.tiles_left, MapConst.F_T_COL);
    this.attackMasterX = left.general.x;
    this.attackMasterY = left.general.y;
    this.attackTileList = left.soldiers;
    this.attackTileDic = left.rowsByColumn;
    const right = layOut(row.tiles_right, MapConst.T_COL - MapConst.F_T_COL);
    this.defenseMasterX = right.general.x;
    this.defenseMasterY = right.general.y;
    this.defenseTileList = right.soldiers;
    this.defenseTileDic = right.rowsByColumn;
  }

  /** For a tile as the table has it; a column that both sides use is the attacker's. */
  checkTileIsSoldierPos(x: number, y: number): boolean {
    return (this.attackTileDic.get(x) ?? this.defenseTileDic.get(x))?.has(y) ?? false;
  }

  getTilePos(index: number, isAttacker: boolean): Tile | undefined {
    return (isAttacker ? this.attackTileList : this.defenseTileList)[index];
  }
}
