/*
 * Supplies the small world map with its pennants, city kinds, keys and texts, and the list of city
 * yields with its strips. A kind of city appears twice, as a wide row and as a small icon, with
 * the same word, number and material in both, so a change to one should be made to the other.
 */
import { at, fill, glow, line, MAT, rect, UI } from '../art';
import * as paint from '../art/painters';
import type { FeatureContent, Painter } from '../types';

/** A small banner whose foot stands at (9, 25). */
const pennant =
  (color: string): Painter =>
  () =>
    line('M9,25V3', '#170b06', 5, 'stroke-linecap="round"') +
    line('M9,25V3', MAT.gold.light, 2) +
    fill('M10,2L26,8L10,15Z', color, 'stroke="#170b06" stroke-width="1.6"');

/**
 * Two glows share a centre 14 above the bottom edge, a pale one of a third of the width over a
 * golden one of half, so the light is brightest at its foot.
 */
const halo: Painter = (w, h) =>
  glow(w / 2, h - 14, w / 2, '#ffe08a', 0.95) + glow(w / 2, h - 14, w / 3, '#fff6d8', 0.9);

/**
 * At 226 by 85 the tablet fills x 14 to 72 and y 12 to 73. The thin line starts at 80, clear of
 * the tablet, and ends 16 before the right edge.
 */
const kindRow = (kind: string, material: 'jade' | 'silk' | 'vermilion'): Painter =>
  paint.layered(
    paint.card(),
    (w, h) => at(14, 12, paint.tablet(kind, material)(58, h - 24)) + fill(rect(80, h - 2, w - 96, 1), UI.ink),
  );

/**
 * Without the card, so the tablet fills the whole icon.
 */
const kindIcon = (kind: string, material: 'jade' | 'silk' | 'vermilion'): Painter => paint.tablet(kind, material);

/**
 * The inset of 1.5 is half the stroke, so the line's outer edge meets the picture's edge and is
 * not cut off.
 */
const windowFrame: Painter = (w, h) => line(rect(1.5, 1.5, w - 3, h - 3, 12), MAT.bronze.light, 3);

/** The small map, its menu, and the yields of the guild's cities. */
export const worldMapContent: FeatureContent = {
  pictures: [
    paint.panelTitle('countryWar_world_map', '天下大勢'),
    paint.panelTitle('countryWar_world_map_info', '城池產出'),
    ...paint.sheet('countryWarWolrdMap', [
      ['list_title', 803, 40, paint.strip('#3a2117')],
      ['bottom_bg', 803, 40, paint.strip('#2b1812')],
      ['list_item_bg', 803, 65, paint.flat('#4a2b20', 0.45)],
      ['item_1', 28, 28, pennant(UI.red)],
      ['item_2', 28, 28, pennant(UI.text)],
      ['item_3', 28, 28, pennant(UI.green)],
      ['item_light', 46, 62, halo],
      ['typeItem_1', 226, 85, kindRow('關', 'silk')],
      ['typeItem_2', 226, 85, kindRow('郡', 'jade')],
      ['typeItem_3', 226, 85, kindRow('都', 'vermilion')],
      ['typeIcon_1', 40, 40, kindIcon('關', 'silk')],
      ['typeIcon_2', 40, 40, kindIcon('郡', 'jade')],
      ['typeIcon_3', 40, 40, kindIcon('都', 'vermilion')],
      ['yjlq', 150, 58, paint.button('primary', '一鍵領取')],
      ['fqcc', 150, 58, paint.button('second', '放棄城池')],
      ['ccxx', 150, 58, paint.button('primary', '城池資訊')],
      ['cccx', 150, 58, paint.button('second', '城池產出')],
      ['frame', 233, 109, windowFrame],
      ['no_city', 460, 60, paint.layered(paint.veil(90, 0.8), paint.caption('貴軍團還沒有城池', { size: 26 }))],
    ]),
  ],
  tables: {
    language: {
      690: '本軍團佔領　　座城池',
      692: '其他軍團',
      693: '無人佔領',
      694: '本軍團',
      695: '已佔領',
      100396: '已產出：',
      100397: '周邊',
    },
  },
};
