/** Stands for the length of cells that have none yet, such as a picture that is still loading. */
const GUESS = 100;
/** With a negative gap, half-built cells could take no room at all, and every one of them would be in view. */
const LEAST_STEP = 4;

/** Where the lines of a list lie along it. A line that has never been shown counts as long as the usual one. */
export class Lines {
  private count = 0;
  private gap = 0;
  private usual = GUESS;
  private readonly known = new Map<number, number>();
  /** The start of each line, and of one more. */
  private cachedStarts: number[] | undefined;

  /** From the start of the first line to the end of the last. */
  get length(): number {
    return this.count > 0 ? this.starts[this.count] - this.gap : 0;
  }

  startOf(line: number): number {
    return this.starts[Math.min(Math.max(line, 0), this.count)];
  }

  /** The first line that reaches into the stretch, and the first after it that does not. */
  within(from: number, to: number): [first: number, end: number] {
    // Overlapping lines reach past the start of the next.
    const first = Math.max(this.countBefore(from + Math.min(this.gap, 0) + 0.5) - 1, 0);
    return [first, this.countBefore(to)];
  }

  setCount(count: number, gap: number): void {
    if (count === this.count && gap === this.gap) return;
    this.count = count;
    this.gap = gap;
    this.cachedStarts = undefined;
  }

  setUsual(length: number): void {
    if (!(length > 0) || length === this.usual) return;
    this.usual = length;
    this.cachedStarts = undefined;
  }

  /** Notes what a line measures; 0 says that it is not known. */
  setLength(line: number, length: number): void {
    if (!(length > 0)) return;
    if (length !== (this.known.get(line) ?? this.usual)) this.cachedStarts = undefined;
    this.known.set(line, length);
  }

  forget(): void {
    if (this.known.size > 0) this.cachedStarts = undefined;
    this.known.clear();
  }

  private get starts(): number[] {
    if (this.cachedStarts) return this.cachedStarts;
    const starts = [0];
    for (let line = 0; line < this.count; line++) {
      starts.push(starts[line] + Math.max((this.known.get(line) ?? this.usual) + this.gap, LEAST_STEP));
    }
    this.cachedStarts = starts;
    return starts;
  }

  /** How many lines start before a place. */
  private countBefore(place: number): number {
    const starts = this.starts;
    let [low, high] = [0, this.count];
    while (low < high) {
      const middle = (low + high) >> 1;
      if (starts[middle] < place) low = middle + 1;
      else high = middle;
    }
    return low;
  }
}
