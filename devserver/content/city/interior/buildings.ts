/*
 * Draws the plots, buildings and scaffolds of the interior in a slanted view, as SVG markup
 * without a picture size. Ground positions x and y and a height z go through `iso`, `isoLine`,
 * `isoPoly` or `spot` to reach the screen. `onPlot` then turns a finished drawing into a painter.
 * Nothing sorts the pieces by depth: the order in which strings are joined decides what covers
 * what, so ground comes first and nearer things later.
 */
import * as kit from '../../art';
import { at, block, each, fill, hall, iso, isoLine, isoPoly, line, MAT, type Material, range, spot } from '../../art';
import type { Painter } from '../../types';
import { PLOT_HALF, PLOT_LIFT } from './plan';

// What stands on the plots. Each drawing has its origin in the middle of its ground; `tier` runs from 1 to 3.

export const patch = (x0: number, y0: number, x1: number, y1: number, z = 0) =>
  isoPoly([
    [x0, y0, z],
    [x1, y0, z],
    [x1, y1, z],
    [x0, y1, z],
  ]);

const H = PLOT_HALF;

/** Stands a plot's drawing on the lower edge of its picture. */
export const onPlot =
  (draw: () => string): Painter =>
  (w, h) =>
    at(w / 2, h - PLOT_LIFT, draw());

const soil = (color: string) => block(H, H, 0, 4, 'wood', color);
const paving = () => block(H, H, 0, 4, 'stone', '#7b685c');

/**
 * The dark line below is 2.4 px wider, which leaves an outline of 1.2 px along each side.
 */
const timber = (path: string, width = 3) => line(path, MAT.wood.line, width + 2.4) + line(path, MAT.wood.light, width);

const post = (x: number, y: number, height: number, width = 3) =>
  timber(
    isoLine([
      [x, y, 0],
      [x, y, height],
    ]),
    width,
  );

/**
 * The board spans y -78 to -36, so its middle is the -57 at which `caption` writes. Move both
 * together.
 */
const signpost = (word: string, material: Material) =>
  timber('M0,4V-40', 5) + at(-38, -78, kit.plate(76, 42, '', { material })) + caption(word);

const caption = (word: string) =>
  kit.text(0, -57, word, { size: 25, carved: true, align: 'middle', color: '#fff0cf', outline: 3 });

const rock = (size: number) =>
  at(0, 0, kit.form('M-12,2L-9,-9L1,-13L10,-7L13,3L0,6Z', 'stone', { shade: 4, edge: 1.2 }), size);

export const tuft = (color: string) => line('M-6,-9L-2,0M0,-13V0M7,-9L2,0', color, 2.2);

export function wasteland(): string {
  // The fixed seed puts the tufts in the same places on each drawing. Every tuft takes two
  // numbers, x and then y, so one more call in between would shift all that follow.
  const random = kit.seeded(17);
  const anywhere = (body: string) => spot((random() - 0.5) * 96, (random() - 0.5) * 96, body);
  return (
    fill(patch(-H, -H, H, H), '#4d5238') +
    line(patch(-H, -H, H, H), MAT.paper.body, 2.4, 'stroke-dasharray="12 9"') +
    each(range(22), (i) => anywhere(tuft(i % 3 ? MAT.leaf.light : MAT.leaf.rim))) +
    spot(-36, 30, rock(1.2)) +
    spot(38, -26, rock(1.5)) +
    spot(34, 36, rock(0.8)) +
    signpost('開墾', 'lacquer')
  );
}

/**
 * Seven furrows run from y -48 to 48 in steps of 16. Each is a patch without depth, which
 * collapses into a line, at height 4 to lie on top of the soil.
 */
export const clearedPlot = () =>
  soil('#8a6238') +
  each(range(7), (i) => line(patch(-52, -48 + i * 16, 52, -48 + i * 16, 4), MAT.wood.body, 2)) +
  each([iso(-56, -56), iso(-56, 56), iso(56, -56), iso(56, 56)], ([x, y]) => timber(`M${x},${y - 3}v-14`)) +
  signpost('建造', 'jade');

const cottage = (a: number, b: number, material: Material) =>
  hall({ storeys: [[a, b, 28]], base: 0, material, wall: 'wood', trim: 'wood', rise: 24, eave: 8, bays: 3, ribs: 9 });

const haystack = () => kit.form('M-14,0Q-13,-20 0,-27Q13,-20 14,0Q0,8 -14,0Z', 'gold', { shade: 6, edge: 1.3 });

/** Young rice, then standing grain, then the harvest. */
export function farmland(tier: number): string {
  // The tier picks by position, so it must be 1, 2 or 3; with any other value `crop` is undefined
  // and the next lines throw.
  const crop = [MAT.jade, MAT.leaf, MAT.gold][tier - 1];
  // A darker tuft, slightly larger and shifted, serves as the shadow of the light one. Their
  // scales grow from 1 and 0.9 at tier 1 to 1.4 and 1.3 at tier 3.
  const plant =
    at(1.5, 1, tuft(crop.shade), 0.8 + tier * 0.2) +
    at(0, 0, tuft(tier === 2 ? crop.rim : crop.light), 0.7 + tier * 0.2);
  // A grid of 8 by 8 from -49 to 49, without the 3 by 4 places in the far corner where the cottage
  // stands, leaves 52 plants.
  const rows = each(range(8), (row) =>
    each(range(8), (column) => (row < 3 && column < 4 ? '' : spot(-49 + column * 14, -49 + row * 14, plant, 4))),
  );
  return (
    soil('#8a6238') +
    fill(patch(-56, -56, 56, 56, 4), ['#35606a', '#4a5a30', '#7a5420'][tier - 1]) +
    spot(-30, -36, cottage(16 + tier * 3, 13 + tier, tier === 3 ? 'russet' : 'paper'), 4) +
    rows +
    (tier > 1 ? spot(48, -48, haystack(), 4) : '') +
    (tier > 2 ? spot(-48, 46, kit.silo(13, 22), 4) : '')
  );
}

/**
 * Tier 3 is the only one with two storeys. Below it the single storey widens with the tier, from
 * 33 at tier 1 to 36 at tier 2.
 */
const mansion = (material: Material, tier: number, wall: Material = 'vermilion') =>
  hall({
    storeys:
      tier === 3
        ? [
            [36, 27, 32],
            [26, 18, 26],
          ]
        : [[30 + tier * 3, 25, 34]],
    base: 4,
    material,
    wall,
    trim: tier === 3 ? 'gold' : 'bronze',
    rise: 28,
    eave: 10,
    ribs: 11,
  });

/**
 * Tier 1 is two cottages and no mansion; the lamps appear only with the mansion.
 */
export function dwelling(tier: number): string {
  const home =
    tier === 1
      ? spot(-22, -26, cottage(26, 19, 'paper'), 4) + spot(28, 18, cottage(20, 16, 'russet'), 4)
      : spot(-4, -10, mansion(tier === 2 ? 'steel' : 'jade', tier), 4);
  return (
    paving() +
    home +
    spot(-48, 46, kit.tree(17, tier === 3 ? 'vermilion' : 'leaf'), 4) +
    (tier > 1 ? each([-32, 24], (x) => spot(x, 26, kit.lamp(11), 38)) : '')
  );
}

const SILO_PLACES = [
  [[0, 0]],
  [
    [-26, 22],
    [26, -22],
  ],
  [
    [-26, -26],
    [-26, 30],
    [30, -26],
  ],
];

/**
 * A single silo is drawn at 32, but two or three at 24 so that they fit on the same plot. The tier
 * is a position in the list and must be 1 to 3.
 */
export const granary = (tier: number) =>
  paving() +
  each(SILO_PLACES[tier - 1], ([x, y]) => spot(x, y, kit.silo(tier === 1 ? 32 : 24, 38), 4)) +
  spot(40, 40, at(-18, -32, kit.emblem('grain'), 0.38), 4);

export const bank = (tier: number) =>
  paving() + spot(-4, -10, mansion('bronze', tier, 'stone'), 4) + spot(-50, 50, kit.banner('錢', 62), 4);

/**
 * The height of the platform, and the z of what stands on it. The lamps hang at a fixed 64, so
 * they need changing by hand if this moves.
 */
const TERRACE = 12;

/** The seat of government: a hall under blue roofs with a side wing, and a drum at its stairs. */
export const praetorium = () =>
  block(122, 92, 0, TERRACE, 'stone', '#8a7668') +
  fill(patch(-18, 20, 18, 92, TERRACE), MAT.vermilion.shade) +
  kit.stairs(92, TERRACE, 22, 3) +
  spot(-96, -20, kit.house(16, 40, 'silk'), TERRACE) +
  spot(
    0,
    -24,
    hall({
      storeys: [
        [66, 42, 52],
        [46, 27, 36],
      ],
      base: 10,
      material: 'silk',
      rise: 46,
      eave: 17,
      bays: 7,
      ribs: 19,
      steps: 18,
    }),
    TERRACE,
  ) +
  each([-56, -26, 26, 56], (x) => spot(x, 34, kit.lamp(12), 64)) +
  spot(104, -66, kit.tree(22, 'vermilion'), TERRACE) +
  spot(-108, 80, kit.banner('官', 84), TERRACE) +
  spot(-52, 76, at(-17, -36, kit.emblem('drum'), 0.38), TERRACE) +
  spot(110, 20, kit.tree(18), TERRACE) +
  spot(50, 82, kit.banner('府', 70), TERRACE);

/** Poles, rails and braces along the two near sides of a ground of half width `a` and half depth `b`. */
export function scaffold(a: number, b: number, height: number, bays: number): string {
  // `place` maps a position from -1 to 1 along a side to a ground point, so one routine serves
  // both sides.
  const side = (place: (along: number) => [number, number]) => {
    const beam = (from: number, low: number, to: number, high: number, width: number) =>
      timber(
        isoLine([
          [...place(from), low],
          [...place(to), high],
        ]),
        width,
      );
    // Spreads the poles evenly from -1 to 1: four bays give -1, -0.5, 0, 0.5 and 1. There must be
    // at least one bay, since 0 gives NaN and no second stop for the brace.
    const stops = range(bays + 1).map((i) => (2 * i) / bays - 1);
    // One brace crosses the first bay, and two rails at 45 and 85 percent of the height stick out
    // 6 percent past the corners. The poles come last and cover both.
    return (
      beam(stops[0], 4, stops[1], height * 0.85, 1.6) +
      each([0.45, 0.85], (share) => beam(-1.06, height * share, 1.06, height * share, 2.4)) +
      each(stops, (along) => post(...place(along), height))
    );
  };
  // Both sides end at the corner (a, b), so its pole is drawn twice in the same place.
  return side((along) => [a, along * b]) + side((along) => [along * a, b]);
}
