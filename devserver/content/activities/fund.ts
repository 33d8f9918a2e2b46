/*
 * Sets the price and the level entries of the investment fund and paints its page, its row
 * background and its tick.
 */
import * as kit from '../art';
import { at, form, type Material, oval, UI } from '../art';
import { card, sheet, title } from '../art/painters';
import { awards, GOLD } from '../awards';
import type { FeatureContent, Painter } from '../types';
import { headline, herald, scene, tableTop, treasure } from '../welfare/offers/poster';

/** In hundredths. */
export const FUND_PRICE = 9800;

/** An entry can be claimed from its level on. */
export const FUND_ENTRIES = [
  { id: 1, level: 20, award: awards([GOLD, 980]) },
  { id: 2, level: 60, award: awards([GOLD, 1280]) },
  { id: 3, level: 90, award: awards([GOLD, 1680]) },
  { id: 4, level: 100, award: awards([GOLD, 2880]) },
];

/**
 * One style for both parts of the sentence in `entry`, so that they match on either side of the
 * level.
 */
const words = (x: number, y: number, text: string) => kit.text(x, y, text, { size: 22, carved: true, color: UI.cream });

/**
 * The table's edge is at h - 116, which is 452 in the 568 high picture, and the figure and the
 * coins take the same height. The table is painted after them to cover what reaches below its
 * edge.
 */
const ground: Painter = (w, h) =>
  scene(w, h, { tint: 'jade', sun: [104, 283], seed: 3 }) +
  herald('霍明霜', 104, 229, 1.08, h - 116) +
  at(103, h - 116, treasure('coin'), 0.45) +
  tableTop(8, h - 116, 190, 108) +
  at(598, 46, headline('成長基金', '一次投資 步步高升', 54));

/** The level stands between the words. */
const entry: Painter = (w, h) =>
  card()(w, h) + words(20, h / 2, '主公達到') + words(208, h / 2, '級') + arrow(270, h / 2);

/**
 * Spans x - 14 to x + 24 and 18 above and below y, so at 270 it covers 256 to 294. `entry` may
 * name it earlier in the text because a painter's body runs when it is called, by which time this
 * constant must be set.
 */
const arrow = (x: number, y: number, material: Material = 'gold') =>
  form(`M${x - 14},${y - 9}H${x + 4}V${y - 18}L${x + 24},${y}L${x + 4},${y + 18}V${y + 9}H${x - 14}Z`, material, {
    shade: 5,
  });

/**
 * The stroke is set in fractions of the size: at 34 by 34 it runs from about (10, 18) through (15,
 * 23) to (25, 12).
 */
const tick: Painter = (w, h) =>
  form(oval(w / 2, h / 2, w / 2 - 2), 'jade', { shade: 4 }) +
  kit.line(`M${w * 0.28},${h * 0.52}L${w * 0.45},${h * 0.68}L${w * 0.73},${h * 0.34}`, UI.cream, 4);

/** The investment fund. */
export const fund: FeatureContent = {
  pictures: [
    ['image/invest/bg.png', 976, 568, ground],
    ...sheet('fundInvest', [
      ['title', 191, 64, title('成長基金')],
      ['itemBg', 760, 105, entry],
      ['getState', 34, 34, tick],
    ]),
  ],
  tables: { language: { 101061: '成長基金' } },
};
