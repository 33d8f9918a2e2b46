/*
 * Steps a frozen clock through a roll and reads the digits back from the positions of their
 * strips.
 */
import { expect, test } from 'vitest';
import { Image } from '#core/lib/Image';
import { clock, resources, stage } from '#engine';
import { shownIn } from '#testing/find';
import { loadSampleContent } from '#testing/game';
import { NumberSlotMachine } from './NumberSlotMachine';

test('digits roll to a new value, or jump, and the width follows them', async () => {
  await loadSampleContent();
  clock.freeze();
  const number = new NumberSlotMachine();
  // Strips are created units first, so they are sorted by `x`. One cell is 28 high: a `y` of -56
  // reads 2.
  const digits = () => number.children.toSorted((a, b) => a.x - b.x).map((strip) => Math.abs(strip.y) / 28);
  number.setValue(95, 1, false);
  number.setValue(207);
  stage.addChild(number);
  // 95 became three strips, the new one at 0. The width is already 3 * 17.
  expect([digits(), number.width]).toEqual([[0, 9, 5], 51]);
  await resources.idle();
  clock.advance(300);
  expect(digits().some(Number.isInteger)).toBe(false);
  expect(number.getBounds().height).toBe(28);
  clock.advance(300);
  expect(digits()).toEqual([2, 0, 7]);
  expect([number.mask, shownIn(number, Image).length]).toEqual([null, 3]);
  number.setValue(3);
  number.removeFromParent();
  // Leaving the stage ends the roll at its goal.
  expect([digits(), number.width]).toEqual([[3], 17]);
});
