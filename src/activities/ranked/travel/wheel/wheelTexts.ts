/*
 * Maps short keys to language text ids and derives the type of a key from the lookup's first
 * parameter.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const word = languageTexts({
  refresh: 100514,
  refresh_2: 100689,
  freeRefreshes: 101094,
  freeRefreshes_2: 101316,
  cost: 81,
  nextFree: 101096,
  askPaidRefresh: 101079,
  drawOnce: 101092,
  drawTen: 101093,
  skipSpin: 1110,
  score: 101095,
  isTurning: 1104,
  materialShort: 31,
  logLine: 101083,
  you: 1097,
});

export type WheelWord = Parameters<typeof word>[0];
