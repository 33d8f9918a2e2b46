/*
 * Binds short keys to numbered language texts; clearingsLeft is bound to two numbers.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const word = languageTexts({
  cleared: 1128,
  coolDown: 1130,
  askClear: 1131,
  clearingsLeft: [1147, 1148],
  rules: 1202,
  blessing: 1224,
  noClearingLeft: 1225,
  askRefresh: 1383,
  balance: 101311,
});
