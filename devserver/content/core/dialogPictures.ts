import { button, checkBox, closeButton, frame, hollow, listTab, shadow, sign, titleBar, veil } from '../art/painters';
import type { PictureRow } from '../types';

// Both programs draw dialogs, each from sheets of its own, so these rows go by bare names into several sheets.
// A comment gives the nine-slice grid that the screens use.

export const dialogGrounds: PictureRow[] = [
  ['bg_panel_2', 70, 70, frame('dialog')], // 30, 30, 10, 10
  ['bg_panel_3', 39, 5, shadow(0.7, 0)], // 19, 0, 1, 0
  ['bg_title_1', 270, 56, titleBar], // 250, 0, 1, 0
  ['bg_3', 15, 11, hollow('#180e0b')], // 7, 5, 1, 1
];

export const dialogControls: PictureRow[] = [
  ['btn_3', 130, 61, button('primary')], // 55, 12, 12, 37
  ['btn_6', 50, 54, closeButton],
  ['btn_chose_1', 42, 42, checkBox],
  ['btn_right_2', 42, 42, sign('tick')],
];

/** The alert gives both its answers the one picture `btn_2`: jade, where other screens have plain lacquer. */
export const alertPictures: PictureRow[] = [...dialogGrounds, ...dialogControls, ['btn_2', 130, 61, button('second')]];

export const listTabs: PictureRow[] = [
  ['btn_13', 236, 67, listTab(false)],
  ['btn_14', 236, 67, listTab(true)],
];

/** Half-transparent: a floating message draws it 2.5 times as dense. Grid 65, 9, 1, 1. */
export const messageGround: PictureRow = ['bg_11', 131, 19, veil(64, 0.38)];
