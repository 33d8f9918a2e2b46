/*
 * Gives the exchange code its language texts by short names.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const word = languageTexts({
  preLinks: 100549,
  leftToday: 100550,
  leftInAll: 100551,
  noneLeft: 100552,
  tooFew: 170,
  obtained: 321,
});
