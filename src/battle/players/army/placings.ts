// The orders in which tiles are offered to soldiers. Each ends once it has passed the whole grid.
import { MIDDLE_ROW } from '../../ai/tiles';
import { MapManager } from '../../field/MapManager';
import { MapConst } from '../../MapConst';
import { columnAround, range, type Tile } from '../tiles';

/** Growing squares around a tile; each from the column farthest in `direction`, and from its highest row. */
export function* ringsAround({ x, y }: Tile, direction: number): Generator<Tile> {
  for (let radius = 1; radius <= MapConst.COL_COUNT; radius++) {
    const size = 2 * radius + 1;
    for (const index of range(size)) yield* columnAround({ x: x + direction * (radius - index), y }, size).reverse();
  }
}

/** Growing squares that touch a tile on the side of `direction`; each from its nearest column and its highest row. */
export function* blocksBehind({ x, y }: Tile, direction: number): Generator<Tile> {
  for (let size = 1; size < MapConst.COL_COUNT; size += 2) {
    for (const index of range(size)) yield* columnAround({ x: x + direction * (index + 1), y }, size).reverse();
  }
}

/** The column where an edge begins: the right one lies just outside the grid. */
export const edgeColumn = (isLeft: boolean) => (isLeft ? 0 : MapConst.COL_COUNT);

/** Column by column from an edge inward, each from the middle row outward. */
export function* columnsFromEdge(isLeft: boolean): Generator<Tile> {
  for (const index of range(MapConst.COL_COUNT + 1)) {
    const x = edgeColumn(isLeft) + (isLeft ? index : -index);
    for (const offset of range(Math.ceil(MapConst.ROW_COUNT / 2))) {
      yield { x, y: MIDDLE_ROW + offset };
      yield { x, y: MIDDLE_ROW - offset };
    }
  }
}

/** Calls `take` with the first `count` tiles that are free when their turn comes. */
export function fillFreeTiles(tiles: Iterable<Tile>, count: number, take: (tile: Tile) => void): void {
  let left = count;
  for (const tile of tiles) {
    if (left <= 0) return;
    if (!MapManager.getInstance().checkTileCanMove(tile.x, tile.y)) continue;
    take(tile);
    left--;
  }
}
