/*
 * Checks placeholder filling, the shortening of marked-up names, smaller type for long names, and
 * number words.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { LanguageUtil } from './LanguageUtil';
import { StringUtil } from './StringUtil';

test('arguments are inserted literally', () => {
  // `$&` and `{1}` inside an argument must come out unchanged, neither as a replacement pattern
  // nor as a further placeholder.
  expect(StringUtil.substitute('{0}{1}{0}', '$&{1}', 7)).toBe('$&{1}7$&{1}');
  expect(StringUtil.substituteArr('{0}{1}', [null, 7])).toBe('{0}7');
});

test.each([
  ['<b>一二三</b>', '<b>一二三</b>'],
  ["<font color='#05df38'>一二三四</font>", "<font color='#05df38'>一二三...</font>"],
  ['<b>一二</b>三四', '一二三...'],
  ['<b>$&amp;一二三四</b>', '<b>$&amp;一...</b>'],
  ['&lt;b&gt;一二三四', '&lt;b&gt;一...'],
])('%j in three characters of room is %j', (html, short) => {
  // At size 20 a width of 60 holds three of these characters; the dots come on top.
  expect(StringUtil.getOmitNameTxt(html, 60, 20)).toBe(short);
});

test('long names are set smaller, by their plain length', () => {
  const seven = '<b>一二三四五六七</b>';
  // Seven characters exceed the limit of six, so the size is 20 - 4 = 16. General names shrink
  // only from nine.
  expect(StringUtil.getPropsName(seven)).toBe(`<font size='16' >${seven}</font>`);
  expect(StringUtil.getMaterName(`${seven}八`)).toBe(`${seven}八`);
  expect(StringUtil.getMaterName(`${seven}八九`, 24, 2)).toContain("size='22'");
});

test('one to ten are words', () => {
  const language = vi.spyOn(LanguageUtil, 'getLanguage').mockImplementation((id) => `#${id}`);
  onTestFinished(() => language.mockRestore());
  expect([0, 1, 1.5, 10, 11].map(StringUtil.getNumberStr)).toEqual(['0', '#100259', '1.5', '#100268', '11']);
});
