/*
 * Moves a frozen clock on and compares the arrows' places after each step, then checks that a
 * disposed row comes back from the pool with its look undone.
 */
import { expect, test } from 'vitest';
import { clock, stage } from '#engine';
import { loadSampleContent } from '#testing/game';
import { RollArrow } from './RollArrow';

test('the arrows go round one place a step, however often they were set up', async () => {
  await loadSampleContent();
  clock.freeze();
  const row = stage.addChild(RollArrow.getRollArrow());
  row.setParam(2, 70);
  // Replaces the arrows and the pending 70 ms step; were that left running, the places below would
  // be wrong.
  row.setParam(3, 100);
  const places = [0, 100, 100].map((ms) => {
    clock.advance(ms);
    return row.children.map((arrow) => arrow.x);
  });
  expect(places).toEqual([
    [12, 24, 0],
    [24, 0, 12],
    [0, 12, 24],
  ]);
  row.set({ scaleX: -1, right: 4 }).dispose();
  expect(RollArrow.getRollArrow()).toBe(row);
  expect([row.scaleX, row.right, row.parent]).toEqual([1, Number.NaN, null]);
});
