import { MoneyType } from '#protocol';
import { type Listed, pricedIn, TAG } from './goods';

const USUAL = { state: 0, buyLimit: 1 };

const shelf = (...rows: Listed<typeof USUAL>[]) => pricedIn(MoneyType.SILVER_COIN, USUAL, rows);

/** The equipment mall shows one goods of each shelf. A new player can pay for any of the first: his guide buys it. */
export const equipShelves = [
  shelf([1, 130001, 5, 2000, { buyLimit: 3 }], [2, 151001, 1, 3000], [3, 152004, 1, 3000]),
  shelf([11, 153002, 1, 20_000], [12, 153003, 1, 20_000], [13, 254001, 10, 25_000, { state: TAG.cheap }]),
  shelf(
    [21, 154001, 1, 90_000, { state: TAG.hot }],
    [22, 154004, 1, 90_000],
    [23, 255002, 10, 120_000],
    [24, 155002, 1, 500_000, { state: TAG.rare }],
  ),
];
