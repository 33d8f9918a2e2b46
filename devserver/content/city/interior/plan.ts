import { iso, type Point } from '../../art';

// The ground plan that the painted map and the plot table share.

export const MAP_SIZE = { width: 2850, height: 1275 };

/** The middle of the headquarters' terrace on the map: the origin of the plan. */
export const ORIGIN: Point = [1255, 584];

/** Half the side of a plot, in units of the plan. */
export const PLOT_HALF = 62;

/** How far a plot's middle lies above the lower edge of its picture, which is its foot point. */
export const PLOT_LIFT = 58;

/** In the order in which they open. */
export const PLOTS: readonly (readonly [x: number, y: number, unlockLv: number])[] = [
  [120, 330, 1],
  [360, 60, 1],
  [360, 330, 1],
  [-120, 330, 2],
  [360, -130, 2],
  [550, 60, 3],
  [120, 520, 3],
  [550, -130, 4],
  [550, 330, 4],
  [-120, 520, 4],
  [360, -320, 5],
  [-310, 60, 5],
  [550, -320, 6],
  [-310, 330, 6],
];

export function onMap(x: number, y: number): Point {
  const [across, down] = iso(x, y);
  return [Math.round(ORIGIN[0] + across), Math.round(ORIGIN[1] + down)];
}
