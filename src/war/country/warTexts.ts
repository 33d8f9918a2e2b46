import { ownTexts } from '#ui/util/ownTexts';

/** Words of our own for the country war; the guides of its folder take ids from 6600 on. */
export const { texts, word: warWord } = ownTexts({
  cityLevel: [6600, '等級：{0}'],
  produces: [6601, '每日產出'],
  specialReward: [6602, '特殊獎勵'],
  owner: [6603, '佔領軍團：{0}'],
  state: [6604, '狀態：{0}'],
  goThere: [6605, '前往'],
  cityTaken: [6607, '{0}已被攻下'],
  cityHeld: [6608, '{0}守住了'],
  noBox: [6606, '目前沒有可以領取的城池寶箱'],
});
