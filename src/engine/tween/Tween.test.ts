/*
 * Exercises tween chains and easings, mostly on a private `TweenClock` whose `update` moves time
 * by hand, so that results can be worked out exactly. One test uses the shared `clock` instead,
 * frozen first.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { Box, clock, Ease, stopTweens, TweenClock, tween, tweens } from '#engine';

afterEach(() => vi.unstubAllGlobals());

test('a chain carries left-over time into its next steps and sets what is no number at the end', () => {
  const own = new TweenClock();
  const target = { x: 5, y: 0, label: 'old' };
  const seen: number[] = [];
  const chain = own.tween(target).set({ x: 0 }).to({ x: 100, label: 'new' }, 100).wait(20);
  chain.call(() => seen.push(target.x)).to({ y: 100 }, 100, Ease.quadIn);
  expect(target.x).toBe(0);
  own.update(50);
  expect(target).toEqual({ x: 50, y: 0, label: 'old' });
  // Of the 170 ms now elapsed, `x` takes 100 and the wait 20; the 50 left are half of the last
  // step, and 0.5 squared gives y = 25.
  own.update(120);
  expect([target, seen]).toEqual([{ x: 100, y: 25, label: 'new' }, [100]]);
  own.speed = 2;
  own.update(25);
  expect([target.y, chain.live, own.running]).toEqual([100, false, []]);
});

test('the screen drives the default clock, and a tween ends exactly on time', () => {
  const [box, other] = [new Box(), new Box()];
  const log: unknown[] = [];
  clock.freeze();
  tween(box, { onChange: () => log.push(box.x) })
    .to({ x: 30 }, 310)
    .call(() => log.push('end'));
  tween(other).to({ x: 1000 }, 1000);
  clock.advance(310);
  // The 310 ms arrive in fractional steps, yet the last write is exactly 30, and `onChange` hears
  // of it before the `call` runs.
  expect(log.slice(-2)).toEqual([30, 'end']);
  expect(tweens.running.map((it) => it.target)).toEqual([other]);
  stopTweens(other);
  clock.advance(100);
  expect(other.x).toBeCloseTo(310);
});

test('a loop replays from its first values, and one without length does not hang', () => {
  const own = new TweenClock();
  const wheel = { rotation: 0 };
  const call = vi.fn();
  own.tween(wheel, { loop: true }).to({ rotation: 360 }, 100);
  own.tween({}, { loop: true }).call(call);
  own.tween({}, { loop: true });
  // Three whole turns leave 25 ms, and the next update makes it 50, hence 180. The loop without
  // length calls back once per update.
  own.update(325);
  own.update(25);
  expect([wheel.rotation, call.mock.calls.length]).toEqual([180, 2]);
});

test('a callback may stop tweens, begin new ones or throw', () => {
  const report = vi.fn();
  vi.stubGlobal('reportError', report);
  const own = new TweenClock();
  const [stopped, bystander] = [{ x: 0 }, { x: 0 }];
  // Stops both tweens of `stopped` from inside the first, so neither 1 nor 2 is written; the new
  // one moves from the next update on, and 5 of its 10 ms give -5.
  const restart = () => {
    own.stopAll(stopped);
    own.stopAll(undefined);
    own.tween(stopped).to({ x: -10 }, 10);
    throw new Error('in a callback');
  };
  own.tween(stopped).call(restart).set({ x: 1 });
  own.tween(stopped).set({ x: 0 }).to({ x: 2 }, 0);
  own.tween(bystander).to({ x: 10 }, 10);
  own.update(10);
  expect([stopped.x, bystander.x, report.mock.calls.length]).toEqual([0, 10, 1]);
  own.update(5);
  expect(stopped.x).toBe(-5);
});

test('every easing runs from 0 to 1 without a jump', () => {
  for (const [name, ease] of Object.entries(Ease)) {
    expect(ease(0), name).toBeCloseTo(0);
    expect(ease(1), name).toBeCloseTo(1);
    const steps = Array.from({ length: 1000 }, (_, i) => Math.abs(ease((i + 1) / 1000) - ease(i / 1000)));
    // The circular easings are the steepest, with about 0.045 in one thousandth of the time.
    expect(Math.max(...steps), name).toBeLessThan(0.05);
  }
  expect(Ease.backIn(0.2)).toBeLessThan(0);
  expect(Ease.circOut(0.5)).toBeCloseTo(Math.sqrt(0.75));
});

test('a view can tween itself, and only by properties that can be set', () => {
  const own = new TweenClock();
  class View extends Box {
    glow = 0;

    appear(): void {
      own.tween(this).set({ alpha: 0 }).to({ alpha: 1 }, 10);
      own.tween<View>(this).to({ glow: 4, x: 8 }, 10);
      // @ts-expect-error: read-only
      own.tween(this).wait(99).to({ numChildren: 1 }, 10);
    }
  }
  const view = new View();
  view.appear();
  // Five ms do not get past `wait(99)`, so the read-only property is not written.
  own.update(5);
  expect([view.alpha, view.glow, view.x]).toEqual([0.5, 2, 4]);
});
