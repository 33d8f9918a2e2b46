/*
 * Offers two lookups by key: `word` for texts known by number alone, and `ownWord` for those with
 * their wording here, where {0} takes the value.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({
  timeLeft: 297,
  hasEnded: 298,
  bossHelp: 1119,
  sevenBoss: 1123,
  bossTitle: 1124,
  vipTooLow: 125101,
});

export const { texts: sevenTexts, word: ownWord } = ownTexts({
  day: [6400, '第{0}天'],
  challenge: [6401, '挑戰'],
  opensOnDay: [6402, '第{0}天開啟'],
  beatFormer: [6403, '先擊敗前一位魔將'],
  formerPrice: [6404, '原價{0}元寶'],
  needsVip: [6405, '需貴族{0}級'],
  price: [6406, '{0}元寶'],
});
