import { MoneyType } from '#protocol';
import { type Listed, pricedIn } from './goods';

/** `stepTowerLvl` is the crusade chapter needed; 0 is no gate or limit. */
const USUAL = { stepTowerLvl: 0, dayCount: 20 };

/** A sub-tab holds the items of the quality above its number. */
const subTab = (shopType: number, ...rows: Listed<typeof USUAL>[]) =>
  pricedIn(MoneyType.GOLD_COIN, USUAL, rows).map((goods) => ({ ...goods, shopType }));

export const towerGoods = [
  ...subTab(1, [11, 130001, 5, 10], [12, 110001, 5, 10, { dayCount: 0 }], [13, 110011, 5, 10, { stepTowerLvl: 1 }]),
  ...subTab(2, [21, 130004, 2, 10, { dayCount: 0 }], [22, 131004, 1, 15], [23, 131005, 1, 10, { stepTowerLvl: 2 }]),
  ...subTab(3, [31, 130005, 1, 30], [32, 131003, 1, 30, { stepTowerLvl: 3 }]),
  ...subTab(4, [41, 131001, 1, 60, { dayCount: 5 }], [42, 131002, 1, 300, { dayCount: 1, stepTowerLvl: 5 }]),
];
