/*
 * Gives the tax screens their texts by key instead of by number.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const word = languageTexts({
  silverTax: 662,
  foodTax: 663,
  rules: 670,
  taxReady: 100097,
  backToCity: 100098,
  times: 101473,
});

export type Word = Parameters<typeof word>[0];
