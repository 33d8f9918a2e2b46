/** One scheduled call of a timer. */
export interface TimerVo {
  /** The period, in the timer's ticks. */
  readonly delay: number;
  /** When the next call is due, on the timer's own scale: the engine clock for `Timer`, frames left for `FrameTimer`. */
  due: number;
  /** Calls still to make; 0 is without end. */
  repeat: number;
  readonly thisObject: unknown;
  readonly callBack: (...param: never) => void;
  readonly overBack: ((...param: never) => void) | null;
  readonly param: readonly unknown[];
}

/** Calls back on a shared tick, one entry for each owner and callback. Callbacks may add and remove any entry. */
export abstract class BaseTimer {
  private readonly list: TimerVo[] = [];
  private passIndex = -1;
  private isRunning = false;

  /** In the order of their calls. */
  get entries(): readonly Readonly<TimerVo>[] {
    return this.list;
  }

  /**
   * Calls back on `owner` every `delay` ticks, `repeat` times (0: until removed) and then `overBack`, both with
   * `param`. Adding a pair again starts it anew, except in its last call: the entry's end takes the new one along.
   */
  add<P extends unknown[]>(
    delay: number,
    repeat: number,
    owner: unknown,
    callBack: (...param: NoInfer<P>) => void,
    overBack: ((...param: NoInfer<P>) => void) | null = null,
    ...param: P
  ): void {
    this.remove(owner, callBack);
    this.list.push({ delay, due: this.firstDue(delay), repeat, thisObject: owner, callBack, overBack, param });
    if (!this.isRunning) this.startDriver();
    this.isRunning = true;
  }

  remove(owner: unknown, callBack: TimerVo['callBack']): void {
    const index = this.indexOf(owner, callBack);
    if (index < 0) return;
    this.list.splice(index, 1);
    if (index <= this.passIndex) this.passIndex--;
  }

  /** Inside a callback it also ends the pass: what is added afterwards waits for the next tick. */
  removeAll(): void {
    this.list.length = 0;
    this.passIndex = Number.POSITIVE_INFINITY;
  }

  has(owner: unknown, callBack: TimerVo['callBack']): boolean {
    return this.indexOf(owner, callBack) >= 0;
  }

  /** Called by the first `add`; the tick then runs for good. */
  protected abstract startDriver(): void;

  protected abstract firstDue(delay: number): number;

  /** Visits every entry, also those added meanwhile. `advance` moves an entry on and says whether to call it. */
  protected pass(advance: (entry: TimerVo) => boolean): void {
    for (this.passIndex = 0; this.passIndex < this.list.length; this.passIndex++) {
      const entry = this.list[this.passIndex];
      if (!advance(entry)) continue;
      call(entry, entry.callBack);
      if (entry.repeat <= 0 || --entry.repeat > 0) continue;
      if (entry.overBack) call(entry, entry.overBack);
      this.remove(entry.thisObject, entry.callBack);
    }
    this.passIndex = -1;
  }

  private indexOf(owner: unknown, callBack: unknown): number {
    return this.list.findIndex((it) => it.thisObject === owner && it.callBack === callBack);
  }
}

/** One callback that throws must not starve all entries behind it. */
function call(entry: TimerVo, callBack: TimerVo['callBack']): void {
  try {
    Reflect.apply(callBack, entry.thisObject, entry.param);
  } catch (error) {
    reportError(error);
  }
}
