import { Unzlib } from 'fflate';

/** Packed bytes inflated in one step. Tables shrink some tenfold, so a step takes well under a millisecond. */
const STEP_BYTES = 4096;
const NAME_ENDING = '.json';

/** A piece of work that pauses after each small step and ends with a `T`. */
type Steps<T> = Generator<void, T>;

/**
 * Reads the configuration pack: a zlib stream of the table count, then each table's file name and JSON, all lengths
 * little-endian. It inflates only as far as the next table needs, so that no step holds up a frame.
 */
export class ConfigPack {
  /** What the pack's head announces; the end of the data, not this, ends the reading. */
  private tableCount = 0;
  private tablesRead = 0;
  private readonly inflater = new Unzlib((bytes) => this.keep(bytes));
  private readonly text = new TextDecoder();
  /** Inflated and not yet read. */
  private readonly chunks: Uint8Array[] = [];
  private available = 0;
  private packedRead = 0;

  constructor(private readonly packed: Uint8Array) {}

  /** The share of the tables that have been handed over. */
  get progress(): number {
    return this.tableCount > 0 ? Math.min(this.tablesRead / this.tableCount, 1) : 0;
  }

  /** Hands over the tables in pack order, at most one in a step. A fault throws an error that names its table. */
  *read(onTable: (name: string, table: unknown) => void): Steps<void> {
    let place = 'its head';
    try {
      this.tableCount = (yield* this.takeView(4)).getInt32(0, true);
      while (yield* this.inflateUpTo(1)) {
        if (this.tablesRead > 0) yield;
        place = `the name of table ${this.tablesRead + 1}`;
        const fileName = yield* this.takeText((yield* this.takeView(2)).getUint16(0, true));
        const name = fileName.slice(0, -NAME_ENDING.length);
        place = `table ${name}`;
        const table: unknown = JSON.parse(yield* this.takeText((yield* this.takeView(4)).getInt32(0, true)));
        yield;
        onTable(name, table);
        this.tablesRead++;
      }
    } catch (cause) {
      throw new Error(`The configuration pack is broken at ${place}: ${cause}`, { cause });
    }
  }

  private keep(bytes: Uint8Array): void {
    this.chunks.push(bytes);
    this.available += bytes.length;
  }

  /** False when the data ends before that many bytes. */
  private *inflateUpTo(length: number): Steps<boolean> {
    while (this.available < length && this.packedRead < this.packed.length) {
      const piece = this.packed.subarray(this.packedRead, this.packedRead + STEP_BYTES);
      this.packedRead += piece.length;
      this.inflater.push(piece, this.packedRead === this.packed.length);
      yield;
    }
    return this.available >= length;
  }

  private *take(length: number): Steps<Uint8Array> {
    if (length < 0 || !(yield* this.inflateUpTo(length))) throw new Error(`${length} bytes run past the end`);
    const bytes = new Uint8Array(length);
    for (let filled = 0; filled < length; ) {
      const chunk = this.chunks[0];
      const used = Math.min(chunk.length, length - filled);
      bytes.set(chunk.subarray(0, used), filled);
      filled += used;
      if (used < chunk.length) this.chunks[0] = chunk.subarray(used);
      else this.chunks.shift();
    }
    this.available -= length;
    return bytes;
  }

  private *takeView(length: number): Steps<DataView> {
    return new DataView((yield* this.take(length)).buffer);
  }

  private *takeText(length: number): Steps<string> {
    return this.text.decode(yield* this.take(length));
  }
}
