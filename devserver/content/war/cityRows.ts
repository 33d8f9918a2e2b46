import { CityType } from '#protocol';
import { range } from '../art';

export interface WarCityRow {
  type: CityType;
  pic: number;
  name: string;
  positionx: number;
  positiony: number;
  open_city: number;
  citylv: number;
  battle_scene: number;
  guard_num: number;
  link: number[];
  cost: number;
  grass_cost: number;
  spc_drop: { tid: number; num: number }[];
  drop: { tid: number; num: number }[];
}

const { GATE, COUNTY_EAT, CAPITAL } = CityType;

/** The campaign city that opens nearly all of them, and the one where the rich sample stands. */
const OPENED_BY = 313;
const OPENS_NEXT = 403;
const OPENS_LATER = 406;

const KINDS = {
  [GATE]: { pic: 1, guards: 6, cost: 1000, food: 100, yields: 1 },
  [COUNTY_EAT]: { pic: 2, guards: 14, cost: 3000, food: 200, yields: 3 },
  [CAPITAL]: { pic: 3, guards: 24, cost: 8000, food: 400, yields: 8 },
};

type Plan = readonly [name: string, type: CityType, x: number, y: number, openCity?: number];

/** Four columns by six rows, from the north-west. Those at the map's border leave room for their menus. */
const PLANS: readonly Plan[] = [
  ['陽平關', GATE, 230, 420],
  ['長安', COUNTY_EAT, 1330, 420],
  ['潼關', GATE, 2290, 420],
  ['鄴城', COUNTY_EAT, 3380, 470],
  ['散關', GATE, 520, 1120],
  ['武關', GATE, 1440, 1240],
  ['洛陽', CAPITAL, 2460, 1060],
  ['虎牢關', GATE, 3420, 1230],
  ['漢中', COUNTY_EAT, 430, 1930],
  ['上庸', GATE, 1300, 1990],
  ['伊闕關', GATE, 2350, 1860],
  ['許昌', COUNTY_EAT, 3330, 2010],
  ['劍閣', GATE, 560, 2730, OPENS_NEXT],
  ['襄陽', COUNTY_EAT, 1480, 2790],
  ['新野', GATE, 2420, 2650],
  ['壽春', COUNTY_EAT, 3480, 2820],
  ['成都', CAPITAL, 470, 3500],
  ['白帝城', GATE, 1390, 3560],
  ['江陵', COUNTY_EAT, 2370, 3440],
  ['濡須口', GATE, 3310, 3590],
  ['葭萌關', GATE, 420, 4310, OPENS_LATER],
  ['夷陵', GATE, 1420, 4310],
  ['赤壁', GATE, 2440, 4250],
  ['建業', CAPITAL, 3360, 4310],
];
const COLUMNS = 4;

/** Every row is one road; every other city has a way to the south. */
const ROADS = range(PLANS.length).flatMap((place) => {
  const [column, row] = [place % COLUMNS, Math.floor(place / COLUMNS)];
  const east = column < COLUMNS - 1 ? [place + 1] : [];
  const south = (column + row) % 2 === 0 && place + COLUMNS < PLANS.length ? [place + COLUMNS] : [];
  return [...east, ...south].map((end): [number, number] => [place + 1, end + 1]);
});

export const SPECIAL_ITEM = 130002;

/** The cities of the country war by id. */
export const warCityRows: Record<number, WarCityRow> = Object.fromEntries(
  PLANS.map(([name, type, positionx, positiony, openCity = OPENED_BY], place) => {
    const id = place + 1;
    const { pic, guards, cost, food, yields } = KINDS[type];
    const row: WarCityRow = {
      type,
      pic,
      name,
      positionx,
      positiony,
      open_city: openCity,
      citylv: 1 + Math.floor(place / COLUMNS),
      battle_scene: 1,
      guard_num: guards,
      link: ROADS.flatMap(([one, other]) => (one === id ? [other] : other === id ? [one] : [])),
      cost,
      grass_cost: food,
      spc_drop: type === GATE ? [] : [{ tid: SPECIAL_ITEM, num: yields }],
      drop: [
        { tid: 100002, num: 1000 * yields },
        { tid: 100003, num: 200 * yields },
        { tid: 200701, num: yields },
      ],
    };
    return [id, row];
  }),
);

/** Each road once, as the ids of its ends. */
export const warRoads: readonly (readonly [number, number])[] = ROADS;
