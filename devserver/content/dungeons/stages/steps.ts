/*
 * Defines the fifteen step stages, their ranking prizes and the elite bosses that passing certain
 * steps unlocks. Step stages are numbered from 1 through `stepId`, and the elite list uses the
 * same function, so an unlocking id matches a step's id. Stage lists hold levels and awards; the
 * row tables are derived from them by position.
 */
import { amounts } from '../../awards';
import { MATERIAL } from '../../generals/rows';
import { experienceAt, nameOf, THREE_STARS, tidsOf } from './stageRows';

const POINTS = 100026;
const PER_CHAPTER = 5;
const GUARDS = [1005, 1011, 1013, 1016, 1017, 1046, 1064, 1012, 1014, 1006, 1009, 1015, 1008, 1004, 1001];

/**
 * Takes the number counted from 1, not the array index: step 1 is 1401 and step 15 is 1415.
 */
const stepId = (sort: number) => 1400 + sort;

/** The screen asks no level of the player; `guardLevel` is that of the defenders. */
export const STEP_STAGES = GUARDS.map((guard, index) => ({
  id: stepId(index + 1),
  level: 0,
  guardLevel: 30 + 3 * index,
  guards: [guard],
  award: amounts({ [POINTS]: 20 + 5 * index, [MATERIAL.silver]: 3000 }),
  // Enough for a first break-through, which the guide asks for.
  firstAward: amounts({ [MATERIAL.breakThrough]: 3 }),
  packageId: 13600 + index,
  ...experienceAt(index + 1),
}));

/**
 * Past the end `at` yields undefined, so step 15 gets a `next_id` of 0. `step_lvl` and
 * `step_limit` equal the number of steps before this one: 0 for the first, 14 for the last.
 */
export const stepStageRows = Object.fromEntries(
  STEP_STAGES.map(({ id, guards, award, packageId }, index) => [
    id,
    {
      chapter: Math.floor(index / PER_CHAPTER) + 1,
      next_id: STEP_STAGES.at(index + 1)?.id ?? 0,
      name: `第${index + 1}關·${nameOf(guards[0])}`,
      sort: index + 1,
      stage: index + 1,
      step_lvl: index,
      step_limit: index,
      dup_guard: guards,
      battle_scene: 1,
      first_pass: packageId,
      show_award: tidsOf(award),
    },
  ]),
);

/**
 * The ranges must join without gap or overlap. The points also set the break-through count, 300
 * giving 3, so they should stay multiples of 100 to keep it whole.
 */
export const stepRankRows = Object.fromEntries(
  [
    [1, 1, 300],
    [2, 3, 200],
    [4, 10, 100],
  ].map(([min_rank, max_rank, points], index) => [
    index + 1,
    {
      rank_msg: min_rank === max_rank ? `第${min_rank}名` : `第${min_rank}-${max_rank}名`,
      min_rank,
      max_rank,
      award: amounts({ [POINTS]: points, [MATERIAL.breakThrough]: points / 100 }),
    },
  ]),
);

/** The elite dungeon has no fights before this stage is passed. */
export const ELITE_GATE = stepId(10);

/**
 * The second number is a step's sort, not its id, and must lie within 1 to 15 to name a real step.
 * Two bosses may share one, as both at 15 wait for step 1415.
 */
const BOSSES: [tid: number, unlockingSort: number][] = [
  [1005, 10],
  [1011, 10],
  [1014, 11],
  [1006, 12],
  [1015, 13],
  [1008, 14],
  [1004, 15],
  [1001, 15],
];

/**
 * Experience starts at the fifth place, so the first boss gives 500 to the player and 1000 to the
 * generals. Guard levels run from 55 to 83.
 */
export const ELITE_STAGES = BOSSES.map(([boss, sort], index) => ({
  id: 1801 + index,
  level: 0,
  guardLevel: 55 + 4 * index,
  unlock: stepId(sort),
  guards: [boss],
  award: amounts({ [POINTS]: 60 + 10 * index, [MATERIAL.breakThrough]: 1 }),
  firstAward: amounts({ [MATERIAL.gold]: 50, [MATERIAL.step]: 4, [MATERIAL.quality]: 1 }),
  conditions: THREE_STARS.length,
  ...experienceAt(index + 5),
}));

/**
 * Here `show_award` holds the first win's amounts and `show_drop` the regular award, whereas the
 * step rows put only the regular award's tids in `show_award`.
 */
export const eliteRows = Object.fromEntries(
  ELITE_STAGES.map(({ id, unlock, guards: [boss], award, firstAward }, index) => [
    id,
    {
      sort: index + 1,
      name: nameOf(boss),
      show_award: firstAward,
      show_drop: award,
      unlock,
      pic: boss,
      head: boss,
      star_limit: THREE_STARS,
    },
  ]),
);
