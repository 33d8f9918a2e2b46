/*
 * Maps the keys that the military dungeon's code uses to ids of the language table; `chapter`
 * takes a pair of ids.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const word = languageTexts({
  myRank: 527,
  rankAwards: 715,
  rankRules: 1113,
  rankAwardRules: 1114,
  rules: 1115,
  unranked: 1276,
  opensOnMonday: 1666,
  closesAtMidnight: 1667,
  finished: 1671,
  refreshCost: 100045,
  refresh: 100514,
  chapter: [100595, 101489],
  allPassed: 100647,
  rankNote: 100686,
  nothingToRefresh: 100690,
  power: 100691,
  myScore: 101098,
});
