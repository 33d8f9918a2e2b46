import { Clock, clock } from '../time/Clock';
import { Tween, type TweenOptions } from './Tween';

/** Runs tweens on the time it is given. The screen has one, `tweens`; a battle makes its own. */
export class TweenClock {
  /** Multiplies the time; 0 pauses. */
  speed = 1;
  private readonly live = new Set<Tween>();

  /** The tweens that have not ended, the oldest first. */
  get running(): Tween[] {
    return [...this.live];
  }

  /** Begins a chain. Tweens that already run on the target go on beside it. */
  tween<T extends object>(target: T, options: TweenOptions = {}): Tween<T> {
    return new Tween(target, options, this.live);
  }

  /** Stops the tweens of one target where they stand; called without an argument, all. */
  stopAll(...which: [target?: object]): void {
    // A target that happens to be undefined must not stop everybody's tweens.
    for (const tween of this.live) if (which.length === 0 || tween.target === which[0]) tween.cancel();
  }

  /** Moves all tweens on. Those begun meanwhile wait for the next call. */
  update(ms: number): void {
    if (!(this.speed > 0)) return;
    const scaled = ms * this.speed;
    for (const tween of this.running) {
      try {
        tween._advance(scaled);
      } catch (error) {
        // A setter that throws would do so on every step.
        tween.cancel();
        reportError(error);
      }
    }
  }
}

/** The tweens that follow the screen. */
export const tweens = new TweenClock();
clock.addEventListener(Clock.STEP, (event) => tweens.update(event.data));

/** Begins a chain on the screen's clock: `tween(icon).to({ alpha: 0 }, 300, Ease.quadOut).call(done)`. */
export function tween<T extends object>(target: T, options?: TweenOptions): Tween<T> {
  return tweens.tween(target, options);
}

/** Stops all tweens of the target on the screen's clock, where they stand. */
export function stopTweens(target: object): void {
  tweens.stopAll(target);
}
