import { ownTexts } from '#ui/util/ownTexts';

/** Words of our own for the guild's declarations and for the cities that it gives up. */
export const { texts, word: declarationWord } = ownTexts({
  owner: [6900, '佔領軍團：{0}'],
  cost: [6901, '消耗軍團資金：{0}'],
  declared: [6902, '已宣戰：{0}/{1}'],
  declare: [6903, '宣戰'],
  noDeclaration: [6904, '貴軍團目前沒有宣戰'],
  givenUp: [6905, '已放棄{0}'],
  giveUpRefused: [6906, '現在不能放棄{0}'],
});
