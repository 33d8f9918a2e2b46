import type { Point } from '#engine';
import type { Livething } from '../field/Livething';
import type { LivethingVo } from '../field/LivethingVo';
import { MapManager } from '../field/MapManager';

/** A place on the grid: `x` is the column, `y` the row. */
export type Tile = Point;

export const range = (count: number) => Array.from({ length: Math.max(count, 0) }, (_, index) => index);

export const tileAt = (point: Point): Tile => MapManager.getInstance().convert2TilePos(point);

export const pointOf = (tile: Tile): Point => MapManager.getInstance().convert2PixelPos(tile);

/** The tile that a body stands on, or is moving into. */
export const tileOf = (body: Livething): Tile => ({ ...body.targetTile });

/** `height` tiles of one column around a row, the lowest row first. */
export function columnAround({ x, y }: Tile, height: number): Tile[] {
  return range(height).map((index) => ({ x, y: y - Math.floor(height / 2) + index }));
}

/** Column by column, the lowest first. */
export function squareAround({ x, y }: Tile, size: number): Tile[] {
  return range(size).flatMap((index) => columnAround({ x: x - Math.floor(size / 2) + index, y }, size));
}

/** The living units of one side that hold these tiles, in the order of the tiles. */
export function unitsOn(tiles: readonly Tile[], isAttacker: boolean): LivethingVo[] {
  const map = MapManager.getInstance();
  return tiles.flatMap(({ x, y }) => {
    const unit = map.getMapTileVo(x, y)?.locker;
    return unit && unit.isAttacker === isAttacker && !unit.isDead ? unit : [];
  });
}

/** Moves a body's hold from its tile to another, whoever stands there. */
export function forceOntoTile(body: Livething, { x, y }: Tile): void {
  const map = MapManager.getInstance();
  const from = tileOf(body);
  map.unLockTile(from.x, from.y, body.vo);
  map.jamLockTile(x, y, body.vo);
}
