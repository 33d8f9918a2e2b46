/*
 * Ties readable keys to the ids of language texts, so that the windows of god gear name a text by
 * key instead of number.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const word = languageTexts({
  wornBy: 186,
  starUnit: 262,
  stepUnit: 1395,
  equipmentHelp: 1396,
  equipmentTab: 1399,
  armourHelp: 1631,
  armourTab: 100878,
  armourIsWorn: 100881,
  enoughArmour: 100882,
  armour: 100883,
  betterQuality: 100884,
  higherStep: 100885,
  emptySlot: 100888,
  equipmentIsWorn: 100890,
  enoughEquipment: 100891,
  equipment: 100892,
});

export type Word = Parameters<typeof word>[0];
