/*
 * Supplies the exchange's wording, with `exchangeWord` for texts written here and `word` for those
 * looked up by number.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const { texts: exchangeTexts, word: exchangeWord } = ownTexts({
  exchange: [3220, '置換'],
  times: [3221, '已置換 {0}'],
  limitReached: [3222, '該武將的置換次數已用完'],
});

export const word = languageTexts({ lacksMaterial: 31, advisers: 101201 });
