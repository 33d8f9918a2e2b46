import { fill, form, glow, line, oval, rect, UI } from '../art';
import * as paint from '../art/painters';
import type { FeatureContent, Painter } from '../types';
import { menuKey } from './mapPictures';
import { meleeHintTexts } from './meleeHints';
import { meleeMapPictures } from './meleeMap';
import { meleeBoxRows, meleeCityRows, meleeDonateRows, meleeRankRows, meleeRoadRows } from './meleeRows';
import { meleeTexts } from './meleeTexts';

/** A city on the small map, in the colour of its country; the first belongs to none. */
const POINTS = ['#a9a29a', '#4f7dd6', '#39a878', '#d8492e', '#9a62c4', '#c48a3a'].map(
  (color): Painter =>
    (w, h) =>
      fill(oval(w / 2, h / 2, w / 2 - 2, h / 2 - 2), color, 'stroke="#170b06" stroke-width="2"'),
);

/** Stands with its tip on the city. */
const pin: Painter = () =>
  form('M21,54L8,30A16,16 0 1 1 34,30Z', 'gold', { shade: 3 }) + fill(oval(21, 20, 7, 7), UI.well);

const swords: Painter = (w, h) =>
  glow(w / 2, h / 2, w / 2, '#ff5a3c', 0.6) +
  line('M20,20L60,60M60,20L20,60', '#170b06', 9, 'stroke-linecap="round"') +
  line('M20,20L60,60M60,20L20,60', '#f3e4c2', 4, 'stroke-linecap="round"');

/** Where a strike can go. */
const target: Painter = (w, h) =>
  glow(w / 2, h / 2, w / 2, '#ff5a3c', 0.45) +
  line(oval(w / 2, h / 2, w / 2 - 10, h / 2 - 10), '#f12b2b', 6, 'stroke-dasharray="26 12"');

/** Above a city: its tip points down at it. */
const headFrame: Painter = (w, h) =>
  form(`M${w / 2 - 14},${h - 18}H${w / 2 + 14}L${w / 2},${h - 2}Z`, 'bronze') +
  form(rect(2, 2, w - 4, h - 20, 8), 'bronze', { shade: 3 }) +
  fill(rect(7, 7, w - 14, h - 30, 5), UI.well);

/** The map of the melee, which the city defense borrows, and what lies on it. */
export const meleeMap: FeatureContent = {
  pictures: [
    ...meleeMapPictures,
    paint.panelTitle('meleeMove', '行軍'),
    paint.panelTitle('meleeMiniMap', '戰場地圖'),
    ...paint.sheet('meleeFightSkin', [
      ...POINTS.map((point, country) => [`meleeFight_point_${country}`, 22, 22, point] as const),
      ['meleeFight_9', 42, 55, pin],
      ['meleeFight_10', 80, 80, swords],
      ['cityPlate', 120, 44, paint.plate('slate')],
      ['cityHead', 96, 114, headFrame],
      ['strikeTarget', 200, 150, target],
      ['menuMarch', 124, 124, menuKey('boots', '行軍')],
      ['menuFight', 124, 124, menuKey('sword', '戰況')],
    ]),
    ...paint.sheet('meleeGeneralSkin', [
      ['meleeGeneral_3', 96, 96, paint.sign('plus')],
      ['meleeGeneral_4', 84, 84, paint.layered(paint.bead('jade'), paint.inset(14, paint.emblem('gourd', 'gold')))],
      ['selection', 60, 60, paint.selection],
    ]),
  ],
  tables: {
    melee_city: meleeCityRows,
    melee_road: meleeRoadRows,
    melee_box: meleeBoxRows,
    melee_donate: meleeDonateRows,
    melee_rank: meleeRankRows,
    language: [meleeTexts, meleeHintTexts],
  },
};
