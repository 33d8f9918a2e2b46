/*
 * Draws the windows, tiles, badges and heaps of the pay and VIP pages. Emblem groups are plain
 * lists of positions that one helper draws, and the VIP and service windows share one frame with
 * their own ground inside. Many painters ignore the size they are handed and use fixed
 * coordinates, so the sizes in the list at the end have to agree with them.
 */
import * as kit from '../../art';
import { at, clip, each, emblem, form, glow, MAT, oval, poly, rect, thin } from '../../art';
import * as paint from '../../art/painters';
import type { Painter, PictureRow } from '../../types';

/**
 * The position is the upper left corner of an emblem that measures 100 at scale 1. An ingot at
 * (45, 40) with scale 1.3 reaches to (175, 170), which centres it in a width of 220.
 */
type Thing = [name: kit.EmblemName, x: number, y: number, scale: number];

/**
 * Takes the list from back to front: later emblems cover earlier ones.
 */
const things = (list: readonly Thing[]) =>
  thin(0.7, () => each(list, ([name, x, y, scale]) => at(x, y, emblem(name), scale)));

/** A strip of dusk with hills, inside a bronze edge. */
function dusk(w: number, h: number, seed: number): string {
  // The hills take their shape from the seed, so every strip keeps its own outline from run to
  // run.
  const hills = kit.ridge(w, h - 16, h * 0.45, seed, '#3b2b52', '#c46d52', 20);
  // The sky is painted half as high again as the strip, and the clip cuts off its lower third. The
  // edge is drawn outside the clip, which would otherwise halve its width.
  return clip(rect(0, 0, w, h), kit.sky(w, h * 1.5) + hills) + kit.line(rect(0, 0, w, h), MAT.bronze.body, 2);
}

/** A name board between scrolled clouds; the origin is its middle. */
const crest = (w: number) =>
  each([-1, 1], (side) => at(side * (w / 2 + 44) - 60, -22, kit.cloud(0, 0, 120, MAT.bronze.body, MAT.bronze.shade))) +
  at(-w / 2, -33, kit.plate(w, 66, '', { material: 'vermilion' }));

/** The frame of the VIP windows, 960 x 670, around what is drawn on its ground. */
const vipWindow =
  (inside: () => string): Painter =>
  (w, h) =>
    at(0, 40, kit.frame(w, h - 40, 'dialog')) + inside() + at(w / 2, 40, crest(300));

/**
 * The dark veil is inset by 1 to leave the bronze edge of the strip bright. The strip ends at 196,
 * just above the well at 200.
 */
const vipGround = vipWindow(
  () =>
    at(22, 84, dusk(916, 112, 5) + kit.fill(rect(1, 1, 914, 110), kit.UI.well, 'opacity=".45"')) +
    at(14, 200, kit.frame(932, 452, 'well')),
);

/**
 * The tops of the three rows. Each has its stud 3 lower and its rule 72 lower, so the first rule,
 * at 339, stays clear of the second row at 356.
 */
const SERVICE_ROWS = [267, 356, 448];

/**
 * At scale 2.7 the portrait would reach down to 670, the very edge of the window, so the clip ends
 * it at 654. The general is picked by position, and a new order of the sample generals would put
 * another one here.
 */
const serviceGround = vipWindow(
  () =>
    at(22, 84, dusk(916, 140, 9)) +
    glow(230, 400, 230) +
    clip(rect(16, 84, 460, 570), at(100, 130, kit.half(kit.GENERALS[9]), 2.7)) +
    at(480, 118, paint.title('一對一貴賓服務')(420, 72)) +
    each(SERVICE_ROWS, (y) => at(490, y + 3, paint.stud()(18, 18)) + kit.rule(484, y + 72, 452)) +
    kit.text(512, 569, '客服', { size: 24, carved: true, color: MAT.gold.light }) +
    at(570, 548, kit.frame(210, 42, 'field')),
);

/**
 * Sits at the middle of the crest, (480, 40), and is layered over the ground because this window
 * has its title painted in.
 */
const serviceTitle: Painter = () => at(380, 12, paint.title('專屬客服')(200, 56));

/**
 * The strip is inset by 1 on each side, since half of its edge line, 2 wide, falls outside its own
 * rectangle.
 */
const followBanner: Painter = (w, h) =>
  at(1, 1, dusk(w - 2, h - 2, 3)) +
  things([['letter', 50, 35, 1.6]]) +
  at(230, 44, paint.title('關注公眾號')(400, 84)) +
  kit.text(286, 160, '軍情早知道，好禮領不停', { size: 26, carved: true, outline: 5 });

/** The ground of the player's level: a disc under a gold crown. */
const levelCrest: Painter = (w) =>
  form(oval(w / 2, 62, 58, 44), 'gold', { shade: 4 }) +
  form(oval(w / 2, 62, 52, 38), 'plum', { shade: 5, edge: 1.4 }) +
  form(
    poly([
      [40, 42],
      [33, 10],
      [51, 25],
      [65, 3],
      [79, 25],
      [97, 10],
      [90, 42],
    ]),
    'gold',
    { shade: 4 },
  ) +
  form(oval(w / 2, 31, 5), 'jade', { shade: 2, edge: 1.2 });

/**
 * The button leaves 26 free at both sides, so it is 190 wide on a tile of 242, and ends at 380 of
 * 387.
 */
const tile: Painter = (w, h) =>
  paint.card()(w, h) +
  glow(w / 2, h / 2, 112, kit.UI.lamp, 0.3) +
  kit.text(138, 30, '元寶', { size: 30, carved: true, color: MAT.gold.light, outline: 5 }) +
  kit.studdedRule(24, 94, w - 48) +
  at(26, 324, kit.button(w - 52, 56, '', { kind: 'second' }));

/** The dearer the pack, the higher the heap; 220 x 200. */
const HEAPS: readonly (readonly Thing[])[] = [
  [['ingot', 45, 40, 1.3]],
  [
    ['ingot', 55, 20, 1.1],
    ['ingot', 10, 70, 1.1],
    ['ingot', 100, 70, 1.1],
  ],
  [
    ['pouch', 40, 5, 1.5],
    ['ingot', 10, 95, 1],
  ],
  [
    ['pouch', 5, 10, 1.3],
    ['pouch', 80, 0, 1.4],
    ['ingot', 0, 100, 1],
    ['ingot', 70, 110, 0.9],
  ],
  [
    ['chest', 25, 0, 1.7],
    ['ingot', 0, 105, 0.95],
  ],
  [
    ['chest', 15, -8, 1.9],
    ['ingot', -2, 108, 0.95],
    ['ingot', 62, 118, 0.85],
    ['gem', 160, 10, 0.55],
  ],
];

/**
 * The size plays no part: the list's own coordinates have to fit the picture, 220 x 200 for the
 * packs and 130 x 220 for the vase further down.
 */
const heap =
  (list: readonly Thing[]): Painter =>
  () =>
    things(list);

const doubleBadge: Painter = (w, h) =>
  paint.flash()(w, h) +
  each(['首儲', '雙倍'], (words, i) => kit.text(w / 2, 28 + i * 20, words, { size: 18, outline: 4, align: 'middle' }));

/**
 * Both ends stay 2 short of the border, so at 150 x 4 the line runs from 2 to 148 at half the
 * height.
 */
const strike: Painter = (w, h) => kit.line(`M2,${h / 2}H${w - 2}`, MAT.vermilion.light, 2);

/** Lies under the chosen tab, which covers (1, 5, 236, 67): an outline, and a point towards the page. */
const tabHighlight: Painter = (w, h) =>
  kit.line(rect(1, 5, 236, 67, 4), MAT.gold.light, 3) +
  form(
    poly([
      [234, h / 2 - 12],
      [w - 1, h / 2],
      [234, h / 2 + 12],
    ]),
    'gold',
    { shade: 2, edge: 1.2 },
  );

/**
 * The cord comes first, so that the lanterns cover it. Both hang centred on x 42, half the width:
 * 2 + 40 and 12 + 30.
 */
const lanterns: Painter = () =>
  kit.line('M42,0V150', MAT.bronze.shade, 3) +
  things([
    ['lantern', 2, 22, 0.8],
    ['lantern', 12, 112, 0.6],
  ]);

/**
 * The heaps are numbered by their position, icon_1 to icon_6, so reordering them gives the packs
 * other pictures.
 */
export const payPictures: PictureRow[] = [
  ...paint.sheet('vipSkin', [
    ['bg', 960, 670, vipGround],
    ['title', 200, 56, paint.title('貴族特權')],
    ['btn', 184, 68, paint.button('primary', '儲值')],
    ['crest', 130, 110, levelCrest],
    ['fullVip', 420, 52, paint.title('已達最高貴族等級')],
    ['privileges', 60, 32, paint.title('特權')],
    ['strike', 150, 4, strike],
  ]),
  ...paint.sheet('rechargeSkin', [
    ['title', 200, 56, paint.title('儲值')],
    ['btn', 184, 68, paint.button('primary', '貴族特權')],
    ['itemBg', 242, 387, tile],
    ['iconDouble', 75, 75, doubleBadge],
    ...HEAPS.map((list, index): PictureRow => [`icon_${index + 1}`, 220, 200, heap(list)]),
  ]),
  ...paint.sheet('svipSkin', [
    ['bg', 960, 670, paint.layered(serviceGround, serviceTitle)],
    ['follow', 882, 220, followBanner],
  ]),
  ['firstPay_json.btn_1_png', 159, 70, paint.listTab(true)],
  ['firstPay_json.btn_2_png', 159, 70, paint.listTab(false)],
  ['lvlGiftSkin_json.copyBtn_png', 130, 61, paint.button('second', '複製')],
  // The frame of the hubs' windows.
  ['dupSkin_json.selectedBg_png', 247, 77, tabHighlight],
  ...paint.sheet('activitySkin', [
    ['bg_1', 84, 180, lanterns],
    ['bg_2', 631, 150, (w) => at(w / 2, 108, crest(300))],
    [
      'bg_4',
      130,
      220,
      heap([
        ['vase', 0, 90, 1.15],
        ['ingot', 58, 152, 0.65],
      ]),
    ],
  ]),
];
