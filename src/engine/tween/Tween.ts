import type { Box } from '../display/Box';
import type { Props } from '../display/TreeNode';
import { Ease, type Easing } from './Ease';

/** Sums of fractional milliseconds fall short by a hair; a step must still end on time. */
const TIME_SLACK_MS = 1e-6;

export interface TweenOptions {
  /** Plays the chain for ever, each time from the values that the first pass found. */
  loop?: boolean;
  /** Called whenever the tween has written to its target. */
  onChange?: () => void;
}

type Values = Record<string, unknown>;

/** For `tween(this)` in a view, whose own properties the compiler cannot list; `tween<TheView>(this)` gives those. */
type OnBox = { readonly target: Box };

interface Step {
  ms: number;
  /** Is given the share of the way, and whether this is the end. */
  motion?: (share: number, done: boolean) => void;
  ease?: Easing;
  callback?: () => void;
}

/** A chain of steps on one target. It begins with the next step of its clock and ends by itself. */
export class Tween<T extends object = object> {
  private readonly steps: Step[] = [];
  private index = 0;
  /** Milliseconds into the current step. */
  private elapsed = 0;
  /** Where the current step set out from. */
  private from: Values | undefined;
  /** What a loop goes back to. */
  private readonly initial: Values = {};

  constructor(
    readonly target: T,
    private readonly options: TweenOptions,
    private readonly running: Set<Tween>,
  ) {
    running.add(this);
  }

  /** False once it has ended or was stopped. */
  get live(): boolean {
    return this.running.has(this);
  }

  /** Whether it never ends by itself. */
  get loops(): boolean {
    return this.options.loop ?? false;
  }

  /** Sets values. At the head of a chain it does so at once, so that the old ones are never drawn. */
  set(this: OnBox, props: Props<Box>): this;
  set(props: Props<T>): this;
  set(props: object): this {
    if (this.steps.length > 0) return this.change(props, 0);
    Object.assign(this.target, props);
    return this.loops ? this.change(props, 0) : this;
  }

  /** Moves numbers from where they then stand to these values; anything else is set at the end. */
  to(this: OnBox, props: Props<Box>, ms: number, ease?: Easing): this;
  to(props: Props<T>, ms: number, ease?: Easing): this;
  to(props: object, ms: number, ease?: Easing): this {
    return this.change(props, ms, ease);
  }

  /** For motion that is no property, such as a curve: calls back with the share of the way, at last with exactly 1. */
  run(motion: (share: number) => void, ms: number, ease?: Easing): this {
    return this.append({ ms, ease, motion: (share) => motion(share) });
  }

  wait(ms: number): this {
    return this.append({ ms });
  }

  call(callback: () => void, receiver?: unknown): this {
    return this.append({ ms: 0, callback: () => callback.call(receiver) });
  }

  /** Stops where it stands; later steps never run. */
  cancel(): void {
    this.running.delete(this);
  }

  _advance(ms: number): void {
    this.elapsed += ms;
    while (this.live) {
      const step = this.steps[this.index];
      if (!step) {
        if (this.rewind()) continue;
        return;
      }
      const done = this.elapsed >= step.ms - TIME_SLACK_MS;
      if (step.motion) {
        step.motion(done ? 1 : (step.ease ?? Ease.linear)(this.elapsed / step.ms), done);
        guarded(this.options.onChange);
      }
      if (!done) return;
      this.elapsed = Math.max(this.elapsed - step.ms, 0);
      this.index++;
      this.from = undefined;
      guarded(step.callback);
    }
  }

  private change(props: object, ms: number, ease?: Easing): this {
    const values: Values = { ...props };
    return this.append({ ms, ease, motion: (share, done) => this.write(values, share, done) });
  }

  private append(step: Step): this {
    this.steps.push({ ...step, ms: Math.max(step.ms || 0, 0) });
    return this;
  }

  /** At the end of the chain. True when it goes on at once. */
  private rewind(): boolean {
    if (!this.loops) {
      this.cancel();
      return false;
    }
    this.index = 0;
    // A loop that takes no time runs once for each step of the clock.
    if (this.steps.every((step) => step.ms <= TIME_SLACK_MS)) return false;
    Object.assign(this.target, this.initial);
    return true;
  }

  private write(values: Values, share: number, done: boolean): void {
    const target = this.target as Values;
    this.from ??= this.read(values);
    for (const key in values) {
      const from = this.from[key];
      const to = values[key];
      if (done) target[key] = to;
      else if (isNumber(from) && isNumber(to)) target[key] = from + (to - from) * share;
    }
  }

  private read(values: Values): Values {
    const found: Values = {};
    for (const key in values) {
      found[key] = (this.target as Values)[key];
      if (!(key in this.initial)) this.initial[key] = found[key];
    }
    return found;
  }
}

function isNumber(value: unknown): value is number {
  return Number.isFinite(value);
}

function guarded(callback: (() => void) | undefined): void {
  try {
    callback?.();
  } catch (error) {
    reportError(error);
  }
}
