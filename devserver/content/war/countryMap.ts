import { CityType } from '#protocol';
import { cloud, each, fill, glow, line, oval, type Point, polyline, range, rect, seeded, tree } from '../art';
import { backToFront, fir, peak, type RockColors, type Standing, stencils } from '../city/scenes/land';
import type { Painter, PictureRow } from '../types';
import { warCityRows, warRoads } from './cityRows';

const [WIDTH, HEIGHT, TILE, COLUMNS] = [3840, 4620, 1024, 4];
const TILES = COLUMNS * Math.ceil(HEIGHT / TILE);
/** What stands within so many pixels of a tile can reach into it. */
const REACH = 220;

const ROCK: RockColors = ['#7d7468', '#3f3c4a', '#f2c88a'];
const cities = Object.values(warCityRows);
const places: readonly Point[] = cities.map(({ positionx, positiony }) => [positionx, positiony]);

/** A winding way between two cities. */
const roads = warRoads.map(([from, to], index): Point[] => {
  const [[x0, y0], [x1, y1]] = [places[from - 1], places[to - 1]];
  const bend = index % 2 ? 60 : -60;
  return range(13).map((step) => {
    const t = step / 12;
    const swing = Math.sin(2 * Math.PI * t) * bend;
    const isAcross = Math.abs(x1 - x0) > Math.abs(y1 - y0);
    return [x0 + (x1 - x0) * t + (isAcross ? 0 : swing), y0 + (y1 - y0) * t + (isAcross ? swing : 0)];
  });
});

const gap = ([x, y]: Point, points: readonly Point[]) => Math.min(...points.map(([u, v]) => Math.hypot(u - x, v - y)));
const waypoints = roads.flat();
const woods = stencils('wood', [fir(50), fir(64), fir(76), tree(24, 'leaf'), tree(20, 'russet')]);

/** Mountains and woods where neither city nor road is; the same for every tile. */
const standing: readonly (readonly [x: number, y: number, drawing: string])[] = (() => {
  const random = seeded(2401);
  return range(48 * 66).flatMap((cell) => {
    const point: Point = [(cell % 48) * 82 + random() * 60, Math.floor(cell / 48) * 71 + random() * 50 + 20];
    const [chance, height] = [random(), 90 + random() * 90];
    const mountain = peak(200 + random() * 120, height, ROCK, random);
    const [toCity, toRoad] = [gap(point, places), gap(point, waypoints)];
    if (toCity < 190 || toRoad < 90) return [];
    if (toRoad > 190 && chance > 0.82) return [[...point, mountain] as const];
    const isWood = Math.sin(point[0] / 170 + point[1] / 330) * Math.cos(point[1] / 140 - point[0] / 450) > 0.1;
    return isWood || chance < 0.08 ? [[...point, woods.pick(random())] as const] : [];
  });
})();

function mapTile(index: number): string {
  const [left, top] = [(index % COLUMNS) * TILE, Math.floor(index / COLUMNS) * TILE];
  const isNear = ([x, y]: Point, reach = REACH) =>
    x > left - reach && x < left + TILE + reach && y > top - reach && y < top + TILE + reach;
  const random = seeded(index + 1);
  const patches = each(range(26), (i) =>
    fill(
      oval(left + random() * TILE, top + random() * TILE, 60 + random() * 120, 20 + random() * 44),
      i % 2 ? '#62734a' : '#3f5239',
      'fill-opacity=".4"',
    ),
  );
  const near = roads.filter((road) => road.some((point) => isNear(point, 400)));
  const ways = (color: string, width: number, attributes = '') =>
    each(near, (road) => line(polyline(road), color, width, attributes));
  const objects = standing
    .filter(([x, y]) => isNear([x, y]))
    .map(
      ([x, y, drawing]): Standing => [y, `<g transform="translate(${Math.round(x)} ${Math.round(y)})">${drawing}</g>`],
    );
  return `<g transform="translate(${-left} ${-top})">${[
    fill(rect(left, top, TILE, TILE), '#4d6141'),
    patches,
    ways('#241a14', 30, 'stroke-opacity=".35"'),
    ways('#a88c62', 20),
    ways('#8a6f4c', 8, 'stroke-opacity=".6" stroke-dasharray="70 14 26 20"'),
    each(
      places.filter((point) => isNear(point)),
      ([x, y]) => glow(x, y + 20, 190, '#ffb060', 0.4, 120),
    ),
    woods.definitions,
    backToFront(objects),
  ].join('')}</g>`;
}

const drift =
  (seed: number): Painter =>
  (w, h) =>
    each(range(3), (i) => cloud(w * 0.1 + i * w * 0.2, h * (0.35 + 0.12 * ((seed + i) % 3)), w * 0.5, '#f7e2d0'));

/** Where the panel's cities lie on the small map, at a tenth of the country's size. */
const SMALL = { x: 332, y: 82, scale: 0.1 };

/** The whole country in the middle of a faded ground. */
const worldMap: Painter = (w, h) => {
  const { x, y, scale } = SMALL;
  const small = ([left, top]: Point): Point => [x + left * scale, y + top * scale];
  return (
    fill(rect(0, 0, w, h), '#1c1712') +
    fill(rect(x, y, WIDTH * scale, HEIGHT * scale, 10), '#4d6141') +
    each(roads, (road) => line(polyline(road.map(small)), '#a88c62', 3)) +
    each(cities, ({ positionx, positiony, type }) => {
      const [left, top] = small([positionx, positiony]);
      const radius = type === CityType.CAPITAL ? 9 : 6;
      return fill(oval(left, top, radius, radius), '#d9a441', 'stroke="#241a14" stroke-width="2"');
    })
  );
};

export const countryMapPictures: PictureRow[] = [
  ...range(TILES).map(
    (index): PictureRow => [`map/countryWar/tile/${index + 1}.jpg`, TILE, TILE, () => mapTile(index)],
  ),
  ...range(3).map((index): PictureRow => [`map/countryWar/cloud_${index + 1}.png`, 520, 240, drift(index)]),
  ['map/countryWar/world.jpg', 961, 577, worldMap],
];
