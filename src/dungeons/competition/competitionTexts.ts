/*
 * Ties the short keys used by the competition's windows to text numbers, so that callers write
 * `word('noGold')` instead of a number.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const word = languageTexts({
  rules: 1076,
  refreshed: 100562,
  drops: 100563,
  atFirstTask: 100564,
  atLastTask: 100565,
  noRefreshes: 100566,
  noGold: 100567,
  refreshesLeft: 100568,
  earlierFirst: 100569,
  levelTooLow: 100570,
  opensAtLevel: 100571,
  toSoulStore: 100572,
  notOwned: 100573,
  noFood: 100582,
});
