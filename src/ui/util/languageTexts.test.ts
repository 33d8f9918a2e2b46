/*
 * Covers both kinds of entry, a single id and a list of pieces, with the names made before the
 * table is filled.
 */
import { expect, test } from 'vitest';
import { LanguageUtil } from './LanguageUtil';
import { languageTexts } from './languageTexts';

test('a name reads the table when it is used, and arguments go into a text or between its pieces', () => {
  const word = languageTexts({ gained: 1, needsStars: [2, 3] });
  LanguageUtil.putLanguage({ 1: '獲得{0}×{1}', 2: '需要', 3: '星' });
  // The 0 is written, as only null and undefined count as absent.
  expect([word('gained', '酒', 2), word('needsStars', 0)]).toEqual(['獲得酒×2', '需要0星']);
});
