// Where an army stands when a round begins.
import type { Point } from '#engine';
import type { FormationConfigVo } from '#generals/data/troops/FormationConfigVo';
import { MapConst } from '../MapConst';
import { MapManager } from './MapManager';

const { COL_COUNT, ROW_COUNT, MIDDLE_ROW, F_T_COL } = MapConst;
/** From the middle outwards, so that a column that is not full stands centred. */
const ROWS = Array.from({ length: ROW_COUNT }, (_, i) => MIDDLE_ROW + Math.ceil(i / 2) * (i % 2 ? -1 : 1));

/** Turns a column into its distance from the side's own edge, and back. */
const fromEdge = (column: number, isAttacker: boolean) => (isAttacker ? column : COL_COUNT - 1 - column);

/** The formation's place for the general; where it has none that is free, a place on the middle row. */
export function generalTile(formation: FormationConfigVo | undefined, isAttacker: boolean): Point {
  const x = isAttacker ? formation?.attackMasterX : formation?.defenseMasterX;
  const y = isAttacker ? formation?.attackMasterY : formation?.defenseMasterY;
  if (x !== undefined && y !== undefined && MapManager.getInstance().checkTileCanMove(x, y)) return { x, y };
  return { x: fromEdge(F_T_COL, isAttacker), y: MIDDLE_ROW };
}

/** The tiles to try in turn: the formation's, then the columns behind it, at last the gaps within the own half. */
export function* soldierTiles(formation: FormationConfigVo | undefined, isAttacker: boolean): Generator<Point> {
  const planned = (isAttacker ? formation?.attackTileList : formation?.defenseTileList) ?? [];
  yield* planned;
  const half = COL_COUNT / 2;
  const rear = planned.length > 0 ? Math.min(half, ...planned.map(({ x }) => fromEdge(x, isAttacker))) : F_T_COL;
  const column = (depth: number) => ROWS.map((y) => ({ x: fromEdge(depth, isAttacker), y }));
  for (let depth = rear - 1; depth >= 0; depth--) yield* column(depth);
  for (let depth = Math.max(rear, 0); depth < half; depth++) yield* column(depth);
}
