import { at, clip, each, form, line, MAT, type Material, rect } from '../art';
import { sheet } from '../art/painters';
import type { FeatureContent, Painter, PictureRow } from '../types';
import { headline, herald, scene, tableTop, treasure } from '../welfare/offers/poster';

interface Front {
  words: string;
  promise: string;
  tint: Material;
  /** The name of the general who stands in the left column. */
  general: string;
  /** Treasure lies at his feet; else there is room for a button. */
  hasTreasure: boolean;
}

const COLUMN = 308;

/** Behind a shop's window: who invites to it on the left, and a calm ground for the goods. */
const front =
  ({ words, promise, tint, general, hasTreasure }: Front): Painter =>
  (w, h) =>
    scene(w, h, { tint, sun: [COLUMN / 2, 250], seed: words.length + general.length }) +
    clip(rect(8, 0, COLUMN, h), herald(general, COLUMN / 2, 168, 1.8, h - 92)) +
    (hasTreasure ? at(COLUMN / 2, h - 96, treasure(), 0.66) : '') +
    at(COLUMN / 2 + 4, 56, headline(words, promise, 50)) +
    tableTop(16, h - 92, COLUMN - 20, 78) +
    tableTop(COLUMN + 4, 8, w - COLUMN - 16, h - 16);

const FRONTS: Record<string, Front> = {
  payShopBg: { words: '限購商店', promise: '積分換好禮', tint: 'vermilion', general: '顧長纓', hasTreasure: false },
  royalPalaceShopBg: { words: '皇宮寶庫', promise: '御賜珍品', tint: 'plum', general: '靖安王', hasTreasure: true },
  scoreShopBg: { words: '積分商城', promise: '好貨上架', tint: 'jade', general: '昭儀', hasTreasure: true },
};

/** A bar from which cards hang. */
const rail: Painter = (w) =>
  form(rect(2, 2, w - 4, 12, 4), 'wood', { shade: 4 }) +
  each([10, w - 22], (x) => form(rect(x, 0, 12, 16, 3), 'bronze', { shade: 3, edge: 1.4 }));

const hook: Painter = (w, h) =>
  line(`M${w / 2},${h - 3}V10A6,6 0 1 0 ${w / 2 - 7},6`, MAT.bronze.line, 7) +
  line(`M${w / 2},${h - 3}V10A6,6 0 1 0 ${w / 2 - 7},6`, MAT.gold.body, 3.4);

/** The shops that take an activity's score. */
export const payShops: FeatureContent = {
  pictures: [
    ...Object.entries(FRONTS).map(([name, it]): PictureRow => [`image/store/bg_${name}.png`, 1141, 612, front(it)]),
    ...sheet('mallSkin', [
      ['tiao', 813, 17, rail],
      ['gou', 28, 30, hook],
    ]),
  ],
  tables: {
    language: {
      1154: '活動期間儲值即可獲得商店積分，積分在活動結束後清零。',
      1155: '剩餘時間：{0}',
      1156: '活動已結束',
      1157: '我的積分：{0}',
      1158: '{0}積分',
      1159: '還可購買{0}次',
      101077: '積分不足',
      101153: '點數不足',
    },
  },
};
