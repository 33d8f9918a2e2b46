/*
 * Computes the interior's table rows from short formulas and lists: plots, buildings, headquarters
 * levels and parameters. Plot positions come from the same plan that the map is painted from, so
 * the two stay aligned. Per-level rows all go through `byLevel`, costs are in silver unless noted,
 * and times are turned from minutes into seconds.
 */
import { InteriorBuildingType as BuildingType, MoneyType } from '#protocol';
import { onMap, PLOT_LIFT, PLOTS } from './plan';

/**
 * The lists of minutes and ALLOWANCES are read at `lv - 1`, so an eighth level needs an eighth
 * entry in each; a missing time would come out as NaN.
 */
const LEVELS = [1, 2, 3, 4, 5, 6, 7];
const BUILDING_MINUTES = [2, 10, 30, 60, 120, 240, 480];
/**
 * Level 1 takes no time, just as its cost formula gives 0.
 */
const PRAETORIUM_MINUTES = [0, 5, 20, 60, 180, 360, 720];
/** How many more farmlands and houses each headquarters level allows. */
const ALLOWANCES = [[2, 1], [1, 1], [1, 1], [1, 2], [1, 1], [1, 1], []];

const silver = (count: number) => [{ type: MoneyType.SILVER_COIN, count }];

/**
 * The result is keyed by level, and the type makes readers deal with a level that has no row, such
 * as 8.
 */
function byLevel<Row>(rowOf: (lv: number) => Row): Record<number, Row | undefined> {
  return Object.fromEntries(LEVELS.map((lv) => [lv, rowOf(lv)]));
}

/** The client adds (225, 139) to a position to find the foot point. */
export const interiorTiles = Object.fromEntries(
  PLOTS.map(([x, y, unlock_lv], index) => {
    const [across, down] = onMap(x, y);
    // The first two plots are free; the third costs 500 * 2 * 2 = 2000 and the fourteenth 84,500.
    const cost = index < 2 ? 0 : 500 * index * index;
    return [index + 1, { positionx: across - 225, positiony: down + PLOT_LIFT - 139, unlock_lv, cost }];
  }),
);

/** Each kind has three pictures: `1_1` to `1_3`. */
const building = (type: number, name: string, des: string, firstOutput: number) => ({
  name,
  des,
  upgradeData: byLevel((lv) => ({
    cost: silver(1000 * lv * lv),
    time: 60 * BUILDING_MINUTES[lv - 1],
    output: (firstOutput * (lv + 1)) / 2,
    model: `${type}_${Math.min(Math.ceil(lv / 2), 3)}`,
  })),
});

/**
 * Output starts at the last argument and grows by half of it per level: farmland gives 240 at
 * level 1 and 960 at level 7. Levels 1 and 2 share the first picture, 3 and 4 the second, 5 to 7
 * the third.
 */
export const interiorBuildings: Record<number, ReturnType<typeof building> | undefined> = {
  [BuildingType.FARMLAND]: building(BuildingType.FARMLAND, '農田', '春耕秋收，源源不斷地產出糧草。', 240),
  [BuildingType.HOUSE]: building(BuildingType.HOUSE, '民居', '百姓安居樂業，按時繳納銀兩。', 600),
  [BuildingType.GRANARY]: building(BuildingType.GRANARY, '糧倉', '高廩深窖，用來囤積糧草。', 10_000),
  [BuildingType.BANK]: building(BuildingType.BANK, '錢莊', '重門厚壁，用來存放銀兩。', 20_000),
};

/**
 * Level 3, for example, costs 5000 * 4 = 20,000, takes 1200 seconds and needs player level 20. The
 * effect's keys count up from FARMLAND, so HOUSE must directly follow it in the enum. The last
 * level allows nothing more and gets an empty effect.
 */
export const praetoriumLevels = byLevel((lv) => ({
  cost: silver(5000 * (lv - 1) ** 2),
  time: 60 * PRAETORIUM_MINUTES[lv - 1],
  needRoleLv: 10 * (lv - 1),
  effect: Object.fromEntries(ALLOWANCES[lv - 1].map((count, index) => [BuildingType.FARMLAND + index, count])),
}));

export const FREE_SPEED_MINUTES = 5;

/** In gold, by the number of the queue. */
export const QUEUE_COSTS: Record<number, number | undefined> = { 3: 200, 4: 500, 5: 1000 };

export const interiorParams = {
  1091: { num: FREE_SPEED_MINUTES },
  1093: { num: QUEUE_COSTS[3] },
  1094: { num: QUEUE_COSTS[4] },
  1095: { num: QUEUE_COSTS[5] },
};
