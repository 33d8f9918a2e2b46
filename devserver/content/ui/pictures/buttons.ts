/*
 * Lists the things a player presses, together with progress bars and the arrows of `biWu`, as rows
 * of name, size and painter. Calls such as `button('plain')` return the painter, and nothing is
 * drawn until it gets a width and a height. Controls and list tabs from the core dialogs are
 * spread into the same `btnSkin`, so names have to be unique across both sources.
 */
import { form, oval } from '../../art';
import {
  arrow,
  backButton,
  barFill,
  barTrack,
  button,
  card,
  fitted,
  key,
  knob,
  listTab,
  roundKey,
  sheet,
  sideTab,
  sign,
  topTab,
} from '../../art/painters';
import { dialogControls, listTabs } from '../../core/dialogPictures';
import type { PictureRow } from '../../types';

/** Its caption, one character, lies around (36, 33). */
const bubble = fitted(
  72,
  72,
  () =>
    form('M24,58L20,69L40,62Z', 'bronze', { shade: 2 }) +
    form(oval(36, 33, 30), 'bronze', { shade: 4 }) +
    form(oval(36, 33, 24.5), 'jade', { shade: 4, edge: 1.4 }),
);

/**
 * Names that look alike on screen share a painter but stay separate pictures, as `btn_1` and
 * `btn_back` do. `btn_22` is drawn in a space of 72 by 72: its outer disc reaches from 3 to 63
 * downwards and the tail to 69, so both fit. The tail comes first in the SVG, which lets the discs
 * cover its upper end.
 */
export const buttons: PictureRow[] = [
  ...sheet('btnSkin', [
    ...dialogControls,
    ['btn_2', 130, 61, button('plain')],
    ['btn_12', 113, 56, button('second')],
    ['btn_20', 125, 50, button('plain')],
    ['btn_21', 220, 76, button('primary')],
    ['btn_firstPay', 220, 76, button('primary', '前往儲值')],
    ['btn_1', 137, 63, backButton],
    ['btn_back', 137, 63, backButton],
    ['btn_18', 48, 48, roundKey('question', 'jade')],
    ['btn_23', 56, 56, roundKey('cross', 'vermilion')],
    ['btn_22', 72, 72, bubble],

    // Tabs, each plain and selected.
    ...listTabs,
    ['btn_4', 116, 72, sideTab(false)],
    ['btn_5', 116, 72, sideTab(true)],
    ['btn_16', 117, 47, topTab(false)],
    ['btn_17', 117, 47, topTab(true)],
    // A drop-down list: its shown entry, and the others.
    ['btn_10', 237, 52, listTab(false)],
    ['btn_11', 237, 52, card('umber')],

    ['btn_add', 37, 39, key('plus')],
    ['btn_cut', 37, 39, key('minus')],
    ['btn_add_ten', 57, 39, key({ word: '+10' })],
    ['btn_cut_ten', 57, 39, key({ word: '-10' })],
    ['btn_add_1', 56, 56, sign('plus')],
    ['btn_9', 30, 24, arrow('down')],
    ['btn_15', 24, 30, arrow('right')],
    ['btn_arrow_2', 28, 42, arrow('left')],
  ]),
  ...sheet('progress', [
    ['bar_bg_1', 22, 24, barTrack], // 10, 8, 1, 1 and 10, 0, 2, 24
    ['bar_1', 21, 20, barFill('jade', 7)], // 10, 10, 1, 1
    // Soldiers, health, magic, experience.
    ['bar_2', 189, 20, barFill('gold')],
    ['bar_3', 189, 20, barFill('vermilion')],
    ['bar_4', 189, 20, barFill('silk')],
    ['bar_7', 9, 9, barFill('jade', 3)], // 3, 3, 3, 3
    ['slider_1', 45, 55, knob],
  ]),
  ...sheet('biWu', [
    ['okBtn', 130, 61, button('primary', '確定')],
    ['arrow_1', 28, 36, arrow('right', 'russet')],
    ['arrow_2', 28, 36, arrow('right', 'bronze')],
    ['arrow_3', 28, 36, arrow('right', 'gold')],
  ]),
];
