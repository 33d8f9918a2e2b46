/*
 * Supplies the words of the report screens, looked up by key with `word` and `ownWord`.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({ battleOf: 1473 });

export const { texts, word: ownWord } = ownTexts({
  replay: [7430, '觀看戰鬥'],
  opponents: [7431, '{0} 對 {1}的{2}'],
});
