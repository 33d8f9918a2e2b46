/*
 * Builds the reward tables for signing in, level gifts, achievements and gift codes out of short
 * lists, once, when the module loads. Row ids and package ids are counted from list positions, so
 * the order of a list is part of the data. The achievement helpers turn a kind and an amount into
 * a full row, and the region rows take their amount and place name from the campaign's own table.
 */
import { AchievementConst } from '#protocol';
import type { Amount } from '../../../game/inventory';
import { type AwardPair, awards } from '../../awards';
import { regionRows } from '../../city/scenes/campaign';

const [GOLD, SILVER, FOOD] = [100001, 100002, 100003];
/**
 * The names take the numbers by position, so a name and its number have to be added, moved or
 * removed together.
 */
const [WINE, OLD_WINE, ROYAL_WINE, FEATS, IRON, TALLY, SUMMONS, GOLD_SUMMONS] = [
  110001, 110002, 110003, 112001, 130001, 130004, 133007, 133013,
];

/** The first week; each later one gives once more of it. `vip` doubles the day. */
const WEEK = [
  { tid: SILVER, num: 10_000, vip: 3 },
  { tid: WINE, num: 5, vip: 0 },
  { tid: GOLD, num: 30, vip: 12 },
  { tid: FOOD, num: 3000, vip: 0 },
  { tid: IRON, num: 10, vip: 0 },
  { tid: FEATS, num: 2, vip: 3 },
  { tid: SUMMONS, num: 1, vip: 12 },
];

/** The table `sign_in`, by day. */
export const signInRows = Object.fromEntries(
  [1, 2, 3, 4].flatMap((week) =>
    WEEK.map((day, index) => [(week - 1) * WEEK.length + index + 1, { ...day, num: day.num * week }]),
  ),
);

/** The table `sign_in_award`, by the number of signed days. */
export const signInAwardRows: Record<number, { award: Amount[] }> = {
  3: { award: awards([GOLD, 50], [SILVER, 20_000]) },
  7: { award: awards([GOLD, 100], [OLD_WINE, 5]) },
  14: { award: awards([GOLD, 200], [SUMMONS, 3]) },
  21: { award: awards([GOLD, 300], [ROYAL_WINE, 3], [TALLY, 10]) },
  28: { award: awards([GOLD, 500], [GOLD_SUMMONS, 1], [TALLY, 20]) },
};

const GIFT_LEVELS = [10, 20, 30, 45, 70, 100];
const FIRST_PACKAGE = 25401;

/**
 * Ids start at 1: level 70, at index 4, becomes row 5 with package 25405. A level put into the
 * middle of the list shifts the ids and packages of those after it.
 */
export const levelGiftRows = Object.fromEntries(
  GIFT_LEVELS.map((lv, index) => [index + 1, { lv, reward: FIRST_PACKAGE + index }]),
);

/**
 * Runs over the same list as the rows above, so every reward id there has its package here. Level
 * 45, at index 3, gives package 25404 with 225 GOLD, 90,000 SILVER, 6 ROYAL_WINE and 3 SUMMONS.
 */
export const levelGiftPackages = Object.fromEntries(
  GIFT_LEVELS.map((lv, index) => {
    const extra: AwardPair[] = lv >= 45 ? [[SUMMONS, index]] : [];
    const awardList = awards(
      [GOLD, 5 * lv],
      [SILVER, 2000 * lv],
      [lv < 45 ? OLD_WINE : ROYAL_WINE, 3 + index],
      ...extra,
    );
    return [FIRST_PACKAGE + index, { awardList }];
  }),
);

/** The column `achievement`: what the server counts. */
export const ACHIEVEMENT_KINDS = {
  cityMap: AchievementConst.ACHIEVEMENT_TYPE_CITYMAP,
  level: 2,
  generals: 3,
  fights: 4,
  taxes: 5,
  signIns: 6,
} as const;

type Kind = keyof typeof ACHIEVEMENT_KINDS;

/**
 * The Record type makes the compiler ask for a name as soon as a kind is added.
 */
const KIND_NAMES: Record<Kind, string> = {
  cityMap: '平定',
  level: '等級',
  generals: '武將',
  fights: '戰鬥',
  taxes: '徵收',
  signIns: '簽到',
};

function achievement(kind: Kind, amount: number, name: string, des: string, ...entries: AwardPair[]) {
  const isWar = kind === 'cityMap' || kind === 'fights';
  const category = isWar ? { type: 1, type_name: '征戰' } : { type: 2, type_name: '成長' };
  const subCategory = { type2: ACHIEVEMENT_KINDS[kind], type2_name: KIND_NAMES[kind] };
  const row = { name, des, amount, award: awards(...entries), achievement: ACHIEVEMENT_KINDS[kind] };
  // The cast lets a region put its id into the list; a bare empty array would be typed as one that
  // holds nothing.
  return { ...category, ...subCategory, ...row, target_id: [] as number[] };
}

function region(id: number, name: string, ...entries: AwardPair[]) {
  // An id without a region throws here, while the module loads.
  const { name: place, cityList } = regionRows[id];
  // The amount is the region's number of cities, so it follows the campaign. The target has to
  // come after the spread to replace the empty list.
  return { ...achievement('cityMap', cityList.length, name, `攻克${place}的所有城池`, ...entries), target_id: [id] };
}

/**
 * In rows 1 to 6 the description repeats the amount as text, so the two have to be changed
 * together.
 */
export const achievementRows: Record<number, ReturnType<typeof achievement>> = {
  1: achievement('level', 20, '嶄露頭角', '主公達到20級', [GOLD, 50], [SILVER, 20_000]),
  2: achievement('level', 100, '威震四海', '主公達到100級', [GOLD, 1000], [GOLD_SUMMONS, 1]),
  3: achievement('generals', 5, '帳下有人', '同時擁有5名武將', [SUMMONS, 2]),
  4: achievement('fights', 10, '連戰連捷', '累計贏得10場戰鬥', [GOLD, 100], [OLD_WINE, 5]),
  5: achievement('taxes', 5, '府庫充盈', '累計徵收5次', [SILVER, 50_000], [FOOD, 10_000]),
  6: achievement('signIns', 7, '勤政不輟', '累計簽到7天', [GOLD, 100]),
  7: region(1, '初定青原', [GOLD, 100], [IRON, 20]),
  8: region(4, '一統朔雪', [GOLD, 500], [ROYAL_WINE, 5]),
};

/** Only the server knows them. */
export const giftCodes = new Map([['WELCOME1', awards([GOLD, 88], [SILVER, 8888], [WINE, 8])]]);
