/*
 * Gives the alchemy screens their texts by readable key instead of number.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const word = languageTexts({
  tooFewMaterials: 1563,
  chooseFirst: 1565,
  atLeast: 1602,
  atMost: 1603,
  slotHint: 100008,
  selectNote: 100009,
});
