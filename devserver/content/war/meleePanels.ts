/*
 * Supplies the titles, buttons and chests of the panels around the melee's map. The chest has
 * three looks, lit, claimed and closed, and each is drawn at 79 and again at 130 pixels under
 * consecutive names, so a change to one painter shows in both sizes.
 */
import { at, fill, glow, line, MAT, rect, translucent, UI } from '../art';
import * as paint from '../art/painters';
import type { FeatureContent, Painter } from '../types';

/**
 * Faded to 0.55 so that the stamp laid over it stays readable.
 */
const opened: Painter = (w, h) => translucent(0.55, paint.emblem('chest', 'umber')(w, h));

/**
 * The stamp comes second because later layers lie over earlier ones.
 */
const claimed = paint.layered(opened, paint.stamp('已領'));

/**
 * The glow is drawn first and reaches the picture's sides, so the golden chest stands in front of
 * it.
 */
const lit: Painter = (w, h) => glow(w / 2, h / 2, w / 2, '#ffdb9b', 0.7) + paint.emblem('chest', 'gold')(w, h);

/** Behind the chest: a lamp, and a dais below it. */
const boxGround: Painter = (w, h) =>
  paint.panelGround('#c46a2a', 4)(w, h) +
  at(0, h * 0.46, fill(rect(0, 0, w, h * 0.54), UI.ink, 'opacity=".5"') + line(`M0,0H${w}`, MAT.bronze.shade, 2)) +
  glow(w / 2, h * 0.33, 190, '#ffb060', 0.5);

/** The panels beside the melee's map. */
export const meleePanels: FeatureContent = {
  pictures: [
    paint.panelTitle('meleeDispose', '出戰武將'),
    paint.panelTitle('meleeReport', '亂戰戰報'),
    paint.panelTitle('meleeActiveBox', '活躍寶箱'),
    paint.panelTitle('meleeStrike', '突襲戰'),
    paint.panelTitle('meleeCenter', '中原戰'),
    paint.panelTitle('meleeDonate', '各國捐糧'),
    ['image/melee/bg_activeBoxBg.png', 787, 491, boxGround],
    ['meleeGeneralSkin_json.meleeGeneral_1_png', 184, 67, paint.button('primary', '調整武將')],
    ['meleeFightSkin_json.meleeFight_1_png', 110, 62, paint.stamp('勝')],
    ['meleeFightSkin_json.meleeFight_2_png', 110, 62, paint.caption('敗', { size: 44, color: '#8a8a92', bold: true })],
    ...paint.sheet('meleeCountrySkin', [
      ['meleeCountry_1', 79, 79, lit],
      ['meleeCountry_2', 79, 79, claimed],
      ['meleeCountry_3', 79, 79, paint.emblem('chest')],
      ['meleeCountry_4', 130, 130, lit],
      ['meleeCountry_5', 130, 130, claimed],
      ['meleeCountry_6', 130, 130, paint.emblem('chest')],
    ]),
  ],
};
