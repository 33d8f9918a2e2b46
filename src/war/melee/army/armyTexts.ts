/*
 * Gives the team cells, cards and heal question their texts, by name, from numeric ids.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const armyWord = languageTexts({
  state: 1475,
  place: 1476,
  recovers: 1477,
  askRelive: 1478,
  notIdle: 1479,
  isThere: 1480,
});
