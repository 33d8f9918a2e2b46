/*
 * Builds the backdrop pieces of the scenes as SVG strings: sky, mountains, clouds, towers and
 * lanterns. Nothing is kept between calls, and the random shapes start from a given seed, so equal
 * arguments give equal text. Later pieces in a string cover earlier ones, so the order of each sum
 * is the order of painting. Callers stack the results from far to near.
 */
import { emblem } from './emblems/all';
import { type Point, poly, polyline, rect } from './paths';
import { at, clip, fill, glow, line, round1, seeded, wash } from './svg';

// Flat layers: warm and pale at the horizon, cool and dark towards the viewer.

export const DUSK = ['#1b1a38', '#3b2b52', '#7a4258', '#c46d52', '#f2a862', '#ffdb9b'];

/** The dusk sky down to the horizon. */
export const sky = (w: number, horizon: number) =>
  wash(
    rect(0, 0, w, horizon),
    [0, 0.25, 0.5, 0.74, 0.9, 1].map((offset, i) => [offset, DUSK[i]]),
  );

/** A range of mountains that stands on `y` and is filled for `depth` below it. */
export function ridge(
  w: number,
  y: number,
  height: number,
  seed: number,
  color: string,
  rimColor?: string,
  depth = 400,
) {
  // Each point takes one draw for its height and one for the step to the next, so an added draw
  // reshapes the whole range. Peaks rise 0.45 to 1 of `height` and dips at most 0.3, which keeps
  // them strictly alternating. Steps stay under 116, so the last point lies beyond `w`.
  const r = seeded(seed);
  const p: Point[] = [];
  for (let x = -60, up = 1; x < w + 200; x += 46 + r() * 70, up = -up)
    p.push([x, y - (up > 0 ? height * (0.45 + r() * 0.55) : height * r() * 0.3)]);
  // The body goes first, then a dark wedge on each slope that falls to the right, then a rim on
  // each that rises, as if lit from the left.
  return (
    fill(`${polyline(p)}V${y + depth}H-60Z`, color) +
    p
      .map(([x, v], i) =>
        p[i + 1] && p[i + 1][1] > v
          ? fill(poly([[x, v], p[i + 1], [x + (p[i + 1][0] - x) * 0.25, y + 12]]), '#0c0a1c', 'opacity=".22"')
          : '',
      )
      .join('') +
    (rimColor
      ? p
          .map(([x, v], i) =>
            i && p[i - 1][1] > v ? line(polyline([p[i - 1], [x, v]]), rimColor, 1.3, 'opacity=".7"') : '',
          )
          .join('')
      : '')
  );
}

/**
 * Bars 13.6 high sit 13 apart, so they overlap by 0.6 and leave no gap; the lowest one takes
 * `underside`.
 */
export const cloud = (x: number, y: number, w: number, color: string, underside?: string) =>
  at(
    x,
    y,
    [
      [0.16, 0, 0.5, 1],
      [0, 13, 1, 1],
      [0.3, 26, 0.55, 1],
    ]
      .map(([a, v, l], i) =>
        fill(rect(round1(a * w), v, round1(l * w), 13.6, 6.8), i === 2 && underside ? underside : color),
      )
      .join(''),
  );

/** A far tower seen from the front; `w` is the width of its lowest roof. */
export function tower(
  x: number,
  y: number,
  w: number,
  tiers = 2,
  { color = '#2a2140', lit = '#ffbf66', rimColor = '#f2a862', shade = '#1a1630' } = {},
) {
  let s = '';
  let v = y;
  let k = w;
  // The storey height comes from `w` once, while `k` shrinks with each tier: upper storeys get
  // narrower but not lower.
  const h = w * 0.26;
  for (let i = 0; i < tiers; i++) {
    const b = k * 0.34;
    const e = k * 0.5;
    const t = v - h;
    const last = i === tiers - 1;
    // A roof that carries a storey keeps a flat top wider than it: half 0.3k, against 0.78k * 0.34
    // = 0.265k for the wall above.
    const p = last ? k * 0.16 : k * 0.3;
    s +=
      fill(rect(round1(x - b), round1(t), round1(2 * b), round1(h + 1)), color) +
      fill(rect(round1(x + b * 0.3), round1(t), round1(b * 0.7), round1(h + 1)), shade);
    // The two windows furthest right lie on the shaded part of the wall and are dimmer.
    for (let j = -3; j <= 3; j++)
      s += fill(
        rect(round1(x + j * b * 0.26 - b * 0.075), round1(t + h * 0.34), round1(b * 0.15), round1(h * 0.4)),
        lit,
        `opacity="${j > 1 ? 0.45 : 0.9}"`,
      );
    const roofPath = `M${round1(x - p)},${round1(t - h * 0.8)}H${round1(x + p)}Q${round1(x + p * 1.3)},${round1(t - h * 0.1)} ${round1(x + e * 1.06)},${round1(t - h * 0.12)}Q${round1(x + e * 0.8)},${round1(t + h * 0.16)} ${round1(x + e * 0.7)},${round1(t + h * 0.14)}H${round1(x - e * 0.7)}Q${round1(x - e * 0.8)},${round1(t + h * 0.16)} ${round1(x - e * 1.06)},${round1(t - h * 0.12)}Q${round1(x - p * 1.3)},${round1(t - h * 0.1)} ${round1(x - p)},${round1(t - h * 0.8)}Z`;
    s +=
      fill(roofPath, color) +
      clip(roofPath, fill(rect(round1(x + p * 0.2), round1(t - h), round1(e * 1.2), round1(h * 1.4)), shade)) +
      line(
        `M${round1(x - e * 1.06)},${round1(t - h * 0.12)}Q${round1(x - p * 1.3)},${round1(t - h * 0.1)} ${round1(x - p)},${round1(t - h * 0.8)}H${round1(x + p)}`,
        rimColor,
        1.3,
      );
    // The next storey starts 0.1h below the roof's top edge, which hides the joint. For `w` 100, h
    // is 26 and each tier stands 44.2 higher.
    v = t - h * 0.7;
    k *= 0.78;
  }
  return s;
}

/** A hanging lantern, the lamp of the style. */
export const hanging = (x: number, cord: number, k = 1) =>
  glow(x, cord + 44 * k, 210 * k, '#ff9a45', 0.62) +
  line(`M${x},0V${cord}`, '#1a0d08', 3) +
  at(x - 50 * k, cord - 6 * k, emblem('lantern'), k);
