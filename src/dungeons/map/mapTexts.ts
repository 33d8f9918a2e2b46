/*
 * Gives the maps' captions names for their language text ids, some taking two.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const word = languageTexts({
  chapter: [100595, 100596],
  locked: 100601,
  notReached: 100604,
  needsLevel: [100579, 100580],
  noFights: 100616,
  fightsLeft: 100729,
  foodCost: 100577,
  sources: 100583,
});
