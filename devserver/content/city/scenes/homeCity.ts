/*
 * Paints the home city and the country around it as one string of vector drawing. Roads, wall,
 * moat and fields are laid out on a ground plan and brought into the picture by `onPicture`, or by
 * a shift and zoom for the flat ground, while lake, crags and sky are placed in picture pixels.
 * Upright things are collected as `Standing` entries keyed by their height in the picture, and
 * `homeCity` sorts them and splits them around the haze. Seeded generators keep the scatter the
 * same on every run.
 */
import {
  area,
  at,
  block,
  clip,
  cloud,
  each,
  fill,
  glow,
  hall,
  house,
  iso,
  line,
  oval,
  range,
  rect,
  ridge,
  seam,
  seeded,
  sky,
  tree,
  wash,
} from '../../art';
import { GATEHOUSE_GROUND, HOME, ORIGIN, onPicture, PLOTS, ZOOM } from './homePlan';
import { backToFront, field, fir, peak, type Standing, stencils } from './land';

const { width, height, horizon } = HOME;
/**
 * Long enough for roads and moat to run past the edges of the picture; `ground` clips what sticks
 * out.
 */
const FAR = 1700;
/** On the ground plan. */
const WALL = 470;
/**
 * The near and the far bank, as y on the plan, both beyond WALL.
 */
const MOAT = [524, 616] as const;
const COUNTRY_ROAD = 670;
/** In the picture: the middle and the two radii. */
const LAKE = [2110, 650, 250, 84] as const;
const POND = [1290, 1165, 104, 46] as const;

/**
 * Takes a point in the picture. The margins let in things whose foot is just outside but whose
 * body still shows.
 */
const isInPicture = ([x, y]: readonly number[]) => x > -40 && x < width + 40 && y > horizon + 8 && y < height + 50;

/**
 * Gives a list of one entry or none, so callers can spread it or use `flatMap` without testing for
 * the edge. The entry's first value is the foot's y in the picture, which decides both the drawing
 * order and the side of the haze it falls on.
 */
function stand(x: number, y: number, body: string): Standing[] {
  const point = onPicture(x, y);
  return isInPicture(point) ? [[point[1], at(...point, body, ZOOM)]] : [];
}

/**
 * The border of 5 units belongs to each road, so a road drawn later lays its border across an
 * earlier one.
 */
const road = (x0: number, y0: number, x1: number, y1: number, color = '#6b5a52') =>
  area(x0 - 5, y0 - 5, x1 + 5, y1 + 5, '#2a2528') + area(x0, y0, x1, y1, color);

function streets(): string {
  // One pass of 125 steps, 22 units apart, from -1100 to 1628, serves as x for the long cross
  // street and as y for the streets that meet it. The conditions stop the seams before the wall.
  const slabs = each(range(125), (i) => {
    const k = i * 22 - 1100;
    const crossing = k < WALL - 40 ? seam([158, k], [192, k], '#574943') + seam([588, k], [616, k], '#574943') : '';
    return (
      seam([k, 102], [k, 136], '#574943') + crossing + (k > 170 && k < WALL ? seam([-24, k], [24, k], '#574943') : '')
    );
  });
  return (
    road(158, -FAR, 192, WALL - 30) +
    road(588, -FAR, 616, 110) +
    road(-170, -FAR, -142, 110) +
    road(-24, 90, 24, WALL + 50) +
    road(-FAR, 102, FAR, 136) +
    area(-110, 96, 110, 170, '#7b685c') +
    area(290, -400, 410, -280, '#54402f') +
    slabs +
    seam([-FAR, 102], [FAR, 102], '#b08f72', 1.2, 0.7) +
    seam([158, -FAR], [158, WALL - 30], '#b08f72', 1.2, 0.6)
  );
}

function outskirts(): string {
  const [near, far] = MOAT;
  // The second term takes the values 0, 3, 2, 1 in turn, which puts the glints at 542 to 596,
  // between the banks at 524 and 616.
  const glints = each(range(50), (i) => {
    const [x, y] = [i * 46 - 600, near + 18 + ((i * 7) % 4) * 18];
    return seam([x, y], [x + 24, y], '#e8a060', 2, 0.4);
  });
  // Fourteen planks, 8 apart, run from 518 to 622 and so cover the bridge, which spans 516 to 624.
  const planks = each(range(14), (i) => seam([-24, near - 6 + i * 8], [24, near - 6 + i * 8], '#472815', 1.2));
  // The order matters: meadow, then moat, then roads, then the bridge, which has to cover the
  // stretch of road that would otherwise lie on the water.
  return (
    area(-FAR, WALL, FAR, FAR, '#2c3d34') +
    area(-FAR, near, FAR, far, '#1d3844') +
    area(-FAR, near, FAR, near + 10, '#12242e') +
    seam([-FAR, near], [FAR, near], '#8a7668', 3) +
    seam([-FAR, far], [FAR, far], '#5c5a45', 4) +
    glints +
    road(-FAR, COUNTRY_ROAD - 16, FAR, COUNTRY_ROAD + 16, '#66533f') +
    road(-24, WALL, 24, COUNTRY_ROAD - 14, '#66533f') +
    area(-26, near - 8, 26, far + 8, '#714525') +
    planks +
    each([-26, 26], (x) => seam([x, near - 8], [x, far + 8], '#b5301d', 4))
  );
}

function water([x, y, a, b]: readonly number[]): string {
  // The remainder scatters the glints across without a generator, from -0.7 to 0.5 of the half
  // width, while `i` spreads them downwards. With these factors all eight stay within the shore.
  const glint = (i: number) =>
    line(
      `M${x + a * (((i * 37) % 13) / 10 - 0.7)},${y + b * (i / 6 - 0.55)}h${a / 6}`,
      '#e8a060',
      2,
      'stroke-opacity=".4"',
    );
  // The lightest oval is moved down by 4 and made flatter by 5, so the dark one shows 9 px deep
  // under the far bank and only 1 px at the near one.
  return (
    fill(oval(x, y, a + 9, b + 6), '#62544e') +
    fill(oval(x, y, a, b), '#12242e') +
    fill(oval(x, y + 4, a - 4, b - 5), '#24485a') +
    each(range(8), glint)
  );
}

function ground(): string {
  const random = seeded(7);
  const patches = each(range(150), (i) =>
    fill(
      oval(random() * width, horizon + random() * (height - horizon), 40 + random() * 70, 10 + random() * 20),
      i % 2 ? '#263036' : '#333b3c',
      'fill-opacity=".7"',
    ),
  );
  const land = rect(0, horizon, width, height - horizon);
  // One pool of light per named building, moved 36 px left and down from the middle of its ground.
  const lamplight = each(PLOTS, ({ ground: [x, y] }) => {
    const [u, v] = onPicture(x, y);
    return glow(u - 36, v + 36, 210, '#ff9a45', 0.32, 112);
  });
  const plan = at(...ORIGIN, streets() + outskirts(), ZOOM);
  // Only the plan and the patches are clipped to the land below the horizon. Water and lamplight
  // come after them, so the lake covers any road beneath it.
  return clip(land, fill(land, '#2b3338') + patches + plan) + water(LAKE) + water(POND) + lamplight;
}

/**
 * Keeps the scattered houses and trees off everything that has its own place. Plots and roads are
 * tested on the plan, water and crags in the picture, which is why both pairs of coordinates are
 * needed.
 */
function isTaken(x: number, y: number): boolean {
  const [u, v] = onPicture(x, y);
  // More room in front: a named building is drawn over the picture, and no roof may seem to lie under it.
  const isOn = ([plotX, plotY, a, b]: readonly number[]) =>
    x > plotX - a - 28 && x < plotX + a + 62 && y > plotY - b - 28 && y < plotY + b + 62;
  // The forbidden oval is larger than the water and moved down by 14: it reaches 42 px beyond the
  // shore above and 70 below, where a roof would rise over the water.
  const isWet = ([middleX, middleY, a, b]: readonly number[]) =>
    Math.hypot((u - middleX) / (a + 70), (v - middleY - 14) / (b + 56)) < 1;
  return (
    [...PLOTS.map((plot) => plot.ground), GATEHOUSE_GROUND, [350, -340, 50, 50]].some(isOn) ||
    [LAKE, POND].some(isWet) ||
    (u > 1840 && v < 640) ||
    (y > 76 && y < 204) ||
    (Math.abs(x) < 56 && y > 60) ||
    (x > 130 && x < 220) ||
    (y < 110 && ((x > -196 && x < -116) || (x > 562 && x < 642))) ||
    y > WALL - 52
  );
}

/**
 * Nine variants are drawn once and then reused, which keeps the picture small. They work only if
 * `homeCity` puts out the `definitions` as well.
 */
const houses = stencils(
  'house',
  range(9).map((i) => house(22 + ((i * 5) % 8), 17 + ((i * 3) % 5), i % 3 === 1 ? 'umber' : 'slate', i % 5 !== 4)),
);
const trees = stencils(
  'tree',
  range(7).map((i) => tree(16 + ((i * 4) % 9), i === 6 ? 'vermilion' : 'leaf')),
);

function quarters(): Standing[] {
  const random = seeded(29);
  return range(38 * 27).flatMap((cell) => {
    // A grid of 38 by 27 cells, each shifted by less than 8 units so that the rows look less
    // regular.
    const [x, y] = [(cell % 38) * 76 - 1100 + random() * 8, Math.floor(cell / 38) * 68 - 1310 + random() * 8];
    // Picked before the test for free ground, so that a taken cell uses up as many numbers as a
    // free one and moving a road does not reshuffle the rest of the city.
    const body = (random() < 0.64 ? houses : trees).pick(random());
    return isTaken(x, y) ? [] : stand(x, y, body);
  });
}

function countryside(): Standing[] {
  const random = seeded(3);
  const crops = ['#5a6338', '#77692f', '#3f5a3a'];
  // Thirteen columns by seven rows, starting 90 units beyond the middle of the country road. Here
  // the number of draws depends on the branch taken, so changing a threshold alters all later
  // cells.
  return range(13 * 7).flatMap((cell) => {
    const [x, y, kind] = [(cell % 13) * 110 - 100, Math.floor(cell / 13) * 84 + COUNTRY_ROAD + 90, random()];
    // A field lies flat, so its key is lowered by 100 to have it drawn before the trees and houses
    // around it.
    if (kind < 0.5) return stand(x, y, field(48, 35, crops[cell % 3])).map(([v, body]): Standing => [v - 100, body]);
    if (kind < 0.6) return stand(x, y, houses.pick(random()));
    // A clump of three: a fir, a tree and another fir, 30 units apart.
    return range(3).flatMap((i) =>
      stand(x + i * 30 - 30, y + random() * 40 - 10, i % 2 ? trees.pick(random()) : fir(48)),
    );
  });
}

/**
 * Moved up by 24 to bring the foot of the post, drawn at y = 24, to the origin.
 */
const streetLamp = at(
  0,
  -24,
  line('M0,24V0H6', '#120a08', 3) +
    glow(6, 8, 30, '#ff9c46', 0.75) +
    fill(oval(6, 8, 5, 6), '#c93d1e') +
    fill(oval(5, 8, 3, 4.6), '#ffd27a'),
);

/**
 * The three merlons are placed by `iso` at height 40, the top of the block, each as a light face
 * and a dark side.
 */
const wallPiece =
  block(30, 12, 0, 40, 'stone', '#7a675a') +
  each([-20, 0, 20], (u) =>
    at(...iso(u, 11, 40), fill('M-5,1L4,5.5V-4L-5,-8.5Z', '#a88a72') + fill('M4,5.5L8,3.5V-6L4,-4Z', '#3d3434')),
  );

/**
 * These places are fixed and do not pass through `isTaken`. The wall pieces start 126 units to
 * either side and go on in steps of 60, which leaves the middle open for the main street and the
 * gatehouse.
 */
function furnishings(): Standing[] {
  const pavilion = hall({ storeys: [[18, 18, 28]], base: 5, rise: 24, bays: 3, ribs: 8, steps: 0, spire: true });
  return [
    ...range(22).flatMap((i) => stand(i * 90 - 580, 94, streetLamp)),
    ...range(10).flatMap((i) => stand(150, i * 90 - 700, streetLamp)),
    ...[190, 370].flatMap((y) => [...stand(-36, y, streetLamp), ...stand(36, y, streetLamp)]),
    ...[-330, -420, -510, 420, 500, 900, 990, 1080].flatMap((x, i) => stand(x, 190, trees.pick(((i * 3) % 7) / 7))),
    ...[-70, 70].flatMap((x) => stand(x, -130, trees.pick(0.3))),
    ...stand(540, 300, pavilion),
    ...stand(690, 282, tree(27, 'plum')),
    ...stand(270, 880, tree(28, 'vermilion')),
    ...range(32)
      .flatMap((i) => [-126 - i * 60, 126 + i * 60])
      .flatMap((x) => stand(x, WALL, wallPiece)),
  ];
}

/** The crags behind the lake; the waterfalls that come down them are effects. */
function crags(): string {
  // One generator serves all four crags in turn, so changing the first also changes the outline of
  // those after it.
  const random = seeded(41);
  const rock = ['#6a5468', '#342a44', '#f2a862'] as const;
  const list = [
    [2270, 540, 420, 380],
    [2080, 570, 440, 400],
    [1930, 590, 260, 210],
    [2215, 596, 270, 230],
  ];
  return (
    each(list, ([x, y, w, h]) => at(x, y, peak(w, h, rock, random))) +
    each([1850, 1890, 2020, 2150, 2290], (x, i) => at(x, 604 + (i % 2) * 8, fir(52 + (i % 3) * 8)))
  );
}

/**
 * Painted from far to near: sky, glow, clouds, then the pale ridge and the darker one before it,
 * whose foot lies 20 px below the horizon.
 */
const heavens = () =>
  sky(width, horizon + 30) +
  glow(430, horizon - 60, 420, '#ffdb9b', 0.5, 200) +
  cloud(830, 232, 240, '#c46d52', '#a85a55') +
  cloud(180, 150, 300, '#7a4258', '#5a3a5c') +
  cloud(1480, 110, 340, '#5a3a5c', '#3b2b52') +
  ridge(width, horizon - 14, 110, 11, '#5a3a5c', '#f2a862', 60) +
  ridge(width, horizon + 20, 76, 5, '#3c2d4c', '#c46d52', 60);

/**
 * Thickest at 0.32 of its 220 px, about 14 px below the horizon, where it blurs the line between
 * hills and land.
 */
const haze = () =>
  wash(rect(0, horizon - 56, width, 220), [
    [0, '#a85a55', 0],
    [0.2, '#9a5356', 0.9],
    [0.32, '#8a4c58', 0.92],
    [0.55, '#6a3f58', 0.6],
    [1, '#4b3350', 0],
  ]);

/**
 * The warm tint ends before the blue one begins, which leaves a band in the middle with the
 * colours as painted.
 */
const dusk = () =>
  wash(
    rect(0, 0, width, height),
    [
      [0, '#ffb469', 0.2],
      [0.42, '#ffb469', 0],
      [0.55, '#141238', 0],
      [1, '#141238', 0.5],
    ],
    1,
    1,
  );

/** The home city at dusk, with room left for its named buildings. */
export function homeCity(): string {
  const standing = [...quarters(), ...countryside(), ...furnishings()];
  // What stands above this line is drawn before the haze and fades into it. The crags follow the
  // haze and stay clear, and the nearer houses and trees come after them, so they can cover their
  // feet.
  const hazeLine = horizon + 100;
  return (
    houses.definitions +
    trees.definitions +
    heavens() +
    ground() +
    backToFront(standing.filter(([y]) => y < hazeLine)) +
    haze() +
    crags() +
    backToFront(standing.filter(([y]) => y >= hazeLine)) +
    dusk()
  );
}
