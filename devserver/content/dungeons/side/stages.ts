// The stages of the competition, the military and gossip dungeons and the emergencies, as rules and tables share them.
import { MoneyType } from '#protocol';
import { awards } from '../../awards';
import { pricedIn } from '../../economy/goods';

/**
 * Ids for the first place of the pairs given to `awards`; the second is the amount. `SOULS` also
 * steers a choice: as loot of an emergency it is counted in steps of 50 instead of 8000.
 */
const SILVER = 100002;
const FOOD = 100003;
const SOULS = 100009;
const DREAM = 100027;

/**
 * Hands the position on as well as the entry, because `sort` and the links between neighbouring
 * stages are worked out from it. Entries with equal ids would overwrite each other.
 */
const byId = <T extends { id: number }, Row>(list: readonly T[], toRow: (entry: T, index: number) => Row) =>
  Object.fromEntries(list.map((entry, index) => [entry.id, toRow(entry, index)]));

// The competition. An offer is four of these generals in a row.
export const RIVALS = [1001, 1002, 1004, 1008, 1006, 1007, 1010, 1013];
/**
 * Runs parallel to `TASK_LEVELS`. `tasksOf` walks the names, so a name added here needs a level at
 * the same position.
 */
const TASK_NAMES = ['初試', '小成', '精進', '大成', '宗師', '無雙'];
const TASK_LEVELS = [40, 45, 50, 60, 80, 150];

/**
 * The place of `tid` in `RIVALS` sets the ids, so reordering that list renumbers the tasks.
 * General 1004 is at index 2 and gets 17021 to 17026. Steps of ten keep the rivals apart for up to
 * ten tasks. The `tid` must be in the list, since `indexOf` otherwise gives -1 and the ids fall
 * below 17001. Costs and awards grow in line: the third task costs 600 food and gives 120 souls.
 */
export const tasksOf = (tid: number) =>
  TASK_NAMES.map((name, index) => ({
    id: 17_000 + 10 * RIVALS.indexOf(tid) + index + 1,
    name,
    level: TASK_LEVELS[index],
    food: 200 * (index + 1),
    guards: [tid],
    award: awards([SOULS, 40 * (index + 1)], [130004, index + 1], [SILVER, 5000 * (index + 1)]),
  }));

/**
 * Each task links to the one after it: 17001 to 17002, and so on. Past the end `at` gives
 * undefined, so the last task, 17006, gets 0.
 */
const ladderOf = (tasks: ReturnType<typeof tasksOf>) =>
  byId(tasks, ({ name, level, food, award }, index) => ({
    name,
    player_lvl: level,
    sort: index + 1,
    next_id: tasks.at(index + 1)?.id ?? 0,
    grass_cost: food,
    show_drop: award,
  }));

// The military dungeon.
export const MILITARY_STAGES = [1, 2, 3, 4, 5].flatMap((chapter) =>
  ['前軍', '中軍', '帥帳'].map((name, index) => ({
    id: 19_000 + 10 * chapter + index + 1,
    chapter,
    sort: index + 1,
    name,
    score: 10 * (index + 1),
    level: 40 + 2 * chapter,
    guards: [],
    award: awards([DREAM, 50 * (chapter + index)], [131005, index + 1]),
  })),
);

/** `rankLimit` is the score that unlocks one. */
export const DREAM_GOODS = pricedIn(MoneyType.DREAM, { rankLimit: 0 }, [
  [1, 130004, 20, 300],
  [2, 110003, 10, 500, { rankLimit: 60 }],
  [3, 133007, 3, 900, { rankLimit: 120 }],
  [4, 131002, 5, 1200, { rankLimit: 240 }],
  [5, 130007, 5, 1600, { rankLimit: 250 }],
  [6, 133013, 1, 2400, { rankLimit: 300 }],
]);

// The gossip dungeon.
export const DOOR_NAMES = ['休門', '生門', '傷門', '杜門', '景門', '死門', '驚門', '開門'];
/**
 * Doors are numbered from 1, one more than their index in `DOOR_NAMES`, and `rightDoor` has to be
 * among the floor's `doors`. The level and award follow from the id: floor 2 has level 46 and
 * gives 6 and 4 of its two goods. The table built below takes over only the name and the award and
 * lists all eight doors for every floor.
 */
export const FLOORS = [
  { id: 1, name: '第一層·人遁', doors: [1, 3, 5, 7], rightDoor: 3, guards: [1013] },
  { id: 2, name: '第二層·地遁', doors: [1, 2, 4, 5, 6, 8], rightDoor: 2, guards: [1012] },
  { id: 3, name: '第三層·天遁', doors: [1, 2, 3, 4, 5, 6, 7, 8], rightDoor: 8, guards: [1009] },
].map((floor) => ({
  ...floor,
  level: 40 + 3 * floor.id,
  award: awards([131003, 3 * floor.id], [131004, 2 * floor.id]),
}));

/**
 * These ids are keys of `award_package`. The rows of `dup_gossip_award` are numbered from 1 and
 * point to the packages through `tid`, so the first row refers to 13201.
 */
const GOSSIP_RANKS = [
  { id: 13_201, rank: '第1名', awardList: awards([100001, 500], [131003, 20], [131004, 20], [SILVER, 300_000]) },
  { id: 13_202, rank: '第2-3名', awardList: awards([100001, 300], [131003, 12], [131004, 12]) },
  { id: 13_203, rank: '第4-10名', awardList: awards([100001, 100], [131003, 6]) },
];

// The emergencies: each stage follows the one before it.
export const EMERGENCIES = [
  { type: 1, title: '山賊來襲', names: ['山賊探子', '山賊頭目', '山寨大王'], guards: [1005, 1014, 1011], loot: SILVER },
  { type: 2, title: '糧道告急', names: ['劫糧遊騎', '伏兵校尉', '敵軍先鋒'], guards: [1017, 1016, 1008], loot: FOOD },
  { type: 3, title: '邊關烽火', names: ['犯境斥候', '攻城力士', '塞外單于'], guards: [1013, 1004, 1011], loot: SOULS },
].map(({ type, title, names, guards, loot }) => ({
  type,
  title,
  stages: names.map((name, index) => ({
    id: 100 * type + index + 1,
    name,
    level: 40 + 5 * index,
    guards: [guards[index]],
    award: awards([loot, (loot === SOULS ? 50 : 8000) * (index + 1)], [110002, index + 1], [130004, 2]),
  })),
}));

/**
 * Derives the tables from the lists above, so that ids and awards are changed there and not here.
 * `dup_sudden` is an array: type 1 lies at index 0, with its stages keyed by id inside. `pra_id`
 * looks backwards where `next_id` looks ahead: stage 102 names 101, and stage 101 gets 0 because
 * there is nothing at index -1.
 */
export const sideTables = {
  dup_competition: Object.fromEntries(RIVALS.map((tid) => [tid, { dup_list: ladderOf(tasksOf(tid)) }])),
  dup_military: byId(MILITARY_STAGES, ({ chapter, sort, name, score, award }) => ({
    chapter,
    sort,
    name,
    score,
    show_drop: award,
  })),
  dup_military_award: {
    1: { rank: '第1名', awards: awards([DREAM, 3000], [100001, 500], [131005, 30]) },
    2: { rank: '第2-3名', awards: awards([DREAM, 2000], [100001, 300], [131005, 20]) },
    3: { rank: '第4-10名', awards: awards([DREAM, 1200], [131005, 10]) },
    4: { rank: '第11-50名', awards: awards([DREAM, 600]) },
  },
  dup_gossip: byId(FLOORS, ({ name, award }) => ({
    page_name: name,
    first_award: award,
    dup_list: Object.fromEntries(DOOR_NAMES.map((door, index) => [index + 1, { name: door }])),
  })),
  dup_gossip_award: Object.fromEntries(GOSSIP_RANKS.map(({ id, rank }, index) => [index + 1, { rank, tid: id }])),
  award_package: byId(GOSSIP_RANKS, ({ awardList }) => ({ awardList })),
  dup_sudden: EMERGENCIES.map(({ stages }) =>
    byId(stages, ({ name, guards, award }, index) => ({
      name,
      sort: index + 1,
      pra_id: stages[index - 1]?.id ?? 0,
      dup_guard: guards,
      battle_scene: 1,
      show_drop: award,
    })),
  ),
  dup_sudden_type: Object.fromEntries(EMERGENCIES.map(({ type }) => [type, { evetnType: type }])),
};
