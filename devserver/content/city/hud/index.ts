/*
 * Joins the pictures, the icon glow and the level texts into one feature; the `src` of effect 5201
 * has to match the path of the `iconGlow` clip.
 */
import type { FeatureContent } from '../../types';
import { iconGlow, iconPictures } from './icons';
import { hudPictures } from './pictures';

export const hud: FeatureContent = {
  pictures: [...hudPictures, ...iconPictures],
  clips: [iconGlow],
  tables: {
    effect: { 5201: { src: 'city/5201', delay: 85, loop: true, blend: 'add' } },
    language: {
      190: '主公等級 {0}級',
      426: '世界等級',
      445: '世界等級取自本服等級最高的一批主公，隨眾人的成長而提升。主公等級低於世界等級時，可獲得經驗加成，差距越大，加成越高。',
      101502: '部分功能須世界等級達標後才會開放。',
      101503: '世界等級於每日零時更新。',
    },
  },
};
