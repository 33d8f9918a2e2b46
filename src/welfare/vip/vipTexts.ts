/*
 * Ties the names used for VIP wording to language text numbers.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const word = languageTexts({
  listPrice: 208,
  finalPrice: 209,
  freeGift: 210,
  costGift: 211,
  hadGift: 212,
  needsVipLevel: 214,
  goldToNextLevel: 593,
  payMore: 801,
});
