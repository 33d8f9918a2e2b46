/*
 * Maps the words these dialogs use to language text numbers.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const word = languageTexts({
  levelIs: 112,
  sell: 137,
  chooseAmount: 138,
  restTooFew: 990,
  needsDebris: 991,
  chooseAward: 100046,
});
