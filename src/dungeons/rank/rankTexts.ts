/*
 * Maps the ranking's keys to ids of the language table; `myRank` is given the rank as an argument,
 * whereas `myRankIs` is a prefix.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const word = languageTexts({
  rank: 100013,
  name: 100018,
  furthestStage: 100723,
  power: 100724,
  myRankIs: 527,
  unranked: 526,
  awardTab: 100722,
  band: 309,
  award: 310,
  myRank: 100017,
  noRank: 306,
  awardNote: 1285,
  stripCaption: 100588,
});

/** The quiet colour of the rankings. */
export const RANK_GREY = 0x798aa4;
