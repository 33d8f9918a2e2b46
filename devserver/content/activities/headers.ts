import { at, digits, type EmblemName, each, emblem, form, type Material, poly, thin } from '../art';
import { button, plate, sheet, title } from '../art/painters';
import type { Painter, PictureRow } from '../types';
import { scene, tableTop } from '../welfare/offers/poster';

export interface Header {
  words: string;
  tint: Material;
  /** Laid out in a row. */
  things: readonly EmblemName[];
}

/** The top of a hub's page, 882 x 208: the words, things that a strip of targets may cover, and a ground for two lines. */
const header =
  ({ words, tint, things }: Header): Painter =>
  (w, h) =>
    scene(w, h, { tint, sun: [w / 2, 96], seed: words.length + things.length }) +
    thin(0.8, () => each(things, (name, i) => at(w / 2 + (i - things.length / 2) * 104 + 10, 50, emblem(name), 0.84))) +
    digits(w / 2, 28, words, { size: 34, align: 'middle', spacing: 3 }) +
    tableTop(20, 134, w - 40, 66);

/** By the name of the file: `image/activity/totalPayBg.jpg`. */
export const headerPictures = (headers: Record<string, Header>): PictureRow[] =>
  Object.entries(headers).map(([name, it]) => [`image/activity/${name}.jpg`, 882, 208, header(it)]);

/** The row of the title picture of a hub's window, in the sheet `activitySkin`. */
export const hubTitle = (name: string, words: string): PictureRow => [name, 191, 64, title(words)];

/** Its point touches the bar below. */
const targetBadge: Painter = (w) =>
  form(
    poly([
      [w / 2 - 12, 40],
      [w / 2 + 12, 40],
      [w / 2, 60],
    ]),
    'bronze',
    { shade: 3 },
  ) + plate('russet')(w, 48);

export const hubPictures: PictureRow[] = [
  ...headerPictures({
    totalPayBg: { words: '累計儲值 好禮相贈', tint: 'vermilion', things: ['ingot', 'chest', 'gem', 'chest', 'ingot'] },
    totalConsumeBg: { words: '累計消費 豪禮回饋', tint: 'plum', things: ['coin', 'pouch', 'vase', 'pouch', 'coin'] },
    dailyPayBg: { words: '每日儲值 領取好禮', tint: 'jade', things: ['ingot', 'pouch', 'chest', 'pouch', 'ingot'] },
    headBg_nationalDay: {
      words: '普天同慶 國慶獻禮',
      tint: 'vermilion',
      things: ['lantern', 'drum', 'flag', 'drum', 'lantern'],
    },
    headBg_doubleTwelve: {
      words: '雙十二 年終大回饋',
      tint: 'plum',
      things: ['lantern', 'pouch', 'chest', 'pouch', 'lantern'],
    },
  }),
  ...sheet('activitySkin', [
    hubTitle('title_1', '精彩活動'),
    hubTitle('title_2', '國慶盛典'),
    hubTitle('title_3', '雙十二慶典'),
    ['bg_3', 108, 62, targetBadge],
    ['btn_recharge', 130, 61, button('primary', '儲值')],
  ]),
];
