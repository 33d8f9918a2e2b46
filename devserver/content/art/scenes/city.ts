/*
 * Paints the city from a ground plan: places are given as plan x and y, and `onScreen` turns them
 * into picture coordinates. Everything upright becomes a `Standing`, and one sort by nearness
 * decides what covers what. `cityView` then lays the sky, ridges and ground, the far things, a
 * band of haze, the near things and the evening tints over each other. Houses and trees that are
 * not listed by hand are strewn by a seeded generator over the plan where `isTaken` leaves room.
 */
import { type BuildingName, building, house } from '../buildings/named';
import { area, block, iso, seam } from '../buildings/oblique';
import { tree } from '../buildings/props';
import type { Material } from '../colour';
import { troop } from '../figures/troops';
import { oval, type Point, rect } from '../paths';
import { cloud, ridge, sky } from '../scenery';
import { at, clip, each, fill, glow, line, range, seeded, wash } from '../svg';

/**
 * Picture position of plan point (0, 0), where the palace stands; streets and standing things both
 * hang on it.
 */
const ORIGIN: Point = [596, 338];

/** A drawing and how near it is; what is nearer is drawn later. */
type Standing = [nearness: number, drawing: string];

/** What stands beyond this nearness lies under the haze. */
const HAZE = -1400;

const onScreen = (x: number, y: number): Point => {
  const [u, v] = iso(x, y);
  return [ORIGIN[0] + u, ORIGIN[1] + v];
};

/**
 * A larger x + y counts as nearer. `bias` shifts only the place in the painting order, not the
 * position: a lamp at (40, 180) with bias 2 sorts at 222.
 */
const stand = (x: number, y: number, body: string, bias = 0): Standing => [x + y + bias, at(...onScreen(x, y), body)];

/**
 * The dark area reaches 5 further on every side and is painted first, so it remains as a kerb.
 */
const road = (x0: number, y0: number, x1: number, y1: number) =>
  area(x0 - 5, y0 - 5, x1 + 5, y1 + 5, '#2a2528') + area(x0, y0, x1, y1, '#6b5a52');

/**
 * Plan positions, also handed out by `cityPlots`. The half sizes serve only to keep strewn houses
 * away, so a building that grows needs larger ones here.
 */
const PLOTS: readonly [name: BuildingName, x: number, y: number, halfWidth: number, halfDepth: number][] = [
  ['palace', 0, 0, 128, 98],
  ['pagoda', -232, 196, 56, 56],
  ['granary', -92, 330, 66, 56],
  ['tavern', 118, 292, 70, 56],
  ['market', 292, 196, 70, 54],
  ['forge', 330, -14, 66, 56],
  ['barracks', 236, -236, 78, 64],
  ['gate', 0, 540, 100, 40],
];

const STREET_LAMPS = [
  [-40, 180],
  [40, 180],
  [-40, 250],
  [40, 250],
  [-40, 410],
  [40, 410],
  [-80, 150],
  [80, 150],
  [230, 150],
  [390, 150],
  [146, -60],
  [206, 90],
  [146, 60],
  [-200, 90],
  [-300, 90],
];

/**
 * An x divisible by 4 makes the tree vermilion, here -60 and 380; moving a tree sideways can
 * change its colour.
 */
const TREES = [
  [-70, 400],
  [70, 400],
  [-190, 410],
  [250, 300],
  [130, -120],
  [-60, 190],
  [380, 90],
  [66, 190],
  [-210, 300],
  [410, 250],
];

const PEOPLE: readonly [x: number, y: number, coat: Material, isGuard: boolean, left?: boolean][] = [
  [-34, 172, 'vermilion', true],
  [34, 172, 'vermilion', true, true],
  [8, 214, 'silk', false],
  [-12, 330, 'jade', false, true],
  [14, 372, 'plum', false],
  [176, 190, 'paper', false, true],
  [184, 250, 'vermilion', false],
  [260, 120, 'jade', false],
  [-180, 118, 'silk', false, true],
  [-30, 478, 'vermilion', true],
  [30, 478, 'vermilion', true, true],
];

/** Where each named building stands in the picture. */
export const cityPlots = () => PLOTS.map(([name, x, y]) => ({ name, at: onScreen(x, y) }));

function streets(): string {
  // The paved square comes after the roads and covers them where they meet; the joints are drawn
  // last, over all surfaces.
  let s =
    road(-900, 102, 900, 136) +
    road(-24, 90, 24, 700) +
    road(158, -900, 192, 700) +
    road(-150, -900, -122, 200) +
    area(-110, 96, 110, 170, '#7b685c');
  // One k serves as x along the cross street and as y along the two others. The middle street gets
  // joints only past 130, the first at 132, because it begins at the cross street.
  for (let k = -880; k < 900; k += 22)
    s +=
      seam([k, 102], [k, 136], '#574943', 1) +
      (k > 130 ? seam([-24, k], [24, k], '#574943', 1) : '') +
      seam([158, k], [192, k], '#574943', 1);
  return s + seam([-900, 102], [900, 102], '#b08f72', 1.2, 0.7) + seam([158, -900], [158, 700], '#b08f72', 1.2, 0.6);
}

function moat(): string {
  let s = area(-900, 596, 900, 700, '#1d3844') + seam([-900, 596], [900, 596], '#8a7668', 3);
  for (let k = -300; k < 500; k += 46)
    s += seam([k, 616 + (k % 3) * 12], [k + 24, 616 + (k % 3) * 12], '#e8a060', 2, 0.4);
  return s;
}

/**
 * The patches use up their own generator, so changes here leave the houses as they are.
 */
function ground(): string {
  const random = seeded(7);
  const patches = each(range(60), (i) =>
    fill(
      oval(random() * 1280, 170 + random() * 550, 30 + random() * 60, 8 + random() * 16),
      i % 2 ? '#263036' : '#333b3c',
      'opacity=".7"',
    ),
  );
  // Roads run up to 900 plan units out, and the clip cuts them to the picture below y 156. That
  // edge lies above the foot of the nearer ridge at 176, so the ground hides it.
  return clip(
    rect(0, 156, 1280, 564),
    fill(rect(0, 150, 1280, 570), '#2b3338') + patches + at(...ORIGIN, streets() + moat()),
  );
}

/**
 * Plots keep a margin of 32: around the palace, |x| < 160 with |y| < 130 is taken. The other tests
 * free the streets with some 26 to 28 on each side, and everything past y 470 for the wall and
 * moat. A moved street must be moved here too.
 */
const isTaken = (x: number, y: number) =>
  PLOTS.some(([, plotX, plotY, a, b]) => Math.abs(x - plotX) < a + 32 && Math.abs(y - plotY) < b + 32) ||
  (y > 76 && y < 162) ||
  (Math.abs(x) < 52 && y > 60) ||
  (x > 130 && x < 220) ||
  (x > -178 && x < -94 && y < 190) ||
  y > 470;

function housesAndTrees(): Standing[] {
  const random = seeded(29);
  const list: Standing[] = [];
  for (let column = -860; column < 900; column += 74)
    for (let row = -860; row < 640; row += 66) {
      // All three draws happen before a cell can be skipped, but a house then takes four more and
      // a tree one. A changed plot, street or limit therefore alters the cells after it as well.
      const [x, y, kind] = [column + random() * 8, row + random() * 8, random()];
      const [screenX, screenY] = onScreen(x, y);
      if (screenX < -60 || screenX > 1340 || screenY < 168 || screenY > 770 || isTaken(x, y)) continue;
      // Below 0.66 comes a house, up to 0.94 a green tree, above that a vermilion one.
      const body =
        kind < 0.66
          ? house(
              22 + random() * 7,
              17 + random() * 5,
              Math.floor(random() * 3) === 1 ? 'umber' : 'slate',
              random() < 0.8,
            )
          : tree(15 + random() * 9, kind > 0.94 ? 'vermilion' : 'leaf');
      // What stands high in the picture is pushed far back, so that it falls behind `HAZE`: a sum
      // of -300 becomes -2300, below -1400.
      list.push(stand(x, y, body, screenY < 236 ? -2000 : 0));
    }
  return list;
}

/**
 * Raised by 24, so that the foot of the post, not its top, lies on the plan point.
 */
const streetLamp = () =>
  at(
    0,
    -24,
    line('M0,24V0H6', '#120a08', 3) +
      glow(6, 8, 30, '#ff9c46', 0.75) +
      fill(oval(6, 8, 5, 6), '#c93d1e') +
      fill(oval(5, 8, 3, 4.6), '#ffd27a'),
  );

const wallPiece = () =>
  block(30, 12, 0, 40, 'stone', '#7a675a') +
  each([-20, 0, 20], (u) =>
    at(...iso(u, 11, 40), fill('M-5,1L4,5.5V-4L-5,-8.5Z', '#a88a72') + fill('M4,5.5L8,3.5V-6L4,-4Z', '#3d3434')),
  );

function passerBy([x, y, coat, isGuard, left]: (typeof PEOPLE)[number]): Standing {
  // The third argument differs with x, so walkers do not move in step: x 8 gives 1/7 and 184 gives
  // 2/7. The remainder keeps the sign of x, so -34 gives -6/7.
  const figure = troop('spear', 'walk', (x % 7) / 7, {
    coat,
    plate: isGuard ? 'bronze' : coat,
    weapon: isGuard ? 'spear' : 'none',
    left,
  });
  return stand(x, y, at(0, 0, figure, 0.2), 3);
}

/**
 * Equal nearness keeps the order of this list. Wall pieces come every 60, without the three at
 * -60, 0 and 60 where the gate stands. The plots stay free of houses even when `withBuildings` is
 * false, since `isTaken` does not look at it.
 */
const fromBackToFront = (withBuildings: boolean) =>
  [
    ...(withBuildings ? PLOTS : []).map(([name, x, y]) =>
      stand(x, y, glow(-30, 30, 170, '#ff9a45', 0.3, 90) + building(name)),
    ),
    ...housesAndTrees(),
    ...STREET_LAMPS.map(([x, y]) => stand(x, y, streetLamp(), 2)),
    ...TREES.map(([x, y]) => stand(x, y, tree(17, x % 4 ? 'leaf' : 'vermilion'), 1)),
    ...range(30)
      .map((i) => i * 60 - 900)
      .filter((x) => Math.abs(x) > 96)
      .map((x) => stand(x + 2, 540, wallPiece(), -32)),
    ...PEOPLE.map(passerBy),
  ].sort((a, b) => a[0] - b[0]);

/** The home city at dusk, 1280 x 720. Without its named buildings it is the ground to place them on. */
export function cityView(withBuildings = true): string {
  const standing = fromBackToFront(withBuildings);
  // The comparison with `HAZE` binds first, so each thing lands in exactly one layer. Only strewn
  // houses and trees can be far: the lowest sum among the rest is -390, at the left end of the
  // wall.
  const layer = (isFar: boolean) => each(standing, ([nearness, drawing]) => (nearness < HAZE === isFar ? drawing : ''));
  return (
    sky(1280, 190) +
    cloud(430, 70, 190, '#c46d52', '#a85a55') +
    ridge(1280, 150, 74, 11, '#5a3a5c', '#f2a862') +
    ridge(1280, 176, 52, 5, '#3c2d4c', '#c46d52') +
    ground() +
    layer(true) +
    wash(rect(0, 112, 1280, 170), [
      [0, '#a85a55', 0],
      [0.2, '#9a5356', 0.9],
      [0.32, '#8a4c58', 0.92],
      [0.55, '#6a3f58', 0.6],
      [1, '#4b3350', 0],
    ]) +
    layer(false) +
    wash(
      rect(0, 0, 1280, 720),
      [
        [0, '#ffb469', 0.2],
        [0.42, '#ffb469', 0],
        [0.55, '#141238', 0],
        [1, '#141238', 0.62],
      ],
      1,
      1,
    ) +
    wash(rect(0, 560, 1280, 160), [
      [0, '#120b12', 0],
      [1, '#120b12', 0.9],
    ])
  );
}
