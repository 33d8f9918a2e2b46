import { log } from '#core/lib/log';
import { languageTexts } from '#ui/util/languageTexts';
import type { Grid } from './readTileMap';

const word = languageTexts({ times: 1148 });

/** Column and row of a tile. */
export type TilePoint = readonly [x: number, y: number];

/** From tile to neighbouring tile, both ends included; empty where no way leads. */
export type TilePath = readonly TilePoint[];

interface Step {
  point: TilePoint;
  /** Steps from the start. */
  g: number;
  /** `g` and the least that is left to go. */
  value: number;
  parent?: Step;
}

const PASSABLE = 0;
/** Right, left, down, up. */
const NEIGHBOURS: readonly TilePoint[] = [
  [1, 0],
  [-1, 0],
  [0, 1],
  [0, -1],
];

/** Finds the shortest way over the tiles that no obstacle stands on. */
export class FindPathUtils {
  static find(grid: Grid, startX: number, startY: number, endX: number, endY: number): TilePath {
    const [start, end]: TilePoint[] = [
      [startX, startY],
      [endX, endY],
    ];
    if (!isPassable(grid, start) || !isPassable(grid, end)) return [];
    if (startX === endX && startY === endY) return [start, end];
    const startTime = performance.now();
    const { path, rounds } = search(grid, start, end);
    if (path.length > 0) log.info(`找到最短的路了,终点是(${endX},${endY}),需要走${path.length}步`);
    else log.info('死路一条');
    log.info(`主循环${rounds}${word('times')}`);
    log.info(`计算所用时间：${performance.now() - startTime}`);
    return path;
  }
}

const isPassable = (grid: Grid, [x, y]: TilePoint) => grid[y]?.[x] === PASSABLE;

function search(grid: Grid, start: TilePoint, [endX, endY]: TilePoint): { path: TilePath; rounds: number } {
  const keyOf = ([x, y]: TilePoint) => y * grid[0].length + x;
  const stepTo = (point: TilePoint, g: number, parent?: Step): Step => {
    return { point, g, value: g + Math.abs(point[0] - endX) + Math.abs(point[1] - endY), parent };
  };
  // The server is sent the path, so the same one must win every time: among equal values the tile that was opened
  // first. A `Map` keeps that order, also when a shorter way to an open tile replaces the longer one.
  const open = new Map([[keyOf(start), stepTo(start, 0)]]);
  const closed = new Set<number>();
  while (open.size > 0) {
    const step = leastOf(open.values());
    const [x, y] = step.point;
    if (x === endX && y === endY) return { path: pathTo(step), rounds: closed.size + 1 };
    open.delete(keyOf(step.point));
    closed.add(keyOf(step.point));
    for (const [dx, dy] of NEIGHBOURS) {
      const next: TilePoint = [x + dx, y + dy];
      const key = keyOf(next);
      const known = open.get(key);
      if (!isPassable(grid, next) || closed.has(key) || (known && known.g <= step.g + 1)) continue;
      open.set(key, stepTo(next, step.g + 1, step));
    }
  }
  return { path: [], rounds: closed.size };
}

/** The first of the least. */
function leastOf(steps: Iterable<Step>): Step {
  let least: Step | undefined;
  for (const step of steps) if (!least || step.value < least.value) least = step;
  if (!least) throw new RangeError('No steps');
  return least;
}

function pathTo(end: Step): TilePath {
  const path: TilePoint[] = [];
  for (let step: Step | undefined = end; step; step = step.parent) path.push(step.point);
  return path.reverse();
}
