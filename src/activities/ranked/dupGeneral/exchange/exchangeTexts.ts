/*
 * Builds the text lookup of the exchange page from short keys and language numbers.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const word = languageTexts({
  tooFew: 170,
  inBag: 346,
  left: 100551,
  noneLeft: 100552,
});
