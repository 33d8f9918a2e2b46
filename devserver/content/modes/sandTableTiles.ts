/*
 * Paints the two tile sets of the map and three fog masks. Drawings are strings centred on the
 * middle of a tile; `tiles` moves each to its cell and cuts it there. Names and order come from
 * the lists in sandTableMap.ts, which keeps the pictures in step with the numbers in the grids.
 * Scattered details use fixed seeds, and the drawings are made once on load.
 */
import * as kit from '../art';
import { at, each, fill, iso, line, MAT, oval, poly, range, seeded, spot } from '../art';
import type { Painter, PictureRow } from '../types';
import { COLUMNS, GROUNDS, OBSTACLES, TILE } from './sandTableMap';

const { width: W, height: H } = TILE;
/** Half the side of a tile, in units of the ground plan. */
const HALF = W / 4 / 0.88;

/** A little more than the tile, so that no seam shows between two. */
const diamond = (margin: number) =>
  poly([
    [0, -H / 2 - margin],
    [W / 2 + 2 * margin, 0],
    [0, H / 2 + margin],
    [-W / 2 - 2 * margin, 0],
  ]);

/**
 * Reaches 65 up and 130 sideways instead of 64 and 128, which keeps the slope of the edges. The
 * cell's clip cuts the corners, so the surplus shows only along the slanted sides.
 */
const SOIL = diamond(1);

/**
 * Meadow and flowers share a colour, so their tiles run into each other without an edge.
 * `satisfies` makes the compiler demand an entry for each ground.
 */
const COLOURS = {
  meadow: '#475a40',
  flowers: '#475a40',
  dry: '#7a6647',
  road: '#85705a',
  woodland: '#34483a',
  rock: '#5d544c',
  water: '#24515e',
} satisfies Record<(typeof GROUNDS)[number], string>;

const tuft = (color: string) => line('M-6,-8L-2,0M0,-12V0M7,-8L2,0', color, 2);
const flower = fill(oval(0, 0, 3.6, 2.6), '#e8b86a') + fill(oval(0, 0, 1.4, 1), '#b5301d');
const pebble = fill(oval(0, 0, 8, 4), '#3d3434') + fill(oval(-1, -1.5, 6.5, 3), '#897668');
const wave = line('M-16,0Q-8,-4 0,0T16,0', '#6fa3a0', 1.8, 'opacity=".6"');

/** Small things strewn over a tile, clear of its edges. */
function strewn(seed: number, count: number, draw: (i: number) => string): string {
  // A generator of its own for each call, so a change to one tile's count leaves the others as
  // they were.
  const random = seeded(seed);
  // Spreads over 0.8 of `HALF` to either side, about 58 of 72.7.
  const along = () => (random() - 0.5) * 1.6 * HALF;
  // Positions are drawn on the ground plan and then projected. They are sorted by height in the
  // picture before drawing, so near things cover far ones; `i` counts in that sorted order.
  const places = range(count).map(() => iso(along(), along()));
  return each(
    places.sort((a, b) => a[1] - b[1]),
    ([x, y], i) => at(x, y, draw(i)),
  );
}

const GROWTH = {
  meadow: () => strewn(5, 7, () => tuft('#62785099')),
  // Of 12 places, those with i = 0, 3, 6 and 9 get a flower, the other eight a tuft. The last two
  // digits of the tuft's colour are its opacity, 60%.
  flowers: () => strewn(9, 12, (i) => (i % 3 ? tuft('#66805299') : flower)),
  dry: () => strewn(3, 6, (i) => (i % 2 ? pebble : tuft('#9a8450'))),
  road: () => strewn(14, 5, () => pebble),
  woodland: () => strewn(21, 8, () => tuft('#4d6a48')),
  rock: () => strewn(8, 8, () => pebble),
  // Left bare, as the waves belong to the obstacle `ripples`, which the map lays over water.
  water: () => '',
} satisfies Record<(typeof GROUNDS)[number], () => string>;

/**
 * Does not sort, unlike `strewn`: a later tree covers an earlier one, so the order of the list
 * decides.
 */
const trees = (places: readonly (readonly [x: number, y: number, size: number, material: kit.Material])[]) =>
  each(places, ([x, y, size, material]) => spot(x, y, kit.tree(size, material)));

/** A hill of a few facets, lit from the left. */
const peak = (x: number, y: number, a: number, h: number) =>
  at(
    x,
    y,
    fill(oval(0, 0, a * 1.05, a * 0.34), '#120f18', 'opacity=".35"') +
      fill(
        `M${-a},0L${-a * 0.45},${-h * 0.6}L0,${-h}L${a * 0.4},${-h * 0.5}L${a},0Q0,${a * 0.4} ${-a},0Z`,
        MAT.stone.shade,
      ) +
      fill(
        `M${-a},0L${-a * 0.45},${-h * 0.6}L0,${-h}L${a * 0.06},${-h * 0.4}L${-a * 0.1},${a * 0.18}Q${-a * 0.6},${a * 0.15} ${-a},0Z`,
        MAT.stone.body,
      ) +
      line(`M${-a},0L${-a * 0.45},${-h * 0.6}L0,${-h}`, MAT.stone.rim, 1.6),
  );

const OBSTACLE_DRAWINGS = {
  grove: () =>
    trees([
      [-12, -36, 16, 'leaf'],
      [34, -24, 18, 'leaf'],
      [-38, 12, 19, 'leaf'],
      [2, 10, 20, 'leaf'],
      [44, 34, 18, 'russet'],
      [-16, 46, 19, 'leaf'],
    ]),
  thicket: () =>
    trees([
      [22, -34, 17, 'leaf'],
      [-28, -20, 18, 'leaf'],
      [40, 4, 19, 'leaf'],
      [2, 2, 16, 'russet'],
      [-34, 34, 19, 'leaf'],
      [18, 42, 20, 'leaf'],
    ]),
  // The farther peak comes first. The tops lie at most 48 above the middle here and 52 in `crag`,
  // within the 64 that the cell leaves.
  hill: () => peak(30, 2, 56, 50) + peak(-34, 18, 62, 66),
  crag: () => peak(-44, 0, 50, 44) + peak(24, 20, 66, 72),
  ripples: () => strewn(31, 7, () => wave),
} satisfies Record<(typeof OBSTACLES)[number], () => string>;

/** Lays drawings out as the tiles of a set; what reaches over a tile is cut off. */
const tiles =
  (drawings: readonly string[]): Painter =>
  () =>
    each(drawings, (drawing, i) => {
      // Fills the set row by row: drawing 5 goes to column 1 of row 1, at (256, 128).
      const [x, y] = [(i % COLUMNS) * W, Math.floor(i / COLUMNS) * H];
      // Cut cell by cell, or a tall tree would show up in the neighbouring tile of the set.
      return kit.clip(kit.rect(x, y, W, H), at(x + W / 2, y + H / 2, drawing));
    });

const tileset = (name: string, drawings: readonly string[]): PictureRow => [
  `map/sandTable/tile/${name}.png`,
  COLUMNS * W,
  Math.ceil(drawings.length / COLUMNS) * H,
  tiles(drawings),
];

const [LEFT, TOP] = [iso(-HALF, HALF), iso(-HALF, -HALF)];
/**
 * More steps make the fog smoother but also darker, since each adds a layer of the same opacity.
 */
const FOG_STEPS = 24;

/** Fog that thins out from where the next tile lies under it: 1 its upper left edge, 2 its left corner, 3 its top. */
function fog(reach: (share: number) => string): Painter {
  // The shapes grow with the share and lie over one another, so darkness builds up towards the
  // edge or corner: 24 layers of 12% hide about 95%, 12 layers about 78%, and the outermost alone
  // 12%.
  const layers = range(FOG_STEPS).map((i) => fill(reach((i + 1) / FOG_STEPS), '#000000', 'opacity=".12"'));
  return () => at(W / 2, H / 2, kit.clip(diamond(1.6), layers.join('')));
}

/**
 * How far the fog reaches into the tile at full share: about 65 of a side of 145, just short of
 * the middle.
 */
const DEPTH = 0.9 * HALF;

/** Over the tile's ends, which the clip cuts. */
const band = (share: number) => {
  // Starts 9 beyond the tile's edge; `inside` moves from near that edge to about -7 at full share.
  const [outside, inside, end] = [-HALF - 9, -HALF + DEPTH * share, HALF + 9];
  return poly([iso(outside, end), iso(outside, -end), iso(inside, -end), iso(inside, end)]);
};

/**
 * Half as high as wide, the shape of a circle lying on the ground. At full share it reaches about
 * 92 sideways and 46 down.
 */
const corner =
  ([x, y]: kit.Point) =>
  (share: number) =>
    kit.oval(x, y, 1.4 * DEPTH * share, 0.7 * DEPTH * share);

/**
 * The position gives the file's number, mask_1 to mask_3, and must follow the numbering described
 * at `fog`.
 */
const MASKS = [band, corner(LEFT), corner(TOP)];

export const tilePictures: PictureRow[] = [
  tileset(
    'ground',
    GROUNDS.map((name) => fill(SOIL, COLOURS[name]) + GROWTH[name]()),
  ),
  tileset(
    'obstacles',
    OBSTACLES.map((name) => OBSTACLE_DRAWINGS[name]()),
  ),
  ...MASKS.map((reach, i): PictureRow => [`map/sandTable/mask_${i + 1}.png`, W, H, fog(reach)]),
];
