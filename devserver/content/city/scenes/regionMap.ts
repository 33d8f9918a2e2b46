/*
 * Paints the land of a campaign region from its number: soil, river, road, woods, farms and
 * mountains, with light and clouds on top. The cities' positions come first, since the river keeps
 * away from them, the road joins them, and the scenery fills what all three leave free. One seeded
 * generator passes through the steps, so a region looks the same on every run, but an extra draw
 * in an early step changes all that is drawn at random after it. The pictures of the cities
 * themselves are built separately, from walls around a keep.
 */
import {
  area,
  at,
  block,
  cloud,
  each,
  fill,
  glow,
  groundShadow,
  hall,
  house,
  isoPoly,
  line,
  type Material,
  oval,
  type Point,
  polyline,
  range,
  rect,
  seeded,
  spot,
  translucent,
  tree,
  wash,
} from '../../art';
import type { Painter } from '../../types';
import { cityRows, REGION_SIZE } from './campaign';
import { backToFront, field, fir, peak, type RockColors, type Standing, stencils } from './land';

const { width, height } = REGION_SIZE;

interface Climate {
  /**
   * `light` also colours the river's banks, and `dark` the tufts of grass.
   */
  soil: readonly [plain: string, light: string, dark: string];
  rock: RockColors;
  water: string;
  /**
   * Full width of the water in picture pixels; distances to the bank are taken from half of it.
   */
  riverWidth: number;
  leaves: Material;
  crop: string;
}

/** Grassland, lakes, red desert, snow. */
const CLIMATES: readonly Climate[] = [
  {
    soil: ['#4d6141', '#62734a', '#3b5139'],
    rock: ['#7d7468', '#3f3c4a', '#f2c88a'],
    water: '#2f6070',
    riverWidth: 56,
    leaves: 'leaf',
    crop: '#94823c',
  },
  {
    soil: ['#39594f', '#4b6d58', '#2b4846'],
    rock: ['#58807a', '#274049', '#d3f5e0'],
    water: '#2c6a7c',
    riverWidth: 104,
    leaves: 'jade',
    crop: '#628548',
  },
  {
    soil: ['#80603f', '#98744a', '#694b37'],
    rock: ['#b06640', '#5a3030', '#ffca9c'],
    water: '#3d6a6c',
    riverWidth: 36,
    leaves: 'russet',
    crop: '#a88a44',
  },
  {
    soil: ['#7d879e', '#9ba2b6', '#646e8a'],
    rock: ['#d2cfda', '#4c5278', '#ffe7c4'],
    water: '#34547a',
    riverWidth: 60,
    leaves: 'leaf',
    crop: '#b4b6c6',
  },
];

/** A smooth line through the points, as many short steps. */
function curveThrough(points: readonly Point[]): Point[] {
  // Repeats the end points, so that the first and last stretch also have a neighbour on either
  // side.
  const clamped = (i: number) => points[Math.max(0, Math.min(points.length - 1, i))];
  // Sixteen steps to a stretch and one for the end: 8 points become 113.
  return range((points.length - 1) * 16 + 1).map((step) => {
    const [i, t] = [Math.floor(step / 16), (step % 16) / 16];
    const along = (axis: number) => {
      const [a, b, c, d] = [-1, 0, 1, 2].map((offset) => clamped(i + offset)[axis]);
      // A Catmull-Rom curve: it gives `b` at `t` = 0 and `c` at `t` = 1, so the line passes
      // through the given points and does not just come near them.
      return b + 0.5 * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
    };
    return [along(0), along(1)];
  });
}

/**
 * Measures to the points and not to the lines between them, so a course must be closely stepped,
 * as `curveThrough` makes it. An empty list gives Infinity.
 */
const gap = ([x, y]: Point, points: readonly Point[]) => Math.min(...points.map(([u, v]) => Math.hypot(u - x, v - y)));

/** From top to bottom, between two columns of cities. */
function riverOf(cities: readonly Point[], random: () => number): Point[] {
  // Needs at least three cities in the region, as the river runs midway between the second and the
  // third.
  const between = (cities[1][0] + cities[2][0]) / 2;
  const course = range(8).map((i): Point => {
    const y = i * 200 - 50;
    const tries = range(9).map((k): Point => [between + (k - 4) * 30, y]);
    // Of nine places up to 120 px to either side, those more than 185 px from the nearest city
    // remain. If none does, the lookup below yields undefined and a gentle sine bend is used
    // instead.
    const clear = tries.filter((point) => gap(point, cities) > 185);
    return clear[Math.floor(random() * clear.length)] ?? [between + 34 * Math.sin(i * 2.3), y];
  });
  return curveThrough(course);
}

function soil({ soil: [plain, light, dark] }: Climate, random: () => number): string {
  const anywhere = () => [random() * width, random() * height] as const;
  const patch = (i: number) =>
    fill(oval(...anywhere(), 60 + random() * 170, 16 + random() * 44), i % 2 ? light : dark, 'fill-opacity=".45"');
  const tuft = () => at(...anywhere(), line('M-6,0l-3,-6M0,0v-9M6,0l3,-6', dark, 2));
  return fill(rect(0, 0, width, height), plain) + each(range(190), patch) + each(range(260), tuft);
}

function river(course: readonly Point[], { water, riverWidth, soil: [, light] }: Climate): string {
  const path = polyline(course);
  const glints = each(course, ([x, y], i) =>
    i % 3 ? '' : line(`M${x + Math.sin(i * 5) * riverWidth * 0.25 - 8},${y}h16`, '#f2d8a8', 2, 'stroke-opacity=".5"'),
  );
  // Strokes go from wide to narrow, so each leaves an edge of the one before: for a river of 56
  // they are 86, 64 and 56 px.
  return (
    line(path, light, riverWidth + 30) + line(path, '#16262e', riverWidth + 8) + line(path, water, riverWidth) + glints
  );
}

function highway(course: readonly Point[], isOverWater: (point: Point) => boolean): string {
  const path = polyline(course);
  // `slice(1)` makes `course[i]` the point before `point`, so each bridge piece covers one step of
  // the road. Bridges lie under the road and show 6 px on either side of its 18.
  const bridges = each(course.slice(1), (point, i) =>
    isOverWater(point) ? line(polyline([course[i], point]), '#74190f', 30, 'stroke-linecap="square"') : '',
  );
  return (
    line(path, '#241a14', 26, 'stroke-opacity=".4"') +
    bridges +
    line(path, '#a88c62', 18) +
    line(path, '#8a6f4c', 7, 'stroke-opacity=".6" stroke-dasharray="70 14 26 20"')
  );
}

/** Mountains frame the map; woods, farms and hills fill what road and river leave free. */
function landscape(climate: Climate, roomAt: (point: Point) => number, random: () => number): string {
  const { leaves, rock, crop } = climate;
  // Trees and huts are placed by reference, so their definitions have to be part of the result, as
  // the return below sees to.
  const woods = stencils('wood', [fir(44, leaves), fir(56, leaves), fir(66, leaves), tree(22, leaves)]);
  const hut = stencils('hut', [at(0, 0, house(22, 17, 'umber'), 0.7)]);
  const standing = range(40 * 30).flatMap((cell): Standing[] => {
    const x = (cell % 40) * 56 + random() * 44 - 20;
    const y = Math.floor(cell / 40) * 45 + random() * 36 + 10;
    // Both values are settled before the tests, and the first test that fits decides what the cell
    // holds.
    const [room, chance] = [roomAt([x, y]), random()];
    // Things are sorted by their foot. Farms pass a depth of 0, less than any `y` here, because
    // they lie flat and must not cover what stands near them.
    const place = (body: string, depth = y): Standing[] => [[depth, at(x, y, body)]];
    const isRim = y < 250 || y > height - 70 || x < 130 || x > width - 130;
    if (isRim && room > 110 && chance < 0.26)
      return place(peak(230 + random() * 150, 130 + random() * 110, rock, random));
    if (room > 70 && chance > 0.93) return place(peak(130 + random() * 60, 70 + random() * 36, rock, random));
    // The waves change slowly from cell to cell, so trees gather in woods instead of being strewn
    // evenly.
    if (room > 0 && Math.sin(x / 150 + y / 310) * Math.cos(y / 110 - x / 420) > 0.3) return place(woods.pick(random()));
    if (room > 24 && !isRim && chance < 0.09) return place(field(36, 26, crop), 0);
    // Where a farm was possible, chances below 0.09 are used up and a hut gets 0.09 to 0.13.
    return room > 0 && chance < 0.13 ? place(hut.pick(0)) : [];
  });
  return woods.definitions + hut.definitions + backToFront(standing);
}

const weather = (random: () => number) =>
  translucent(
    0.22,
    each(range(9), (i) => cloud(i * 250 - 40, (i % 2 ? 90 : 1150) + random() * 100, 300, '#f7e2d0')),
  ) +
  wash(
    rect(0, 0, width, height),
    [
      [0, '#ffb469', 0.24],
      [0.45, '#ffb469', 0],
      [0.55, '#141238', 0],
      [1, '#141238', 0.45],
    ],
    1,
    1,
  );

/** The land of a region with the road through its cities, which are pictures of their own. */
export const regionMap =
  (region: number): Painter =>
  () => {
    const climate = CLIMATES[region - 1];
    // The factor gives each region its own seed and thus its own landscape.
    const random = seeded(region * 7919);
    const rows = Object.values(cityRows).filter((row) => row.region_id === region);
    // The order of the rows matters: the road visits the cities in it.
    const cities = rows.map((row): Point => [row.positionx, row.positiony + 20]);
    const course = riverOf(cities, random);
    const road = curveThrough([[-40, cities[0][1] - 70], ...cities]);
    // Distance from the water's edge, negative over the water: 20 px from the middle of a river 56
    // wide gives -8.
    const bank = (point: Point) => gap(point, course) - climate.riverWidth / 2;
    // The smallest of three margins, so it is positive only where city, road and river all leave
    // space. A spot 200 px from a city, 60 from the road and 100 from the bank gets min(65, 14,
    // 76) = 14: enough for trees or a hut, too little for a farm or mountain.
    const roomAt = ([x, y]: Point) =>
      Math.min(gap([x, y - 20], cities) - 135, gap([x, y - 20], road) - 46, bank([x, y]) - 24);
    return (
      soil(climate, random) +
      river(course, climate) +
      highway(road, (point) => bank(point) < 16) +
      each(cities, ([x, y]) => glow(x - 10, y + 10, 190, '#ffb060', 0.4, 110)) +
      landscape(climate, roomAt, random) +
      weather(random)
    );
  };

function ramparts(half: number, tall: number, material: Material, inside: string): string {
  const tower = (x: number, y: number) => spot(x, y, block(8, 8, 0, tall + 8, material));
  // The gate lies on the outer face of the front wall, which is centred on `half` and reaches 4
  // further.
  const door = isoPoly([
    [-9, half + 4, 0],
    [9, half + 4, 0],
    [9, half + 4, tall - 6],
    [0, half + 4, tall - 2],
    [-9, half + 4, tall - 6],
  ]);
  const [alongX, alongY] = [block(half, 4, 0, tall, material), block(4, half, 0, tall, material)];
  // Painted from back to front: rear walls, three towers, the keep, front walls with the gate, and
  // the nearest tower last. Another order would let the keep cover the front walls.
  return (
    groundShadow(half + 4, half + 4) +
    area(-half, -half, half, half, '#6b5a52') +
    tower(-half, -half) +
    spot(0, -half, alongX) +
    spot(-half, 0, alongY) +
    tower(half, -half) +
    tower(-half, half) +
    inside +
    spot(half, 0, alongY) +
    spot(0, half, alongX) +
    fill(door, '#f2a548', 'stroke="#170b06" stroke-width="2"') +
    tower(half, half)
  );
}

/**
 * Each storey is smaller than the one below: 28, 22, 30, then 21, 17, 26, then 14, 12, 22. A fifth
 * would have a first measure of 0, so four is the limit.
 */
const keep = (material: Material, storeys: number) =>
  hall({
    storeys: range(storeys).map((i) => [28 - i * 7, 22 - i * 5, 30 - i * 4] as const),
    base: 4,
    material,
    rise: 24,
    eave: 9,
    ribs: 9,
    steps: 0,
  });

/** A stockade, a town and a capital, for a picture of 220 x 200. */
export const CITY_PICTURES: readonly Painter[] = [
  () => at(108, 124, ramparts(42, 16, 'wood', keep('bronze', 1))),
  () => at(108, 124, ramparts(46, 20, 'stone', keep('jade', 2))),
  () => at(108, 128, ramparts(50, 24, 'stone', keep('vermilion', 3))),
];
