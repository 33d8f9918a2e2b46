/*
 * Puts `Timer` and `FrameTimer` through the same checks, with `tick` advancing the clock by 500 ms
 * steps for one and by frames for the other. Callbacks made by `note` write their names into
 * `calls`, which shows the order within a pass. Two tests at the end cover what differs between
 * the timers.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { clock } from '#engine';
import { FrameTimer } from './FrameTimer';
import { Timer } from './Timer';

const owner = {};
let calls: string[];
const note = (name: string, then?: () => void) => () => {
  calls.push(name);
  then?.();
};

beforeEach(() => {
  clock.freeze();
  calls = [];
});

describe.each([
  ['Timer', Timer, (ticks: number) => clock.advance(ticks * Timer.DELAY)],
  ['FrameTimer', FrameTimer, (ticks: number) => clock.advanceFrames(ticks)],
])('%s', (_, timer, tick) => {
  it('counts its calls, passes owner and arguments, and ends', () => {
    const [call, over] = [vi.fn(), vi.fn()];
    // Every 2 ticks, 3 times: 5 ticks hold the calls at 2 and 4, and the third comes at 6,
    // followed by `over`.
    timer.add(2, 3, owner, call, over, 'x', 7);
    tick(5);
    expect([call.mock.calls.length, over.mock.calls.length]).toEqual([2, 0]);
    tick(9);
    expect([call.mock.calls.length, call.mock.lastCall, over.mock.calls]).toEqual([3, ['x', 7], [['x', 7]]]);
    expect(call.mock.contexts[0]).toBe(owner);
    expect(timer.getInstance().has(owner, call)).toBe(false);
  });

  it('starts a pair anew, at the end of the list', () => {
    const a = note('a');
    timer.add(2, 0, owner, a);
    timer.add(3, 0, owner, note('b'));
    tick(1);
    // Added again at tick 1, `a` is due at tick 3 like `b`, and now stands behind it.
    timer.add(2, 0, owner, a);
    // Another owner makes another pair, so this removes nothing.
    timer.remove({}, a);
    tick(2);
    expect(calls).toEqual(['b', 'a']);
  });

  // `a` has already run when `b` removes entries; neither gap may make the pass skip `d`.
  it.each([
    ['c', 'abd'],
    ['ab', 'abcd'],
    ['bc', 'abd'],
  ])('when b removes %s, the pass calls %s', (removed, expected) => {
    const removeSome = () => [...removed].map((name) => timer.remove(owner, entries[name]));
    const entries: Record<string, () => void> = { a: note('a'), b: note('b', removeSome), c: note('c'), d: note('d') };
    for (const entry of Object.values(entries)) timer.add(1, 0, owner, entry);
    tick(1);
    expect(calls.join('')).toBe(expected);
  });

  it.each(['removes', 'adds'])('ends an entry that %s itself in its last call', (action) => {
    const last: () => void = note('last', () =>
      action === 'adds' ? timer.add(1, 0, owner, last) : timer.remove(owner, last),
    );
    timer.add(1, 1, owner, last, note('over'));
    timer.add(1, 1, owner, note('next'));
    tick(3);
    // `over` still comes, nothing runs twice, and the list ends empty even after the entry added
    // itself.
    expect([calls, timer.getInstance().entries]).toEqual([['last', 'over', 'next'], []]);
  });

  it('goes on behind a callback that throws', () => {
    const report = vi.fn();
    vi.stubGlobal('reportError', report);
    timer.add(1, 1, owner, () => JSON.parse(''));
    timer.add(1, 1, owner, note('next'));
    tick(2);
    // One report in two ticks: the call that threw still used up the entry's single turn.
    expect([calls, report.mock.calls.length]).toEqual([['next'], 1]);
  });
});

it('calls a frame entry in the pass that added it', () => {
  FrameTimer.add(1, 1, owner, () => FrameTimer.add(1, 1, owner, note('inner')));
  clock.advanceFrames(1);
  expect(calls).toEqual(['inner']);
});

it('catches up after a stall with one call a tick', () => {
  const call = vi.fn();
  Timer.add(2, 0, owner, call);
  // The page sleeps for three seconds: the time has moved, but no tick has come.
  const realTime = vi.spyOn(performance, 'now').mockReturnValue(0);
  clock.unfreeze();
  realTime.mockReturnValue(3000);
  clock.freeze();
  const counts = [0, 500, 500, 500, 500, 500, 500].map((ms) => {
    clock.advance(ms);
    return call.mock.calls.length;
  });
  // Due at 1000 ms, the entry is called at 3000, 3500, 4000, 4500 and 5000, its due time moving
  // 1000 each call. By then it is due at 6000, so 5500 brings nothing.
  expect(counts).toEqual([1, 2, 3, 4, 5, 5, 6]);
});
