/*
 * Lays out the hero dungeon twice over the same eight places, first easy and then hard, and
 * derives the stage, chapter and star prize tables from it. The position in the flat stage list
 * carries the meaning: chapter, sort, package and successor follow from it. Reordering the places
 * or difficulties therefore moves ids and chapters together.
 */
import { amounts } from '../../awards';
import { MATERIAL } from '../../generals/rows';
import { experienceAt, tidsOf } from './stageRows';

export const [EASY, HARD] = [1, 2];
/** From an easy stage to its hard twin. */
export const TWIN_DISTANCE = 399;
const FOOD = 100003;
const TWO_STARS = [{ key: 1 }, { key: 2, value: 1 }];

/**
 * A chapter's number is its position here plus one. The easy chapters must come before the hard
 * ones, since the stages count through both in that order.
 */
const CHAPTERS = [
  { name: '草莽初起', type: EASY, enter_lv: 30 },
  { name: '烽火連城', type: EASY, enter_lv: 50 },
  { name: '草莽初起·險', type: HARD, enter_lv: 45 },
  { name: '烽火連城·險', type: HARD, enter_lv: 65 },
];
const PER_CHAPTER = 4;
const PLACES: [name: string, guard: number, gear: number][] = [
  ['野豬林', 1005, 151001],
  ['黑風寨', 1064, 152004],
  ['斷雲渡', 1013, 153002],
  ['落馬坡', 1016, 153003],
  ['望北臺', 1017, 154001],
  ['鐵門關', 1011, 154004],
  ['焚糧道', 1014, 155002],
  ['孤星城', 1008, 155003],
];

export const HERO_STAGES = [EASY, HARD].flatMap((type) =>
  PLACES.map(([name, guard, gear], index) => {
    // Counts through both difficulties, 0 to 15. The sixth place when hard has index 5 and place
    // 13, hence chapter 4, level 65, package 13513 and id 101 + 5 + 399 = 505.
    const place = index + (type === HARD ? PLACES.length : 0);
    const chapter = Math.floor(place / PER_CHAPTER) + 1;
    return {
      id: 101 + index + (type === HARD ? TWIN_DISTANCE : 0),
      type,
      name,
      chapter,
      level: CHAPTERS[chapter - 1].enter_lv,
      food: 100 * type,
      guards: [guard],
      award: amounts({ 130001: 2 * type, [MATERIAL.silver]: 2000 * type }),
      firstAward: amounts(type === HARD ? { [gear]: 1, [MATERIAL.gold]: 30 } : { [gear]: 1 }),
      packageId: 13500 + place,
      conditions: TWO_STARS.length,
      ...experienceAt(index + 1),
    };
  }),
);

/**
 * The chain runs on across chapters, from 104 to 105, but ends with 0 after the eighth place, so
 * the last easy stage does not lead into the hard ones.
 */
export const heroRows = Object.fromEntries(
  HERO_STAGES.map(({ id, name, chapter, food, guards, award, packageId }, place) => [
    id,
    {
      name,
      chapter,
      sort: (place % PER_CHAPTER) + 1,
      next_id: (place + 1) % PLACES.length ? id + 1 : 0,
      cost_id: FOOD,
      cost_num: food,
      dup_guard: guards,
      battle_scene: 1,
      first_pass: packageId,
      show_award: tidsOf(award),
      star_limit: TWO_STARS,
    },
  ]),
);

export const heroChapterRows = Object.fromEntries(CHAPTERS.map((chapter, index) => [index + 1, chapter]));

const STAR_PRIZES = [MATERIAL.step, MATERIAL.breakThrough, MATERIAL.pill];

/**
 * The last threshold is the full count of one difficulty: eight places with two star conditions
 * each make 16. Ids are 10 to 12 for easy and 20 to 22 for hard.
 */
export const HERO_STAR_AWARDS = [EASY, HARD].flatMap((type) =>
  [2, 8, 16].map((star, index) => ({
    id: 10 * type + index,
    type,
    star,
    award: amounts({ [STAR_PRIZES[index]]: 5 * type }),
  })),
);

export const heroStarRows = Object.fromEntries(HERO_STAR_AWARDS.map(({ id, ...row }) => [id, row]));
