/*
 * Gives the platform panels their words by name: `word` through ids alone, `ownWord` through ids
 * paired with a text here.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({
  howToFollow: 1659,
  firstService: 1660,
  secondService: 1661,
  thirdService: 1662,
  officialAccount: 1663,
});

export const { texts, word: ownWord } = ownTexts({
  vipTab: [2710, 'VIP特权'],
  serviceTab: [2711, '专属客服'],
  copy: [2712, '复 制'],
  copyAccount: [2713, '复制公众号：'],
  copied: [2714, '复制成功'],
});
