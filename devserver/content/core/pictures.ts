/*
 * Lists the pictures of the loader, the login view and the bulletin, each row with a name, a
 * width, a height and a painter. `corePictures` then binds the rows to the sheets `gameloader` and
 * `loginSkin`, while the login backdrop keeps a file path of its own.
 */
import { at, line, loginBackdrop, logo, MAT, UI } from '../art';
import {
  barFill,
  barTrack,
  bead,
  button,
  card,
  closeButton,
  cloudPattern,
  cornerRibbon,
  divider,
  fitted,
  frame,
  hollow,
  layered,
  plate,
  shadow,
  sheet,
  title,
  titleBar,
  tool,
} from '../art/painters';
import type { Painter, PictureRow } from '../types';
import { alertPictures, listTabs, messageGround } from './dialogPictures';

/**
 * These rows go into both sheets, so a change to one of them shows in both.
 */
const bulletin: PictureRow[] = [
  ['bulletin_panel_2', 70, 70, frame('dialog')], // 30, 30, 10, 10
  ['bulletin_panel_3', 39, 5, shadow(0.7, 0)], // 19, 0, 1, 0
  ['bulletin_title_1', 270, 56, titleBar], // 250, 0, 1, 0
  ['bulletin_btn_6', 50, 54, closeButton],
  // The view centres the title 15 px left of the bar's middle; the blank on the left makes up for it.
  ['bulletin_1', 166, 34, (w, h) => at(30, 0, title('遊戲公告')(w - 30, h))],
  ['bulletin_2', 200, 204, cloudPattern],
  ['login_bg_4', 12, 12, hollow(UI.well)], // 5, 5, 2, 2
  ['login_bg_2', 21, 11, frame('field')], // 10, 5, 1, 1
];

/**
 * The downward chevron has fixed coordinates, x 458 to 478, that suit the 554 px width of its row;
 * another width would need another path.
 */
const serverBox = layered(plate(), () => line('M458,25L468,35L478,25', MAT.bronze.light, 4));
/**
 * Insets the track by 20 px on each side and 6 px from the top. At 69 by 32 it is 29 wide and ends
 * at y 24.
 */
const loadingGroove: Painter = (w, h) => plate()(w, h) + at(20, 6, barTrack(w - 40, 18));

const login: PictureRow[] = [
  ['logo', 440, 200, fitted(440, 200, () => at(220, 80, logo()))],
  ['login_nowChannelBg', 554, 62, serverBox],
  ['login_btnStart', 268, 88, button('primary', '開始遊戲')],
  ['login_btn_1', 76, 94, tool('notice', '公告')],
  ['login_btn_2', 76, 94, tool('bell', '聲音')],
  ['login_btn_3', 76, 94, tool('mute', '靜音')],
  ['login_btn_15', 312, 67, card()],
  ['login_state_1', 65, 67, cornerRibbon('流暢', 'jade')],
  ['login_state_2', 65, 67, cornerRibbon('推薦')],
  // The lamp in the server box: in maintenance, open, recommended.
  ['login_status_0', 18, 18, bead('ash')],
  ['login_status_1', 18, 18, bead('jade')],
  ['login_status_2', 18, 18, bead('vermilion')],
  ['login_title_server', 136, 34, title('選擇區服')],
  ['login_barBg', 69, 32, loadingGroove], // 34, 0, 1, 0
  ['login_bar', 923, 14, barFill('gold')],
  ['line_1', 131, 4, divider(64, 0.6)], // 65, 0, 1, 0
];

export const corePictures: PictureRow[] = [
  ...sheet('gameloader', [...login, ...bulletin, ...alertPictures, ...listTabs, messageGround]),
  ...sheet('loginSkin', bulletin),
  ['image/login/bg.png', 1560, 960, loginBackdrop],
];
