/*
 * Gives the honour shop its wording by key: `word` uses shared text ids, `ownWord` texts declared
 * here.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({ needsRank: 557, buyThis: 987, unranked: 100016 });

export const { texts, word: ownWord } = ownTexts({
  arenaTab: [5420, '演武商品'],
  bestRank: [5421, '歷史最高名次：{0}'],
});
