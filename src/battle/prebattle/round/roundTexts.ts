/*
 * Gives the round's words by key, from numbered language texts.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const roundWord = languageTexts({
  cancel: 34,
  retreat: 101252,
  askRetreat: 101253,
  askRetreatFromExpedition: 784,
  notDuringGuide: 813,
  enemy: 101244,
});
