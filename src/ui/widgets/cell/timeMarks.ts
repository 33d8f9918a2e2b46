/*
 * Supplies two marks, a picture for an item whose expiry still lies ahead and a shade with a word
 * for one that has expired. Neither `build` returns an updater, since what they draw is the same
 * for every item.
 */
import { stretched } from '#ui/widgets/stretched';
import { languageTexts } from '../../util/languageTexts';
// What an item cell shows of its item's expiry. While the server's clock is unknown it shows neither.

import { GameManager } from '#core/app/GameManager';
import { Image } from '#core/lib/Image';
import { ColorUtil } from '../../util/ColorUtil';
import { Label } from '../Label';
import type { CellMark } from './CellMark';

const word = languageTexts({ expired: 142 });

export const timeLimitMark: CellMark = {
  isShown: (item) => item.expiredTime > GameManager.getInstance().clientTime,
  build(box) {
    box.add(new Image('iconSkin_json.icon_limitTime_png'));
  },
};

export const expiredMark: CellMark = {
  isShown: (item) => item.isExpired,
  build(box) {
    // Added before the label, so the half-transparent shade darkens the icon but not the word.
    box.add(stretched('shade'), { x: 11, y: 11, width: 90, height: 90, alpha: 0.5 });
    const label = new Label(word('expired')).set(Label.OUTLINED);
    box.add(label, { x: 22, y: 46, size: 22, textColor: ColorUtil.RED_NUM });
  },
};
