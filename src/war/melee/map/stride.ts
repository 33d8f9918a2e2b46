import type { Point } from '#engine';

/** From one point of a road to the next. */
export const STRIDE_SECONDS = 3;
/** This near to the next point, a walker counts as there. */
const NEARLY_THERE = 0.98;

export interface Stride {
  from: Point;
  to: Point;
  /** How much of it is behind the walker. */
  fraction: number;
}

/** Where he is who set out so many seconds ago; nothing once he has arrived. */
export function strideAt(road: readonly Point[], seconds: number): Stride | undefined {
  const way = Math.max(seconds, 0) / STRIDE_SECONDS;
  const index = way % 1 > NEARLY_THERE ? Math.ceil(way) : Math.floor(way);
  if (index + 1 >= road.length) return undefined;
  return { from: road[index], to: road[index + 1], fraction: Math.max(way - index, 0) };
}
