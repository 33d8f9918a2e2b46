import { MoneyType } from '#protocol';
import { pricedIn } from './goods';

/** The wire knows these by their items. A `nowPrice` or `limitNum` of 0 is none. */
export const undergroundGoods = pricedIn(MoneyType.GOLD_COIN, { nowPrice: 0, limitNum: 1 }, [
  [1, 136013, 5, 500, { nowPrice: 300 }],
  [2, 131001, 3, 180, { nowPrice: 144, limitNum: 2 }],
  [3, 100034, 5, 50, { limitNum: 3 }],
  [4, 130002, 2, 40, { limitNum: 5 }],
]);
