/*
 * Maps the mall's text keys to language numbers, so callers never handle the numbers.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const word = languageTexts({
  dayUsedUp: 322,
  weekUsedUp: 323,
  levelTooLow: 324,
  opensAtLevel: 326,
  quantity: 327,
  cost: 328,
  owned: 329,
  buy: 330,
  buysLeft: 331,
  overDayLimit: 333,
  overWeekLimit: 334,
  noLimit: 100073,
});
