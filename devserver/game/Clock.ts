/** The only source of time for the rules. It runs with its source and can be set ahead of it or behind. */
export class Clock {
  private offset = 0;

  /** @param source milliseconds since 1970; a constant one makes a clock that stands still. */
  constructor(private readonly source: () => number = Date.now) {}

  get ms(): number {
    return this.source() + this.offset;
  }

  /** Whole seconds, as all times travel. */
  get now(): number {
    return Math.floor(this.ms / 1000);
  }

  /** The last local midnight, in seconds: where the client's day begins too. */
  get startOfDay(): number {
    return new Date(this.ms).setHours(0, 0, 0, 0) / 1000;
  }

  set(seconds: number): void {
    this.offset = seconds * 1000 - this.source();
  }

  advance(seconds: number): void {
    this.offset += seconds * 1000;
  }
}
