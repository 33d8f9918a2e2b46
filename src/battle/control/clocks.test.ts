/*
 * Pins down the tick in which each battle clock fires, since a shift by one tick would change a
 * fight. The clock is frozen and frames are emitted by hand, and each callback notes its name with
 * the number of the running tick. The expected lists therefore check both order and time.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { Clock, clock } from '#engine';
import { SceneManager } from '../SceneManager';
import { FightRenderTimer } from './FightRenderTimer';
import { FightTimeOut } from './FightTimeOut';
import { TimerPlayer } from './TimerPlayer';

let tick = 0;
let calls: string[] = [];
const note = (name: string) => calls.push(`${name}@${tick}`);

function turn(ticks: number): void {
  for (let done = 0; done < ticks; done++) {
    // Counted before the frame, so callbacks of the first frame note 1.
    tick++;
    clock.emit(Clock.FRAME);
  }
}

beforeEach(() => {
  clock.freeze();
  tick = 0;
  calls = [];
});

it('ends the pass in which the frame clock is emptied', () => {
  const startAnew = () => {
    FightRenderTimer.removeAll();
    for (const name of ['x', 'y']) FightRenderTimer.add(1, 1, name, note, null, name);
  };
  FightRenderTimer.add(1, 0, 'reset', startAnew);
  FightRenderTimer.add(1, 0, 'old', note, null, 'old');
  // x and y are added during tick 1 but first run in tick 2, and old never runs. The third tick
  // shows that they run once only.
  turn(3);
  expect(calls).toEqual(['x@2', 'y@2']);
});

describe('FightTimeOut', () => {
  it('follows the rate, and lets only those without rate run through a pause', () => {
    const scene = SceneManager.getInstance();
    scene.rate = 2;
    FightTimeOut.setTimeout(note, null, 330, 'scaled');
    FightTimeOut.setTimeoutWithoutRate(note, null, 330, 'plain');
    // Tick 1 only starts the count. At 33 ms a tick, rate 2 takes 66 ms off each time: 330 is used
    // up after five more ticks, in tick 6, and without rate after ten, in tick 11.
    turn(11);
    expect(calls).toEqual(['scaled@6', 'plain@11']);

    scene.suspend(scene);
    FightTimeOut.setTimeout(note, null, 0, 'held');
    FightTimeOut.setTimeoutWithoutRate(note, null, 66, 'free');
    turn(9);
    scene.restore(scene);
    turn(2);
    // In the second tick that moves, as it would without the pause.
    expect(calls.slice(2)).toEqual(['free@14', 'held@22']);
  });

  it('fires in the order of setting, and heeds what a callback clears and sets', () => {
    const meddle = () => {
      FightTimeOut.clearTimeout(cleared);
      FightTimeOut.setTimeout(note, null, 0, 'new');
    };
    FightTimeOut.setTimeout(note, null, 30, 'first');
    FightTimeOut.setTimeout(meddle, null, 20);
    const cleared = FightTimeOut.setTimeout(note, null, 10, 'cleared');
    FightTimeOut.setTimeout(note, null, 1, 'last');
    turn(5);
    // The new one is set during tick 2 and begins to count at the end of that step, so even 0 ms
    // means tick 3.
    expect(calls).toEqual(['first@2', 'last@2', 'new@3']);
  });
});

it('cancels only the time-outs of the player that is reset', () => {
  const [a, b] = [new TimerPlayer(), new TimerPlayer()];
  a.setTimeout(note, a, 66, 'a');
  b.setTimeout(note, b, 66, 'b');
  a.reset();
  turn(4);
  // The empty entries show that the shared step leaves the frame clock with the last time-out.
  expect([calls, FightRenderTimer.getInstance().entries]).toEqual([['b@2'], []]);
});

it('runs both kinds of time-out again after a reset that their owners did not hear of', () => {
  FightTimeOut.setTimeout(note, null, 33, 'old');
  new TimerPlayer().setTimeout(note, null, 33, 'leaked');
  FightRenderTimer.removeAll();
  FightTimeOut.reset();
  TimerPlayer.resetAll();
  expect(FightTimeOut.setTimeout(note, null, 33, 'time-out')).toBe(1);
  new TimerPlayer().setTimeout(note, null, 33, 'player');
  turn(3);
  // A TimerPlayer counts from the very next tick, a FightTimeOut one tick later, hence 1 and 2 for
  // the same 33 ms.
  expect(calls).toEqual(['player@1', 'time-out@2']);
});
