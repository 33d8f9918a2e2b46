/*
 * Drives buttons on the stage with simulated fingers and reads back positions, filters and call
 * counts. The cases cover layout around a late picture, sizing by content, both kinds of press
 * feedback, and which taps reach a listener or make a sound. The last case turns to the check box
 * and its change event. The click sound is mocked before each test, so sounds are counted as
 * calls.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { SoundUtil } from '#core/lib/SoundUtil';
import { Box, GameTouch, resources, stage } from '#engine';
import { loadSampleContent } from '#testing/game';
import { expectNoLeftovers } from '#testing/leftovers';
import { doubleTap, tap, testBitmap } from '#testing/screen';
import { ThingTipIcon } from '../base/ThingTipIcon';
import { ColorUtil } from '../util/ColorUtil';
import { CheckBox } from './CheckBox';
import { SimpleButton } from './SimpleButton';
import { SimpleButtonTouchStyle } from './SimpleButtonTouchStyle';

const PICTURE = 'btnSkin_json.btn_2_png';
const badgeOf = (box: Box) => box.children.find((child) => child instanceof ThingTipIcon);

beforeEach(() => {
  // A click sound that is still being decoded would count as a leftover of a later test.
  vi.spyOn(SoundUtil, 'playEffectSound').mockImplementation(() => {});
  return loadSampleContent();
});

test('size, content and badge follow a picture that comes late', async () => {
  vi.spyOn(resources, 'loadBitmap').mockResolvedValue(testBitmap(200, 80, 'red'));
  const holder = stage.add(new Box(), { width: 1000, height: 500 });
  const button = holder.add(new SimpleButton('late_png'), { right: 0 });
  const mark = button.addChildInBtn(new Box(), { width: 20, height: 20, horizontalCenter: 0 });
  button.addBubble(-10);
  // The picture has not arrived, so the button's corner is unknown and the badge only waits.
  expect(badgeOf(button)).toBeUndefined();
  await Promise.resolve();
  // Held to the right edge, the button starts at 1000 - 200 = 800, and the centred mark at 800 +
  // (200 - 20) / 2 = 890. The badge goes to 200 - 26 - 10 = 164.
  expect([button.x, button.width, button.height, mark.localToStage().x]).toEqual([800, 200, 80, 890]);
  expect(badgeOf(button)?.x).toBe(164);
  button.width = 300;
  expect([button.x, badgeOf(button)?.x]).toEqual([700, 264]);
  button.removeBubble();
  expect(badgeOf(button)).toBeUndefined();
});

test('without a picture it is as large as its content, until it is given a size', () => {
  const button = stage.add(new SimpleButton());
  const content = button.addChildInBtn(new Box(), { width: 60, height: 40, horizontalCenter: 0 });
  expect([button.width, button.height]).toEqual([60, 40]);
  content.width = 80;
  expect(button.width).toBe(80);
  button.width = 200;
  // The width set by hand now wins over the content's 80, which is centred: (200 - 80) / 2 = 60.
  expect(content.localToStage().x).toBe(60);
});

test('a press shrinks the face until the finger lifts anywhere, and its edge still taps', () => {
  const button = stage.add(new SimpleButton(PICTURE));
  const mark = button.addChildInBtn(new Box());
  const greedy = stage.add(new Box(), { x: 500, width: 100, height: 100 });
  // The finger will lift over this box, which stops the event there; the button must hear the lift
  // in the capture phase.
  greedy.addEventListener(GameTouch.END, (touch) => touch.stopPropagation());
  const onTap = vi.fn();
  button.addEventListener(GameTouch.TAP, onTap);
  stage.fingers.press(1, 1);
  // The face shrinks to 0.96 around its middle at 65, so its left edge moves in by 65 * 0.04 =
  // 2.6.
  expect(mark.localToStage().x).toBeCloseTo(65 * 0.04);
  stage.fingers.release(550, 50);
  expect(mark.localToStage().x).toBe(0);
  expect(onTap).not.toHaveBeenCalled();
  // This point lies outside the shrunken face, so the tap depends on the touch area, which keeps
  // its size.
  tap({ x: 1, y: 1 });
  expect(onTap).toHaveBeenCalledOnce();
});

test('the light of two presses is one filter, and its end keeps the grey', () => {
  const button = stage.add(new SimpleButton(PICTURE), { touchStyel: SimpleButtonTouchStyle.LIGHT, gray: true });
  stage.fingers.press(10, 10, 1);
  stage.fingers.press(20, 10, 2);
  expect(button.filters).toEqual([ColorUtil.GRAY_FILTER, SimpleButton.LIGHT_FILTER]);
  // Finger 2 is still down, yet the light goes out: the release does not ask which finger lifted.
  stage.fingers.release(10, 10, 1);
  expect(button.filters).toEqual([ColorUtil.GRAY_FILTER]);
});

// Each row holds the props, the taps heard and the sounds. When disabled, the button's own
// listener, added first in its constructor, stops the tap before `onTap` gets it.
test.each([
  [{}, 1, 1],
  [{ gray: true }, 1, 1],
  [{ playClickSound: false }, 1, 0],
  [{ enabled: false }, 0, 0],
])('with %o a tap is heard %i times and sounds %i times', (props, taps, sounds) => {
  const play = vi.mocked(SoundUtil.playEffectSound);
  const button = stage.add(new SimpleButton(PICTURE), props);
  const onTap = vi.fn();
  button.addEventListener(GameTouch.TAP, onTap);
  tap(button);
  expect([onTap.mock.calls.length, play.mock.calls.length]).toEqual([taps, sounds]);
});

// No finger lifts here, so the stage listeners added by the press must go when the button leaves
// the stage.
test('a button taken away under the finger stops listening to the stage', () =>
  expectNoLeftovers(() => {
    const button = stage.add(new SimpleButton(PICTURE));
    stage.fingers.press(10, 10);
    return button;
  }));

test('a check box tells of real changes only, and keeps its taps to itself', () => {
  const box = stage.add(new CheckBox('<b>yes</b>'));
  const [onChange, onStageTap] = [vi.fn(), vi.fn()];
  box.addEventListener(CheckBox.CHANGE, onChange);
  stage.addEventListener(GameTouch.TAP, onStageTap);
  box.selected = false;
  box.onlySelected = true;
  expect(onChange).not.toHaveBeenCalled();
  doubleTap({ x: 45, y: 20 });
  expect([box.selected, box.label]).toEqual([false, 'yes']);
  box.endabled = false;
  tap(box);
  // The count spans the whole test: the double tap and the tap after `endabled` was cleared make
  // one change together.
  expect(onChange).toHaveBeenCalledOnce();
  expect(onStageTap).not.toHaveBeenCalled();
});
