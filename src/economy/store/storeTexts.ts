/*
 * Maps the refreshing stores' titles and refresh-bar labels to numeric text ids, with `Word`
 * naming the valid keys.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const word = languageTexts({
  refreshCost: 347,
  soulStore: 348,
  horseStore: 349,
  refreshesLeft: 350,
  freeRefreshes: 351,
  tupoStore: 1057,
  godEquipStore: 101313,
  subMasterStore: 101314,
  godClothStore: 101315,
  untilFree: 101316,
});

export type Word = Parameters<typeof word>[0];
