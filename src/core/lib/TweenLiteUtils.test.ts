/*
 * Samples the green of a grey picture on a hand-turned clock to follow the highlight filters over
 * time.
 */
import { expect, it, vi } from 'vitest';
import { clock, Picture, stage } from '#engine';
import { pixelAt, testBitmap } from '#testing/screen';
import { TweenLiteUtils } from './TweenLiteUtils';

it('pulses bright, plain and bright again; a flash ends the pulse, then calls back', () => {
  clock.freeze();
  const picture = stage.add(new Picture(), { bitmap: testBitmap(20, 20, 'rgb(100 100 100)') });
  const greenAfter = (ms: number) => {
    clock.advance(ms);
    return Math.round(pixelAt(10, 10)[1] / 10) * 10;
  };
  TweenLiteUtils.addBrightTween(picture);
  // At 300 ms green is 100 * 1.2; 1000 lies in the plain step, 1700 in the next round.
  expect([300, 700, 700].map(greenAfter)).toEqual([120, 100, 120]);
  const done = vi.fn();
  TweenLiteUtils.lighting(picture, 400, done, [7], picture);
  // The flash adds 60 to green until 400 ms.
  expect([300, 200, 1000].map(greenAfter)).toEqual([160, 100, 100]);
  expect(done.mock.calls).toEqual([[7]]);
});
