/*
 * Paints the ground of the inner city as one string of vector drawing. Streets, plots, houses,
 * wall and lamps are placed in units of the ground plan and turned into map pixels through `onMap`
 * or a shift by ORIGIN, while meadow, sky, haze and dusk are laid out in pixels directly.
 * `interiorMap` stacks the layers from back to front and sorts whatever stands upright by depth.
 * Scatter comes from seeded generators, so the order in which numbers are drawn is part of the
 * picture.
 */
import * as kit from '../../art';
import { at, each, fill, glow, line, oval, range, rect, seeded, wash } from '../../art';
import { patch, tuft } from './buildings';
import { MAP_SIZE, ORIGIN, onMap, PLOT_HALF, PLOTS } from './plan';

const { width: W, height: H } = MAP_SIZE;
const HORIZON = 215;
/** The city wall runs along these two lines of the plan up to the hills behind the headquarters. */
const WALL = { x: -520, y: -560 };
/**
 * In units of the plan, like WALL; `pond` converts it with `onMap`, and `isFree` measures
 * distances from it before conversion.
 */
const POND = { x: 900, y: -160 };

type Area = readonly [x0: number, y0: number, x1: number, y1: number];

/**
 * The corners must be given smallest first, because `isFree` and the joints in `streets` both
 * count on x0 < x1 and y0 < y1. The last area is the paved square around the origin.
 */
const STREETS: Area[] = [
  [WALL.x, 168, 1600, 222],
  [206, WALL.y, 260, 1500],
  [-28, 110, 28, 1600],
  [-170, -140, 206, 168],
];

/**
 * Takes plan units but tests pixels. The foot may lie up to 50 px below the lower edge, since the
 * upper part of a tall drawing still reaches into the map from there.
 */
const isOnMap = (x: number, y: number) => {
  const [across, down] = onMap(x, y);
  return across > -20 && across < W + 20 && down > HORIZON + 30 && down < H + 50;
};

/**
 * `margin` widens the gap to streets, pond, wall and the two front sides of a plot; behind a plot
 * the gap stays at 100. In front, a house with margin 56 must keep 62 + 56 + 30 = 148 from the
 * plot's middle, so that it does not rise over the plot. The wall is tested as two endless lines,
 * so the strip stays free beyond the corner too.
 */
const isFree = (x: number, y: number, margin: number) =>
  !PLOTS.some(([u, v]) => x > u - 100 && y > v - 100 && Math.max(x - u, y - v) < PLOT_HALF + margin + 30) &&
  !STREETS.some(([x0, y0, x1, y1]) => x > x0 - margin && x < x1 + margin && y > y0 - margin && y < y1 + margin) &&
  Math.hypot(x - POND.x, y - POND.y) > 200 + margin &&
  Math.min(Math.abs(x - WALL.x), Math.abs(y - WALL.y)) > 20 + margin;

function meadow(): string {
  const random = seeded(11);
  // Draws two numbers per call, and the callers draw more for the size. Adding or removing a draw
  // moves everything scattered after it.
  const anywhere = (): kit.Point => [random() * W, HORIZON + 30 + random() * (H - HORIZON - 30)];
  return (
    fill(rect(0, HORIZON, W, H - HORIZON), '#36463c') +
    each(range(130), (i) =>
      fill(oval(...anywhere(), 60 + random() * 110, 14 + random() * 26), i % 2 ? '#303f39' : '#3e4e3f'),
    ) +
    each(range(260), () => at(...anywhere(), tuft('#4f6647')))
  );
}

/**
 * All the dark borders are painted before the first surface. Done street by street, the border of
 * a later street would cut across an earlier one at the crossing.
 */
function streets(): string {
  // Each joint is a patch without width, one every 28 units from the lower corner. A street 54
  // wide gets floor(54 / 28) = 1 lengthwise joint, which lies on its edge.
  const joints = ([x0, y0, x1, y1]: Area) =>
    each(range(Math.floor((x1 - x0) / 28)), (i) => line(patch(x0 + i * 28, y0, x0 + i * 28, y1), '#61524a', 1.4)) +
    each(range(Math.floor((y1 - y0) / 28)), (i) => line(patch(x0, y0 + i * 28, x1, y0 + i * 28), '#61524a', 1.4));
  return (
    each(STREETS, ([x0, y0, x1, y1]) => fill(patch(x0 - 6, y0 - 6, x1 + 6, y1 + 6), '#2a2528')) +
    each(STREETS, (area) => fill(patch(...area), '#75635a') + joints(area))
  );
}

/** A locked plot shows as no more than this. */
const fallow = (x: number, y: number) =>
  fill(patch(x - 76, y - 76, x + 76, y + 76), '#4a4d3a') +
  fill(patch(x - PLOT_HALF, y - PLOT_HALF, x + PLOT_HALF, y + PLOT_HALF), '#3b4736') +
  each(range(9), (i) => kit.spot(x - 40 + (i % 3) * 38 + i, y - 40 + Math.floor(i / 3) * 38, tuft('#5a6f48')));

function pond(): string {
  const random = seeded(3);
  // Offsets reach 165 across and 65 down from the middle. Even that corner falls inside the water
  // oval of 228 by 106, so no glint or leaf is centred on the bank.
  const afloat = (body: string) => at((random() - 0.5) * 330, (random() - 0.5) * 130, body);
  return at(
    ...onMap(POND.x, POND.y),
    fill(oval(0, 0, 240, 116), '#62544e') +
      fill(oval(0, 3, 228, 106), '#1d3844') +
      glow(-40, -10, 190, '#c46d52', 0.5, 70) +
      each(range(12), () => afloat(line('M-18,0H18', '#e8a060', 2.4, 'opacity=".45"'))) +
      each(range(16), (i) =>
        afloat(fill(oval(0, 0, 15, 6), '#2b7c6b') + (i % 3 ? '' : fill(oval(2, -5, 5), '#efcfe4'))),
      ) +
      at(70, -70, kit.hall({ storeys: [[24, 24, 34]], rise: 28, eave: 11, bays: 3, ribs: 9, spire: true }), 1.3),
  );
}

/**
 * A foot point in plan units and a drawing made around it; `interiorMap` sorts by the point before
 * converting it to pixels.
 */
type Standing = readonly [x: number, y: number, drawing: string];

/** Houses inside the wall, woods outside. */
function housesAndTrees(): Standing[] {
  const random = seeded(41);
  const list: Standing[] = [];
  for (let column = -1300; column < 1750; column += 112)
    for (let row = -1400; row < 1550; row += 104) {
      // All four numbers are drawn before the cell can be skipped, so a change to the streets or
      // plots affects only the cells it touches and leaves the rest of the scatter alone.
      const [x, y, kind, size] = [column + random() * 30, row + random() * 30, random(), random()];
      const isInside = x > WALL.x && y > WALL.y;
      // A house needs more room than a tree. A cell that fails here but still passes the margin of
      // 22 below gets a tree instead, which is how trees come to stand inside the wall as well.
      const isHouse = isInside && kind < 0.42 && isFree(x, y, 56);
      // Kinds above 0.86 leave a gap, and those between 0.8 and 0.86 become the red trees.
      if (!isOnMap(x, y) || !isFree(x, y, 22) || (!isHouse && kind > 0.86)) continue;
      const drawing = isHouse
        ? at(0, 0, kit.house(23 + size * 7, 19, size < 0.4 ? 'umber' : 'slate', size < 0.85), 1.45)
        : kit.tree(24 + size * 14, kind > 0.8 ? 'vermilion' : 'leaf');
      list.push([x, y, drawing]);
    }
  return list;
}

function wall(): Standing[] {
  // The larger of `a` and `b` tells which way the piece runs: with a > b it follows x, and the two
  // merlons are spread along x on its outer edge, otherwise along y.
  const piece = (a: number, b: number) =>
    kit.block(a, b, 0, 56, 'stone', '#7a675a') +
    each([-0.5, 0.5], (share) =>
      kit.spot(
        a > b ? a * share : a - 4,
        a > b ? b - 4 : b * share,
        kit.block(a > b ? 9 : 4, a > b ? 4 : 9, 56, 12, 'stone'),
      ),
    );
  const tower = (a: number, b: number) =>
    kit.block(a, b, 0, 66, 'stone', '#7a675a') +
    at(0, -60, kit.hall({ storeys: [[a - 12, b - 12, 36]], base: 0, material: 'steel', trim: 'bronze', bays: 3 }));
  // The step of 64 is twice the 32 that a piece gets along its run. Thirty steps go 1856 units
  // from the corner, and the filter at the end drops what falls off the map.
  const steps = range(30).map((i) => i * 64);
  return [
    ...steps.map((along): Standing => [WALL.x + along, WALL.y, piece(32, 16)]),
    ...steps.map((along): Standing => [WALL.x, WALL.y + along, piece(16, 32)]),
    ...[-220, 233, 720].map((x): Standing => [x + 26, WALL.y + 26, tower(50, 38)]),
    ...[-260, 195, 700].map((y): Standing => [WALL.x + 26, y + 26, tower(44, 44)]),
  ].filter(([x, y]) => isOnMap(x, y));
}

function lamps(): Standing[] {
  // The post starts at the origin, so the lamp's place in the list is the foot of the post.
  const lamp = line('M0,0V-50H10', '#120a08', 4) + at(10, -50, kit.lamp(18));
  const places = [
    [-160, 160],
    [270, 232],
    [-38, 420],
    [38, 232],
    [270, -230],
    [196, 430],
    [460, 158],
    [680, 232],
    [-400, 158],
    [-38, 680],
    [196, -130],
  ];
  return places.map(([x, y]) => [x, y, glow(6, 0, 80, '#ff9a45', 0.3, 40) + lamp]);
}

/**
 * Painted after the meadow and the pond, so that the sky and hills cover whatever of them reaches
 * above the horizon.
 */
const distance = () =>
  kit.sky(W, HORIZON + 10) +
  each([420, 1500, 2300], (x, i) => kit.cloud(x, 60 + i * 14, 260, '#c46d52', '#a85a55')) +
  kit.ridge(W, HORIZON - 24, 100, 23, '#5a3a5c', '#f2a862', 60) +
  kit.ridge(W, HORIZON + 10, 64, 9, '#3c2d4c', '#c46d52', 24);

/**
 * Runs from 155 to 455 px down. It is thickest at 0.26 of that, about 233 px, just below the
 * horizon, and hides the seam between hills and meadow.
 */
const haze = () =>
  wash(rect(0, HORIZON - 60, W, 300), [
    [0, '#a85a55', 0],
    [0.26, '#8a4c58', 0.85],
    [0.55, '#6a3f58', 0.4],
    [1, '#4b3350', 0],
  ]);

/**
 * The warm light has faded out at 0.45 before the dark blue sets in at 0.58, so the two colours
 * never mix and the middle of the map keeps its own.
 */
const dusk = () =>
  wash(
    rect(0, 0, W, H),
    [
      [0, '#ffb469', 0.16],
      [0.45, '#ffb469', 0],
      [0.58, '#141238', 0],
      [1, '#141238', 0.6],
    ],
    1,
    1,
  );

/** The inner city at dusk, without the headquarters and without what stands on the plots. */
export function interiorMap(): string {
  // A greater x + y means nearer to the viewer, so nearer things are drawn later and cover those
  // behind. On equal sums the order of the three lists decides.
  const standing = [...housesAndTrees(), ...wall(), ...lamps()].sort((a, b) => a[0] + a[1] - b[0] - b[1]);
  return (
    meadow() +
    at(...ORIGIN, streets() + each(PLOTS, ([x, y]) => fallow(x, y))) +
    glow(ORIGIN[0], ORIGIN[1] + 120, 820, '#ff9a45', 0.28, 420) +
    pond() +
    distance() +
    each(standing, ([x, y, drawing]) => at(...onMap(x, y), drawing)) +
    haze() +
    dusk()
  );
}
