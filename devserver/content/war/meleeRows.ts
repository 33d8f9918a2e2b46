/*
 * Holds the melee's cities, roads and rewards as tables keyed by id. The plans are the single
 * source: `LINKS` turns their road lists into pairs, the city rows gather their neighbours from
 * those pairs, and the road rows then read positions from the finished city rows. That order of
 * definition must stay, since each step runs as the module loads.
 */
import { MeleeCityType } from '#protocol';

/**
 * `link` holds the ids of all cities joined to this one, whichever of the two lists the road.
 */
export interface MeleeCityRow {
  type: MeleeCityType;
  name: string;
  link: number[];
  pos_x: number;
  pos_y: number;
}

/**
 * `point` is keyed from 1 and runs from the city `id1` to the city `id2`.
 */
export interface MeleeRoadRow {
  id1: number;
  id2: number;
  point: Record<number, { pos_x: number; pos_y: number }>;
}

const { GATE, COUNTY, CAPITAL } = MeleeCityType;

type Plan = readonly [name: string, x: number, y: number, roads: readonly number[], type?: MeleeCityType];

/**
 * By id, from 1: the first eleven are of Shu, the next of Wu, the last of Wei. Each road stands with one of its cities,
 * and only gates have roads over a border.
 */
const PLANS: readonly Plan[] = [
  ['成都', 510, 1100, [11, 5, 7], CAPITAL],
  ['漢中', 180, 800, [3, 6]],
  ['梓潼', 490, 780, [11, 1]],
  ['江州', 820, 1415, []],
  ['永安', 800, 1120, [11, 4]],
  ['廣漢', 200, 1110, [1, 8]],
  ['犍為', 500, 1430, [4]],
  ['建寧', 190, 1410, [7]],
  ['武都', 190, 480, [10, 2]],
  ['陰平', 520, 470, [3]],
  ['劍門關', 820, 800, [27], GATE],

  ['建業', 1750, 1100, [21, 16, 20], CAPITAL],
  ['吳郡', 2060, 490, [14]],
  ['會稽', 2070, 800, [16]],
  ['丹陽', 1740, 790, [14, 12]],
  ['豫章', 2050, 1115, [22]],
  ['廬江', 1750, 480, [13, 15]],
  ['柴桑', 1450, 1110, [12, 19]],
  ['江夏', 1430, 1420, [20]],
  ['長沙', 1760, 1430, [22]],
  ['濡須塢', 1430, 800, [15, 18], GATE],
  ['桂陽', 2070, 1410, []],

  ['洛陽', 1440, 200, [32, 25], CAPITAL],
  ['長安', 800, 200, [30, 33]],
  ['鄴城', 1760, 170, [31]],
  ['許昌', 1110, 480, [32, 27]],
  ['武關', 1125, 800, [21], GATE],
  ['天水', 180, 190, [29]],
  ['安定', 500, 170, [24]],
  ['晉陽', 1120, 170, [23, 26]],
  ['北平', 2070, 200, []],
  ['虎牢關', 1430, 490, [21], GATE],
  ['弘農', 830, 490, [26]],
];

/**
 * A road must be listed by one of its cities only; listed by both, it would become two roads and a
 * doubled neighbour.
 */
const LINKS = PLANS.flatMap(([, , , roads], place) => roads.map((end): [number, number] => [place + 1, end]));

export const meleeCityRows: Record<number, MeleeCityRow> = Object.fromEntries(
  PLANS.map(([name, pos_x, pos_y, , type = COUNTY], place) => {
    const id = place + 1;
    // City 1 lists 11, 5 and 7 itself and gets 3 and 6 from their lists, so its link is [11, 5, 7,
    // 3, 6].
    const link = LINKS.flatMap(([one, other]) => (one === id ? [other] : other === id ? [one] : []));
    return [id, { type, name, link, pos_x, pos_y }];
  }),
);

/** Two roads of three have a bend halfway. */
export const meleeRoadRows: Record<number, MeleeRoadRow> = Object.fromEntries(
  LINKS.map(([id1, id2], place) => {
    const [from, to] = [meleeCityRows[id1], meleeCityRows[id2]];
    const length = Math.hypot(to.pos_x - from.pos_x, to.pos_y - from.pos_y);
    // Dividing by the length makes the bend lie 34 off the middle however long the road is, on
    // alternating sides. Two joined cities must not share a position, or the length is zero and
    // the bend is no number.
    const swing = (place % 2 ? 34 : -34) / length;
    // Road 1 runs from (510, 1100) to (820, 800): its middle (665, 950) moves to (689, 974).
    const bend = {
      pos_x: Math.round((from.pos_x + to.pos_x) / 2 + (to.pos_y - from.pos_y) * swing),
      pos_y: Math.round((from.pos_y + to.pos_y) / 2 - (to.pos_x - from.pos_x) * swing),
    };
    const ends = [from, to].map(({ pos_x, pos_y }) => ({ pos_x, pos_y }));
    // Every third road, beginning with road 3, stays straight.
    const points = place % 3 === 2 ? ends : [ends[0], bend, ends[1]];
    return [place + 1, { id1, id2, point: Object.fromEntries(points.map((point, index) => [index + 1, point])) }];
  }),
);

const silver = (num: number) => ({ tid: 100002, num });
const food = (num: number) => ({ tid: 100003, num });
/** The coin of the melee's store. */
const token = (num: number) => ({ tid: 130006, num });

/** By activeness. */
export const meleeBoxRows = {
  1: { limit: 100, reward: [silver(20_000), token(2)] },
  2: { limit: 300, reward: [silver(50_000), token(5)] },
  3: { limit: 600, reward: [silver(100_000), food(10_000), token(10)] },
};

export const meleeDonateRows = { 1: { grass_num: 2_000_000, reward: [silver(50_000), token(5)] } };

/** Bands of places: for the countries, and for the players. */
const BANDS = [
  ['1-1', '2-2', '3-3'],
  ['1-1', '2-5', '6-20'],
];

/**
 * Ids run on through both types, which needs band lists of equal length. The last band, 6-20, gets
 * id 1 * 3 + 2 + 1 = 6, type 2, and 40,000 silver with 4 tokens; a first place gets three times as
 * much.
 */
export const meleeRankRows = Object.fromEntries(
  BANDS.flatMap((bands, type) =>
    bands.map((band, place) => {
      const [min_rank, max_rank] = band.split('-').map(Number);
      const reward = [silver(40_000 * (bands.length - place)), token(4 * (bands.length - place))];
      return [type * bands.length + place + 1, { type: type + 1, min_rank, max_rank, reward }];
    }),
  ),
);
