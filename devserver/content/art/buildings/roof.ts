/*
 * Draws a curved roof from sampled points. `roof` defines each slope as a function from a place on
 * it to a screen point, and sheets, ribs, hips and eaves all read their points from these
 * functions, so they stay aligned when the curve changes. The pieces are joined from back to
 * front, with trim over tiles.
 */
import { MAT, type Material, type Ramp } from '../colour';
import { type Point, poly, polyline } from '../paths';
import { each, fill, line, range } from '../svg';
import { iso } from './oblique';

/** A point of a slope: `across` runs from -1 to 1, `down` from 0 at the top to 1 at the eaves. */
type Slope = (across: number, down: number) => Point;

/**
 * Thirteen samples, with 0 and 1 among them exactly, so neighbouring slopes meet at their corners.
 */
const DOWN = range(13).map((i) => i / 12);

const ACROSS = DOWN.map((t) => 2 * t - 1);

/**
 * Walks round the slope: along the top, down one side, back along the eaves and up the other. A
 * `top` above 0 gives just the lower part, which is used for the lighter bands.
 */
function sheet(slope: Slope, top = 0): string {
  const down = DOWN.filter((t) => t >= top);
  return poly([
    ...ACROSS.map((s) => slope(s, top)),
    ...down.map((t) => slope(1, t)),
    ...ACROSS.toReversed().map((s) => slope(s, 1)),
    ...down.toReversed().map((t) => slope(-1, t)),
  ]);
}

const fascia = (eaves: Point[]) => poly([...eaves, ...eaves.toReversed().map(([x, y]): Point => [x, y + 5])]);

/**
 * Ribs sit in the middle of equal strips: of 11, the first is at -1 + 1/11, about -0.91, so none
 * falls on a hip.
 */
const ribLines = (slope: Slope, count: number, color: string, width: number) =>
  each(range(count), (i) => line(polyline(DOWN.map((t) => slope(-1 + (2 * (i + 0.5)) / count, t))), color, width));

function hip(slope: Slope, across: number, lit: boolean, tiles: Ramp, trim: Ramp): string {
  const points = DOWN.map((t) => slope(across, t));
  const gleam = line(polyline(points.map(([x, y]) => [x - 0.5, y - 0.8])), trim.rim, 0.8);
  return (
    line(polyline(points), tiles.line, 4) + line(polyline(points), lit ? trim.body : trim.shade, 2) + (lit ? gleam : '')
  );
}

/**
 * `ends` must go from left to right, as the index decides which way a horn bows.
 */
function ridgeBeam(ends: Point[], width: number, tiles: Ramp, trim: Ramp): string {
  const horns = each(ends, ([x, y], i) => {
    const horn = `M${x},${y}q${i ? 3 : -3},${-width} ${i ? -1 : 1},${-width * 2}`;
    return line(horn, tiles.line, width * 0.9 + 2) + line(horn, trim.light, width * 0.6);
  });
  return (
    line(polyline(ends), tiles.line, width + 3) +
    line(polyline(ends), trim.body, width) +
    line(polyline(ends.map(([x, y]) => [x, y - width * 0.4])), trim.rim, 1) +
    horns
  );
}

export interface RoofOptions {
  material?: Material;
  trim?: Material;
  ribs?: number;

  /** How far the corners curl up. */
  lift?: number;
}

/** Four concave slopes from a top rectangle down to the eaves (half width, half depth); a top of no depth is a ridge. */
export function roof([topA, topB]: Point, [a, b]: Point, z: number, h: number, options: RoofOptions = {}): string {
  const { ribs = 11, lift = h * 0.3 + 3 } = options;
  const tiles = MAT[options.material ?? 'jade'];
  const trim = MAT[options.trim ?? 'gold'];
  // The power 1.75 makes the slope hollow: halfway down, only 0.5 ** 1.75, about 30 %, of the
  // height is left. The seventh power keeps the curl to the corners: at half the width it is under
  // 1 % of `lift`.
  const height = (s: number, t: number) => z + h * (1 - t) ** 1.75 + lift * Math.abs(s) ** 7 * t * t;
  const flare = (s: number, t: number) => 1 + 0.05 * Math.abs(s) ** 7 * t;
  // Long and short slopes give the same point where both are at their edge, since spread, flare
  // and height agree there. A change to one of them has to be made in the other, or gaps open
  // along the hips.
  const long =
    (sign: number): Slope =>
    (s, t) =>
      iso((topA + (a - topA) * t) * s * flare(s, t), sign * (topB + (b - topB) * t) * flare(s, t), height(s, t));
  const short =
    (sign: number): Slope =>
    (s, t) =>
      iso(sign * (topA + (a - topA) * t) * flare(s, t), (topB + (b - topB) * t) * s * flare(s, t), height(s, t));
  const [front, side] = [long(1), short(1)];
  const frontEaves = ACROSS.map((s) => front(s, 1));
  // Negated so that the line starts at the near corner, where the front eaves end.
  const sideEaves = ACROSS.map((s) => side(-s, 1));
  // The two rear slopes are drawn only for an open top rectangle; a top without depth gets the
  // ridge beam instead.
  return (
    (topB ? fill(sheet(long(-1)), tiles.shade) + fill(sheet(short(-1)), tiles.shade) : '') +
    fill(fascia(sideEaves), tiles.line) +
    fill(fascia(frontEaves), tiles.line) +
    fill(sheet(side), tiles.shade) +
    fill(sheet(front), tiles.body) +
    fill(sheet(front, 0.5), tiles.light, 'opacity=".38"') +
    fill(sheet(side, 0.58), tiles.body, 'opacity=".4"') +
    ribLines(side, Math.max(3, Math.round((ribs * b) / a)), tiles.line, 0.9) +
    ribLines(front, ribs, tiles.shade, 1.1) +
    line(polyline(sideEaves), trim.shade, 1.8) +
    line(polyline(frontEaves), trim.light, 1.9) +
    hip(side, -1, false, tiles, trim) +
    hip(front, -1, true, tiles, trim) +
    hip(front, 1, true, tiles, trim) +
    (topB ? '' : ridgeBeam([iso(-topA, 0, z + h), iso(topA, 0, z + h)], h * 0.13 + 2, tiles, trim))
  );
}
