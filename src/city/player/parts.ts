import { SimpleButton } from '#ui/widgets/SimpleButton';
import { TabData } from '#ui/widgets/TabData';
import { word } from './playerTexts';

/** The colour of captions and side remarks. */
export const MUTED = 0xa58d70;

/** A tab that stands on the upper edge of its page. */
export const topTab = <Page>(page: Page, title: string, width = 139, height = 47, size = 24) =>
  new TabData(width, height, title, 'btnSkin_json.btn_16_png', 'btnSkin_json.btn_17_png', false, size, false, page);

export const confirmButton = () =>
  new SimpleButton('btnSkin_json.btn_3_png', word('confirm')).set({
    labelSize: 24,
    labelColor: 0xcfcbcb,
  });
