/*
 * Drives the slider with simulated fingers and reads back its value, the knob's place and the
 * fill's width. The cases cover dragging at two scales, pictures that get their size late, and a
 * drag cut off by leaving the stage.
 */
import { expect, test, vi } from 'vitest';
import { Image } from '#core/lib/Image';
import { Box, stage } from '#engine';
import { expectNoLeftovers } from '#testing/leftovers';
import { testBitmap } from '#testing/screen';
import { HSlider } from './HSlider';

const part = (width: number) => new Box().set({ width, height: 40 });

test.each([1, 2])('a drag at scale %i gives whole values, held at both ends', (scale) => {
  const knob = part(45);
  const slider = stage.add(new HSlider(part(256), part(252), knob, 2), { x: 100, scale });
  const onChange = vi.fn();
  slider.addEventListener(HSlider.EVENT_CHANGE, onChange);
  slider.setMaxValue(10);
  slider.value = 0;
  expect(onChange).not.toHaveBeenCalled();
  // Takes x in the slider's own units and converts it to the stage, so both scales expect the same
  // numbers.
  const moveTo = (x: number) => {
    stage.fingers.move(100 + x * scale, 300);
    return [slider.value, knob.x];
  };
  // At value 0 the knob's centre is at x 2, so this press has no offset and the knob's left edge
  // follows the finger. The knob can travel 256 - 45 = 211, so 105.5 gives 105.5 * 10 / 211 = 5.
  stage.fingers.press(100 + 2 * scale, 10);
  expect([105.5, 211, 500, -40].map(moveTo)).toEqual([
    [5, 105.5],
    [10, 231.5],
    [10, 231.5],
    [0, -20.5],
  ]);
  stage.fingers.release(0, 0);
  // This press misses the slider. A drag still running would turn the move to 150 into 7.
  stage.fingers.press(900, 600);
  expect(moveTo(150)[0]).toBe(0);
  expect(onChange).toHaveBeenCalledTimes(4);
});

test('pictures that come late are laid out for the value, and a maximum of 0 is empty', () => {
  const [fill, knob] = [new Image(), new Image()];
  const slider = stage.add(new HSlider(part(200), fill, knob), { value: 25 });
  fill.bitmap = testBitmap(200, 20, 'red');
  knob.bitmap = testBitmap(40, 40, 'red');
  // 25 of 100 is a quarter of 200, so the fill is 50 wide and the knob, 40 wide, is centred on its
  // end at 30.
  expect([knob.x, fill.width]).toEqual([30, 50]);
  slider.setMaxValue(0);
  // A new maximum changes nothing on screen until `value` is written again.
  expect(fill.width).toBe(50);
  slider.value = 0;
  expect([knob.x, fill.width]).toEqual([-20, 0]);
});

test('leaving the stage ends a drag', () =>
  expectNoLeftovers(() => {
    const slider = stage.add(new HSlider(part(256), part(252), part(45)));
    // The finger is not lifted, so no END arrives to cancel the drag's listeners on the stage.
    stage.fingers.press(5, 5);
    return slider;
  }));
