import { roster } from '../../generals/roster';

export const REGION_SIZE = { width: 2200, height: 1300 };

const REGIONS = [
  { name: '青原郡', guard: '流寇', cities: '柳溪 白沙 桑林 石門 臨川 望江 蒼梧 青原城' },
  { name: '雲澤郡', guard: '水寨軍', cities: '蘆灣 漁陽 煙渚 荷塘 九曲 鏡湖 澤口 雙橋 碧潭 雲澤城' },
  {
    name: '赤嶺郡',
    guard: '西陲鐵騎',
    cities: '黃沙 駝鈴 烽火臺 落雁 楓谷 鐵門 鳴沙 孤煙 丹崖 金城 斷雲 虎跳 長風 玉關 赤嶺城',
  },
  { name: '朔雪郡', guard: '北庭禁軍', cities: '寒松 霜河 雁回 白狼 冰原 凌雲 天柱 朔雪城' },
];

/** A row of the table `city_base`. */
export interface CityRow {
  name: string;
  sort: number;
  region_id: number;
  next_id: number;
  citylv: number;
  cityguard: string;
  positionx: number;
  positiony: number;
  battle_scene: number;
  pic: number;
  drop: number;
  hero_exp: number;
  main_exp: number;
  show_drop: number[];
  grass_cost: number;
}

/** Near enough that the neighbours of a city in the middle of the stage stay clear of the right bar. */
const COLUMN_STEP = 350;

/** The road winds through the region in rows, clear of the edges that the main screen covers. */
function placeOf(index: number, count: number) {
  const perRow = count > 8 ? 5 : 4;
  const rows = Math.ceil(count / perRow);
  const row = Math.floor(index / perRow);
  const column = row % 2 ? perRow - 1 - (index % perRow) : index % perRow;
  const [top, bottom] = rows > 2 ? [410, 1020] : [470, 900];
  return {
    positionx: Math.round(
      REGION_SIZE.width / 2 + (column - (perRow - 1) / 2) * COLUMN_STEP + 36 * Math.sin(index * 2.4),
    ),
    positiony: Math.round(top + (row * (bottom - top)) / (rows - 1) + (rows > 2 ? 40 : 80) * Math.cos(index * 2.2)),
  };
}

const places = REGIONS.flatMap(({ cities, guard }, region) =>
  cities.split(' ').map((name, index, { length }) => {
    const pic = index === length - 1 ? 3 : 1 + (index % 2);
    return { id: (region + 1) * 100 + index + 1, name, region: region + 1, guard, pic, ...placeOf(index, length) };
  }),
);

const DROPS = [100002, 110001, 130001, 130004];

/** In the order of conquest. */
export const cityIds = places.map((place) => place.id);

export const cityRows: Record<number, CityRow> = Object.fromEntries(
  places.map(({ id, region, guard, ...place }, order) => [
    id,
    {
      ...place,
      sort: order + 1,
      region_id: region,
      next_id: cityIds[order + 1] ?? 0,
      citylv: 1 + order * 2,
      cityguard: guard,
      battle_scene: region,
      drop: 5200 + region,
      hero_exp: 200 + order * 120,
      main_exp: 60 + order * 40,
      show_drop: DROPS.slice(0, region + 1),
      grass_cost: 10 * (order + 1),
    },
  ]),
);

export const regionRows = Object.fromEntries(
  REGIONS.map(({ name }, index) => {
    const cityList = cityIds.filter((id) => cityRows[id].region_id === index + 1);
    return [index + 1, { name, cityList, cityMap: index + 1 }];
  }),
);

export const cityDrops = Object.fromEntries(
  REGIONS.map((_, index) => {
    const awardList = DROPS.slice(0, index + 2).map((tid, i) => ({ tid, num: (i === 0 ? 2000 : 2) * (index + 1) }));
    return [5201 + index, { awardList }];
  }),
);

/** The first cities, in which the tutorial teaches a single round. */
const SINGLY_HELD = 4;

/** The template ids of a city's defenders, all different: a peasant in the first, and up to five later on. */
export function defendersOf(cityId: number): number[] {
  const order = cityIds.indexOf(cityId);
  const length = order < 0 ? 0 : Math.min(5, 2 + Math.floor((order - SINGLY_HELD) / 8));
  const first = roster.findIndex(({ color }) => color === 1);
  return Array.from({ length }, (_, i) => roster[(first + order * 3 + i) % roster.length].tid);
}
