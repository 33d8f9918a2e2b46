import { clock } from '#engine';
import { BaseTimer } from './BaseTimer';
import { singleton } from './singleton';

/** The coarse tick of countdowns and refreshes: `Timer.add(Timer.SECOND, 0, this, this.onSecond)`. */
export class Timer extends BaseTimer {
  /** The length of a tick in milliseconds. */
  static readonly DELAY = 500;
  /** A second, in ticks. */
  static readonly SECOND = 2;

  static readonly add: BaseTimer['add'] = (...args) => Timer.getInstance().add(...args);
  static readonly remove: BaseTimer['remove'] = (...args) => Timer.getInstance().remove(...args);

  static getInstance(): Timer {
    return singleton(Timer);
  }

  protected startDriver(): void {
    clock.setInterval(() => this.onTick(), Timer.DELAY);
  }

  protected firstDue(delay: number): number {
    return clock.now + delay * Timer.DELAY;
  }

  private onTick(): void {
    const { now } = clock;
    this.pass((entry) => {
      if (now < entry.due) return false;
      // One period however late it is: after a stall an entry catches up call by call, never in a burst.
      entry.due += entry.delay * Timer.DELAY;
      return true;
    });
  }
}
