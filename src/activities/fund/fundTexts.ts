/*
 * Gives the fund its words: two by number alone, three with their wording here.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({ fund: 101061, price: 218 });

export const { texts: fundTexts, word: ownWord } = ownTexts({
  daysLeft: [6280, '剩餘{0}天'],
  buy: [6281, '{0} 投資'],
  bought: [6282, '已投資'],
});
