import { DefenseRankType } from '#protocol';
import { range } from '../art';
import { meleeCityRows } from './meleeRows';

export interface DefenseCityRow {
  /** The kind of the city on the map: gate, county town or capital. */
  type: number;
  name: string;
  link: number[];
  pos_x: number;
  pos_y: number;
  battle_scene: number;
  pic: number;
}

/** The cities of the melee's map that are fought for: the middle, and then four in each country, its gate first. */
const PLACES = [27, 26, 23, 24, 25, 11, 1, 2, 5, 21, 12, 15, 18];

const LINKS: readonly (readonly [id1: number, id2: number])[] = [
  [1, 2],
  [1, 6],
  [1, 10],
  [2, 3],
  [2, 4],
  [3, 5],
  [6, 7],
  [6, 9],
  [7, 8],
  [7, 9],
  [10, 11],
  [10, 12],
  [10, 13],
  [11, 12],
  [11, 13],
];

const GATE_PICTURE = 103;
const TOWN_PICTURE = 102;

export const defenseCityRows: Record<number, DefenseCityRow> = Object.fromEntries(
  PLACES.map((place, index) => {
    const id = index + 1;
    const link = LINKS.flatMap(([one, other]) => (one === id ? [other] : other === id ? [one] : []));
    const hasGate = link.includes(1) || id === 1;
    const pic = hasGate ? GATE_PICTURE : TOWN_PICTURE;
    return [id, { ...meleeCityRows[place], link, battle_scene: 1 + (index % 5), pic }];
  }),
);

const silver = (num: number) => ({ tid: 100002, num });
const food = (num: number) => ({ tid: 100003, num });
const token = (num: number) => ({ tid: 130006, num });

/** By successful fights. */
export const defenseAwardRows: Record<number, { dup_num: number; reward: { tid: number; num: number }[] }> = {
  1: { dup_num: 1, reward: [silver(20_000), token(2)] },
  2: { dup_num: 3, reward: [silver(50_000), token(5)] },
  3: { dup_num: 6, reward: [silver(100_000), food(10_000), token(10)] },
};

const PLAYER_BANDS = [
  [1, 1],
  [2, 5],
  [6, 20],
] as const;

/** Three bands of places for the countries, and three for the players. */
export const defenseRankRows = Object.fromEntries(
  range(6).map((index) => {
    const band = index % 3;
    const isCountry = index < 3;
    const [min_rank, max_rank] = isCountry ? [band + 1, band + 1] : PLAYER_BANDS[band];
    const type = isCountry ? DefenseRankType.Country : DefenseRankType.Personal;
    return [index + 1, { type, min_rank, max_rank, reward: [silver((3 - band) * 50_000), token(12 - 4 * band)] }];
  }),
);
