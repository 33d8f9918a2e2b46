/*
 * Joins the pictures, texts and rows of the free awards into one feature and adds its animated
 * border. The clip's path and the `src` of effect 10014 name the same animation and must change
 * together.
 */
import { at, borderRun } from '../../art';
import type { FeatureContent } from '../../types';
import { awardPictures } from './pictures';
import { achievementRows, levelGiftPackages, levelGiftRows, signInAwardRows, signInRows } from './tables';
import { awardTexts } from './texts';

export const freeAwards: FeatureContent = {
  pictures: awardPictures,
  clips: [
    {
      path: 'effect/welfare/10014',
      width: 130,
      height: 130,
      frames: 16,
      // 65 is half of the 130 frame and must follow its size.
      draw: (t) => at(65, 65, borderRun(t, 94, 'gold')),
    },
  ],
  tables: {
    language: awardTexts,
    effect: { 10014: { src: 'welfare/10014', delay: 68, loop: true } },
    award_package: levelGiftPackages,
    sign_in: signInRows,
    sign_in_award: signInAwardRows,
    level_gift: levelGiftRows,
    achievement: achievementRows,
  },
};
