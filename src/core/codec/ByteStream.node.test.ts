/*
 * Checks that `ByteStream` keeps to its bounds and byte order when it reads, and loses nothing
 * when it grows.
 */
import { expect, test } from 'vitest';
import { ByteStream, CodecError } from './index';

test('reads little-endian from a window of a larger buffer, and never beyond it', () => {
  const buffer = Uint8Array.of(9, 9, 3, 0, 0xe5, 0xb0, 0x87, 1, 2, 9, 9);
  const stream = new ByteStream(buffer.subarray(2, 9), 'little');
  expect(stream.readString()).toBe('將');
  // Two bytes are left here, and a refused read must not move the position, or `readInt16` below
  // would fail.
  expect(() => stream.readInt32()).toThrow(CodecError);
  expect(() => stream.readBytes(-1)).toThrow(CodecError);
  expect(stream.readInt16()).toBe(0x0201);
  expect(stream.bytesAvailable).toBe(0);
});

test('keeps what was written while it grows, and texts come back exactly', () => {
  // 65,535 is the most the 16-bit size can tell.
  const texts = ['', '\ufeffmark', '趙雲🐎'.repeat(500), 'x'.repeat(65535)];
  const stream = new ByteStream();
  for (const text of texts) stream.writeString(text);
  const read = new ByteStream(stream.toBytes());
  expect(texts.map(() => read.readString())).toEqual(texts);
  expect(read.bytesAvailable).toBe(0);
});
