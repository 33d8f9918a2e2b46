/*
 * Gives the egg views short keys for numbered language texts. `Word` is derived from the
 * function's parameter, so rows can only name keys listed here.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const word = languageTexts({
  cancel: 34,
  confirm: 62,
  tooFewItems: 170,
  hasEnded: 298,
  doNotAsk: 560,
  eggGives: 1093,
  you: 1097,
  times: 1148,
  rules: 1561,
  refresh: 100514,
  freeRefreshes: 101094,
  freeRefreshes_2: 101316,
  preview: 101123,
  askPaidRefresh: [101124, 101125],
  logLine: 101126,
  goldEgg: 101127,
  silverEgg: 101128,
  copperEgg: 101129,
  refreshRefused: 101121,
  refreshRefused_2: 100929,
});

export type Word = Parameters<typeof word>[0];
