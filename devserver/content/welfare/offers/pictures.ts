/*
 * Paints the windows, pages, banners and effects of the offers. A poster record holds the words
 * and the choice of figures, and one of three functions turns it into a painter for its format.
 * The lists at the end pair each painter with a path and a size, and the fixed positions inside
 * the painters are measured for exactly those sizes. Drawings are joined as strings, so what comes
 * later lies on top.
 */
import { PRIVILEGE_TYPE } from '#protocol';
import * as kit from '../../art';
import { at, type EmblemName, each, type Material } from '../../art';
import { button, card, panelTitle, roundKey, sheet, title } from '../../art/painters';
import type { ClipRow, Painter, PictureRow } from '../../types';
import { TOTEM_PRICE } from './goods';
import { headline, herald, scene, tableTop, totemPole, treasure } from './poster';

/**
 * What sets one sales picture apart from the next; the layout comes from the function that paints
 * it.
 */
interface Poster {
  /**
   * The first character also seeds the scenery, so a new title can change the skyline.
   */
  words: string;
  promise: string;
  tint: Material;
  /** The name of the general who stands at the left. */
  general?: string;
  /**
   * Left out, the heap of treasure gets its default, the chest.
   */
  centrepiece?: EmblemName;
}

/**
 * A fixed seed from the title gives the same scenery on every run. The character 限 has code point
 * 38480, which leaves 68; empty words give 0.
 */
const seedOf = ({ words }: Poster) => (words.codePointAt(0) ?? 0) % 97;

/** A window of its own, 1080 x 560. Its herald and its headline stand out over the frame. */
const offerWindow =
  (poster: Poster): Painter =>
  (w, h) => {
    // Herald and treasure come as a pair here: without a general the centrepiece has no effect and
    // the left side stays bare.
    const { words, promise, tint, general, centrepiece } = poster;
    // Leaves a strip above the scene into which the herald, from y 34, and the headline can rise.
    // At a height of 560 the scene itself is 502 high.
    const top = 44;
    return (
      at(0, top, scene(w, h - top - 14, { tint, sun: [222, 140], seed: seedOf(poster) })) +
      (general ? herald(general, 222, 34, 2.2, h - 40) + at(222, h - 8, treasure(centrepiece), 1.08) : '') +
      tableTop(428, 150, 624, 284) +
      at(740, 54, headline(words, promise, 74))
    );
  };

/** A page of the privilege window, 892 x 587. */
const privilegePage =
  (poster: Poster): Painter =>
  (w, h) => {
    // Unlike the window above, a page always draws its herald, and `herald` throws on a name it
    // cannot find. Each card therefore has to name one of the sample generals.
    const { words, promise, tint, general = '', centrepiece } = poster;
    // The treasure is drawn after the herald to hide where he is cut off: at a height of 587 the
    // cut is at 557 and the foot of the heap at 573.
    return (
      scene(w, h, { tint, sun: [166, 210], seed: seedOf(poster) }) +
      herald(general, 172, 132, 1.75, h - 30) +
      at(172, h - 14, treasure(centrepiece), 0.8) +
      tableTop(330, 134, 544, 356) +
      at(602, 48, headline(words, promise, 54))
    );
  };

/** Over a list, 892 x 170; the band at its lower right takes a line of text. */
const banner =
  (poster: Poster): Painter =>
  (w, h) =>
    scene(w, h, { tint: poster.tint, sun: [170, 84], seed: seedOf(poster) }) +
    at(170, h - 10, treasure(poster.centrepiece), 0.8) +
    at(604, 44, headline(poster.words, poster.promise, 48)) +
    tableTop(340, 120, 528, 36);

/**
 * Has no poster record, so its seed is fixed. The three emblems stand 146 apart and are 68 wide,
 * which puts each caption 34 to the right of its emblem's left edge: 430, 576 and 722.
 */
const totemOffer: Painter = (w, h) =>
  at(0, 40, scene(w, h - 40, { tint: 'jade', sun: [190, 130], seed: 11 })) +
  at(190, 384, totemPole(), 1.02) +
  at(535, 100, headline('喚醒圖騰', '一次解鎖 永久守護全軍', 62)) +
  tableTop(356, 188, 440, 108) +
  each(
    [
      ['sword', '全軍增益'],
      ['amulet', '圖騰升星'],
      ['ingot', '300 元寶'],
    ] as const,
    ([name, caption], i) =>
      at(396 + i * 146, 194, kit.emblem(name), 0.68) +
      kit.text(430 + i * 146, 276, caption, { size: 21, carved: true, align: 'middle', color: kit.UI.cream }),
  );

/**
 * The compiler asks for a poster for every privilege type. The type's value ends up in the file
 * name, as bg_ and the value.
 */
const CARDS: Record<PRIVILEGE_TYPE, Poster> = {
  [PRIVILEGE_TYPE.MASTER]: {
    words: '名將特權',
    promise: '招賢納士 名將來投',
    tint: 'vermilion',
    general: '顧長纓',
    centrepiece: 'helmet',
  },
  [PRIVILEGE_TYPE.MONTHCARD]: { words: '月卡特權', promise: '一卡雙享 好禮加倍', tint: 'silk', general: '蘇絳雪' },
  [PRIVILEGE_TYPE.PLAYER]: {
    words: '主公特權',
    promise: '主公經驗 雙倍獲得',
    tint: 'russet',
    general: '靖安王',
    centrepiece: 'seal',
  },
  [PRIVILEGE_TYPE.XIULIAN]: {
    words: '修煉特權',
    promise: '閉關修煉 事半功倍',
    tint: 'jade',
    general: '白眉翁',
    centrepiece: 'cauldron',
  },
  [PRIVILEGE_TYPE.DNF]: {
    words: '地宮特權',
    promise: '一鍵掃蕩 滿載而歸',
    tint: 'plum',
    general: '鐵面',
    centrepiece: 'lantern',
  },
};

/**
 * The keys are paths below the image folder, without the extension.
 */
const WINDOWS: Record<string, Poster> = {
  'firstPay/bg_1': { words: '首儲雙重禮', promise: '儲值一次 連領三天', tint: 'vermilion', general: '霍明霜' },
  'firstPay/bg_2': { words: '累儲贈名將', promise: '累計儲值 名將即刻入麾下', tint: 'plum' },
  'activity/dailyFirstPayBg': {
    words: '每日首儲',
    promise: '每日一儲 天天有禮',
    tint: 'jade',
    general: '阿禾',
    centrepiece: 'pouch',
  },
  'monthCard/bg': { words: '至尊月卡', promise: '三十天 天天領元寶', tint: 'silk', general: '昭儀' },
};

/**
 * A banner shows no herald, so a general named here would not appear.
 */
const BANNERS: Record<string, Poster> = {
  directBuyBg: { words: '限時特惠', promise: '超值禮包 逾時不候', tint: 'plum', centrepiece: 'pouch' },
};

export const offerPictures: PictureRow[] = [
  ...Object.entries(CARDS).map(
    ([type, it]): PictureRow => [`image/privilege/bg_${type}.png`, 892, 587, privilegePage(it)],
  ),
  ...Object.entries(WINDOWS).map(([path, it]): PictureRow => [`image/${path}.png`, 1080, 560, offerWindow(it)]),
  ...Object.entries(BANNERS).map(([name, it]): PictureRow => [`image/activity/${name}.jpg`, 892, 170, banner(it)]),
  ['image/totem/rechargeBg.png', 850, 410, totemOffer],
  ['image/totem/rechargeBtn.png', 150, 64, button('primary', `¥${TOTEM_PRICE / 100} 解鎖`)],
  panelTitle('dailyPay', '每日累儲'),
  ...sheet('btnTxtSkin', [
    ['btn_rec', 130, 61, button('primary', '領取')],
    ['btn_buy', 130, 61, button('primary', '購買')],
  ]),
  ...sheet('activitySkin', [['btn_1', 56, 56, roundKey('cross', 'vermilion')]]),
  ...sheet('offers', [
    ['title_privilege', 191, 64, title('尊享特權')],
    ['title_gift', 191, 64, title('特惠禮包')],
    ['day', 48, 48, card('umber')],
    ['today', 48, 48, card('russet')],
    ['treasure', 440, 190, (w, h) => at(w / 2, h - 4, treasure(), 1.05)],
  ]),
];

/**
 * Each path has to match the `src` of its row in the effect table of index.ts, with effect/ in
 * front. In the first clip the two rows run half a loop apart, so they do not sparkle together.
 */
export const offerClips: ClipRow[] = [
  {
    path: 'effect/welfare/10055',
    width: 210,
    height: 110,
    frames: 16,
    // Along the edges only, so that the caption stays readable.
    draw: (time) => each([27, 83], (y, row) => at(105, y, kit.twinkle((time + row / 2) % 1, 196, 58, 4), 0.9)),
  },
  {
    path: 'effect/welfare/10071',
    width: 300,
    height: 320,
    frames: 16,
    origin: [150, 230],
    // The ring is centred across the 300 wide picture and lies 54 below the origin.
    draw: (time) =>
      at(150, 284, kit.ring(time, 'jade', 112)) + at(30, 280, kit.sparks(time, { w: 220, h: 250, color: '#7fd0b0' })),
  },
];
