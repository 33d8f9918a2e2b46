/*
 * Ties the book's words to the ids of their language texts; `Word` is derived from the function,
 * so a new key extends it.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const word = languageTexts({
  generalsTab: 100084,
  subGeneralsTab: 100085,
  mountsTab: 100086,
  godEquipmentTab: 100087,
  godArmourTab: 100089,
  // These follow the name of a quality.
  generals: 100774,
  subGenerals: 101469,
  godEquipment: 100892,
  godArmour: 100883,
});

export type Word = Parameters<typeof word>[0];
