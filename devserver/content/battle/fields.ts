// The battlefields, one for each region of the campaign: quiet ground under the rows of tiles, scenery around it.
import {
  at,
  banner,
  cloud,
  each,
  field,
  fill,
  glow,
  type Material,
  range,
  rect,
  ridge,
  rock,
  seeded,
  sky,
  stakes,
  tower,
  tree,
  UI,
  wash,
} from '../art';
import { backToFront, fir, type Standing, stencils } from '../city/scenes/land';
import type { PictureRow } from '../types';

const [WIDTH, HEIGHT] = [2400, 720];
const HORIZON = 100;
const TILE = { w: 50, h: 30 };
/** Below the last row of tiles, so that nothing which stands there hides a soldier. */
const FOREGROUND = 590;

interface Land {
  ground: { base: string; patch: string; road: string };
  ridges: readonly [far: string, near: string];
  /** What grows and lies about. */
  props(): string[];
}

const woods = (leaves: Material) => () => [tree(26, leaves), tree(20, leaves), fir(62), rock(13)];

/** Plain, marsh, desert and snow. */
const LANDS: Land[] = [
  {
    ground: { base: '#66533f', patch: '#5a5640', road: '#78624c' },
    ridges: ['#6a4666', '#3a2a48'],
    props: woods('leaf'),
  },
  {
    ground: { base: '#4b5644', patch: '#40544c', road: '#66634a' },
    ridges: ['#565a7a', '#2a3a48'],
    props: woods('jade'),
  },
  {
    ground: { base: '#85603f', patch: '#7a5538', road: '#96724c' },
    ridges: ['#9a5450', '#5c3038'],
    props: () => [rock(22), rock(12), rock(16), tree(21, 'russet')],
  },
  {
    ground: { base: '#7c7f92', patch: '#8b8fa2', road: '#77707a' },
    ridges: ['#8c84a6', '#4a4868'],
    props: () => [fir(70, 'silk'), fir(56), fir(48, 'silk'), rock(14)],
  },
];

function distance({ ridges: [far, near] }: Land, seed: number): string {
  return (
    sky(WIDTH, HORIZON) +
    glow(WIDTH * 0.4, HORIZON - 10, 420, UI.lamp, 0.5, 90) +
    each(range(7), (i) => cloud(60 + i * 350 + ((seed * i * 53) % 120), 10 + ((i * 17) % 26), 150, '#a8566a')) +
    ridge(WIDTH, HORIZON - 12, 58, seed * 911, far, '#f2a862', 40) +
    ridge(WIDTH, HORIZON + 2, 34, seed * 1777, near, undefined, 20) +
    tower(WIDTH - 330, HORIZON + 2, 84) +
    tower(WIDTH - 190, HORIZON + 2, 70, 1) +
    tower(WIDTH - 470, HORIZON + 2, 70, 1)
  );
}

function scenery(land: Land, seed: number): string {
  const random = seeded(seed * 7919);
  const { definitions, pick } = stencils('prop', land.props());
  const strew = (count: number, top: number, depth: number, scale: number) =>
    range(count).map((i): Standing => {
      const y = top + random() * depth;
      return [y, at(((i + random()) * WIDTH) / count, y, pick(random()), scale)];
    });
  const camp = (x: number, word: string, cloth: Material): Standing[] => [
    [HORIZON + 26, at(x, HORIZON + 26, stakes(110) + at(130, 0, banner(word, 62, cloth)), 0.8)],
    [FOREGROUND + 10, at(x - 60, FOREGROUND + 10, stakes(130) + at(160, 0, banner(word, 58, cloth), 1.2))],
  ];
  return (
    definitions +
    backToFront([
      ...strew(44, HORIZON + 4, 16, 0.66),
      ...strew(17, FOREGROUND + 30, 70, 1.25),
      ...camp(150, '義', 'vermilion'),
      ...camp(WIDTH - 260, '守', 'silk'),
    ])
  );
}

function battlefield(land: Land, seed: number): string {
  const rows = Math.ceil((HEIGHT - HORIZON) / TILE.h);
  const ground = field(WIDTH / TILE.w, rows, { ...TILE, ...land.ground, seed: seed * 131, grid: 0.12, way: 0.36 });
  // Warm at the horizon, dark in front.
  const light = wash(rect(0, HORIZON, WIDTH, HEIGHT - HORIZON), [
    [0, '#f2a862', 0.26],
    [0.3, '#f2a862', 0],
    [0.62, UI.night, 0],
    [1, UI.night, 0.62],
  ]);
  // A tall stage goes on with the last row of pixels, so nothing may lie there.
  const hem = fill(rect(0, HEIGHT - 2, WIDTH, 2), land.ground.base);
  return distance(land, seed) + at(0, HORIZON, ground) + hem + light + scenery(land, seed);
}

/** The land of a region from 0, 2400 by 720. */
export const landscape = (region: number) => battlefield(LANDS[region], region + 1);

export const fieldPictures = LANDS.map(
  (_, region): PictureRow => [`map/fightScene/${region + 1}.jpg`, WIDTH, HEIGHT, () => landscape(region)],
);
