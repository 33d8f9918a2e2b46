/*
 * Draws the pictures of the country's map: big tiles, three cloud pictures and one small view of
 * the whole. The city rows give the points, the road pairs are bent into winding lines, and both
 * go once into `countryside`. Tiles and miniature come from that one result, so they agree on
 * where the roads run.
 */
import { CityType } from '#protocol';
import { at, cloud, each, fill, oval, type Point, range, rect } from '../art';
import type { Painter, PictureRow } from '../types';
import { warCityRows, warRoads } from './cityRows';
import { countryside } from './countryside';

const [WIDTH, HEIGHT, TILE] = [3840, 4620, 1024];

const cities = Object.values(warCityRows);
const places: readonly Point[] = cities.map(({ positionx, positiony }) => [positionx, positiony]);

/** A winding way between two cities. */
const roads = warRoads.map(([from, to], index): Point[] => {
  // Road ends count cities from 1 and `places` from 0, which holds only while the row keys run 1,
  // 2, 3 and so on without a gap.
  const [[x0, y0], [x1, y1]] = [places[from - 1], places[to - 1]];
  const bend = index % 2 ? 60 : -60;
  return range(13).map((step) => {
    const t = step / 12;
    // Zero at both ends, so the way still meets its cities; an odd road is 60 pixels off at step 3
    // and -60 at step 9.
    const swing = Math.sin(2 * Math.PI * t) * bend;
    const isAcross = Math.abs(x1 - x0) > Math.abs(y1 - y0);
    return [x0 + (x1 - x0) * t + (isAcross ? 0 : swing), y0 + (y1 - y0) * t + (isAcross ? swing : 0)];
  });
});

const country = countryside({
  width: WIDTH,
  height: HEIGHT,
  tile: TILE,
  cities: places,
  roads,
  seed: 2401,
  clearing: 190,
});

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
    at(x, y, country.miniature(WIDTH * scale, HEIGHT * scale)) +
    each(cities, ({ positionx, positiony, type }) => {
      const [left, top] = small([positionx, positiony]);
      const radius = type === CityType.CAPITAL ? 9 : 6;
      return fill(oval(left, top, radius, radius), '#d9a441', 'stroke="#241a14" stroke-width="2"');
    })
  );
};

/**
 * 3840 by 4620 makes 4 columns and 5 rows, so files 1 to 20 show tiles 0 to 19.
 */
export const countryMapPictures: PictureRow[] = [
  ...range(country.tiles).map(
    (index): PictureRow => [`map/countryWar/tile/${index + 1}.jpg`, TILE, TILE, () => country.drawTile(index)],
  ),
  ...range(3).map((index): PictureRow => [`map/countryWar/cloud_${index + 1}.png`, 520, 240, drift(index)]),
  ['map/countryWar/world.jpg', 961, 577, worldMap],
];
