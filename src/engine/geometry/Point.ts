/** A position in pixels. */
export interface Point {
  x: number;
  y: number;
}

/** An extent in pixels. */
export interface Size {
  width: number;
  height: number;
}

export function distance(a: Point, b: Point): number {
  return Math.hypot(a.x - b.x, a.y - b.y);
}
