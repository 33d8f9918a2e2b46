import { GameDispatcher } from '#core/app/GameDispatcher';
import { hearReconnect } from '#core/app/hearReconnect';
import { FrameTimer } from '#core/lib/FrameTimer';
import { Timer } from '#core/lib/Timer';
import {
  Box,
  clock,
  DOUBLE_TAP_MS,
  type Emitter,
  type EventType,
  type GameEvent,
  GameTouch,
  type Listener,
  type Timeout,
  type Tween,
  type TweenOptions,
  tween,
} from '#engine';
import type { BaseEffect } from '../effect/BaseEffect';

/** By then the answer has come, as a rule. */
const SPENDING_PAUSE_MS = 1000;

/** Anything that goes on until it is ended. */
export interface Cancellable {
  /** False once it has ended by itself. */
  readonly live?: boolean;
  cancel(): void;
}

/**
 * The base of every view: built once in `configUI`, then `active` and `deActive` in turn as it enters and leaves the
 * stage. What it starts with `listen`, `listenBus`, `startTimer`, `startFrameTimer`, `startTimeout`, `startTween`,
 * `startEffect` or `whileActive` ends by itself when it leaves.
 *
 * `configUI` runs inside this constructor, before those of the subclasses: a view declares its fields and gives them
 * their values in `configUI`, never where they are declared.
 */
export class BaseContainer extends Box {
  #running: Cancellable[] = [];
  readonly #timers = new Set<() => void>();
  #spentAt = Number.NEGATIVE_INFINITY;
  /** When touches began to mean something else here. */
  #turnedAt = Number.NEGATIVE_INFINITY;

  /** No view has a skin file; all build their children in code. */
  constructor(_skinName = '') {
    super();
    this.addEventListener(Box.ADDED_TO_STAGE, this.#onAdded, this);
    this.addEventListener(Box.REMOVED_FROM_STAGE, this.#onRemoved, this);
    this.configUI();
  }

  /**
   * False just after `unsettle`: the second tap of a double one was not meant for the cell's next entry, nor to close the
   * window that the first has opened. The touch layer sees to the rest.
   */
  get isSettled(): boolean {
    return clock.now - this.#turnedAt > DOUBLE_TAP_MS;
  }

  /** Takes the view off its parent for good. Pooled views override it to clean themselves and return to their pool. */
  dispose(): void {
    this.removeFromParent();
    this.#endRunning();
    this.removeEventListener(Box.ADDED_TO_STAGE, this.#onAdded, this);
    this.removeEventListener(Box.REMOVED_FROM_STAGE, this.#onRemoved, this);
  }

  protected configUI(): void {}

  /** The view has opened, or what a touch does here has changed. A list's cells call it for each new entry. */
  protected unsettle(): void {
    this.#turnedAt = clock.now;
  }

  /** The view has come onto the stage: listen, and refresh from the current state. */
  protected active(): void {}

  /** The view has left the stage. */
  protected deActive(): void {}

  /** For `configUI`: hears taps on one of the view's own parts, for good. The second of two quick taps does nothing. */
  protected onTap(part: Box, handler: (touch: GameTouch) => void): void {
    part.addEventListener(GameTouch.TAP, handler, this);
  }

  /** `onTap` for a part that is made for fast taps, such as a stepper or a skill: each one counts. */
  protected onFastTap(part: Box, handler: (touch: GameTouch) => void): void {
    part.fastTaps = true;
    this.onTap(part, handler);
  }

  /**
   * `onTap` for a button whose answer brings a new offer: for a second, another tap on it or its like in this view does
   * nothing. It would pay for the next offer, and skip the new one unseen.
   */
  protected onSpendingTap(button: Box, handler: (touch: GameTouch) => void): void {
    this.onTap(button, (touch) => {
      if (clock.now - this.#spentAt < SPENDING_PAUSE_MS) return;
      this.#spentAt = clock.now;
      handler.call(this, touch);
    });
  }

  /** For `active`: hears a manager, the stage or anything else until the view leaves the stage. */
  protected listen<E extends GameEvent<unknown>>(
    emitter: Emitter,
    type: EventType<E>,
    handler: (event: NoInfer<E>) => void,
  ): Listener {
    if (!this.onStage) throw new Error(`${this.constructor.name} listens to ${type} while it is not on the stage`);
    return this.whileActive(emitter.addEventListener(type, handler, this));
  }

  /** `listen` on the event bus. */
  protected listenBus<E extends GameEvent<unknown>>(
    type: EventType<E>,
    handler: (event: NoInfer<E>) => void,
  ): Listener {
    return this.listen(GameDispatcher.getInstance(), type, handler);
  }

  /**
   * For `active`: hears the return into the world after a lost connection. An answer that a flag waits for may never come,
   * so the flag ends there. What the window has asked of the server is asked again without it.
   */
  protected onReturn(handler: () => void): void {
    this.whileActive(hearReconnect(handler, this));
  }

  /** Calls a method every `ticks` half seconds; starting the same method again restarts it. */
  protected startTimer(ticks: number, method: () => void): void {
    Timer.add(ticks, 0, this, method);
    this.#timers.add(method);
  }

  protected stopTimer(method: () => void): void {
    Timer.remove(this, method);
    this.#timers.delete(method);
  }

  /** Calls back every `frames` frames of the engine, `repeat` times (0: until it is cancelled). */
  protected startFrameTimer(frames: number, callback: () => void, repeat = 0): Cancellable {
    const call = () => callback.call(this);
    FrameTimer.add(frames, repeat, this, call);
    const isLive = () => FrameTimer.getInstance().has(this, call);
    return this.whileActive({
      get live() {
        return isLive();
      },
      cancel: () => FrameTimer.remove(this, call),
    });
  }

  protected startTimeout(ms: number, callback: () => void): Timeout {
    return this.whileActive(clock.setTimeout(() => callback.call(this), ms));
  }

  /** Starts a tween of the view or of one of its parts. */
  protected startTween<T extends object>(target: T, options?: TweenOptions): Tween<T> {
    return this.whileActive(tween(target, options));
  }

  /** Plays an effect at a point of the view or of one of its parts: `this.startEffect(Effect.createEffect(id), x, y)`. */
  protected startEffect<E extends BaseEffect>(effect: E, x: number, y: number, parent: Box = this, index = -1): E {
    effect.showEffect(x, y, parent, index);
    return this.whileActive(effect);
  }

  /** Ends anything else when the view leaves the stage. */
  protected whileActive<T extends Cancellable>(running: T): T {
    this.#running = this.#running.filter((it) => it.live !== false && it !== running);
    this.#running.push(running);
    return running;
  }

  #onAdded(): void {
    this.active();
  }

  #onRemoved(): void {
    this.#endRunning();
    this.deActive();
  }

  #endRunning(): void {
    for (const running of this.#running.splice(0)) running.cancel();
    for (const method of this.#timers) this.stopTimer(method);
  }
}
