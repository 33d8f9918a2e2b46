/*
 * Paints the banners, chests, rows and keys of the sign-in, gift code and level gift panels. Both
 * banners pass their contents to `dusk`, which clips them to the picture, sets them before the
 * hills and draws the bronze line last, over everything.
 */
import * as kit from '../../art';
import { at, carved, each, form, glow, MAT, type Material, oval, rect, UI } from '../../art';
import * as paint from '../../art/painters';
import type { Painter, PictureRow } from '../../types';

/** Hills at dusk in a bronze line, with `subject` before them. */
const dusk = (w: number, h: number, seed: number, subject: string) =>
  kit.clip(
    rect(0, 0, w, h),
    kit.sky(w, h * 0.9) +
      kit.ridge(w, h * 0.72, h * 0.22, seed, '#6b3f4e', '#c46d52', h) +
      kit.ridge(w, h * 0.88, h * 0.1, seed + 5, '#3a2620', '#8a5a3a', h) +
      subject,
  ) + kit.line(rect(1, 1, w - 2, h - 2), MAT.bronze.body, 2);

/**
 * The veil covers x 190 to 810 of the 884, between the title on the left and the lamp-lit slips on
 * the right.
 */
const banner: Painter = (w, h) =>
  dusk(
    w,
    h,
    6,
    at(190, 0, paint.veil(90, 0.62)(620, h)) +
      at(24, 14, paint.title('每日簽到')(220, 56)) +
      glow(w - 66, 46, 70, UI.lamp, 0.5) +
      at(w - 106, 4, kit.emblem('slips'), 0.8),
  );

/**
 * Later parts lie over earlier ones, so the chest stands before the ingot and the jar, and the
 * towers stay behind the glow. The title is 460 wide and starts 230 left of the middle, which
 * centres it.
 */
const codeBanner: Painter = (w, h) =>
  dusk(
    w,
    h,
    11,
    kit.tower(110, h - 24, 110, 3) +
      kit.tower(w - 120, h - 20, 90, 2) +
      glow(w / 2, 200, 190, UI.lamp, 0.55) +
      at(w / 2 - 200, 180, kit.emblem('ingot'), 1.1) +
      at(w / 2 + 90, 176, kit.emblem('jar', 'silk'), 1.1) +
      at(w / 2 - 100, 108, kit.emblem('chest'), 2) +
      at(w / 2 - 230, 26, paint.title('憑碼兌換 好禮相贈')(460, 66)),
  );

/**
 * The order gives the numbers: wood is `itemAward_1` and vermilion `itemAward_5`.
 */
const CHESTS: Material[] = ['wood', 'jade', 'silk', 'plum', 'vermilion'];

/** The client writes the level on the disc, and the word below completes it. */
const levelRow: Painter = (w, h) =>
  at(4, 1, paint.card()(w - 8, h - 4)) +
  glow(75, 60, 70, UI.lamp, 0.3, 54) +
  form(oval(75, 60, 49), 'bronze', { shade: 5 }) +
  form(oval(75, 60, 42), 'lacquer', { shade: 5, edge: 1.4 }) +
  each([...'級禮包'], (sign, index) => carved(154, 32 + 28 * index, sign, 24));

/**
 * The signs are carved one below the other, at y 22 and 52 of the 76; a third would fall at 82,
 * outside the picture.
 */
const awardCaption: Painter = (w) => each([...'獎勵'], (sign, index) => carved(w / 2, 22 + 30 * index, sign, 22));

/**
 * Sizes are given here and handed to the painters, but several of those use fixed distances, so a
 * changed size needs a look at its painter too.
 */
export const awardPictures: PictureRow[] = [
  ['dupSkin_json.wenhao_png', 42, 42, paint.roundKey('question', 'jade')],
  ...paint.sheet('signIn', [
    ['title', 191, 64, paint.title('福利')],
    ['banner', 884, 86, banner],
    ['codeBanner', 884, 300, codeBanner],
    ['shelf', 884, 144, paint.card()],
    ['heading', 400, 30, paint.ribbon(90, MAT.vermilion.shade, 0.7)],
    ['vipCorner', 82, 82, paint.cornerRibbon()],
    ['selection', 30, 30, paint.selection], // 14, 14, 2, 2
    ['awardCaption', 36, 76, awardCaption],
    ['btn_rec_gift', 200, 68, paint.button('primary', '兌換禮包')],
    ...CHESTS.map((material, index): PictureRow => [`itemAward_${index + 1}`, 96, 96, paint.emblem('chest', material)]),
  ]),
  ...paint.sheet('lvlGiftSkin', [
    ['lvlGiftItem', 891, 123, levelRow],
    ['getBtn', 152, 61, paint.button('primary', '領取')],
    ['getIcon', 136, 100, paint.stamp('已領取')],
  ]),
];
