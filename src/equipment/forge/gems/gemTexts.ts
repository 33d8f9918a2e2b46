/*
 * Binds readable names to numbered language texts about gems, so that code can ask for them by
 * name.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const word = languageTexts({
  noItem: 28,
  noGemChosen: 40,
  gemGone: 41,
  topLevel: 42,
  tooFewGems: 43,
  inlaid: 44,
  takenOut: 45,
  noFreeHole: 46,
  kindInlaid: 47,
  onlyReady: 67,
  allGems: 68,
  forceGems: 69,
  intellectGems: 70,
  commandGems: 71,
  lifeGems: 72,
  allSynthesised: 243,
  level: 274,
  bagFull: 325,
});
