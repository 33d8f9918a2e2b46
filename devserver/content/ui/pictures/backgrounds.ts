/*
 * Lists the grounds and dividing lines of the interface, each as a short name, a size and a
 * painter; `sheet` puts them under `bgSkin` and `lineSkin`. The rows from the core dialogs join
 * the same `bgSkin`, so a new name must differ from theirs. Size and grid belong together:
 * `bg_panel_1` is 31 by 35 because 15 + 1 + 15 and 17 + 1 + 17 leave one stretchable pixel in the
 * middle. A row whose size changes therefore needs a matching grid in the screens.
 */
import { MAT, moneyPlate, topStrip, UI } from '../../art';
import {
  caption,
  card,
  cloudPattern,
  columnRule,
  divider,
  flat,
  frame,
  hollow,
  layered,
  plate,
  ribbon,
  shadow,
  sheet,
  strip,
  veil,
} from '../../art/painters';
import { dialogGrounds, messageGround } from '../../core/dialogPictures';
import type { PictureRow } from '../../types';

/**
 * Seven characters of size 22 with gaps of 3 take about 172 of the 259 units that `bg_txt` is
 * wide, so longer words would soon reach its ends.
 */
const closeHint = caption('點擊空白處關閉', { size: 22, color: '#d9c6a4', spacing: 3 });

// A comment gives the nine-slice grid that the screens use.
export const backgrounds: PictureRow[] = [
  ...sheet('bgSkin', [
    ...dialogGrounds,
    messageGround,
    ['bg_panel_1', 31, 35, frame('panel')], // 15, 17, 1, 1
    ['bg_12', 42, 42, frame('panel')], // 18, 18, 6, 6
    ['bg_tips', 61, 61, frame('dialog')], // 30, 30, 1, 1
    ['bg_1', 18, 20, frame('well')], // 8, 9, 2, 2 and 8, 8, 1, 1
    ['bg_2', 23, 11, frame('field')], // 10, 5, 1, 1 and 10, 4, 3, 2
    ['bg_4', 12, 12, hollow(UI.well)], // 5, 5, 2, 2
    ['bg_5', 32, 32, hollow(UI.lacquer)], // any with a border of 4
    ['bg_6', 548, 46, ribbon(74, MAT.vermilion.shade)], // 75, 13, 2, 2
    ['bg_8', 696, 60, ribbon(120, UI.well, 0.7)],
    ['bg_9', 170, 41, plate('vermilion')], // 84, 0, 2, 41
    ['bg_10', 31, 31, card()], // 15, 15, 1, 1
    ['bg_14', 64, 60, strip(UI.lacquer)],
    ['bg_15', 64, 34, strip('#3f241b')],
    ['bg_16', 417, 52, strip(UI.field)],
    ['bg_17', 31, 31, flat('#050302', 1, 6)], // 15, 15, 1, 1
    ['bg_bar_1', 256, 130, ribbon(118, UI.well, 0.85)], // 120, 1, 16, 1
    ['bg_caption', 200, 28, ribbon(30, UI.ink)], // under words that lie on a busy or like-coloured ground
    ['bg_money', 175, 42, moneyPlate], // 10, 10, 1, 1
    ['bg_pattern', 180, 185, cloudPattern],
    ['bg_pattern_1', 200, 260, cloudPattern],
    ['bg_shade', 64, 34, shadow(0, 0.85)],
    ['bg_top', 64, 64, topStrip],
    ['bg_txt', 259, 28, layered(veil(44, 0.92), closeHint)],
  ]),
  ...sheet('lineSkin', [
    // Half-transparent: a floating message draws it 1.7 times as dense.
    ['line_1', 131, 8, divider(64, 0.6)], // 65, 0, 1, 0
    ['line_2', 131, 2, divider(40, 0.5)],
    ['line_3', 2, 34, columnRule],
  ]),
];
