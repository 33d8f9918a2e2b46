import { Emitter } from '../events/Emitter';
import { eventType } from '../events/GameEvent';

/** After a pause of the page, motion goes on where it stood instead of jumping. */
const LONGEST_STEP_MS = 100;
/** Screen frames jitter; without slack a 60 Hz screen would give frame ticks 17 and 50 ms apart. */
const FRAME_SLACK_MS = 3;
const HAND_STEP_MS = 1000 / 60;

/** A call that is waiting for its time. */
export class Timeout {
  constructor(
    readonly _clock: Clock,
    readonly callback: () => void,
    public _due: number,
    readonly _period: number | undefined,
  ) {}

  /** False once it has run for the last time or was cancelled. */
  get live(): boolean {
    return this._clock._timeouts.includes(this);
  }

  get repeats(): boolean {
    return this._period !== undefined;
  }

  cancel(): void {
    this._clock._unschedule(this);
  }
}

/** The one source of time: milliseconds, the frame tick, the screen's steps and time-outs. Tests turn it by hand. */
export class Clock extends Emitter {
  /** `frameRate` times a second, whatever the screen's rate. */
  static readonly FRAME = eventType('frame');
  /** Once for each picture the screen shows, with the milliseconds since the last (100 at most). */
  static readonly STEP = eventType<number>('step');

  readonly frameRate = 30;
  /** Sorted by due time; equal times keep their order of adding. */
  _timeouts: Timeout[] = [];
  private origin = performance.now();
  private frozenAt: number | undefined;
  private lastStep = 0;
  private sinceFrame = 0;
  private alarm: ReturnType<typeof setTimeout> | undefined;

  /** Milliseconds since the engine was loaded. It runs on while the page is paused. */
  get now(): number {
    return this._at(performance.now());
  }

  /** The time of a browser event, by its `timeStamp`. */
  _at(timeStamp: number): number {
    return this.frozenAt ?? timeStamp - this.origin;
  }

  /** The waiting time-outs and intervals, the next one first. */
  get timeouts(): readonly Timeout[] {
    return this._timeouts;
  }

  /** Calls back once after `ms`, also while the page is in the background. */
  setTimeout(callback: () => void, ms: number): Timeout {
    return this.schedule(new Timeout(this, callback, this.now + Math.max(ms || 0, 0), undefined));
  }

  /** Calls back every `ms`. Calls missed in a pause are not made up for. */
  setInterval(callback: () => void, ms: number): Timeout {
    const period = Math.max(ms || 0, 1);
    return this.schedule(new Timeout(this, callback, this.now + period, period));
  }

  /** Stops time, so that only `advance` moves it. */
  freeze(): void {
    // A whole number keeps sums of milliseconds exact.
    this.frozenAt = Math.ceil(this.now);
    this.lastStep = this.frozenAt;
    this.sinceFrame = 0;
    this.setAlarm();
  }

  /** Lets time run again from where it stands. */
  unfreeze(): void {
    this.origin = performance.now() - this.now;
    this.frozenAt = undefined;
    this.setAlarm();
  }

  /** Freezes the clock and moves it on as a 60 Hz screen would: time-outs, frame ticks and steps, in their order. */
  advance(ms: number): void {
    if (this.frozenAt === undefined) this.freeze();
    const end = this.now + ms;
    do {
      const next = Math.min(this.now + HAND_STEP_MS, end);
      while (this._timeouts[0] && this._timeouts[0]._due <= next) {
        this.frozenAt = Math.max(this.now, this._timeouts[0]._due);
        this.run(this._timeouts[0]);
      }
      this.frozenAt = next;
      this.step();
    } while (this.now < end);
  }

  /** Moves a frozen clock on until that many frame ticks have passed. */
  advanceFrames(frames: number): void {
    if (this.frozenAt === undefined) this.freeze();
    for (let i = 0; i < frames; i++) this.advance(1000 / this.frameRate - this.sinceFrame);
  }

  /** The screen is about to show a picture. */
  _screenFrame(): void {
    if (this.frozenAt === undefined) this.step();
  }

  _unschedule(timeout: Timeout): void {
    const index = this._timeouts.indexOf(timeout);
    if (index >= 0) this._timeouts.splice(index, 1);
  }

  private step(): void {
    const now = this.now;
    const ms = Math.min(now - this.lastStep, LONGEST_STEP_MS);
    const frameMs = 1000 / this.frameRate;
    this.lastStep = now;
    this.sinceFrame += ms;
    while (this.sinceFrame >= frameMs - FRAME_SLACK_MS) {
      this.sinceFrame -= frameMs;
      this.emit(Clock.FRAME);
    }
    this.emit(Clock.STEP, ms);
  }

  private schedule(timeout: Timeout): Timeout {
    const index = this._timeouts.findLastIndex((it) => it._due <= timeout._due) + 1;
    this._timeouts.splice(index, 0, timeout);
    if (index === 0) this.setAlarm();
    return timeout;
  }

  private run(timeout: Timeout): void {
    this._unschedule(timeout);
    if (timeout._period !== undefined) {
      const missed = Math.floor((this.now - timeout._due) / timeout._period);
      timeout._due += (missed + 1) * timeout._period;
      this.schedule(timeout);
    }
    try {
      timeout.callback();
    } catch (error) {
      reportError(error);
    }
  }

  private setAlarm(): void {
    clearTimeout(this.alarm);
    const next = this._timeouts[0];
    if (!next || this.frozenAt !== undefined) return;
    // The browser's timer overflows at 2^31 ms.
    this.alarm = setTimeout(() => this.ring(), Math.min(Math.ceil(next._due - this.now), 2 ** 30));
  }

  private ring(): void {
    const now = this.now;
    // Only what is due already: a time-out that sets itself again must let the page breathe.
    for (const timeout of this._timeouts.filter((it) => it._due <= now)) {
      if (timeout.live) this.run(timeout);
    }
    this.setAlarm();
  }
}

export const clock = new Clock();
