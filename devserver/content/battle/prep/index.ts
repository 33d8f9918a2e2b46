import { at, rays, twinkle } from '../../art';
import type { FeatureContent } from '../../types';
import { pictures } from './pictures';
import { texts } from './texts';

/** The army selection, the adviser list, the round panel and the show of a new slot. */
export const prebattle: FeatureContent = {
  pictures,
  clips: [
    {
      path: 'effect/prepFight/10016',
      width: 300,
      height: 300,
      frames: 12,
      draw: (time) => at(150, 150, rays(time, 148)),
    },
    {
      path: 'effect/prepFight/10031',
      width: 260,
      height: 260,
      frames: 12,
      draw: (time) => at(130, 130, twinkle(time, 220, 220)),
    },
  ],
  tables: {
    language: texts,
    effect: {
      10016: { src: 'prepFight/10016', delay: 68, loop: true },
      10031: { src: 'prepFight/10031', delay: 68, loop: true },
    },
  },
};
