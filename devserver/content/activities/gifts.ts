import { at, digits, type EmblemName, each, emblem, type Material, thin } from '../art';
import { sheet } from '../art/painters';
import type { FeatureContent, Painter } from '../types';
import { scene } from '../welfare/offers/poster';
import { hubTitle } from './headers';

const THINGS: readonly EmblemName[] = ['pouch', 'chest', 'ingot'];

/** A wide banner: the words, and things at either side. */
const banner =
  (words: string, tint: Material): Painter =>
  (w, h) => {
    const row = (x: number) => each(THINGS, (name, i) => at(x + i * 84, h / 2 - 38, emblem(name), 0.8));
    return (
      scene(w, h, { tint, sun: [w / 2, h / 2], seed: words.length }) +
      thin(0.8, () => row(30) + row(w - 278)) +
      digits(w / 2, h / 2, words, { size: 46, align: 'middle', spacing: 4 })
    );
  };

/** The gifts for real money, of the week, of the month and of the holidays. */
export const gifts: FeatureContent = {
  pictures: [
    ['image/activity/headBg_weekGiftBg.jpg', 985, 148, banner('每週特惠 逢週更新', 'jade')],
    ['image/activity/headBg_monthGiftBg.jpg', 985, 148, banner('每月特惠 逢月更新', 'plum')],
    ...sheet('activitySkin', [hubTitle('title_5', '每週禮包'), hubTitle('title_6', '每月禮包')]),
  ],
  tables: { language: { 100553: '已購：{0}/{1}', 100554: '¥', 101075: '¥' } },
};
