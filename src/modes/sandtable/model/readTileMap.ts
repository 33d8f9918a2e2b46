import { childrenNamed, TMXConstants } from './TMXConstants';

/** Values by `y` and `x`. */
export type Grid = readonly (readonly number[])[];

interface TileMapData {
  mapRows: number;
  mapCols: number;
  tileWidth: number;
  tileHeight: number;
  ground: Grid;
  block: Grid;
  fog: Grid;
}

function sizeOf(root: Element, name: string): number {
  const size = Number(root.getAttribute(name));
  if (!Number.isInteger(size) || size <= 0) throw new Error(`The tile map has no ${name}`);
  return size;
}

/** Reads a layer of comma-separated gids, which must fill the map. */
function readLayer(root: Element, name: string, rows: number, columns: number): Grid {
  const layer = childrenNamed(root, TMXConstants.LAYER).find((it) => it.getAttribute('name') === name);
  const [data] = layer ? childrenNamed(layer, TMXConstants.DATA) : [];
  const gids = (data?.textContent ?? '').split(',').map(Number);
  if (gids.length !== rows * columns || gids.some((gid) => !Number.isInteger(gid) || gid < 0)) {
    throw new Error(`The tile map's layer ${name} does not have ${rows} x ${columns} tiles`);
  }
  return Array.from({ length: rows }, (_, y) => gids.slice(y * columns, (y + 1) * columns));
}

/** Reads a map file but for its tile sets, or throws with what is wrong with it. */
export function readTileMap(root: Element): TileMapData {
  const [mapRows, mapCols] = [sizeOf(root, 'height'), sizeOf(root, 'width')];
  const [ground, block, fog] = ['ground', 'block', 'fog'].map((name) => readLayer(root, name, mapRows, mapCols));
  const [tileWidth, tileHeight] = [sizeOf(root, 'tilewidth'), sizeOf(root, 'tileheight')];
  return { mapRows, mapCols, tileWidth, tileHeight, ground, block, fog };
}
