import type { Point } from '#engine';
import type { Livething } from '../field/Livething';
import { MapManager } from '../field/MapManager';
import { MapConst } from '../MapConst';

/** The ways of a step. Opposite ones differ by 2. */
export const StepDir = { UP: 0, RIGHT: 1, DOWN: 2, LEFT: 3 } as const;
export type StepDir = (typeof StepDir)[keyof typeof StepDir];

const OFFSETS: readonly Point[] = [
  { x: 0, y: -1 },
  { x: 1, y: 0 },
  { x: 0, y: 1 },
  { x: -1, y: 0 },
];

/** The row of the generals. */
export const MIDDLE_ROW = Math.floor(MapConst.ROW_COUNT / 2);

export const opposite = (dir: StepDir) => ((dir + 2) % 4) as StepDir;

/** Along the row, toward rising columns for a positive `xDir`. */
export const alongRow = (xDir: number): StepDir => (xDir > 0 ? StepDir.RIGHT : StepDir.LEFT);

export const neighbour = ({ x, y }: Point, dir: StepDir): Point => ({ x: x + OFFSETS[dir].x, y: y + OFFSETS[dir].y });

/** The tile under a body's feet at this moment; `targetTile` is the one that it walks to and holds. */
export const standingTile = (body: Livething): Point => MapManager.getInstance().convert2TilePos(body);
