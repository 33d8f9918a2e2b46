import { SimpleButton } from '#ui/widgets/SimpleButton';
import { word } from './playerTexts';

/** The colour of captions and side remarks. */
export const MUTED = 0xa58d70;

export const confirmButton = () =>
  new SimpleButton('btnSkin_json.btn_3_png', word('confirm')).set({
    labelSize: 24,
    labelColor: 0xcfcbcb,
  });
