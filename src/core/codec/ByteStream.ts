import { CodecError } from './CodecError';
import { Int64 } from './Int64';

export type ByteOrder = 'big' | 'little';

/** A count is read as a signed 16-bit value. */
const MAX_LIST_LENGTH = 0x7fff;
const MAX_STRING_BYTES = 0xffff;
const MAX_BYTES_PER_UTF16_UNIT = 3;

const encoder = new TextEncoder();
const decoder = new TextDecoder('utf-8', { ignoreBOM: true });

/** Bytes with a position: it grows when written and throws a `CodecError` when read past its end. */
export class ByteStream {
  position = 0;
  readonly littleEndian: boolean;
  /** Replaced when the stream grows: fetch it after `claim`. */
  view: DataView;
  private bytes: Uint8Array;
  private end: number;

  /** Given bytes are used in place, not copied. */
  constructor(data: Uint8Array | ArrayBuffer = new Uint8Array(0), order: ByteOrder = 'big') {
    this.littleEndian = order === 'little';
    this.use(ArrayBuffer.isView(data) ? data : new Uint8Array(data));
    this.end = this.bytes.length;
  }

  get length(): number {
    return this.end;
  }

  get bytesAvailable(): number {
    return this.end - this.position;
  }

  /** Empties the stream and keeps its memory. */
  clear(): void {
    this.position = 0;
    this.end = 0;
  }

  /** A copy of the whole content. */
  toBytes(): Uint8Array<ArrayBuffer> {
    return new Uint8Array(this.bytes.subarray(0, this.end));
  }

  /** Steps over bytes that are about to be read, and returns their offset in `view`. */
  take(size: number): number {
    const start = this.position;
    if (size < 0 || size > this.end - start) this.overrun(size);
    this.position = start + size;
    return start;
  }

  /** Steps over bytes that are about to be written, and returns their offset in `view`. */
  claim(size: number): number {
    const start = this.position;
    const next = start + size;
    if (next > this.bytes.length) this.grow(next);
    if (next > this.end) this.end = next;
    this.position = next;
    return start;
  }

  readInt8(): number {
    return this.view.getInt8(this.take(1));
  }

  readInt16(): number {
    return this.view.getInt16(this.take(2), this.littleEndian);
  }

  readUint16(): number {
    return this.view.getUint16(this.take(2), this.littleEndian);
  }

  readInt32(): number {
    return this.view.getInt32(this.take(4), this.littleEndian);
  }

  /** The high word comes first in either byte order. */
  readInt64(): Int64 {
    const high = this.readInt32();
    return new Int64(this.readInt32(), high);
  }

  /** The number of elements of a list. */
  readCount(): number {
    const count = this.readInt16();
    if (count < 0) throw new CodecError(`a list of ${count} elements`);
    return count;
  }

  /** An unsigned 16-bit byte length, then UTF-8. */
  readString(): string {
    const size = this.readUint16();
    return size === 0 ? '' : decoder.decode(this.readBytes(size));
  }

  /** A window on the stream's own memory, not a copy. */
  readBytes(size: number): Uint8Array {
    const start = this.take(size);
    return this.bytes.subarray(start, start + size);
  }

  /** Like every integer write, it keeps the low bits, so it serves signed and unsigned values. */
  writeInt8(value: number): void {
    const at = this.claim(1);
    this.view.setInt8(at, value);
  }

  writeInt16(value: number): void {
    const at = this.claim(2);
    this.view.setInt16(at, value, this.littleEndian);
  }

  writeInt32(value: number): void {
    const at = this.claim(4);
    this.view.setInt32(at, value, this.littleEndian);
  }

  writeInt64(value: Int64): void {
    this.writeInt32(value.high);
    this.writeInt32(value.low);
  }

  writeCount(count: number): void {
    if (count > MAX_LIST_LENGTH) throw new CodecError(`a list of ${count} elements is too long`);
    this.writeInt16(count);
  }

  writeString(text: string): void {
    const start = this.position + 2;
    const room = start + text.length * MAX_BYTES_PER_UTF16_UNIT;
    if (room > this.bytes.length) this.grow(room);
    const size = text === '' ? 0 : encoder.encodeInto(text, this.bytes.subarray(start)).written;
    if (size > MAX_STRING_BYTES) throw new CodecError(`a text of ${size} bytes is too long`);
    this.writeInt16(size);
    this.claim(size);
  }

  private use(bytes: Uint8Array): void {
    this.bytes = bytes;
    this.view = new DataView(bytes.buffer, bytes.byteOffset, bytes.length);
  }

  private grow(capacity: number): void {
    const larger = new Uint8Array(Math.max(capacity, this.bytes.length * 2, 64));
    larger.set(this.bytes);
    this.use(larger);
  }

  private overrun(size: number): never {
    throw new CodecError(`${size} bytes wanted at ${this.position}, but the data ends at ${this.end}`);
  }
}
