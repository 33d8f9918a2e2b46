/*
 * Gives the city panels their words under readable keys, so that the panels themselves handle no
 * text numbers.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

/**
 * The results of fightRefusal, such as isOwn and isEmbattled, have to stay keys here, as the city
 * panel passes them on unchanged.
 */
export const word = languageTexts({
  notReached: 630,
  nobody: 708,
  centerRules: 1651,
  wins: 1652,
  bonusValue: 1656,
  awardRules: 1669,
  winsNeeded: 100461,
  times: 100462,
  goThere: 100481,
  centerCity: 100482,
  centerCountry: 100483,
  centerHolder: 100484,
  holder: 100486,
  bonus: 100487,
  heldFor: 100488,
  canBeTaken: 100489,
  empty: 100490,
  holderWins: 100491,
  isOwn: 100492,
  onlyOwnNow: 100493,
  isCountrys: 100494,
  isEmbattled: 100495,
  country: 100508,
  city: 100509,
});

/** Words of our own for the panels around a city. */
export const { texts, word: ownWord } = ownTexts({
  generals: [7505, '武將'],
});
