/*
 * Lists the guild shop's goods by the currency they are paid in. A row states only what differs
 * from USUAL, so the second one keeps a dayCount of 5.
 */
import { MoneyType } from '#protocol';
import { type Listed, pricedIn } from '../economy/goods';
import type { Table } from '../types';

/** `stepTowerLvl` is the guild level needed; a `dayCount` of 0 is no limit. */
const USUAL = { stepTowerLvl: 0, dayCount: 5, shopType: 1 };

const sold = (payType: number, ...rows: Listed<typeof USUAL>[]) => pricedIn(payType, USUAL, rows);

/**
 * The leading numbers run on across both currencies, which keeps them distinct in the joined list.
 */
export const guildGoods = [
  ...sold(
    MoneyType.GUILD_CONTRIBUTION,
    [1, 110001, 5, 50, { dayCount: 0 }],
    [2, 110011, 5, 50],
    [3, 130004, 2, 120, { dayCount: 3 }],
    [4, 130005, 1, 400, { dayCount: 1 }],
    [5, 131001, 1, 800, { stepTowerLvl: 2 }],
    [6, 131002, 1, 1500, { stepTowerLvl: 5 }],
  ),
  ...sold(MoneyType.GOLD_COIN, [7, 130001, 10, 30, { dayCount: 10 }]),
];

export const guildShopTexts: Table = {
  751: '購買次數在每日零點重置',
};
