/*
 * Checks the TimeUtil writers through texts. Durations run as a table of method name and expected
 * text per number of seconds; points in time are built from local date parts, so the results don't
 * depend on the machine's time zone.
 */
import { expect, test } from 'vitest';
import { LanguageUtil } from './LanguageUtil';
import { TimeUtil } from './TimeUtil';

/**
 * Minutes have two words, so a mix-up shows: 5400 seconds end in the lone word, `90min`, but 5405
 * give `90m5s`.
 */
const WORDS = { 100272: 's', 100273: 'm', 100274: 'h', 100275: 'd', 1410: 'min', 100279: 'mo' };

test.each([
  ['getTimeStrBySeconds4', { 3600: '1h', 3660: '1h1m', 3601: '1h', 90061: '1d1h', 59: '59s', 0: '', '-5': '' }],
  ['seconds2ChineseTime1', { 59: '59s', 60: '1min', 7199: '1h', 86400: '1d', 0: 'none' }],
  ['seconds2ChineseTime2', { '-1': 'over', 0: '00m00s', 125: '02m05s', 3725: '01h2m', 86400: '1d00h' }],
  ['getTimeStrBySeconds5', { 0: 'ago 1min', 59: 'ago 1min', 3600: 'ago 1h', 2591999: 'ago 29d', 2592000: 'ago 1mo' }],
  ['seconds2Common', { 3725.9: '01:02:05', 90061: '1d01:01:01', '-1': '00:00:00', NaN: '00:00:00' }],
  ['getTimeStrBySeconds', { 125: '02:05', 90061: '25:01:01' }],
  ['getTimeStrBySeconds2', { 0: '00:00', 3725: '62:05' }],
  ['getTimeStrBySeconds7', { 3605: '1h5s', 0: '0s' }],
  ['getActEndTimeBySeconds', { 86465: '1d0h1m', 65: '1m5s', '-1': '0s' }],
  ['getMinsTimeStrBySeconds', { 5400: '90min', 5405: '90m5s' }],
] as const)('%s', (member, cases) => {
  LanguageUtil.putLanguage({ ...WORDS, 100276: 'none', 100277: 'over', 100278: 'ago ' });
  // Object keys are strings, so `Number` turns '-1' and 'NaN' back into the inputs meant.
  const written = Object.keys(cases).map((seconds) => [seconds, TimeUtil[member](Number(seconds))]);
  expect(Object.fromEntries(written)).toEqual(cases);
});

test('points in time are local', () => {
  const time = new Date(2024, 2, 5, 7, 8, 9).getTime() / 1000;
  expect(TimeUtil.getTimeStr2(time)).toBe('07:08:09');
  expect(TimeUtil.getTimeStr2(time, false)).toBe('08:09');
  expect(TimeUtil.getTimeStr(time)).toBe('2024-3-5 07:08:09');
  expect(TimeUtil.getTimeStr3(time)).toBe('2024-3-5');
  expect(TimeUtil.getTimeStrBySecond(time)).toBe('3-5 07:08:09');
  // 5 + 27 is day 32 of March, which `Date` carries over to 1 April.
  expect(TimeUtil.getZeroTime(time * 1000, 27)).toBe(new Date(2024, 3, 1).getTime());
});
