/*
 * Lists the large pictures that are served as files of their own: panel titles, full-screen
 * grounds and the parts of award panels. Two lookup tables hold what varies, and their keys become
 * file names.
 */
import { awardGround, panelGround, panelTitle, title } from '../../art/painters';
import type { PictureRow } from '../../types';

/**
 * The key is the file's stem: `suc_star` becomes `image/awardShow/suc_star.png`, so renaming a key
 * changes the path.
 */
const SUCCESS_TITLES = {
  suc_active: '激活成功',
  suc_ashram: '閉關完成',
  suc_awaken: '覺醒成功',
  suc_award: '獲得獎勵',
  suc_dice: '恭喜通關',
  suc_fetter: '羈絆升級',
  suc_get: '恭喜獲得',
  suc_jingLian: '精煉成功',
  suc_lvlUp: '升級成功',
  suc_officer: '晉升成功',
  suc_pass: '通關成功',
  suc_flyUp: '飛昇成功',
  suc_star: '升星成功',
  suc_streng: '強化成功',
};

/** The lamp over each ground of full-screen panels. */
const GROUND_LAMPS = {
  1: '#a8552a',
  2: '#8a3a2a',
  3: '#b5742a',
  7: '#3f6a8a',
  9: '#2b7c6b',
  11: '#7a4258',
  14: '#b5642a',
  16: '#4a5a90',
  17: '#6d3a78',
  18: '#8f6d2a',
};

/**
 * `Object.entries` gives keys as text. Ground 11 thus uses `11` as it is in its path and turns it
 * back into a number for `panelGround`.
 */
export const panels: PictureRow[] = [
  panelTitle('alert', '提示'),
  panelTitle('help', '幫助'),
  panelTitle('widgets', '元件一覽'),
  panelTitle('bag', '背包'),
  panelTitle('biWuTips', '比武提示'),
  ...Object.entries(GROUND_LAMPS).map(
    ([number, lamp]): PictureRow => [`image/UIBottom/${number}.png`, 1280, 656, panelGround(lamp, Number(number))],
  ),

  // Success, a passed floor and a defeat; grid 0, 258, 0, 9.
  ['image/awardShow/bg.png', 1064, 407, awardGround('vermilion')],
  ['image/awardShow/bg2.png', 1064, 407, awardGround('jade')],
  ['image/awardShow/bg3.png', 1064, 407, awardGround('ash', 'steel')],
  ...Object.entries(SUCCESS_TITLES).map(
    ([name, words]): PictureRow => [`image/awardShow/${name}.png`, 260, 64, title(words)],
  ),
  ['image/awardShow/fail_dnf.png', 260, 64, title('挑戰失敗', 'white')],

  // A title that a player wears.
];
