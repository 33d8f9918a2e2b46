/*
 * Maps readable keys to language ids, so the views ask for texts by name.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const word = languageTexts({
  noGeneralOfType: 179,
  noSubGeneralOfType: 1609,
  generals: 101198,
  generalNotFound: 101228,
  awakeningEffects: 101230,
  viewGodArmour: 101231,
  generalCount: 101232,
  godArmour: 101504,
  subGeneralCount: 101516,
});
