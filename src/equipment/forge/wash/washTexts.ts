/*
 * Gives the numbered texts of washing readable names, so that `word('cost')` fetches text 83.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const word = languageTexts({
  unwashed: 22,
  noItem: 28,
  locksNotSold: 31,
  notWashable: 51,
  tooFewItems: 52,
  cost: 83,
  opensAtBlue: 87,
  opensAtViolet: 88,
  opensAtOrange: 89,
  violet: 624,
  orange: 625,
  red: 626,
  askBuyLocks: 988,
  tooManyLocks: 989,
});
