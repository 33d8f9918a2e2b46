import { MAT, type Material } from '../colour';
import { type Point, polyline } from '../paths';
import { at, fill, line, range } from '../svg';

// The one view of all buildings: the left-hand face is lit, the right-hand face is in shade.

export type Place = readonly [x: number, y: number, z?: number];

/** x runs to the lower right, y to the lower left, z up. */
export const iso = (x: number, y: number, z = 0): Point => [(x - y) * 0.88, (x + y) * 0.44 - z * 0.92];

export const isoLine = (places: readonly Place[]) => polyline(places.map((place) => iso(...place)));

export const isoPoly = (places: readonly Place[]) => `${isoLine(places)}Z`;

/** A rectangle of the ground plan. */
export const area = (x0: number, y0: number, x1: number, y1: number, color: string, attributes = '') =>
  fill(
    isoPoly([
      [x0, y0],
      [x1, y0],
      [x1, y1],
      [x0, y1],
    ]),
    color,
    attributes,
  );

export const seam = (from: Point, to: Point, color: string, width = 1, opacity = 1) =>
  line(isoLine([from, to]), color, width, `stroke-opacity="${opacity}"`);

/** Stands a drawing on a place. */
export const spot = (x: number, y: number, body: string, z = 0) => at(...iso(x, y, z), body);

/** A box of half width `a`, half depth `b` and height `h` whose floor is at `z`; `cap` colours its top. */
export function block(a: number, b: number, z: number, h: number, material: Material, cap?: string): string {
  const ramp = MAT[material];
  const corners = (level: number): Place[] => [
    [-a, b, level],
    [a, b, level],
    [a, -b, level],
    [-a, -b, level],
  ];
  const [left, near, right] = corners(z);
  const [topLeft, topNear, topRight, topFar] = corners(z + h);
  return (
    fill(isoPoly([left, near, topNear, topLeft]), ramp.body) +
    fill(isoPoly([near, right, topRight, topNear]), ramp.shade) +
    fill(isoPoly([topFar, topRight, topNear, topLeft]), cap ?? ramp.light) +
    line(isoLine([topLeft, topNear]), ramp.rim, 1.1) +
    line(isoLine([topNear, topRight]), ramp.body, 1)
  );
}

export const stairs = (y: number, z: number, w = 12, n = 4) =>
  range(n)
    .map((i) => {
      const v = y + i * 5;
      const t = z * (1 - i / n);
      const u = z * (1 - (i + 1) / n);
      return (
        fill(
          isoPoly([
            [-w, v, t],
            [w, v, t],
            [w, v + 5, t],
            [-w, v + 5, t],
          ]),
          '#d9b98f',
        ) +
        fill(
          isoPoly([
            [-w, v + 5, t],
            [w, v + 5, t],
            [w, v + 5, u],
            [-w, v + 5, u],
          ]),
          '#7a675a',
        ) +
        fill(
          isoPoly([
            [w, v + 5, t],
            [w, v, t],
            [w, v, 0],
            [w, v + 5, 0],
          ]),
          '#3d3434',
        )
      );
    })
    .join('');

export const groundShadow = (a: number, b: number) =>
  fill(
    isoPoly([
      [-a, b, 0],
      [a, b, 0],
      [a + 26, b - 4, 0],
      [a + 26, -b + 6, 0],
      [a, -b, 0],
      [-a, -b, 0],
    ]),
    '#04050c',
    'opacity=".38"',
  );
