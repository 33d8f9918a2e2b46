/*
 * Drives a progress bar on a frozen clock and checks the fill's length, the label and the
 * completion event. Most tests build their bar with `open` and read it with `look`, then advance
 * the clock by hand to points just before and after a step of the animation. The last one builds
 * its own bar, as it needs a picture that is not loaded yet.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Image } from '#core/lib/Image';
import { Box, clock, stage } from '#engine';
import { testBitmap } from '#testing/screen';
import { Label } from './Label';
import { ProgressBarType, ProgressLabelType, UIProgressBar } from './UIProgressBar';

/**
 * The fill starts 2 inside a track of 104, and the bar keeps the same gap at the other end. A full
 * bar is thus 100 long, and lengths read as percentages.
 */
function open(labelType = ProgressLabelType.FRACTION) {
  const track = stage.add(new Box(), { x: 50, y: 60, width: 104, height: 24 });
  const fill = stage.add(new Box(), { x: 52, y: 62, height: 20 });
  const bar = new UIProgressBar(fill, track, labelType);
  const onComplete = vi.fn();
  bar.addEventListener(UIProgressBar.PROPGRESS_COMPLETE, onComplete);
  const look = () => [Math.round(fill.width), bar.children.find((child) => child instanceof Label)?.text];
  return { bar, fill, onComplete, look };
}

beforeEach(() => clock.freeze());

// Covers the clamping: -3 becomes 0, and 15 of 10 fills the bar while only REQUESTED still says
// 15. Percentages round up, so 99.2 reads 100% at length 99, and a total of 0 gives 0%.
test.each([
  [ProgressLabelType.NONE, 5, 20, 25, undefined],
  [ProgressLabelType.CURRENT, -3, 10, 0, '0'],
  [ProgressLabelType.FRACTION, 15, 10, 100, '10/10'],
  [ProgressLabelType.REQUESTED, 15, 10, 100, '15/10'],
  [ProgressLabelType.PERCENT, 99.2, 100, 99, '100%'],
  [ProgressLabelType.PERCENT, 7, 100, 7, '7%'],
  [ProgressLabelType.PERCENT, 0, 0, 0, '0%'],
])('label type %i shows %d of %d as %i long and %s', (labelType, current, total, length, text) => {
  const { bar, fill, look } = open(labelType);
  bar.setValue(current, total);
  expect(look()).toEqual([length, text]);
  expect(fill.localToStage()).toEqual({ x: 52, y: 62 });
});

// Repeating a request returns early; a restart would not reach 80 after the second 200 ms. The
// unforced fall to 3 shows at once and emits nothing, hence still one completion.
test('a rise is animated, undisturbed by the same request; a fall only by force', () => {
  const { bar, onComplete, look } = open();
  bar.setValue(8, 10, true);
  clock.advance(200);
  expect(look()).toEqual([40, '4/10']);
  bar.setValue(8, 10, true);
  clock.advance(200);
  expect(look()).toEqual([80, '8/10']);
  bar.setValue(3, 10, true);
  expect([bar.current, onComplete.mock.calls.length]).toEqual([3, 1]);
  bar.setValue(1, 10, true, true);
  expect(bar.current).toBe(3);
  clock.advance(400);
  expect([bar.current, onComplete.mock.calls.length]).toEqual([1, 2]);
});

// The 400 ms are shared out by distance. Filling up takes 3 / (4 + 3) of them, about 171.4, and
// the rise from 0 takes 4 / (4 + 10), about 114.3, so the end comes near 285.7.
test('a full run fills, empties and rises again, and completes once', () => {
  const { bar, onComplete, look } = open();
  bar.setValue(7, 10);
  bar.setValue(4, 20, true, false, true);
  clock.advance(171);
  expect(look()).toEqual([100, '10/10']);
  clock.advance(1);
  expect(look()).toEqual([0, '0/20']);
  clock.advance(113);
  expect(onComplete).not.toHaveBeenCalled();
  clock.advance(2);
  expect([look(), onComplete.mock.calls.length]).toEqual([[20, '4/20'], 1]);
});

// Nothing is left to fill and nothing to rise to, so the first run takes 0 ms and only the lit
// pause passes.
test('a lit full run from a full bar to 0 waits and then ends', () => {
  const { bar, onComplete, look } = open();
  bar.setValue(10, 10);
  bar.setValue(0, 20, true, false, true, true);
  clock.advance(290);
  expect(look()).toEqual([100, '10/10']);
  clock.advance(2000);
  expect([look(), onComplete.mock.calls.length]).toEqual([[0, '0/20'], 1]);
});

// Leaving the stage jumps to the goal without the event.
test('a bar that leaves the stage in mid-run comes back with its value', () => {
  const { bar, onComplete, look } = open();
  bar.setValue(4, 10, true, false, true, true);
  clock.advance(50);
  bar.removeFromParent();
  stage.addChild(bar);
  clock.advance(2000);
  expect([look(), onComplete.mock.calls.length]).toEqual([[40, '4/10'], 0]);
});

// 4 + 3 of 10 gives 70; 9 + 3 would be 120 and stops at 100.
test('the preview blinks behind the bar, at most to the total, until the next value', () => {
  const { bar, fill } = open();
  const preview = new Box();
  bar.setPreBarStyle(preview);
  bar.setPreValue(4, 10, 3);
  clock.advance(800);
  expect([preview.width, preview.alpha]).toEqual([70, expect.closeTo(0.5)]);
  bar.setPreValue(9, 10, 3);
  expect([preview.width, bar.getChildIndex(preview)]).toEqual([100, bar.getChildIndex(fill) - 1]);
  bar.setValue(9, 10);
  expect(preview.parent).toBeNull();
});

// The size is known only once the bitmap arrives: 200 centred in 400 puts the bar at 100, and a
// quarter of it is 50.
test.each([ProgressBarType.STRETCH, ProgressBarType.MASK])('bar type %i waits for its picture', (barType) => {
  const holder = stage.add(new Box(), { width: 400, height: 100 });
  const fill = holder.add(new Image(), { horizontalCenter: 0 });
  const bar = new UIProgressBar(fill, null, ProgressLabelType.NONE, barType);
  bar.setValue(1, 4);
  fill.bitmap = testBitmap(200, 20, 'red');
  expect([bar.x, bar.width, fill.getBounds().width]).toEqual([100, 200, 50]);
});
