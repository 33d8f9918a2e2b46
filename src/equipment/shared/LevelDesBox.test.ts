/*
 * Checks how far the short box scrolls for a given level and that a tap swaps it for the full
 * text. Two further tests cover the text helpers for gained effects and for rising attributes.
 */
import { expect, test } from 'vitest';
import { AttVo } from '#core/role/AttVo';
import { clock, plainText, stage } from '#engine';
import { AttConst } from '#protocol';
import { loadSampleContent } from '#testing/game';
import { tap } from '#testing/screen';
import { LevelDesBox } from './LevelDesBox';
import { gainedEffect } from './levelEffects';
import { risingLines } from './risingLines';

const LINE = 25;
/** The second takes two lines, and the fourth level has none. */
const EFFECTS = ['', '一', '長'.repeat(25), '三', '', '五', '六'];

// Level 4 has drawn 1 + 2 + 1 lines, its own effect being empty, and keeps two in view, so it
// scrolls past 2. Level 6 is the top and keeps three of its six.
test.each([
  [1, 0],
  [2, 1],
  [4, 2],
  [6, 3],
])('at level %i the short box scrolls past %i drawn lines, and a tap shows all', async (level, lines) => {
  await loadSampleContent();
  const box = stage.add(new LevelDesBox(), { y: 300 });
  box.show({ desOf: (at) => EFFECTS[at], level, top: 6 });
  // Longer than the 300 ms scroll, so the tween has ended.
  clock.advance(400);
  expect(box.shortView.scrollV).toBe(lines * LINE);
  tap(box);
  expect([box.shortView.visible, box.fullView.parent?.visible]).toEqual([false, true]);
});

test.each([
  ['三階：每回合：武力+5', '每回合：武力+5'],
  ['武力+5', '武力+5'],
])('of the effect %s a success panel shows %s', (des, shown) => {
  expect(gainedEffect(() => des, 3, 6)).toBe(shown);
});

test('a rise is written as its value is, and only beside a partner', async () => {
  await loadSampleContent();
  const crit = (value: number) => new AttVo(AttConst.ATTR_CRIT, value);
  const next = (onlyGains: boolean) =>
    risingLines([crit(240), crit(100)], [crit(260), crit(100), crit(5)], onlyGains).map(
      ({ next = '' }) => plainText(next).split('：')[1],
    );
  // The third value has no partner at its index and shows no rise. With onlyGains the second loses
  // its zero rise too.
  expect(next(false)).toEqual(['2.6% ↑0.2%', '1% ↑0%', '0.05%']);
  expect(next(true)).toEqual(['2.6% ↑0.2%', '1%', '0.05%']);
});
