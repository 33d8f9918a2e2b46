/*
 * Steps a clock by hand to check how `Message` lines move, stack and vanish. `flying` lists just
 * the lines not yet fading, while `numChildren` counts the fading ones too.
 */
import { beforeEach, expect, test } from 'vitest';
import { LayerManager } from '#core/app/LayerManager';
import { clock, stage } from '#engine';
import { loadSampleContent } from '#testing/game';
import { Message } from './Message';

beforeEach(async () => {
  await loadSampleContent();
  clock.advance(0);
});

const flying = () => Message.FLYING_ITEM_LIST.map((line) => [line.text, line.y]);

test('a line rises from its place, stays, fades and is gone; an empty text shows none', () => {
  Message.show('');
  Message.show(null);
  Message.show('<b>a</b>', Message.COLOR_GREEN, { x: 10, y: 400 }, true, 100);
  // The rise takes 300 ms and the stay 1000 + 100, so the fade runs from 1400 to 1700.
  clock.advance(1390);
  expect(flying()).toEqual([['a', 320]]);
  clock.advance(160);
  expect([flying(), LayerManager.msgLayer.numChildren]).toEqual([[], 1]);
  clock.advance(200);
  expect(LayerManager.msgLayer.numChildren).toBe(0);
});

test('a fourth line drops the oldest, pushes the others up and starts their stay anew', () => {
  for (const text of 'abc') Message.show(text);
  clock.advance(1000);
  Message.show('d');
  clock.advance(1250);
  // The newest rests at (720 - 44) / 2 - 80 = 258, the others 40 apart above it.
  expect(flying()).toEqual([
    ['b', 178],
    ['c', 218],
    ['d', 258],
  ]);
  expect(LayerManager.msgLayer.numChildren).toBe(3);
});

test('the loader stacks five lines on the stage, until the game takes over', () => {
  Message.configure({ sheet: 'gameloader_json', parent: stage, maxLines: 5 });
  for (const text of 'abcdef') Message.show(text);
  expect(Message.FLYING_ITEM_LIST.map((line) => line.parent)).toEqual(Array(5).fill(stage));
  Message.configure();
  Message.show('g');
  // Back at three lines, `b`, `c` and `d` are dropped; `e` and `f` stay on the stage.
  expect(Message.FLYING_ITEM_LIST.map((line) => line.text)).toEqual(['e', 'f', 'g']);
  expect(LayerManager.msgLayer.numChildren).toBe(1);
});
