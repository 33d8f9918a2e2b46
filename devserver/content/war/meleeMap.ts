/*
 * Lays out the melee's countryside once from the city and road rows, then takes the big map's
 * tiles and the miniature from that one landscape, so the two agree.
 */
import { type Point, range } from '../art';
import type { Painter, PictureRow } from '../types';
import { countryside } from './countryside';
import { meleeCityRows, meleeRoadRows } from './meleeRows';

const TILE = 512;

/**
 * Drops the other fields of a row and keeps x before y.
 */
const pointOf = ({ pos_x, pos_y }: { pos_x: number; pos_y: number }): Point => [pos_x, pos_y];

const country = countryside({
  width: 2251,
  height: 1625,
  tile: TILE,
  cities: Object.values(meleeCityRows).map(pointOf),
  roads: Object.values(meleeRoadRows).map(({ point }) => Object.values(point).map(pointOf)),
  seed: 2103,
  clearing: 125,
});

/** The whole map, for the small ones of the melee and the city defense. */
export const meleeMiniature: Painter = country.miniature;

/**
 * Tile names count from 1 and `drawTile` from 0, so index 0 gives `tile/1.jpg`.
 */
export const meleeMapPictures: PictureRow[] = [
  ...range(country.tiles).map(
    (index): PictureRow => [`map/melee/tile/${index + 1}.jpg`, TILE, TILE, () => country.drawTile(index)],
  ),
  ['image/melee/bg_miniMap.png', 689, 455, meleeMiniature],
];
