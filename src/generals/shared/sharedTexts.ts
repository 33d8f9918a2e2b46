/*
 * Ties short keys to numbered language texts, and derives the type of such a key from the lookup's
 * first parameter.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const word = languageTexts({
  all: 91,
  forceType: 92,
  intellectType: 93,
  commanderType: 94,
  levelIs: 112,
  noPills: 164,
  opensAtBreakThrough: 100880,
  opensAtStars: 100889,
  opensAtLevel: 101194,
  troopStrength: 101513,
  pillLimit: 101514,
});

export type Word = Parameters<typeof word>[0];
