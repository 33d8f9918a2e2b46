/*
 * Builds a zlib-compressed pack in memory: a four-byte table count, then for each table its name
 * and its JSON, both preceded by their length.
 */
import { zlibSync } from 'fflate';

export function littleEndian(value: number, byteCount: 2 | 4): Uint8Array {
  // Takes the low bytes first, so 258 in two bytes gives 2, 1; a value above 65535 would lose its
  // high part there.
  return new Uint8Array(Int32Array.of(value).buffer, 0, byteCount);
}

export function withLength(text: string, byteCount: 2 | 4): Uint8Array[] {
  // The length counts UTF-8 bytes, not characters: 名 counts as 3.
  const bytes = new TextEncoder().encode(text);
  return [littleEndian(bytes.length, byteCount), bytes];
}

/** A configuration pack of tables given as JSON texts; `tail` adds raw bytes, to break it. */
export function makePack(tables: [name: string, json: string][], ...tail: Uint8Array[]): Uint8Array {
  const body = tables.flatMap(([name, json]) => [...withLength(`${name}.json`, 2), ...withLength(json, 4)]);
  const parts = [littleEndian(tables.length, 4), ...body, ...tail];
  const whole = new Uint8Array(parts.reduce((sum, part) => sum + part.length, 0));
  let filled = 0;
  for (const part of parts) {
    whole.set(part, filled);
    filled += part.length;
  }
  return zlibSync(whole);
}
