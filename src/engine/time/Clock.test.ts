/*
 * Checks frame ticks, time-outs and pauses on a new `Clock` in each test, two moved by hand and
 * the last running on real time.
 */
import { expect, it } from 'vitest';
import { Clock } from '#engine';

it('ticks 30 frames a second, however time is cut', () => {
  const clock = new Clock();
  let frames = 0;
  clock.addEventListener(Clock.FRAME, () => frames++);
  for (const ms of [7, 493, 500, 1000]) clock.advance(ms);
  expect(frames).toBe(60);
  clock.advanceFrames(5);
  expect(frames).toBe(65);
});

it('runs time-outs at their time and in order, and forgets cancelled ones', () => {
  const clock = new Clock();
  clock.freeze();
  const start = clock.now;
  const log: string[] = [];
  const note = (name: string) => () => log.push(`${name}@${clock.now - start}`);
  const interval = clock.setInterval(note('tick'), 40);
  // The outer call runs with the clock at 50, so its inner one falls due at 51, still within the
  // same `advance(80)`.
  clock.setTimeout(() => clock.setTimeout(note('nested'), 1), 50);
  clock.setTimeout(note('first'), 50);
  clock.setTimeout(note('never'), 60).cancel();
  clock.advance(80);
  interval.cancel();
  clock.advance(1000);
  expect(log).toEqual(['tick@40', 'first@50', 'nested@51', 'tick@80']);
});

it('counts a pause as one short step, and does not make up for missed intervals', async () => {
  const clock = new Clock();
  const steps: number[] = [];
  let ticks = 0;
  clock.addEventListener(Clock.STEP, ({ data }) => steps.push(data));
  const interval = clock.setInterval(() => ticks++, 10);
  const woken = new Promise<void>((resolve) => clock.setTimeout(resolve, 20));
  // Blocks the thread so that the browser's timers cannot fire: the interval is overdue many times
  // over, yet runs once, and the step is cut to 100.
  while (clock.now < 150);
  clock._screenFrame();
  await woken;
  interval.cancel();
  expect([steps, ticks]).toEqual([[100], 1]);
});
