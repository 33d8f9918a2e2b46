/*
 * Supplies the wording of the leaderboards through two lookups: `word` knows its texts by number
 * alone, `ownWord` also carries the text itself.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({
  rules: 818,
  worshipped: 1535,
  place: 515,
  player: 516,
  power: 100020,
  unranked: 100016,
  noRanking: 100021,
  force: 1070,
  intellect: 1071,
  commander: 1072,
});

/**
 * `{0}` and `{1}` take the arguments in order: `ownWord('ownPlace', 5)` gives 我的排名：5.
 */
export const { texts, word: ownWord } = ownTexts({
  level: [5550, '等級'],
  guild: [5551, '軍團'],
  general: [5552, '武將'],
  worship: [5553, '膜拜'],
  ownPlace: [5554, '我的排名：{0}'],
  ownValue: [5555, '{0}：{1}'],
  vip: [5556, 'VIP'],
});
