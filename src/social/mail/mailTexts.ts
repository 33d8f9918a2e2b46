/*
 * Holds the mail box texts, some by language id alone, others with their own Chinese wording.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({
  systemTab: 117,
  guildTab: 118,
  claimAll: 125,
  bagFull: 325,
  deleteRead: 433,
  nothingRead: 435,
  nothingToClaim: 436,
  unclaimedStay: 616,
});

export const { word: mailWord, texts: mailTexts } = ownTexts({
  claim: [5200, '領取'],
  delete: [5201, '刪除'],
});
