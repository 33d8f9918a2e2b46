/*
 * Paints the map of the royal battle from the city rows and adds the flags, titles and boards used
 * with it. Positions, links and storeys come from `royalCityRows`, so a moved city takes its ways,
 * its hall and the clearing in the woods along. The scattering is seeded, which makes the picture
 * the same each time.
 */
import { at, banner, cloud, each, fill, glow, hall, line, oval, range, rect, seeded, UI, wash } from '../art';
import * as paint from '../art/painters';
import { backToFront, fir, type Standing, stencils } from '../city/scenes/land';
import type { Painter, PictureRow } from '../types';
import { royalCityRows } from './tables';

const [WIDTH, HEIGHT] = [1280, 720];
const cities = Object.values(royalCityRows);
/**
 * The same rows under a plain number index, because `link` holds ordinary numbers.
 */
const rows: Readonly<Record<number, (typeof cities)[number]>> = royalCityRows;

/**
 * Each storey is smaller than the one below: three give [44, 34, 40], [34, 27, 35] and [24, 20,
 * 30]. Beyond five the sizes would turn negative.
 */
const palace = (storeys: number) =>
  hall({
    storeys: range(storeys).map((i) => [44 - i * 10, 34 - i * 7, 40 - i * 5] as const),
    base: 8,
    material: 'vermilion',
    rise: 30,
    eave: 12,
    ribs: 9,
    steps: 4,
  });

/**
 * Links are written at both cities, so each way appears here twice, once in each direction.
 */
const roads = cities.flatMap((from) => from.link.map((id) => [from, rows[id]] as const));
/** Between the second city and its plate, which hangs far to its left. */
const gate = { x: rows[2].x - 178, y: rows[2].y + 44 };
/**
 * Eleven points along each way, both ends included, against which the trees are measured.
 */
const waypoints = [...roads, [rows[2], gate] as const].flatMap(([from, to]) =>
  range(11).map((i) => ({ x: from.x + ((to.x - from.x) * i) / 10, y: from.y + 20 + ((to.y - from.y) * i) / 10 })),
);

/** The palace and the four terraces around it, joined by paved ways. */
const royalMap: Painter = () => {
  // Trees and ground patches draw from this one sequence in turn, so another number of trees also
  // moves the patches.
  const random = seeded(2005);
  const woods = stencils('wood', [fir(44), fir(58), fir(70)]);
  // A tree needs a gap above 130. That keeps 130 free beside a city but about 93 above and below
  // it, and 50 around each waypoint, because of the 80 added there.
  const gap = (x: number, y: number) =>
    Math.min(
      ...cities.map((city) => Math.hypot(city.x - x, (city.y - y) * 1.4)),
      ...waypoints.map((way) => 80 + Math.hypot(way.x - x, way.y - y)),
    );
  // These are 150 tries, not 150 trees: a spot too near a city or way is dropped.
  const trees = range(150).flatMap((): Standing[] => {
    const [x, y] = [random() * WIDTH, 130 + random() * (HEIGHT - 130)];
    return gap(x, y) > 130 ? [[y, at(x, y, woods.pick(random()))]] : [];
  });
  // Joined into one path, so the translucent edge does not darken where ways cross or repeat.
  const ways = [...roads, [rows[2], gate]].map(([from, to]) => `M${from.x},${from.y + 20}L${to.x},${to.y + 20}`);
  // The foot, 20 below the city's point, is also the depth by which halls and trees are ordered.
  const halls = cities.map(({ x, y, pic }): Standing => [y + 20, at(x, y + 20, palace(pic))]);
  halls.push([gate.y + 20, at(gate.x, gate.y + 20, palace(1), 0.6)]);
  return (
    fill(rect(0, 0, WIDTH, HEIGHT), '#4d6141') +
    each(range(40), (i) =>
      fill(oval(random() * WIDTH, random() * HEIGHT, 90, 30), i % 2 ? '#62734a' : '#3f5239', 'fill-opacity=".4"'),
    ) +
    line(ways.join(''), '#241a14', 30, 'stroke-opacity=".4"') +
    line(ways.join(''), '#b7a48a', 20) +
    each(cities, ({ x, y }) => glow(x, y + 20, 150, '#ffb060', 0.5, 80)) +
    woods.definitions +
    backToFront([...trees, ...halls]) +
    each(range(4), (i) => cloud(i * 340, 30 + (i % 2) * 20, 260, '#f7e2d0')) +
    wash(rect(0, 0, WIDTH, HEIGHT), [
      [0, '#ffb469', 0.25],
      [0.5, '#ffb469', 0],
      [1, UI.night, 0.4],
    ])
  );
};

const cityFlag =
  (word: string): Painter =>
  (_w, h) =>
    at(20, h - 4, banner(word, h - 12, 'vermilion'));

/**
 * The flags take the numbers from 11 on, now 11 to 15; an eighth city would collide with
 * `royalBattle_18`.
 */
export const royalPictures: PictureRow[] = [
  ['map/royalBattle/map.jpg', WIDTH, HEIGHT, royalMap],
  ['countryWarFight_json.score_png', 130, 120, paint.tool('scroll', '積分排行')],
  ...paint.sheet('royalBattleSkin', [
    ...cities.map(({ name }, index): PictureRow => [`royalBattle_${11 + index}`, 60, 90, cityFlag(name[0])]),
    ['royalBattle_18', 260, 72, paint.title('回合結束')],
    ['royalBattle_19', 260, 72, paint.title('攻城告捷')],
    ['royalBattle_21', 260, 72, paint.title('王城固守')],
    ['royalBattle_22', 260, 72, paint.title('王城易主')],
    ['cityPlate', 180, 126, paint.flat('#170b06', 0.78, 8)],
    ['advance', 700, 420, paint.frame('panel')],
  ]),
];
