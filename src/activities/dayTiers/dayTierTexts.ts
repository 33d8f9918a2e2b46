/*
 * Holds the wording of the recharge-day page; payDays takes the target day for {0}.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({ daysHelp: 1542 });

export const { texts: dayTierTexts, word: ownWord } = ownTexts({
  payDays: [6240, '累計儲值{0}天'],
});
