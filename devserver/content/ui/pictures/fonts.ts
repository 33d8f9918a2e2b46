import { flash, glyphSheet } from '../../art/painters';
import type { PictureRow } from '../../types';

// A comment gives the gap that the screens use between the glyphs.
export const fonts: PictureRow[] = [
  ...glyphSheet('front_while', { look: 'white', size: 22, width: 19, height: 22 }), // -5
  ...glyphSheet('front_active', { look: 'gold', size: 32, width: 25, height: 34 }), // -5, -8
  ...glyphSheet('front_vip', { look: 'gold', size: 30, width: 59, height: 30 }), // -40
  ...glyphSheet('front_black', { look: 'black', size: 21, width: 14, height: 22 }), // 0, -1
  ...glyphSheet('front_fight', { look: 'gold', size: 26, width: 17, height: 28 }), // 0
  ...glyphSheet('front_green', { look: 'green', size: 19, width: 17, height: 23, words: { ji: '級' } }), // -5
  ...glyphSheet('front_fightHurt', {
    look: 'white',
    size: 30,
    width: 26,
    height: 38,
    words: { baoji: '暴擊', miss: '閃避' },
  }), // -8, -5
  ['front_fightHurt_json.baojiBg_png', 96, 54, flash()],
  ...glyphSheet('front_fightTreat', { look: 'green', size: 30, width: 26, height: 38 }), // -8
  ...glyphSheet('front_zhe', { look: 'black', size: 19, width: 14, height: 23, words: { zhe: '折' } }),
];
