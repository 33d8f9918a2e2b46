/*
 * Gathers the dungeon's pictures, its skill and text tables and one walking clip into a single
 * feature, ready for merging.
 */
import { at } from '../art';
import { walker } from '../art/figures/walker';
import type { FeatureContent } from '../types';
import { undergroundPictures } from './undergroundPictures';
import { tileSkillRows } from './undergroundSkills';
import { undergroundTexts } from './undergroundTexts';

const FACINGS = 5;
const STEPS = 6;

/** The dungeon of tiles below the city, and the figure that walks there. */
export const underground: FeatureContent = {
  pictures: undergroundPictures,
  clips: [
    {
      path: 'model/cloth/100001/m',
      width: 100,
      height: 124,
      frames: FACINGS * STEPS,
      origin: [50, 114],
      draw(time) {
        // The time arrives as index / 30, so rounding restores the index where flooring could lose
        // one: index 13 is turn 2, step 1 of 6.
        const frame = Math.round(time * FACINGS * STEPS);
        return at(50, 114, walker({ turn: Math.floor(frame / STEPS), time: (frame % STEPS) / STEPS }));
      },
    },
  ],
  tables: { skill: tileSkillRows, language: undergroundTexts },
};
