/*
 * Derives the awakening and level tables of each sub-general from the roster. Awakening costs
 * depend on his template and kind, while the level costs are the same for all.
 */
import { green, levels } from '../generals/rows';
import { type SampleSubGeneral, subRoster } from './roster';

/**
 * Must equal the last index in costsOf, which has six entries, 0 to 5.
 */
export const MAX_AWAKENING = 5;
export const EXP_PILL = 110024;
const SEAL = 130005;
const TOP_LEVEL = 70;
const POINTS_PER_AWAKENING = 5;
const ANY = 0;

/** Sub-generals that an awakening consumes; 0 for any template or any kind. */
type SubRequirement = [tid: number, kind: number, awake: number, count: number];

/** By the level reached: the seals, and who is sacrificed. */
const costsOf = ({ tid, type }: SampleSubGeneral): [seals: number, ...SubRequirement[]][] => [
  [0],
  [2, [ANY, ANY, 0, 1]],
  [4, [tid, ANY, 0, 1]],
  [6, [ANY, ANY, 0, 1], [tid, ANY, 0, 1]],
  [0, [ANY, type, 1, 1]],
  [10, [tid, ANY, 1, 1], [ANY, ANY, 0, 2]],
];

/**
 * The position in costsOf is the level reached: 3 costs 6 seals, gives 30% and raises the cap to
 * 50. At 5 the cap is 70, equal to TOP_LEVEL.
 */
const awakeningsOf = (template: SampleSubGeneral) =>
  costsOf(template).map(([seals, ...requirements], awake) => ({
    awake,
    dex: awake > 0 ? `${awake}星：全屬性提升${green(`${10 * awake}%`)}，等級上限${green(`${20 + 10 * awake}`)}級` : '',
    sp: awake > 0 ? POINTS_PER_AWAKENING : 0,
    awake_cost1: seals > 0 ? [SEAL, seals] : [],
    awake_cost2: requirements,
  }));

export const subAwakeRows = Object.fromEntries(subRoster.map((it) => [it.tid, { awake_list: awakeningsOf(it) }]));

/**
 * Levels 1 to 10 cost one pill each, and 61 to 70 cost seven.
 */
const growth = {
  sub_general_grow: levels(1, TOP_LEVEL).map((lvl) => ({ lvl, lv_cost: [EXP_PILL, Math.ceil(lvl / 10)] })),
};

export const subGrowRows = Object.fromEntries(subRoster.map(({ tid }) => [tid, growth]));
