import { promisify } from 'node:util';
import { deflate } from 'node:zlib';

function littleEndian(value: number, byteCount: number): Buffer {
  const bytes = Buffer.alloc(byteCount);
  bytes.writeUIntLE(value, 0, byteCount);
  return bytes;
}

function withLength(text: string, byteCount: number): Buffer[] {
  const bytes = Buffer.from(text);
  return [littleEndian(bytes.length, byteCount), bytes];
}

/** The configuration pack: a zlib stream of the table count, then each table's file name and JSON. */
export function encodeConfigPack(tables: Record<string, unknown>): Promise<Uint8Array> {
  const entries = Object.entries(tables);
  const body = entries.flatMap(([name, rows]) => [
    ...withLength(`${name}.json`, 2),
    ...withLength(JSON.stringify(rows), 4),
  ]);
  return promisify(deflate)(Buffer.concat([littleEndian(entries.length, 4), ...body]));
}
