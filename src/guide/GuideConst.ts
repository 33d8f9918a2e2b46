/** The fixed numbers of the tutorial. A `MASTER_TID` is a general's template, and the id of the player's first copy. */
export const GuideConst = {
  /** The opening story and the scripted battle. */
  GUIDE_INDEX_0: 0,
  /** Story 1. */
  GUIDE_INDEX_1: 1,
  /** The first city attack. */
  GUIDE_INDEX_2: 2,
  /** The player chooses a name. */
  GUIDE_INDEX_3: 3,
  /** The bag, and composing a general. */
  GUIDE_INDEX_4: 4,
  /** The second city attack. */
  GUIDE_INDEX_5: 5,
  /** The tavern draw. */
  GUIDE_INDEX_6: 6,
  /** The third city attack, with a skill. */
  GUIDE_INDEX_7: 7,
  /** Levelling a general. */
  GUIDE_INDEX_8: 8,
  /** The fourth city attack. */
  GUIDE_INDEX_9: 9,
  /** Stepping a general up. */
  GUIDE_INDEX_10: 10,
  /** Strengthening equipment. */
  GUIDE_INDEX_11: 11,
  /** The fifth city attack. */
  GUIDE_INDEX_12: 12,
  /** The seven-day login award. */
  GUIDE_INDEX_13: 13,
  /** The first main-line task. */
  GUIDE_INDEX_14: 14,
  /** A city attack from the task tracker. */
  GUIDE_INDEX_15: 15,
  /** The task tracker after the expedition-slot show. */
  GUIDE_INDEX_16: 16,
  /** The last city attack; until it is done the game starts on the city map. */
  GUIDE_INDEX_17: 17,
  /** The end of the opening tutorial. */
  GUIDE_INDEX_18: 18,
  /** The country-war tutorial. */
  GUIDE_INDEX_19: 19,
  /** The melee tutorial. */
  GUIDE_INDEX_20: 20,

  MASTER_TID_1: 1046,
  /** The general that most guides of the general panel select. */
  MASTER_TID_2: 1010,
  MASTER_TID_3: 1170,
  MASTER_TID_4: 1039,
  MASTER_TID_5: 1016,
  /** Levelled in step 9 and stepped up in step 10. */
  MASTER_TID_6: 1064,
  MASTER_TID_7: 1056,
  MASTER_TID_8: 1009,
  EQUIP_TID_1: 154001,
  /** The skill that step 7 has the player cast. */
  SKILL_ID_1: 2122,

  /** Up to this city the map and the task tracker lead the player to the next one. */
  CITY_MAX_ID: 315,
  /** The battle's speed button shows once this city is passed. */
  CITY_ID_SPEED: 104,
  /** The battle's auto-fight button shows once this city is passed. */
  CITY_ID_AUTO_FIGHT: 306,
  /** Below this city the end of a battle closes the mask. */
  CITY_ID_GO: 208,
  CITY_ID_HUAXIOGN_1: 203,
  CITY_ID_HUAXIOGN_2: 207,
  CITY_ID_HUAXIONG_EQUIP: 206,
  /** Its pre-fight panel plays a story first. */
  CITY_ID_GUANYU_1: 303,

  // The special guides.
  GUIDE_ZHAOYUN_UP: 10000,
  GUIDE_PRE_FIGHT: 10001,
  GUIDE_EXPE_THIRD_OPEN: 10002,
  GUIDE_HONOR_SHOP: 10003,
  GUIDE_HUAXIONG_STEP_1: 10004,
  GUIDE_HUAXIONG_STEP_2: 10005,
  GUIDE_ZHAOYUN_WEAPON: 10006,
  GUIDE_HUAXIONG_EQUIP: 10007,
  GUIDE_MACHAO_UP: 10008,
  GUIDE_EXPE_FOUR_OPEN: 10009,
  GUIDE_PRE_FIGHT_XIAHOUDUN: 10010,
} as const;

/** Which kind of mask is up. */
export enum GuideType {
  NoGuide,
  LockGuide,
  UnLockGuide,
}

type SubSteps<Names extends (number | string)[]> = Readonly<Record<`index_${Names[number]}`, number>>;

/** A guide's sub-steps, numbered in their order: a feature shows the one its counter equals, then adds one. */
function subSteps<const Names extends (number | string)[]>(...names: Names): SubSteps<Names> {
  return Object.fromEntries(names.map((name, value) => [`index_${name}`, value])) as SubSteps<Names>;
}

// Main steps; they count in `guideIndex`.
export const INDEX_2 = subSteps(0, 1, 2, 3, 4, 5, 6);
export const INDEX_4 = subSteps(0, 1, 2);
export const INDEX_5 = subSteps(0, 1, 2, 3, 4, 5);
export const INDEX_6 = subSteps(0, 1, 2, 3, 4);
export const INDEX_7 = subSteps(0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10);
export const INDEX_8 = subSteps(0, 1, 2, 3, 4);
export const INDEX_9 = subSteps(0, 1, 2, 3, 4, 5);
export const INDEX_10 = subSteps(0, 1, 2);
export const INDEX_11 = subSteps(0, 1, 2, 3, 4, 5, 6, 7, 8);
export const INDEX_12 = subSteps(0, 1, 2, 3, 4, 5, 6, 7, 8);
export const INDEX_13 = subSteps(0, 1);
export const INDEX_14 = subSteps(0);
export const INDEX_15 = subSteps(0, 1, 2, 3, 4);
export const INDEX_16 = subSteps(0);
export const INDEX_17 = subSteps(0, 1, '1_1', 2, 3, 4);

// Normal guides; they count in `guideIndex` too.
export const DUP_STEP_OPEN = subSteps(0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14);
export const DUP_CRUSADE_OPEN = subSteps(0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13);
export const DUP_GENERAL_OPEN = subSteps(0, 1, 2, 3, 4, 5);
export const DUP_DAN_OPEN = subSteps(0, 1, 2, 3);
export const DUP_EXP_OPEN = subSteps(0, 1, 2, 3);
export const DUP_MONEY_OPEN = subSteps(0, 1, 2, 3);
export const DUP_PASS_STRENG = subSteps(0, 1, 2, 3, 4);
export const DUP_EXPED_OPEN = subSteps(0, 1, '1_1', 2, 3);
export const DUP_HERO_OPEN = subSteps(0, 1, '1_1', 2, 3);
export const HORSE_STRENG = subSteps(0, 1, 2, 3, 4, 5, 6, 7);
/** Journeys and retreat: the story, the city gate, and all that follows it. */
export const OUTING_OPEN = subSteps(0, 1, 2);
export const ADVISER_OPEN = subSteps(0, 1, 2, 3);
export const ADVISER_FIGHT = subSteps(0, 1, 2, 3, 4);

// Special guides; they count in `specialIndex`.
export const PRE_FIGHT_OPEN = subSteps(0, 1, 2);
export const PRE_FIGHT_XIAHOUDUN = subSteps(0, 1, 2);
export const EXPE_THIRD_OPEN = subSteps(0, 1, 2);
export const HUAXIONG_STEP_1 = subSteps(0, 1, 2);
export const HUAXIONG_STEP_2 = subSteps(0, 1, 2);
export const HUAXIONG_EQUIP = subSteps(0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12);
export const ZHAOYUN_WEAPON = subSteps(0, 1, 2, 3);
export const INDEX_ZHAOYUN_UP = subSteps(0, 1, 2, 3, 4, 5, 6);
export const INDEX_MACHAO_UP = subSteps(0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14);
