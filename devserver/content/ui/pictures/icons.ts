/*
 * Lists the small marks of `iconSkin`, such as badges, stars, ribbons and stamps, by name, size
 * and painter. The painters adapt to the size in the row, so one star design serves several sizes.
 */
import {
  badge,
  bead,
  cornerRibbon,
  glyph,
  inset,
  layered,
  plate,
  roundKey,
  sheet,
  sign,
  stamp,
  star,
  stud,
  title,
} from '../../art/painters';
import type { PictureRow } from '../../types';

/**
 * `icon_star_5` and `icon_star_6` have the same size, 72 by 69, so a screen can exchange one for
 * the other without moving anything.
 */
export const icons: PictureRow[] = sheet('iconSkin', [
  ['icon_red', 28, 28, badge],
  // The grounds of a white count.
  ['icon_red_1', 28, 28, bead('vermilion')],
  ['icon_yellow', 28, 28, bead('gold')],

  ['icon_star_1', 30, 30, star()],
  ['icon_star_2', 48, 48, star()],
  ['icon_star_3', 40, 40, star()],
  ['icon_star_4', 24, 24, star(false)],
  ['icon_star_5', 72, 69, star()],
  ['icon_star_6', 72, 69, star(false)],

  ['icon_1', 24, 24, stud()],
  ['icon_2', 66, 66, cornerRibbon()],
  ['icon_3', 18, 18, stud('jade')],
  ['icon_activity', 66, 66, cornerRibbon('活動', 'jade')],
  ['icon_double', 66, 66, cornerRibbon('雙倍')],
  ['icon_limitTime', 36, 36, roundKey('hourglass', 'vermilion')],
  ['icon_seal_ylq', 136, 100, stamp('已領取')],
  ['icon_seal_ygm', 136, 100, stamp('已購買')],
  ['icon_title_1', 206, 52, layered(plate('vermilion'), inset(9, title('獲得物品')))],
  ['icon_vip', 54, 28, glyph('VIP', 'gold', 25)],
  ['icon_wen_bg', 84, 84, sign('question', 'ash')],
]);
