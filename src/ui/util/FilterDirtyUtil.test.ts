/*
 * Checks the word filter with a small list of its own, then its speed on hostile-looking input,
 * then the packed list from the sample content.
 */
import { expect, test } from 'vitest';
import { loadSampleContent } from '#testing/game';
import { FilterDirtyUtil } from './FilterDirtyUtil';

test.each([
  ['nothing here', 'nothing here'],
  ['<b>fine</b> 1 < 2', 'fine 1 < 2'],
  ['1 <<\n2> 3 > <4', '1  3 > <4'],
  ['a fool, a foolish fool', 'a ****, a ******* ****'],
  ['off F.O o-L and FOOL', 'off *.* *-* and ****'],
  ['笨啊笨.a.蛋', '笨啊*.a.*'],
  ['Q-q 8', '*-* *'],
  ['a.b$& ab', '***** ab'],
  ['fo<i>ol', '****'],
  // These grow or take two units, and must not shift the stars.
  ['İ😀 Q q8', 'İ😀 * **'],
])('%s', (text, filtered) => {
  // The empty entries have to be dropped, because every text includes an empty string.
  FilterDirtyUtil.setWords(['fool', '', 'foolish', '笨蛋', 'qq8', 'a.b$&', '']);
  expect(FilterDirtyUtil.filterDirty(text)).toBe(filtered);
});

test('a long line of opened tags does not block the game', () => {
  // None of these has a closing ">" behind it, so they must stay as text and not each cause a
  // search to the end.
  const line = '<'.repeat(600_000);
  const start = performance.now();
  expect(FilterDirtyUtil.filterDirty(`<b>${line}`)).toBe(line);
  expect(performance.now() - start).toBeLessThan(1000);
});

test('reads the packed list', async () => {
  await loadSampleContent();
  // Replaces the words that the tests above have set.
  FilterDirtyUtil.init();
  expect(FilterDirtyUtil.filterDirty('你好外掛')).toBe('你好**');
});
