/*
 * Holds the goals and rewards of tasks, daily activity, time spent online and the first seven
 * login days. The main tasks are built while the module loads, one for each entry of `mainCities`,
 * and form a chain; the other rows are written out. Row keys are the ids, and `prev_id` and
 * `next_id` point to keys of `taskRows`. Awards are written as maps of item id to count, which
 * `amounts` turns into lists.
 */
import { amounts } from '../../awards';
import { cityRows, regionRows } from '../../city/scenes/campaign';

/** What a task or an activeness entry counts: a deed, or something that the state tells. */
export type Goal = 'login' | 'level' | 'city' | 'fightWon' | 'taxCollected' | 'goodsBought' | 'signIn' | 'payment';

type Award = { tid: number; num: number }[];

export const TASK_TYPE = { main: 0, branch: 1, daily: 2 };

export interface TaskRow {
  name: string;
  des: string;
  type: number;
  show_type: number;
  event: Goal;
  /**
   * A city id when `event` is 'city', otherwise 0.
   */
  target_id: number;
  amount: number;
  open_level: number;
  /**
   * Key of the task before in `taskRows`; 0 means there is none, as for `next_id`.
   */
  prev_id: number;
  next_id: number;
  ui_code: number;
  award: Award;
}

export interface ActiveRow {
  name: string;
  event: Goal;
  amount: number;
  point: number;
  ui_code: number;
  award: Award;
}

const [GOLD, SILVER, FOOD] = [100001, 100002, 100003];
const [WINE, OLD_WINE, ROYAL_WINE, IRON, TALLY, RECRUIT_ORDER] = [110001, 110002, 110003, 130001, 130004, 133007];
const [ATTRIBUTE_PILL, ORANGE_SHARD, RED_SHARD, GOLDEN_LIST] = [110030, 136013, 136014, 133013];
const CODE = { recharge: 301, cityMap: 1101, mall: 1607, signIn: 2101, tax: 3101 };

/** These give money only, so that a full bag cannot stop the tutorial. */
const TUTORIAL_CITIES = [105, 106, 107];
/**
 * A city's place in this list, counted from 1, is its task id, so inserting a city renumbers all
 * tasks after it. Each region gives its highest city id; an empty `cityList` would give -Infinity
 * and make `mainTask` throw on load.
 */
const mainCities = [...TUTORIAL_CITIES, ...Object.values(regionRows).map(({ cityList }) => Math.max(...cityList))];

const ALONE = { target_id: 0, open_level: 1, prev_id: 0, next_id: 0 };

/**
 * Rewards grow with the id. Task 1 gives 20 gold and 5000 silver, task 4 gives 80 gold, 20,000
 * silver and 4 tallies; for the three tutorial tasks the condition is false, and spreading false
 * adds nothing. The first task has `prev_id` 0 and the last one `next_id` 0.
 */
const mainTask = (cityId: number, id: number): TaskRow => ({
  ...ALONE,
  name: `攻佔${cityRows[cityId].name}`,
  des: `率軍出征，擊敗${regionRows[cityRows[cityId].region_id].name}${cityRows[cityId].name}的守軍。`,
  type: TASK_TYPE.main,
  show_type: 1,
  event: 'city',
  target_id: cityId,
  amount: 1,
  prev_id: id - 1,
  next_id: id < mainCities.length ? id + 1 : 0,
  ui_code: CODE.cityMap,
  award: amounts({ [GOLD]: 20 * id, [SILVER]: 5000 * id, ...(id > TUTORIAL_CITIES.length && { [TALLY]: id }) }),
});

const sideTask = (
  kind: 'branch' | 'daily',
  [name, des]: [string, string],
  [event, amount, ui_code]: [Goal, number, number],
  counts: Record<number, number>,
): TaskRow => {
  // Branch is 1 and shows as 2, daily is 2 and shows as 3, which is also how the `task_type_`
  // pictures are numbered.
  const type = TASK_TYPE[kind];
  return { ...ALONE, name, des, type, show_type: type + 1, event, amount, ui_code, award: amounts(counts) };
};

/**
 * The main ids run from 1 and must stay below 101, since a later key of the same number would
 * replace the task.
 */
export const taskRows: Record<number, TaskRow> = {
  ...Object.fromEntries(mainCities.map((cityId, index) => [index + 1, mainTask(cityId, index + 1)])),
  101: sideTask('branch', ['聲名漸起', '四處征戰，將主公提升至30級。'], ['level', 30, CODE.cityMap], {
    [GOLD]: 100,
    [RECRUIT_ORDER]: 2,
  }),
  102: sideTask('branch', ['府庫充盈', '在糧倉累計徵收10次。'], ['taxCollected', 10, CODE.tax], { [IRON]: 20 }),
  201: sideTask('daily', ['升帳點卯', '今日登入遊戲。'], ['login', 1, 0], { [FOOD]: 2000, [WINE]: 5 }),
  202: sideTask('daily', ['連戰連捷', '今日贏得3場戰鬥。'], ['fightWon', 3, CODE.cityMap], { [OLD_WINE]: 3 }),
};

const entry = (name: string, [event, amount, ui_code]: [Goal, number, number], point: number, gives: Award) =>
  ({ name, event, amount, point, ui_code, award: gives }) satisfies ActiveRow;

export const activeRows: Record<number, ActiveRow> = {
  1: entry('登入遊戲', ['login', 1, 0], 10, amounts({ [SILVER]: 5000, [WINE]: 2 })),
  2: entry('完成每日簽到', ['signIn', 1, CODE.signIn], 15, amounts({ [FOOD]: 1000 })),
  3: entry('贏得3場戰鬥', ['fightWon', 3, CODE.cityMap], 25, amounts({ [SILVER]: 10_000, [IRON]: 5 })),
  4: entry('在糧倉徵收2次', ['taxCollected', 2, CODE.tax], 20, amounts({ [GOLD]: 10, [WINE]: 5 })),
  5: entry('購買任意商品', ['goodsBought', 1, CODE.mall], 30, amounts({ [OLD_WINE]: 2 })),
  6: entry('儲值任意金額', ['payment', 1, CODE.recharge], 30, amounts({ [GOLD]: 30, [RECRUIT_ORDER]: 1 })),
};

/**
 * The six activity entries add up to 130 points, and to 100 without the one for a payment, which
 * equals the highest cost here.
 */
export const activeBoxRows: Record<number, { cost: number; award: Award }> = {
  1: { cost: 25, award: amounts({ [SILVER]: 20_000, [WINE]: 10 }) },
  2: { cost: 50, award: amounts({ [GOLD]: 20, [IRON]: 10 }) },
  3: { cost: 75, award: amounts({ [GOLD]: 30, [TALLY]: 5 }) },
  4: { cost: 100, award: amounts({ [GOLD]: 50, [RECRUIT_ORDER]: 1, [ATTRIBUTE_PILL]: 1 }) },
};

/** `seconds` count from the claim before. */
export const onlineRows: Record<number, { seconds: number; award: Award }> = {
  1: { seconds: 10, award: amounts({ [SILVER]: 5000, [WINE]: 3 }) },
  2: { seconds: 60, award: amounts({ [SILVER]: 10_000, [FOOD]: 2000, [IRON]: 5 }) },
  3: { seconds: 300, award: amounts({ [GOLD]: 30, [SILVER]: 20_000, [OLD_WINE]: 3, [TALLY]: 2 }) },
};

/** The first login day comes first. They travel in the message, so the client has no table of them. */
export const LOGIN_DAYS: readonly Award[] = [
  amounts({ [GOLD]: 100, [SILVER]: 20_000, [FOOD]: 3000 }),
  amounts({ [GOLD]: 120, [RECRUIT_ORDER]: 2, [WINE]: 20 }),
  amounts({ [GOLD]: 150, [IRON]: 30, [TALLY]: 10, [OLD_WINE]: 10 }),
  amounts({ [GOLD]: 180, [ROYAL_WINE]: 10 }),
  amounts({ [GOLD]: 200, [ATTRIBUTE_PILL]: 5, [SILVER]: 100_000 }),
  amounts({ [GOLD]: 250, [ORANGE_SHARD]: 20, [TALLY]: 20 }),
  amounts({ [GOLD]: 500, [GOLDEN_LIST]: 1, [RED_SHARD]: 10, [ROYAL_WINE]: 20 }),
];

export const CLAIM_HINTS = { notEarned: 100555, claimed: 100007 };
