/*
 * Lists what each offer costs and what it hands out, as constants that are worked out once on
 * load. The privilege cards name their award by a package id that has to exist in the package
 * table, while gifts, pay tiers and the totem carry their awards directly. Small helpers write the
 * cards' perk lines as HTML.
 */
import { PRIVILEGE_TYPE } from '#protocol';
import { awards } from '../../awards';

// What the offers cost and hold. Prices and pay sums are hundredths; what a payment gives unasked is money only.

const GOLD = 100001;
const SILVER = 100002;
const FOOD = 100003;

/** The second award rows of the two cards with a claim. */
export const MASTER_GIFT = 25211;
export const MONTHCARD_GIFT = 25212;

/**
 * Packages 25201 to 25205 each belong to one card below. The cards hold the id as a plain number,
 * so the compiler does not notice one that has no package.
 */
export const offerPackages: Record<number, { awardList: ReturnType<typeof awards> }> = {
  25201: { awardList: awards([GOLD, 980], [133013, 1], [133007, 10], [136013, 20], [110003, 20], [130004, 50]) },
  25202: { awardList: awards([133007, 3], [110003, 5], [200002, 2]) },
  25203: { awardList: awards([GOLD, 680], [SILVER, 500_000], [FOOD, 50_000]) },
  25204: { awardList: awards([GOLD, 300], [100030, 2000]) },
  25205: { awardList: awards([GOLD, 300], [100034, 20], [FOOD, 30_000]) },
  [MASTER_GIFT]: { awardList: awards([136014, 10], [131002, 2], [100009, 500]) },
  [MONTHCARD_GIFT]: { awardList: awards([112002, 2], [SILVER, 300_000]) },
};

/**
 * The break goes between the lines only, so two perks give one break and none at the end.
 */
const perks = (...lines: string[]) => lines.map((perk) => `<font color="#f0c765">◆</font> ${perk}`).join('<br>');
/**
 * The result is markup, made to be put inside a perk line.
 */
const gain = (words: string) => `<font color="#05df38">${words}</font>`;
/**
 * Every card shares the level, the city and the 30 days; only name, price, package and perk text
 * differ. Without a perk text, `dex` is empty.
 */
const card = (name: string, target: number, awardId: number, dex = '') => ({
  name,
  lv: 1,
  city: 0,
  target,
  awards: awardId,
  day: 30,
  dex,
});

export const privilegeRows: Record<number, ReturnType<typeof card>> = {
  [PRIVILEGE_TYPE.MASTER]: card('名將特權', 9800, 25201),
  [PRIVILEGE_TYPE.MONTHCARD]: card('月卡特權', 3000, 25202),
  [PRIVILEGE_TYPE.PLAYER]: card(
    '主公特權',
    6800,
    25203,
    perks(`獎勵中的主公經驗${gain('加倍')}`, `主公頭像顯示${gain('特權標記')}`),
  ),
  [PRIVILEGE_TYPE.XIULIAN]: card('修煉特權', 3000, 25204, perks(`武將閉關修煉享有${gain('特權加成')}`)),
  [PRIVILEGE_TYPE.DNF]: card(
    '地宮特權',
    3000,
    25205,
    perks(`解鎖地宮${gain('一鍵掃蕩')}`, `探索地宮享有${gain('糧草優惠')}`),
  ),
};

/**
 * Stands apart from the MONTHCARD row above, which pays out package 25202; changing one leaves the
 * other as it was.
 */
export const MONTH_CARD = {
  firstAward: awards([GOLD, 300], [SILVER, 200_000]),
  dailyAward: awards([GOLD, 100], [110002, 3]),
};

/** A gift's id is also its level; `hours` count from the first login. */
export const DIRECT_GIFTS = [
  { id: 10, price: 600, hours: 6, award: awards([GOLD, 120], [133007, 2], [110002, 10]) },
  { id: 30, price: 3000, hours: 36, award: awards([GOLD, 600], [133007, 5], [130004, 30], [200002, 2]) },
  { id: 50, price: 9800, hours: 72, award: awards([GOLD, 1960], [133013, 1], [136013, 20], [200102, 1]) },
];

/** Each offer pays out one award a day. */
export const DOUBLE_FIRST_PAY = [
  {
    id: 1,
    target: 600,
    days: [awards([154001, 1], [GOLD, 188]), awards([133007, 2], [SILVER, 88_000]), awards([112002, 2], [GOLD, 288])],
  },
  {
    id: 2,
    target: 9800,
    days: [awards([155002, 1], [GOLD, 888]), awards([160002, 1], [110003, 10]), awards([156001, 1], [133013, 1])],
  },
];

/** The id of a tier is its target in whole units. */
export const FIRST_PAY_TIERS = [
  { id: 6, generalId: 1003, award: awards([211003, 1], [GOLD, 100], [110002, 10], [SILVER, 100_000]) },
  { id: 30, generalId: 1006, award: awards([211006, 1], [GOLD, 300], [130004, 20], [155003, 1]) },
  { id: 98, generalId: 1001, award: awards([211001, 1], [GOLD, 980], [133013, 1], [160003, 1]) },
];

export const DAILY_FIRST_PAY = awards([GOLD, 60], [133007, 1], [110003, 2], [200002, 1], [SILVER, 50_000]);

/**
 * Here the ids merely number the tiers, unlike those of the first payment. The targets rise from
 * 600, which is 6 whole units, to 32,800, which is 328.
 */
export const DAILY_PAY_TIERS = [
  { id: 1, target: 600, award: awards([110002, 5], [SILVER, 60_000]) },
  { id: 2, target: 3000, award: awards([133007, 2], [130004, 10], [SILVER, 150_000]) },
  { id: 3, target: 9800, award: awards([133007, 5], [200101, 1], [131001, 2]) },
  { id: 4, target: 32_800, award: awards([133013, 1], [136014, 10], [131002, 1], [200102, 1]) },
];

/**
 * The totem's pay button divides this by 100 and paints ¥30, so the picture follows the price.
 */
export const TOTEM_PRICE = 3000;
/**
 * The totem's poster has the 300 written into its caption, which has to be changed by hand along
 * with this.
 */
export const TOTEM_AWARD = awards([GOLD, 300]);
