/*
 * Draws the pictures of the battle result, of the hints on growing stronger and of the choice over
 * captured generals. Small factories take a material, a word or a flag and return a painter, which
 * yields SVG markup for a given width and height. The exported list pairs such painters with a
 * name and a size, grouped by `sheet` under a skin name. Most coordinates are fixed numbers that
 * fit the size in the row, so a new size there usually needs new numbers in the painter.
 */
import * as kit from '../../art';
import { at, type EmblemName, each, form, line, MAT, type Material, oval, UI } from '../../art';
import { button, caption, card, divider, panelTitle, selection, sheet, stamp, title, veil } from '../../art/painters';
import type { Painter, PictureRow } from '../../types';
import { verdict } from './hudPictures';

/** A hanging streamer beside the result. */
const ornament =
  (cloth: Material, metal: Material): Painter =>
  () =>
    form('M14,16H62V250L38,228L14,250Z', cloth, { shade: 7 }) +
    line('M22,26V226M54,26V226', MAT[metal].light, 1.4, 'opacity=".6"') +
    each([70, 120, 170], (y) => form(kit.diamond(38, y, 8, 12), metal, { shade: 3, edge: 1.3 })) +
    form(kit.rect(4, 6, 68, 11, 5), metal, { shade: 3 });

/** A war drum and a spear on each side of the title. */
const drums =
  (cloth: Material, hasFlags: boolean): Painter =>
  (w) => {
    // The turn of 18 degrees is about the emblem's own point (27, 100), since it is applied before
    // `at` moves the flag into place.
    const flag = () => at(232, 2, kit.transformed('rotate(18 27 100)', kit.emblem('flag', cloth)), 1.2);
    // The flag comes first so that the drum covers it where they overlap. Without flags it adds an
    // empty string.
    const side = () => (hasFlags ? flag() : '') + at(178, 52, kit.emblem('drum', cloth));
    // With the origin at the top middle, the x values in `side` are distances from the centre: at
    // width 778 the right drum starts at 389 + 178 = 567. `side` has to be called inside the
    // callback, or its markup would be made outside `kit.thin`.
    return at(
      w / 2,
      0,
      kit.thin(0.8, () => side() + kit.mirrored(side)),
    );
  };

/**
 * A light line with a dark one 2 px below it. In the 24 px high picture they start at y 10 and y
 * 12, because the inner `at` counts from the outer one.
 */
const titleLine =
  (metal: Material): Painter =>
  (w, h) =>
    at(0, h / 2 - 2, veil(150, 1, MAT[metal].light)(w, 2) + at(0, 2, veil(150, 1, MAT[metal].shade)(w, 2)));

/** A way to grow stronger. */
const link =
  (name: EmblemName, words: string): Painter =>
  (w) =>
    form(oval(w / 2, 66, 60), 'bronze', { shade: 6, rim: 1.6 }) +
    form(oval(w / 2, 66, 52), 'lacquer', { shade: 6, edge: 1.4 }) +
    at(w / 2 - 43, 19, kit.emblem(name), 0.86) +
    at(10, 116, kit.plate(w - 20, 38, words, { size: 23 }));

/** Its tail lies left of the stretching column at x 88. */
const speechBubble: Painter = (w) => {
  // Only the width stretches. The body ends at y 60 and the tail at y 78, so the picture must stay
  // 80 px high.
  const path = `M10,2H${w - 10}Q${w - 2},2 ${w - 2},10V52Q${w - 2},60 ${w - 10},60H84L80,78L60,60H10Q2,60 2,52V10Q2,2 10,2Z`;
  // The order makes the outline: the fill hides the inner half of the 4 px dark line, and the 1.8
  // px bronze line leaves 1.1 px of it showing outside.
  return line(path, MAT.bronze.line, 4) + kit.fill(path, MAT.lacquer.body) + line(path, MAT.bronze.body, 1.8);
};

/**
 * The winning and losing versions of a piece have equal sizes, so either fits the same place;
 * change both together.
 */
export const resultPictures: PictureRow[] = [
  ...sheet('fightResultSkin', [
    ['fightSuc', 410, 130, verdict('戰鬥勝利', true)],
    ['fightFail', 410, 130, verdict('戰鬥失敗', false)],
    ['drumSuc', 778, 160, drums('vermilion', true)],
    ['drumFail', 778, 160, drums('ash', false)],
    ['lineSuc', 636, 24, titleLine('gold')],
    ['lineFail', 636, 24, titleLine('steel')],
    ['fightResult_3', 668, 4, divider(160)],
    ['fightResult_6', 180, 40, (w, h) => at(0, 6, title('獲得獎勵')(w, h - 8))],
    ['fightResult_8', 76, 256, ornament('vermilion', 'gold')],
    ['fightResult_9', 76, 256, ornament('slate', 'steel')],
    ['fightResult_11', 640, 44, caption('勝敗乃兵家常事，請主公整軍再戰', { size: 32, carved: true, color: UI.cream })],
  ]),
  ...sheet('dupSkin', [
    ['step_icon', 170, 160, link('helmet', '武將進階')],
    ['star_icon', 170, 160, link('bi', '武將覺醒')],
    ['xiulian_icon', 170, 160, link('slips', '武將修煉')],
    ['equipstreng_icon', 170, 160, link('sword', '裝備強化')],
  ]),
  ...sheet('surrender', [
    ['bg2_jpg', 142, 129, card()],
    ['bg3', 150, 137, selection],
    ['icon', 130, 84, stamp('已招降', 'jade')],
    ['icon2', 130, 84, stamp('已釋放', 'gold')],
    ['icon3', 130, 84, stamp('已斬殺')],
    ['talk_bg', 120, 80, speechBubble],
    ['btn_1', 150, 64, button('plain', '斬殺')],
    ['btn_2', 150, 64, button('plain', '釋放')],
    ['btn_3', 150, 64, button('primary', '招降')],
    ['btn_4', 150, 64, button('second', '結束')],
  ]),
  panelTitle('surrender', '處置俘將'),
];
