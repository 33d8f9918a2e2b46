import { clock, type Timeout } from '#engine';

/** A pass over a list of ids that never holds up a frame for long: it works in slices, with pauses between them. */
export class SlicedScan {
  static readonly SLICE_MS = 10;
  static readonly PAUSE_MS = 34;

  private waiting: number[] = [];
  private nextSlice: Timeout | undefined;

  /** Ids and not records, for a record may be replaced or removed during a pause. */
  constructor(
    private readonly listIds: () => number[],
    private readonly visit: (id: number) => void,
  ) {}

  /** Runs one slice at once. A restart drops the pass that is running. */
  run(restart: boolean): void {
    this.nextSlice?.cancel();
    if (restart) this.waiting = this.listIds();
    const start = clock.now;
    do {
      const id = this.waiting.shift();
      if (id !== undefined) this.visit(id);
    } while (this.waiting.length > 0 && clock.now - start < SlicedScan.SLICE_MS);
    // A visit may have restarted the pass, which has then set its own time-out.
    if (this.waiting.length === 0 || this.nextSlice?.live) return;
    this.nextSlice = clock.setTimeout(() => this.run(false), SlicedScan.PAUSE_MS);
  }
}
