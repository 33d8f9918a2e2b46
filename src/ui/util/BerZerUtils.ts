import type { Point } from '#engine';

/** A point of a path, with the direction of travel in degrees. */
export interface PathPoint extends Point {
  rotation: number;
}

/** Bézier curves with any number of control points. */
export class BerZerUtils {
  /** `count` points from `start` to `end`, both included. Without `withRotation` every `rotation` is 0. */
  static getBerZerPoints(
    count: number,
    start: Point,
    end: Point,
    controls: readonly Point[],
    withRotation = false,
  ): PathPoint[] {
    return Array.from({ length: count }, (_, index) => {
      const point = BerZerUtils.pointAt(index / Math.max(count - 1, 1), start, end, controls);
      return withRotation ? point : { ...point, rotation: 0 };
    });
  }

  /** The point at a progress of 0 to 1. */
  static pointAt(progress: number, start: Point, end: Point, controls: readonly Point[]): PathPoint {
    const between = (a: Point, b: Point) => ({
      x: a.x * (1 - progress) + b.x * progress,
      y: a.y * (1 - progress) + b.y * progress,
    });
    let points = [start, ...controls, end];
    while (points.length > 2) points = points.slice(1).map((point, index) => between(points[index], point));
    // The last two lie on the tangent.
    const [from, to] = points;
    return { ...between(from, to), rotation: (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI };
  }
}
