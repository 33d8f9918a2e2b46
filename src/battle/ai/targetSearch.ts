import type { Point } from '#engine';
import type { Livething } from '../field/Livething';
import { MapManager } from '../field/MapManager';
import { SceneItemManager } from '../field/SceneItemManager';
import { MapConst } from '../MapConst';
import { SeedRandom } from '../SeedRandom';

/** A row further off counts as this many columns. */
const ROW_WEIGHT = 1.5;
/** Up to this many tiles off, an enemy with a free flank is preferred to a nearer one. */
const FLANK_RANGE = 10;

/** By rising id, so that of two at the same distance the lower id is met first. */
const allBodies = () => SceneItemManager.getInstance().livethingDic.values();

const isLivingEnemy = (body: Livething, other: Livething) =>
  other.vo.isAttacker !== body.vo.isAttacker && !other.vo.isDead;

const distance = (a: Point, b: Point) => Math.abs(a.x - b.x) + ROW_WEIGHT * Math.abs(a.y - b.y);

/** Any other living unit of either side, for one draw. */
export function randomOther(body: Livething): Livething | undefined {
  const others = [...allBodies()].filter((other) => other !== body && !other.vo.isDead);
  return others[Math.floor(SeedRandom.random() * others.length)];
}

export function nearestEnemy(body: Livething): Livething | undefined {
  let nearest: Livething | undefined;
  let least = Infinity;
  for (const other of allBodies()) {
    const gap = distance(body.tilePos, other.tilePos);
    if (gap >= least || !isLivingEnemy(body, other)) continue;
    nearest = other;
    least = gap;
  }
  return nearest;
}

/**
 * Going through the enemies nearest first, the first that the unit can stand beside; but the nearest of all, once one
 * is met that is out of flanking range. So only the nearest enemy of either sort matters, and nothing needs sorting.
 */
export function closeCombatTarget(body: Livething): Livething | undefined {
  const from = body.tilePos;
  let choice: Livething | undefined;
  let least = Infinity;
  for (const other of allBodies()) {
    const gap = distance(from, other.tilePos);
    if (gap >= least || !isLivingEnemy(body, other)) continue;
    const to = other.targetTile;
    const isFar = Math.abs(from.x - to.x) + Math.abs(from.y - to.y) > FLANK_RANGE;
    if (!isFar && !canStandBeside(body, to)) continue;
    choice = isFar ? undefined : other;
    least = gap;
  }
  return choice ?? nearestEnemy(body);
}

function canStandBeside({ tilePos, vo }: Livething, { x, y }: Point): boolean {
  if (tilePos.y === y && Math.abs(tilePos.x - x) === 1) return true;
  const map = MapManager.getInstance();
  return map.checkTileCanMove(x + 1, y, vo) || map.checkTileCanMove(x - 1, y, vo);
}

/** Asks the unit's own row, then the rows around it outward, each pair in an order that costs one draw. */
export function searchRowsOutward(row: number, searchRow: (row: number) => Livething | undefined) {
  let found = searchRow(row);
  for (let offset = 1; !found && offset < Math.floor(MapConst.ROW_COUNT / 2); offset++) {
    const first = SeedRandom.random() < 0.5 ? -offset : offset;
    found = searchRow(row + first) ?? searchRow(row - first);
  }
  return found;
}

/** The farthest enemy within `reach` columns of `from` in the direction `xDir`, short of any ally that `blocks`. */
export function farthestEnemyInRow(
  body: Livething,
  from: Point,
  xDir: number,
  reach: number,
  blocks: (ally: Livething) => boolean,
): Livething | undefined {
  const bodies = SceneItemManager.getInstance();
  let found: Livething | undefined;
  for (let offset = 0; offset <= reach; offset++) {
    const other = bodies.getLivethingByTilePos(from.x + offset * xDir, from.y);
    if (!other || other === body) continue;
    if (other.vo.isAttacker !== body.vo.isAttacker) found = other;
    else if (blocks(other)) break;
  }
  return found;
}

/** Whether the target stands in the unit's row within `reach` columns, with nobody between them. */
export function hasClearLine(body: Livething, target: Livething, reach: number): boolean {
  const from = body.targetTile;
  const to = target.targetTile;
  if (from.y !== to.y || Math.abs(from.x - to.x) > reach) return false;
  const xDir = from.x < to.x ? 1 : -1;
  for (let offset = 0; offset <= reach; offset++) {
    const other = SceneItemManager.getInstance().getLivethingByTilePos(from.x + offset * xDir, from.y);
    if (other === target) return true;
    if (other && other !== body && offset > 0) return false;
  }
  return false;
}
