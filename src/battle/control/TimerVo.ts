/** One pending time-out of `FightTimeOut` or `TimerPlayer`. */
export class TimerVo {
  constructor(
    private readonly callBack: (...param: never) => void,
    readonly thisObject: unknown,
    /** Ms left. */
    public delay: number,
    private readonly param: readonly unknown[],
    /** It counts frame time, whatever the play rate. */
    readonly withoutRate = false,
  ) {}

  /** One callback that throws must not hold up the time-outs behind it. */
  fire(): void {
    try {
      Reflect.apply(this.callBack, this.thisObject, this.param);
    } catch (error) {
      reportError(error);
    }
  }
}
