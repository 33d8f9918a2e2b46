/*
 * Builds a ladder of six dungeon stages for each listed general, then derives the table rows from
 * that one list, so ids, guards and awards agree between the two. A second table holds the tales,
 * keyed by the general's tid. The row builder relies on the flat list keeping a general's six
 * stages together and in level order.
 */
import { amounts } from '../../awards';
import { MATERIAL } from '../../generals/rows';
import { debrisTid } from '../../items/debris';
import { experienceAt, THREE_STARS, tidsOf } from './stageRows';

/** The guide leads to his dungeon, so it is open to everybody. */
export const GUIDED_GENERAL = 1010;

/**
 * The position sets the ids: the third entry gets stages 9021 to 9026 and packages 13420 to 13425,
 * so a new entry belongs at the end.
 */
const TALES: [tid: number, tale: string][] = [
  [GUIDED_GENERAL, '深宮藏劍十載，一朝披甲，江東水師盡聽號令。'],
  [1001, '少年請纓出塞，百戰歸來，長槍所指無人能當。'],
  [1002, '一卷殘書，半硯冷墨，帳中定下千里勝負。'],
  [1003, '雪夜孤舟渡江，一把火燒盡十里連營。'],
  [1008, '無人見過他的真容，見過的都沒能回來。'],
  [1015, '年過七旬再掛帥印，滿門兒郎隨她出征。'],
];
const PER_CHAPTER = 3;
/** Of a general's six stages; the first two are open with the guide. */
const LEVELS = [30, 30, 40, 50, 60, 100];
/**
 * One fewer than the levels: at index 5 `at` finds nothing, and the general himself guards his
 * last stage.
 */
const GUARDS = [1005, 1011, 1013, 1016, 1017];

export const GENERAL_STAGES = TALES.flatMap(([generalTid], row) =>
  LEVELS.map((level, index) => ({
    id: 9001 + 10 * row + index,
    generalTid,
    level,
    guards: [GUARDS.at(index) ?? generalTid],
    award: amounts({ [debrisTid(generalTid)]: 1, [MATERIAL.trainingCard]: 1 + index }),
    firstAward: amounts({ [MATERIAL.gold]: 20 }),
    packageId: 13400 + 10 * row + index,
    conditions: THREE_STARS.length,
    ...experienceAt(index + 1),
  })),
);

export const generalRows = Object.fromEntries(
  GENERAL_STAGES.map(({ id, generalTid, level, guards, award, packageId }, at) => {
    // Position 8 in the flat list gives index 2: sort 3 of chapter 1. Index 5 ends the chain with
    // a `next_id` of 0.
    const index = at % LEVELS.length;
    const row = {
      next_id: index + 1 < LEVELS.length ? id + 1 : 0,
      sort: (index % PER_CHAPTER) + 1,
      chapter: Math.floor(index / PER_CHAPTER) + 1,
      general_id: generalTid,
      enter_lv: level,
      battle_scene: 1,
      dup_guard: guards,
      show_award: tidsOf(award),
      star_limit: THREE_STARS,
      first_pass: packageId,
    };
    return [id, row];
  }),
);

export const generalTaleRows = Object.fromEntries(TALES.map(([tid, des]) => [tid, { des }]));
