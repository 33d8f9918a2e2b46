/*
 * Turns two short lists, of head frames and of titles, into table rows, into the items that unlock
 * them and into their pictures. All three take the id from the position in the list, counted from
 * 1, and so agree without storing it. Add new looks at the end, since inserting or reordering
 * would give existing ids another look.
 */
import type { Material, Quality } from '../art';
import * as paint from '../art/painters';
import { badged } from '../items/icons';
import type { Entry } from '../items/rows';
import type { PictureRow } from '../types';

/** `days` is how long one unlocking lasts, 0 for ever; only the server reads it. */
export interface AppearanceRow {
  /**
   * The number in the picture's file name. It is 0 for the plain entry, which gets no picture
   * here.
   */
  picture: number;
  name: string;
  dex: string;
  dex2: string;
  unlock: [tid: number, count: number];
  default_color: Quality;
  days: number;
}

/** By id, from 1. */
type Look = [name: string, Quality, Material, days: number, description: string];

const FRAMES: Look[] = [
  ['鎏金頭像框', 5, 'gold', 0, '鎏金為邊，威儀自顯。'],
  ['碧玉頭像框', 4, 'jade', 7, '溫潤如玉，君子之風。'],
  ['赤焰頭像框', 6, 'vermilion', 30, '烽火連天，所向披靡。'],
];
const TITLES: Look[] = [
  ['初出茅廬', 4, 'plum', 0, '初入亂世，鋒芒已露。'],
  ['運籌帷幄', 3, 'silk', 7, '帳中定計，決勝千里。'],
  ['威震四方', 6, 'vermilion', 30, '旌旗所指，莫不震服。'],
];
/** An entry is unlocked by the item this far above its id. */
const FRAME_ITEMS = 135010;
/**
 * Leaves room for ten frames: the tenth would be item 135020, and an eleventh would take 135021,
 * the id of the first title.
 */
const TITLE_ITEMS = 135020;

const lasting = (days: number) => (days ? `有效期${days}天` : '永久有效');

function rowsOf(noneName: string, looks: Look[], items: number): Record<number, AppearanceRow | undefined> {
  const none = { name: noneName, dex: '質樸無華，本色示人。', dex2: `${noneName}\n人人皆可使用` };
  const rows = looks.map(([name, default_color, , days, dex], index): AppearanceRow => {
    const id = index + 1;
    // For the second frame, index 1 gives id 2, picture 2 and item 135012, with a term of 7 days.
    return { picture: id, name, dex, dex2: `${name}\n${lasting(days)}`, unlock: [items + id, 1], default_color, days };
  });
  // The plain entry must go in at the front, because the keys below are array positions. It moves
  // each look from index to id, so three looks give the keys 0 to 3.
  rows.unshift({ ...none, picture: 0, unlock: [0, 0], default_color: 1, days: 0 });
  return Object.fromEntries(rows.entries());
}

export const frameRows = rowsOf('預設頭像框', FRAMES, FRAME_ITEMS);
export const titleRows = rowsOf('無稱號', TITLES, TITLE_ITEMS);

/** Entry 1 holds the head frames, entry 2 the titles. */
export const appearance = { 1: { attr: frameRows }, 2: { attr: titleRows } };

export const appearanceItems: Entry[] = [
  ...FRAMES.map(([name, quality, material, days], index): Entry => {
    // Items are numbered by the same index + 1 as in `rowsOf`, so both must walk the list in the
    // same order.
    const icon = badged(paint.inset(8, paint.headFrame(material)), paint.emblem('gem', material));
    return [FRAME_ITEMS + index + 1, name, quality, icon, `可激活${name}，${lasting(days)}。`, { uiCode: 104 }];
  }),
  ...TITLES.map(([name, quality, material, days], index): Entry => {
    const icon = paint.emblem('seal', material);
    return [TITLE_ITEMS + index + 1, name, quality, icon, `可激活稱號「${name}」，${lasting(days)}。`, { uiCode: 105 }];
  }),
];

export const appearancePictures: PictureRow[] = [
  ...FRAMES.map(
    ([, , material], index): PictureRow => [`image/headFrame/${index + 1}.png`, 110, 110, paint.headFrame(material)],
  ),
  ...TITLES.map(
    ([name, , material], index): PictureRow => [
      `image/title/${index + 1}.png`,
      176,
      46,
      paint.layered(paint.plate(material), paint.inset(9, paint.title(name))),
    ],
  ),
];
