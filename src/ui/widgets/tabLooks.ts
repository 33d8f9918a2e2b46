import { TabData } from './TabData';

/** A tab that stands on the upper edge of its page. */
export const topTab = <Page>(page: Page, title: string, width = 139, height = 47, size = 24) =>
  new TabData(width, height, title, 'btnSkin_json.btn_16_png', 'btnSkin_json.btn_17_png', false, size, false, page);

/** A tab on the left of its page. */
export const sideTab = <Page>(page: Page, title: string, width = 116, size = 26) =>
  new TabData(width, 72, title, 'btnSkin_json.btn_4_png', 'btnSkin_json.btn_5_png', false, size, false, page);
