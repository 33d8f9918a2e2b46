import { at, digits, type EmblemName, each, emblem, form, type Material, poly, rect, thin, UI, wash } from '../art';
import { button, plate, sheet, title } from '../art/painters';
import type { Painter, PictureRow } from '../types';
import { scene, tableTop } from '../welfare/offers/poster';

export interface Header {
  words: string;
  tint: Material;
  /** Laid out in a row. */
  things: readonly EmblemName[];
}

interface HeaderShape {
  height: number;
  /** From there on it is a calm ground for what the page shows. */
  ground: number;
  /** It has no frame at its sides, since the page's words begin there. */
  isOpen?: boolean;
  /** It ends without an edge, since rows begin on it at several heights. */
  fades?: boolean;
}

/** The top of a hub's page. */
const TOP: HeaderShape = { height: 208, ground: 134 };
/** Room for a line of words above rows that start early. */
const FOR_ROWS: HeaderShape = { height: 208, ground: 104, isOpen: true, fades: true };
const FRAME = 20;
/** Keeps the sun of a tall picture off the words. */
const SUN_REACH = 208;
const THINGS_Y = 50;

const FADE = [
  [0.1, UI.well, 0],
  [0.9, UI.well, 1],
] as const;

/** 882 wide: the words, things that a strip of targets may cover, and the ground. */
const header =
  ({ words, tint, things }: Header, { ground, isOpen, fades }: HeaderShape): Painter =>
  (w, h) => {
    const side = isOpen ? -FRAME : 0;
    const wide = w - 2 * side;
    const deep = fades ? h + FRAME : h;
    const sun = [wide / 2, 96, Math.min(h, SUN_REACH)] as const;
    const scale = (ground - THINGS_Y) / 100;
    const thing = (name: EmblemName, i: number) =>
      at(w / 2 + (i - things.length / 2) * 104 + 52 - 50 * scale, THINGS_Y, emblem(name), scale);
    return (
      at(side, 0, scene(wide, deep, { tint, sun, seed: words.length + things.length })) +
      thin(0.8, () => each(things, thing)) +
      digits(w / 2, 28, words, { size: 34, align: 'middle', spacing: 3 }) +
      tableTop(side + FRAME, ground, wide - 2 * FRAME, deep - ground - 8) +
      (fades ? wash(rect(0, ground, w, h - ground), FADE) : '')
    );
  };

/** By the name of the file: `image/activity/totalPayBg.jpg`. */
export const headerPictures = (headers: Record<string, Header>, shape = TOP): PictureRow[] =>
  Object.entries(headers).map(([name, it]) => [`image/activity/${name}.jpg`, 882, shape.height, header(it, shape)]);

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
  }),
  ...headerPictures(
    {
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
    },
    FOR_ROWS,
  ),
  ...sheet('activitySkin', [
    hubTitle('title_1', '精彩活動'),
    hubTitle('title_2', '國慶盛典'),
    hubTitle('title_3', '雙十二慶典'),
    ['bg_3', 108, 62, targetBadge],
    ['btn_recharge', 130, 61, button('primary', '儲值')],
  ]),
];
