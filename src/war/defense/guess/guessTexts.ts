/*
 * Makes two lookups for the game's texts: `word` maps names to numbered language entries, while
 * `ownWord` covers texts that are written out here with their own numbers. `texts` is exported
 * beside them for the feature to register.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({
  qualified: 100412,
  countries: 100445,
  cities: 100446,
  players: 100447,
  map: 100448,
  awards: 100449,
  score: 100450,
  potentialScore: 100451,
  finalScore: 100452,
  inReady: 100453,
  timeToBet: 100454,
  betsClosed: 100455,
  isOver: 100456,
  hasAnswered: 100457,
  isSettled: 100458,
  isTooLate: 100459,
  noScore: 100460,
  help: 1668,
  band: 100423,
  award: 100424,
  awardNote: 100425,
  ownFinalScore: 100426,
  ownPotentialScore: 100427,
  confirm: 103,
});

/**
 * Placeholders count from zero, so `band` takes two values, the lower bound first.
 */
export const { texts, word: ownWord } = ownTexts({
  band: [7530, '{0}至{1}分'],
  topBand: [7531, '{0}分以上'],
  betRefused: [7532, '下注沒有成功'],
  betTitle: [7533, '下注'],
  odds: [7534, '賠率'],
  gain: [7535, '猜中可得：{0}'],
});
