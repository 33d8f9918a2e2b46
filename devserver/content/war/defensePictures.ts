/*
 * Draws the pictures of the city defense and of its guessing game, and hands them over as two
 * lists of rows with path, width, height and painter. Each scene is a string of drawings joined
 * from back to front, so what is added later covers what came before. `stronghold` is the common
 * ground of the two city scenes, and `COUNTRIES` supplies the words, materials and colors for
 * flags, points and discs, so that a country looks alike in all of them.
 */
import * as kit from '../art';
import { at, banner, each, emblem, fill, glow, hall, type Material, oval, range, rect, UI, wash } from '../art';
import * as paint from '../art/painters';
import type { Painter, PictureRow } from '../types';
import { meleeMiniature } from './meleeMap';

/**
 * The order is part of the picture names: index + 1 ends `defense_country_`, `defense_point_` and
 * `guess_answer_`. The fourth entry must stay last, because `flags` and the guessing answers take
 * just the first three with `slice(0, 3)`.
 */
const COUNTRIES: readonly (readonly [word: string, material: Material, color: string])[] = [
  ['魏', 'silk', '#4f7dd6'],
  ['蜀', 'jade', '#39a878'],
  ['吳', 'vermilion', '#d8492e'],
  ['中', 'bronze', '#a9a29a'],
];

/** A plain at dusk under the city in the middle, which stands `size` times as large as it is drawn. */
const stronghold = (w: number, h: number, size: number) =>
  fill(rect(0, 0, w, h), UI.well) +
  kit.sky(w, h * 0.62) +
  kit.ridge(w, h * 0.5, h * 0.24, 77, '#6b3f4e', '#c46d52', h * 0.3) +
  kit.ridge(w, h * 0.62, h * 0.08, 82, '#3a2620', '#8a5a3a', h) +
  glow(w / 2, h * 0.6, 180 * size, UI.lamp, 0.55, 110 * size) +
  at(
    w / 2,
    h * 0.66,
    hall({
      storeys: [
        [74, 46, 40],
        [50, 32, 30],
        [30, 20, 26],
      ],
      base: 14,
      material: 'vermilion',
    }),
    size,
  );

/**
 * Darkens the lower two fifths, from clear at h * 0.6 to full at the edge. It has to be added
 * last: in the 510 high siege it begins at 306, above the feet of the flags at 388 and of the
 * riders at 428, and so takes them into the dusk too.
 */
const duskBelow = (w: number, h: number) =>
  wash(rect(0, h * 0.6, w, h * 0.4), [
    [0, UI.well, 0],
    [1, UI.well, 1],
  ]);

/**
 * One at a fifth of the width and one at four fifths; the second is mirrored, so the two turn
 * opposite ways.
 */
const riders = (w: number, h: number) =>
  at(w * 0.2, h * 0.84, kit.rider({ pose: 'strike' }), 1.5) +
  at(
    w * 0.8,
    h * 0.84,
    kit.mirrored(() => kit.rider({ pose: 'strike', coat: 'silk' })),
    1.5,
  );

/** Above the buttons that lie over the picture's lower edge. */
const flags = (w: number, h: number) =>
  each(COUNTRIES.slice(0, 3), ([word, material], index) =>
    at(w * [0.05, 0.47, 0.91][index], h * 0.76, banner(word, 74, material), 1.4),
  );

/** Armies before the city. */
const siege: Painter = (w, h) => stronghold(w, h, 1.7) + flags(w, h) + riders(w, h) + duskBelow(w, h);
/**
 * The same view as the siege without armies, with the city at its drawn size instead of 1.7 times,
 * as this picture is only 300 high.
 */
const centre: Painter = (w, h) => stronghold(w, h, 1) + duskBelow(w, h);
/** Quiet, since questions lie over it; the scroll stands between the tabs and the buttons. */
const council: Painter = (w, h) =>
  paint.panelGround('#8a3a22', 9)(w, h) + kit.translucent(0.25, at(57, 258, emblem('scroll'), 1.6));

/**
 * Half of the 2 pixel stroke falls outside the oval. With 14 pixels the radius is 5.5 and the rim
 * ends at 6.5, just within the 7 there are.
 */
const point =
  (color: string): Painter =>
  (w, h) =>
    fill(oval(w / 2, h / 2, w / 2 - 1.5, h / 2 - 1.5), color, 'stroke="#170b06" stroke-width="2"');

/**
 * Scaled by the height: at 96 the factor is 84 / 50 = 1.68, which leaves 6 pixels below the banner
 * and 6 above it.
 */
const countryFlag =
  (word: string, material: Material): Painter =>
  (w, h) =>
    at(w / 2 - 18, h - 6, banner(word, 50, material), (h - 12) / 50);

/**
 * The radii are fixed and don't follow the picture's size, so it needs at least 80 pixels each
 * way; on a card of 160 by 110 there are 15 left above and below.
 */
const countryDisc =
  (word: string, material: Material): Painter =>
  (w, h) =>
    kit.form(oval(w / 2, h / 2, 40), 'bronze', { shade: 4 }) +
    kit.form(oval(w / 2, h / 2, 33), material, { shade: 5, edge: 1.4 }) +
    kit.text(w / 2, h / 2, word, { size: 38, carved: true, align: 'middle', color: UI.cream, outline: 5 });

/**
 * The caption is painted as a picture of its own, 44 high, and then moved to the lower edge; it
 * stays outside the translucent part and keeps its full strength.
 */
const emptyCity: Painter = (w, h) =>
  kit.translucent(
    0.6,
    at(w / 2, h * 0.62, hall({ storeys: [[50, 34, 40]], material: 'slate', wall: 'ash', lit: false }), 1.2),
  ) + at(0, h - 44, paint.caption('此城無人防守', { size: 22 })(w, 44));

/** A streak of wins, the longer the more glorious. */
const killBanner = (words: string): Painter =>
  paint.layered(paint.ribbon(120, '#7a1f14', 0.85), paint.inset(8, paint.title(words)));

/**
 * `panelTitle` gives one row and `sheet` a list of them, hence the spread before the latter.
 */
export const defensePictures: PictureRow[] = [
  ['image/defense/1.png', 870, 510, siege],
  ['image/defense/2.png', 656, 473, meleeMiniature],
  ['image/defense/4.png', 750, 300, centre],
  paint.panelTitle('defense', '三國守城'),
  paint.panelTitle('defenseTeam', '守城隊伍'),
  paint.panelTitle('defenseCenter', '中心城池'),
  paint.panelTitle('defenseAward', '取勝獎勵'),
  paint.panelTitle('defenseMap', '戰場地圖'),
  paint.panelTitle('defenseCities', '選擇城池'),
  ...paint.sheet('defenseEnterIcon', [['ground', 92, 24, paint.flat(UI.well, 0.8, 6)]]),
  ...paint.sheet('defenseSkin', [
    ['defense_1', 220, 74, paint.button('primary', '進入戰場')],
    ['defense_3', 180, 66, paint.button('primary', '駐守')],
    ['defense_4', 180, 66, paint.button('primary', '進攻')],
    ['defense_7', 200, 66, paint.button('primary', '前往奪取')],
    ['defense_8', 200, 66, paint.button('primary', '前往駐守')],
    ['defense_22', 400, 220, emptyCity],
    ['defense_24', 36, 60, paint.arrow('left')],
    ['defense_25', 36, 60, paint.arrow('right')],
    ['defense_26', 270, 44, paint.layered(paint.ribbon(70, UI.well, 0.85), paint.inset(6, paint.title('備戰')))],
    ['defense_27', 240, 44, paint.layered(paint.ribbon(60, UI.well, 0.85), paint.inset(6, paint.title('中心城池')))],
    ['defense_28', 300, 60, paint.caption('虛位以待', { size: 28 })],
    ['defense_32', 700, 53, paint.strip('#5a3a1c')],
    ['defense_33', 70, 70, paint.stamp('連勝')],
    ...COUNTRIES.map(([word, material], index): PictureRow => {
      return [`defense_country_${index + 1}`, 60, 96, countryFlag(word, material)];
    }),
    ['defense_point_0', 20, 20, point('#ffcf5a')],
    ...COUNTRIES.map(([, , color], index): PictureRow => [`defense_point_${index + 1}`, 14, 14, point(color)]),
    ...range(3).map((index): PictureRow => {
      // The three titles are picked by index, so their number must match the range.
      return [`defense_kills_${index + 1}`, 520, 76, killBanner(['連戰連捷', '所向披靡', '天下無敵'][index])];
    }),
    ['defense_result_1', 428, 110, paint.inset(24, paint.title('本國獲勝'))],
    ['defense_result_2', 428, 110, paint.inset(24, paint.title('活動結束', 'white'))],
  ]),
];

export const guessPictures: PictureRow[] = [
  ['image/defense/5.png', 1140, 617, council],
  paint.panelTitle('guess', '戰局競猜'),
  paint.panelTitle('guessAward', '競猜獎勵'),
  ...paint.sheet('mallSkin', [['select', 257, 77, paint.selection]]),
  ...paint.sheet('guessSkin', [
    ['guess_1', 112, 108, paint.icon('scroll', '競猜')],
    ['guess_3', 58, 28, paint.tablet('已選', 'gold')],
    ['guess_5', 120, 90, paint.stamp('猜中', 'jade')],
    ['guess_6', 120, 90, paint.stamp('未中', 'ash')],
    ['guess_7', 40, 40, paint.sign('tick', 'jade')],
    ['guess_8', 40, 40, paint.sign('cross', 'vermilion')],
    ...COUNTRIES.slice(0, 3).map(([word, material], index): PictureRow => {
      // The card goes first and the disc over it. `guess_answer_4` is the bare card without a
      // disc.
      return [`guess_answer_${index + 1}`, 160, 110, paint.layered(paint.card(), countryDisc(word, material))];
    }),
    ['guess_answer_4', 160, 110, paint.card()],
  ]),
];
