/*
 * Packs raw RGBA pixels into a PNG in memory: the signature, then header, compressed data and an
 * empty end, framed by one helper.
 */
import { promisify } from 'node:util';
import { crc32, deflate } from 'node:zlib';

const SIGNATURE = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]);
const BIT_DEPTH = 8;
const COLOR_TYPE_RGBA = 6;

function uint32(value: number): Buffer {
  const bytes = Buffer.alloc(4);
  bytes.writeUInt32BE(value);
  return bytes;
}

function chunk(type: string, ...data: Uint8Array[]): Buffer {
  // The length counts the data alone, the checksum type and data: IHDR has a body of 17 and writes
  // 13.
  const body = Buffer.concat([Buffer.from(type), ...data]);
  return Buffer.concat([uint32(body.length - type.length), body, uint32(crc32(body))]);
}

/** Writes straight RGBA pixels as a PNG. Rows go unfiltered: all the work is then zlib's, off the server's thread. */
export async function encodePng(width: number, height: number, pixels: Uint8Array): Promise<Buffer> {
  const stride = width * 4;
  const rows = Buffer.alloc((stride + 1) * height);
  // The byte skipped before each row stays 0, its filter type; at width 2, row 1 starts at 10.
  for (let y = 0; y < height; y++) rows.set(pixels.subarray(y * stride, (y + 1) * stride), y * (stride + 1) + 1);
  return Buffer.concat([
    SIGNATURE,
    chunk('IHDR', uint32(width), uint32(height), Uint8Array.of(BIT_DEPTH, COLOR_TYPE_RGBA, 0, 0, 0)),
    chunk('IDAT', await promisify(deflate)(rows)),
    chunk('IEND'),
  ]);
}
