/*
 * Runs the entries of `BaseTimer` on the engine's frame event, with `due` as a count of frames
 * left instead of a time.
 */
import { Clock, clock } from '#engine';
import { BaseTimer, type TimerVo } from './BaseTimer';
import { singleton } from './singleton';

/** The frame tick, 30 a second: `FrameTimer.add(1, 0, this, this.onFrame)` calls on every frame. */
export class FrameTimer extends BaseTimer {
  static readonly add: BaseTimer['add'] = (...args) => FrameTimer.getInstance().add(...args);
  static readonly remove: BaseTimer['remove'] = (...args) => FrameTimer.getInstance().remove(...args);

  static getInstance(): FrameTimer {
    return singleton(FrameTimer);
  }

  protected startDriver(): void {
    clock.addEventListener(Clock.FRAME, () => this.pass(countDown), this);
  }

  protected firstDue(delay: number): number {
    return delay;
  }
}

function countDown(entry: TimerVo): boolean {
  // A delay of 3 counts 2, 1, 0 and calls on the third pass; 0 or less calls on every pass.
  if (--entry.due > 0) return false;
  entry.due = entry.delay;
  return true;
}
