/*
 * Holds the rows of the country war and the royal battle, and gathers them into the two sets of
 * tables exported for the client. Lists are written in order and given ids by `byId`, while the
 * city limits and royal cities carry their ids themselves. Rows that are also exported singly are
 * the same objects as in the tables, so both uses agree.
 */
import { range } from '../art';
import type { Table } from '../types';

/** How many cities of each kind a guild may hold, by its level. */
export const cityLimitRows: Record<number, { gate: number; county: number; capital: number }> = Object.fromEntries(
  range(5).map((level) => [
    level + 1,
    { gate: 2 + level, county: 1 + Math.ceil(level / 2), capital: 1 + Math.floor(level / 3) },
  ]),
);

/**
 * The order counts: a post's place goes into its `tid`, so one inserted in the middle renumbers
 * those after it.
 */
const POSTS = [
  ['督軍', '攻打關隘時，部隊的攻擊提高'],
  ['軍師', '部隊的策略傷害提高'],
  ['司馬', '部隊的防禦提高'],
  ['先鋒', '部隊的生命提高'],
  ['校尉', '攻打郡縣時，部隊的攻擊提高'],
  ['都尉', '守城時，部隊的防禦提高'],
  ['主簿', '城池的銀兩產出提高'],
  ['倉曹', '城池的糧草產出提高'],
  ['斥候', '部署部隊所需的糧草減少'],
] as const;
/**
 * The third rank with the first post gives 州督軍, `tid` 2 * 9 + 0 + 1 = 19, with an effect of 6%.
 */
const RANKS = ['縣', '郡', '州', '國'];

/** Four tiers of nine posts; a post's `tid` counts through them all. */
export const officerRows = RANKS.map((rank, tier) => ({
  type: tier + 1,
  active: tier + 1,
  officerList: POSTS.map(([name, effect], place) => ({
    tid: tier * POSTS.length + place + 1,
    name: rank + name,
    addDes: `${effect}${2 * (tier + 1)}%`,
  })),
}));

const silver = (num: number) => ({ tid: 100002, num });
const token = (num: number) => ({ tid: 200701, num });

export const killAwards = [
  { amount: 5, award: [silver(5000)] },
  { amount: 20, award: [silver(20_000), token(2)] },
  { amount: 60, award: [silver(60_000), token(6)] },
];
export const scoreAwards = [
  { score: 100, award: [silver(10_000)] },
  { score: 500, award: [silver(30_000), token(3)] },
  { score: 1500, award: [silver(80_000), token(8)] },
];

/**
 * Ids are places in the list, counted from 1, so new rows belong at the end if the old ids are to
 * stay.
 */
const byId = (rows: readonly object[]): Table => Object.fromEntries(rows.map((row, index) => [index + 1, row]));

/**
 * Also sent as parameter 6501, so the constant and the table cannot differ.
 */
export const RELIVE_ITEMS = 2;

export const warTables: Record<string, Table> = {
  guild_city_limit: cityLimitRows,
  guild_officer: byId(officerRows),
  war_score_award: byId(scoreAwards),
  war_kill_achieve: byId(killAwards),
  war_kill_box: byId([
    { min_rank: 1, max_rank: 1, award: [silver(50_000), token(10)] },
    { min_rank: 2, max_rank: 3, award: [silver(30_000), token(5)] },
    { min_rank: 4, max_rank: 10, award: [silver(15_000), token(2)] },
  ]),
  sys_param: { 1018: { num: 30 }, 6501: { num: RELIVE_ITEMS } },
};

/**
 * Links must be entered at both cities. The map picture takes `pic` as the number of storeys and
 * the first sign of `name` for the flag, and it hangs an extra gate beside city 2.
 */
export const royalCityRows = {
  1: { name: '朱雀門', pic: 3, x: 740, y: 400, guard_num: 20, grass_cost: 300, link: [2, 3, 4, 5] },
  2: { name: '青龍臺', pic: 2, x: 450, y: 190, guard_num: 10, grass_cost: 200, link: [1, 3] },
  3: { name: '白虎臺', pic: 2, x: 880, y: 180, guard_num: 10, grass_cost: 200, link: [1, 2] },
  4: { name: '玄武臺', pic: 2, x: 900, y: 540, guard_num: 10, grass_cost: 200, link: [1, 5] },
  5: { name: '麒麟臺', pic: 2, x: 430, y: 560, guard_num: 10, grass_cost: 200, link: [1, 4] },
};

/**
 * The awards fall evenly by place, from 100,000 silver and 15 tokens for the first to 40,000 and 7
 * for the fifth.
 */
export const royalTables: Record<string, Table> = {
  royal_city: royalCityRows,
  royal_pre_award: byId([
    { min_rank: 1, max_rank: 1, award: [silver(80_000), token(10)] },
    { min_rank: 2, max_rank: 3, award: [silver(40_000), token(5)] },
    { min_rank: 4, max_rank: 10, award: [silver(20_000), token(2)] },
  ]),
  royal_award: byId(
    range(5).map((place) => ({
      min_rank: place + 1,
      max_rank: place + 1,
      award: [silver(100_000 - 15_000 * place), token(15 - 2 * place)],
    })),
  ),
};
