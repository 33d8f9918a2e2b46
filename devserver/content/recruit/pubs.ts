/*
 * Bundles the pubs' pictures, two looping clips and tables into one feature; each clip's path
 * matches a `src` in the effect table.
 */
import { at, gleam } from '../art';
import type { FeatureContent } from '../types';
import { pubPictures } from './pubPictures';
import { chosenGlow } from './pubScenes';
import { pubTables } from './pubTables';
import { pubTexts } from './pubTexts';

export const pubs: FeatureContent = {
  pictures: pubPictures,
  clips: [
    { path: 'effect/recruit/10015', width: 40, height: 40, frames: 10, draw: (t) => at(20, 20, gleam(t)) },
    {
      path: 'effect/recruit/10098',
      width: 324,
      height: 374,
      frames: 8,
      // Centred on the canvas; the 300 x 350 outline leaves 12 on each side, enough for the widest
      // stroke's outer 9.
      draw: (t) => at(162, 187, chosenGlow(t, 300, 350)),
    },
  ],
  tables: {
    ...pubTables,
    language: pubTexts,
    effect: {
      10015: { src: 'recruit/10015', delay: 68, loop: true },
      10098: { src: 'recruit/10098', delay: 120, loop: true },
    },
  },
};
