/*
 * Builds the picture rows for the gate menu, journeys and retreat. Small painters here combine
 * shapes from the art kit with ready-made ones from `paint`, and `outingPictures` binds them to
 * names and sizes. Numbered pictures take their number from a list position plus one, so the order
 * of the lists matters. Titles and button labels are painted into the pictures, apart from the
 * texts in the language table.
 */
import * as kit from '../art';
import { at, type EmblemName, type Material, UI } from '../art';
import * as paint from '../art/painters';
import { landscape } from '../battle/fields';
import { cardScene } from '../dungeons/hubs/scenes';
import type { Painter, PictureRow } from '../types';

/**
 * The position gives the card's number, which lines up with `dup_pic` in the `go_city` rows: boots
 * is card_1 for 遊歷, and world is card_4 for 沙盤, although that row sorts third.
 */
const MENU_EMBLEMS: readonly EmblemName[] = ['boots', 'moon', 'gate', 'world'];
/**
 * The position gives the number of the picture, from camp_1 for 魏 to camp_4 for 群; moving an entry
 * changes which file shows which camp.
 */
const CAMPS: readonly [name: string, material: Material][] = [
  ['魏', 'silk'],
  ['蜀', 'jade'],
  ['吳', 'vermilion'],
  ['群', 'bronze'],
];
/**
 * Half the width of a march strip. The rows ask for 2 * HALF, and `marchLand` relies on that.
 */
const HALF = 1280;

/** The scene of a challenge card, at the size of the menu's cards. */
const menuCard =
  (emblem: EmblemName, seed: number): Painter =>
  (w, h) =>
    at(0, 0, cardScene(emblem, seed)(w / 0.8, h / 0.8), 0.8);

/**
 * Two discs on one centre: at 80 by 80 the radii are 37 and 30, which leaves a bronze rim of 7
 * around the camp's own material.
 */
const campDisc =
  (name: string, material: Material): Painter =>
  (w, h) =>
    kit.form(kit.oval(w / 2, h / 2, w / 2 - 3), 'bronze', { shade: 4 }) +
    kit.form(kit.oval(w / 2, h / 2, w / 2 - 10), material, { shade: 5, edge: 1.4 }) +
    kit.text(w / 2, h / 2, name, { size: 38, carved: true, align: 'middle', color: UI.cream, outline: 5 });

/** The strip loops: its right half mirrors the left one, so that both ends and the middle fit. */
const marchLand =
  (region: number): Painter =>
  (w, h) => {
    // The scene is shifted 400 to the left to choose the stretch that shows. Without the clip, its
    // remainder would run into the mirrored half.
    const half = kit.clip(kit.rect(0, 0, HALF, h), at(-400, 0, landscape(region)));
    // Sends x to w - x: with w = 2560, 0 lands on 2560 and 1280 stays put, so the halves meet on
    // the same column of the scene. A wider picture would show a gap in the middle, a narrower one
    // an overlap.
    return half + kit.transformed(`translate(${w} 0) scale(-1 1)`, half);
  };

/** A window onto the night, before which the generals sit. */
const cave: Painter = (w, h) =>
  kit.clip(
    kit.tray(4, 4, w - 8, h - 8, 14),
    kit.sky(w, h * 1.3) +
      kit.glow(w - 150, 70, 170, UI.lamp, 0.6) +
      at(w - 200, 20, kit.emblem('moon')) +
      kit.ridge(w, h * 0.86, 110, 17, '#3b2b52', '#c46d52') +
      kit.tower(120, h * 0.92, 90, 3) +
      kit.ridge(w, h * 0.98, 50, 23, '#2a1815', '#8a5a3a') +
      // The names stand here.
      kit.wash(kit.rect(0, h * 0.5, w, h * 0.5), [
        [0, UI.ink, 0],
        [0.5, UI.ink, 0.8],
      ]),
  ) +
  kit.line(kit.tray(4, 4, w - 8, h - 8, 14), kit.MAT.bronze.line, 7) +
  kit.line(kit.tray(4, 4, w - 8, h - 8, 14), kit.MAT.bronze.body, 4);

const note = (words: string): Painter => paint.caption(words, { size: 20, color: UI.cream, carved: true });

export const outingPictures: PictureRow[] = [
  paint.panelTitle('goCity', '出城'),
  paint.panelTitle('travel', '遊歷'),
  paint.panelTitle('travelAward', '遊歷獎勵'),
  paint.panelTitle('travelLog', '遊歷日誌'),
  paint.panelTitle('travelTime', '遊歷時長'),
  paint.panelTitle('ashram', '閉關'),
  ...kit.range(4).map((region): PictureRow => [`map/travel/map_${region + 1}.jpg`, 2 * HALF, 720, marchLand(region)]),
  ...paint.sheet(
    'goCity',
    MENU_EMBLEMS.map((emblem, index): PictureRow => [`card_${index + 1}`, 228, 450, menuCard(emblem, index + 3)]),
  ),
  ...paint.sheet('travel', [
    ...CAMPS.map(([name, material], index): PictureRow => [`camp_${index + 1}`, 80, 80, campDisc(name, material)]),
    ['campBg', 470, 96, paint.veil(60, 0.7)],
    ['expBg', 450, 96, paint.veil(60, 0.7)],
    ['bottomBg', 1280, 178, paint.shadow(0.3, 0.9)],
    ['bonus', 54, 28, paint.tablet('加成', 'jade')],
    ['socket', 108, 110, paint.cellSocket()],
    ['privilege', 230, 40, paint.plate('plum', '武將特權生效中')],
    ['overFont', 420, 90, paint.title('遊歷結束')],
    ['startBtn', 160, 68, paint.button('primary', '開始遊歷')],
    ['awardBtn', 160, 68, paint.button('second', '遊歷獎勵')],
    ['logBtn', 76, 94, paint.tool('slips', '日誌')],
    ['finishBtn', 150, 61, paint.button('plain', '立即完成')],
    ['getBtn', 154, 67, paint.button('primary', '領取')],
    ['goBtn', 154, 67, paint.button('primary', '出發')],
  ]),
  ...paint.sheet('ashram', [
    ['startBtn', 170, 68, paint.button('primary', '開始閉關')],
    ['cancelBtn', 150, 61, paint.button('plain', '取消閉關')],
    ['scene', 1000, 246, cave],
    ['tipBg', 120, 30, paint.veil(36, 0.75)],
    ['ashramPrivilegeTip', 330, 28, note('修煉特權：閉關獲得更多修煉點')],
    ['ashramActivityTip', 330, 28, note('活動進行中：閉關可領取額外獎勵')],
  ]),
];
