import { each, fill, glow, line, oval, type Point, polyline, range, rect, seeded, tree } from '../art';
import { backToFront, fir, peak, type RockColors, type Standing, stencils } from '../city/scenes/land';
import type { Painter } from '../types';

const GROUND = '#4d6141';
const ROAD = '#a88c62';
const ROCK: RockColors = ['#7d7468', '#3f3c4a', '#f2c88a'];
/** What stands within so many pixels of a tile can reach into it. */
const REACH = 220;
/** Mountains and woods stand in a grid of such cells, each a little off its place. */
const CELL = { width: 82, height: 71 };

interface Countryside {
  /** Of the whole country, in pixels. */
  width: number;
  height: number;
  /** The edge of a tile. */
  tile: number;
  cities: readonly Point[];
  roads: readonly (readonly Point[])[];
  seed: number;
  /** How far mountains and woods keep from a city. */
  clearing: number;
}

/** Points along a road, close enough together to measure from. */
const stepsOf = (road: readonly Point[]): Point[] =>
  road.slice(1).flatMap(([x, y], index) => {
    const [fromX, fromY] = road[index];
    const steps = Math.ceil(Math.hypot(x - fromX, y - fromY) / 80);
    return range(steps).map((step): Point => {
      const share = (step + 1) / steps;
      return [fromX + (x - fromX) * share, fromY + (y - fromY) * share];
    });
  });

const gap = ([x, y]: Point, points: readonly Point[]) => Math.min(...points.map(([u, v]) => Math.hypot(u - x, v - y)));

/** Draws a country of cities and roads. It comes in tiles, row by row from 0. */
export function countryside({ width, height, tile, cities, roads, seed, clearing }: Countryside) {
  const columns = Math.ceil(width / tile);
  /** Mountains have the size that the room between the roads allows. */
  const relief = clearing / 190;
  const waypoints = roads.flatMap(stepsOf);
  const woods = stencils('wood', [fir(50), fir(64), fir(76), tree(24, 'leaf'), tree(20, 'russet')]);

  /** Where neither city nor road is; the same for every tile. */
  const standing = (() => {
    const random = seeded(seed);
    const across = Math.ceil(width / CELL.width) + 1;
    return range(across * Math.ceil(height / CELL.height + 1)).flatMap((cell): [Point, string][] => {
      const [column, row] = [cell % across, Math.floor(cell / across)];
      const point: Point = [column * CELL.width + random() * 60, row * CELL.height + random() * 50 + 20];
      const [chance, rise] = [random(), relief * (90 + random() * 90)];
      const mountain = peak(relief * (200 + random() * 120), rise, ROCK, random);
      const [toCity, toRoad] = [gap(point, cities), gap(point, waypoints)];
      if (toCity < clearing || toRoad < 90) return [];
      if (toRoad > clearing && chance > 0.82) return [[point, mountain]];
      const isWood = Math.sin(point[0] / 170 + point[1] / 330) * Math.cos(point[1] / 140 - point[0] / 450) > 0.1;
      return isWood || chance < 0.08 ? [[point, woods.pick(random())]] : [];
    });
  })();

  /** Lighter and darker ground. */
  const patches = (() => {
    const random = seeded(seed + 1);
    return range(Math.round((width * height) / 40_000)).map((index): [Point, string] => {
      const point: Point = [random() * width, random() * height];
      const patch = oval(...point, 60 + random() * 120, 20 + random() * 44);
      return [point, fill(patch, index % 2 ? '#62734a' : '#3f5239', 'fill-opacity=".4"')];
    });
  })();

  const drawTile = (index: number): string => {
    const [left, top] = [(index % columns) * tile, Math.floor(index / columns) * tile];
    const isNear = ([x, y]: Point, reach = REACH) =>
      x > left - reach && x < left + tile + reach && y > top - reach && y < top + tile + reach;
    const near = roads.filter((road) => stepsOf(road).some((point) => isNear(point)));
    const ways = (color: string, thickness: number, attributes = '') =>
      each(near, (road) => line(polyline(road), color, thickness, attributes));
    const objects = standing
      .filter(([point]) => isNear(point))
      .map(
        ([[x, y], drawing]): Standing => [
          y,
          `<g transform="translate(${Math.round(x)} ${Math.round(y)})">${drawing}</g>`,
        ],
      );
    return `<g transform="translate(${-left} ${-top})">${[
      fill(rect(left, top, tile, tile), GROUND),
      each(
        patches.filter(([point]) => isNear(point)),
        ([, patch]) => patch,
      ),
      ways('#241a14', 30, 'stroke-opacity=".35"'),
      ways(ROAD, 20),
      ways('#8a6f4c', 8, 'stroke-opacity=".6" stroke-dasharray="70 14 26 20"'),
      each(
        cities.filter((point) => isNear(point)),
        ([x, y]) => glow(x, y + 20, clearing, '#ffb060', 0.4, 0.63 * clearing),
      ),
      woods.definitions,
      backToFront(objects),
    ].join('')}</g>`;
  };

  /** The whole country at once, as small as the picture is. */
  const miniature: Painter = (w, h) => {
    const small = ([x, y]: Point): Point => [(x * w) / width, (y * h) / height];
    return fill(rect(0, 0, w, h, 10), GROUND) + each(roads, (road) => line(polyline(road.map(small)), ROAD, 3));
  };

  return { tiles: columns * Math.ceil(height / tile), drawTile, miniature };
}
