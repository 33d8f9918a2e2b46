// Pieces of landscape that the home city and the campaign maps share.
import { area, each, fill, line, MAT, type Material, oval, type Point, poly, polyline, range, seam } from '../../art';

/** A field with furrows, around the origin. */
export const field = (a: number, b: number, color: string) =>
  area(-a - 3, -b - 3, a + 3, b + 3, '#141a16', 'fill-opacity=".45"') +
  area(-a, -b, a, b, color) +
  each(range(Math.floor(b / 4)), (i) => seam([-a + 3, 4 - b + i * 8], [a - 3, 4 - b + i * 8], '#141a16', 1.6, 0.3));

/** A fir of flat planes, quick to draw by the hundred. */
export function fir(height: number, material: Material = 'leaf'): string {
  const { line: edge, shade, body, light } = MAT[material];
  const tier = (level: number) => {
    const [top, half] = [-height * (0.56 + 0.22 * level), height * (0.34 - 0.08 * level)];
    const foot = top + height * 0.44;
    return (
      fill(`M0,${top}L${half},${foot}Q0,${foot + 6} ${-half},${foot}Z`, shade, `stroke="${edge}" stroke-width="1.4"`) +
      fill(`M0,${top}L${half * 0.15},${foot + 2}L${-half},${foot}Z`, body) +
      line(`M0,${top}L${-half},${foot}`, light, 1.2)
    );
  };
  const shadow = fill(oval(6, 0, height * 0.34, height * 0.1), '#05080b', 'fill-opacity=".35"');
  return shadow + line(`M0,0V${-height * 0.2}`, '#1a0d08', 4) + each(range(3), tier);
}

export type RockColors = readonly [lit: string, shade: string, rim: string];

/** A mountain that stands on the origin, lit from the left. */
export function peak(width: number, height: number, [lit, shade, rim]: RockColors, random: () => number): string {
  const point = (x: number, y: number): Point => [(x + (random() - 0.5) * 0.12) * width * 0.5, -y * height];
  const top = point(0, 1);
  const left = [point(-1, 0), point(-0.72, 0.26), point(-0.52, 0.55), point(-0.38, 0.52), point(-0.18, 0.86), top];
  const right = [point(0.2, 0.8), point(0.36, 0.7), point(0.56, 0.36), point(0.7, 0.32), point(1, 0)];
  const spine = [point(0.1, -0.13), point(-0.08, 0.2), point(0.12, 0.42), point(-0.04, 0.68)];
  const outline = poly([...left, ...right, point(0.55, -0.09), spine[0], point(-0.5, -0.08)]);
  return (
    fill(oval(width * 0.16, 2, width * 0.56, height * 0.16), '#05080b', 'fill-opacity=".25"') +
    fill(outline, shade, 'stroke="#120e18" stroke-width="2" stroke-linejoin="round"') +
    fill(poly([...left, ...spine.toReversed(), point(-0.5, -0.07)]), lit) +
    fill(poly([left[3], point(-0.22, 0.3), point(-0.3, 0), point(-0.46, 0.26)]), shade, 'fill-opacity=".55"') +
    fill(poly([right[1], point(0.4, 0.3), point(0.3, 0.02), point(0.24, 0.4)]), lit, 'fill-opacity=".25"') +
    line(polyline(left.slice(1)), rim, 1.8, 'stroke-opacity=".85"')
  );
}

/** A drawing and how far down the picture it stands. */
export type Standing = [y: number, drawing: string];

export const backToFront = (list: readonly Standing[]) =>
  each(
    list.toSorted((a, b) => a[0] - b[0]),
    ([, drawing]) => drawing,
  );

/** Drawings that are written once and placed often. */
export function stencils(name: string, drawings: readonly string[]) {
  return {
    definitions: `<defs>${each(drawings, (drawing, i) => `<g id="${name}${i}">${drawing}</g>`)}</defs>`,
    /** The one at a share from 0 to 1 of the list. */
    pick: (share: number) => `<use href="#${name}${Math.floor(share * drawings.length)}"/>`,
  };
}
