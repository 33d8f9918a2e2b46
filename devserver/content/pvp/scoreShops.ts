import { MoneyType } from '#protocol';
import * as paint from '../art/painters';
import { pricedIn } from '../economy/goods';
import type { FeatureContent } from '../types';

/**
 * The arena page of the honour shop. `rankLimit` is the worst best rank that may buy; the first goods is for whoever
 * has just entered the ranking, and costs no more than his first win earns.
 */
export const HONOR_GOODS = pricedIn(MoneyType.HONOR, { rankLimit: 0 }, [
  [1, 110003, 10, 800, { rankLimit: 5001 }],
  [2, 133007, 2, 1200, { rankLimit: 1000 }],
  [3, 130007, 3, 1600, { rankLimit: 200 }],
  [4, 131002, 5, 60_000, { rankLimit: 120 }],
  [5, 133013, 1, 2400, { rankLimit: 50 }],
  [6, 154001, 1, 3600, { rankLimit: 10 }],
  [200, 130004, 20, 500],
]);

/** The score page of the contest's shop. `rankLimit` is the score that it takes. */
export const CONTEST_GOODS = pricedIn(MoneyType.WUDAO, { rankLimit: 0 }, [
  [1, 130004, 20, 300],
  [2, 131005, 10, 500, { rankLimit: 1100 }],
  [3, 133007, 3, 900, { rankLimit: 1300 }],
  [4, 130007, 5, 1600, { rankLimit: 1480 }],
  [5, 133013, 1, 2400, { rankLimit: 1500 }],
  [6, 154001, 1, 3600, { rankLimit: 1800 }],
]);

/** The shops of arena and martial contest. */
export const scoreShops: FeatureContent = {
  pictures: [paint.panelTitle('honorShop', '榮譽商店'), paint.panelTitle('biWuShop', '比武商店')],
  tables: { language: { 557: '名次達第{0}名解鎖', 987: '選一件寶物吧' } },
};
