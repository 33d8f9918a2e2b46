/*
 * Drives the stepper through touches, typing and direct writes, and records its value at each
 * `CHANGE`. The clock is advanced frame by frame, so the pace of a hold can be checked exactly.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { SoundUtil } from '#core/lib/SoundUtil';
import { clock, stage } from '#engine';
import { loadSampleContent } from '#testing/game';
import { expectNoLeftovers } from '#testing/leftovers';
import { doubleTap, tap } from '#testing/screen';
import { EditableText } from './EditableText';
import { NumberStepper } from './NumberStepper';

/**
 * Points within the parts of a stepper 298 wide: its plus button begins at 298 - 37 = 261, the one
 * for ten at 298 + 25 = 323.
 */
const [MINUS_TEN, MINUS, FIELD, PLUS, PLUS_TEN] = [20, 100, 190, 280, 350].map((x) => ({ x, y: 20 }));

function open(maximum = 999) {
  const stepper = stage.add(new NumberStepper(298), { maximum });
  const changes: number[] = [];
  stepper.addEventListener(NumberStepper.CHANGE, () => changes.push(stepper.value));
  return { stepper, changes };
}

beforeEach(() => {
  // A click sound that is still being decoded would count as a leftover of a later test.
  vi.spyOn(SoundUtil, 'playEffectSound').mockImplementation(() => {});
  return loadSampleContent();
});

test('a hold steps at once and then ever faster, until the finger lifts anywhere', () => {
  const { stepper, changes } = open();
  const stepFrames: number[] = [];
  stage.fingers.press(PLUS.x, PLUS.y);
  expect(changes).toEqual([2]);
  for (let frame = 1; frame <= 62; frame++) {
    const before = stepper.value;
    clock.advanceFrames(1);
    if (stepper.value !== before) stepFrames.push(frame);
  }
  // At 30 frames a second the gap is 6 frames, from frame 30 on 3, and from frame 60 on 1.
  expect(stepFrames).toEqual([6, 12, 18, 24, 30, 33, 36, 39, 42, 45, 48, 51, 54, 57, 60, 61, 62]);
  stage.fingers.release(900, 600);
  clock.advanceFrames(30);
  // 1 at the start, one step at the press and 17 in the hold make 19. The release far from the
  // button has to end it.
  expect(stepper.value).toBe(19);
});

test('a hold ends at the bound', () => {
  const { stepper } = open(3);
  stage.fingers.press(PLUS.x, PLUS.y);
  clock.advanceFrames(12);
  // The step tried at frame 12 would have been 4 and ended the hold, so more room does not revive
  // it.
  stepper.maximum = 50;
  clock.advanceFrames(30);
  expect(stepper.value).toBe(3);
});

test('every write is held within the bounds, and only changes are told', () => {
  const { stepper, changes } = open(15);
  tap(PLUS_TEN);
  stepper.showTenBtn();
  tap(MINUS);
  doubleTap(PLUS_TEN);
  for (const button of [PLUS, MINUS_TEN, MINUS]) tap(button);
  stepper.onlySetText = 99;
  stepper.maximum = 8;
  stepper.text = Number.NaN;
  // The first tap finds no button yet. Two tens give 11 and then 15, not 21; the steps down give 5
  // and 4. `onlySetText` goes to 15 silently, the new maximum cuts that to 8, and `NaN` counts as
  // 0, which the minimum lifts to 1.
  expect(changes).toEqual([11, 15, 5, 4, 8, 1]);
});

test('typing is cut at the maximum, and an emptied field counts as the minimum', async () => {
  const { stepper, changes } = open(50);
  const field = stepper.children.find((child) => child instanceof EditableText);
  tap(FIELD);
  await userEvent.keyboard('{End}2a3');
  // The letter is refused, so the 3 makes 123, which is cut to 50.
  expect([changes, field?.text]).toEqual([[12, 50], '50']);
  await userEvent.keyboard('{End}{Backspace}{Backspace}');
  expect([stepper.value, field?.text]).toEqual([1, '']);
  field?.blur();
  expect(field?.text).toBe('1');
});

test('leaving the stage ends a hold', () =>
  expectNoLeftovers(() => {
    const { stepper } = open();
    stage.fingers.press(PLUS.x, PLUS.y);
    return stepper;
  }));
