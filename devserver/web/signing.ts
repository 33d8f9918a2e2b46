import { createHash } from 'node:crypto';

export function sign(data: string, time: string, key: string): string {
  return createHash('md5').update(`${data}${time}${key}`).digest('hex');
}

/** The time is not judged: the client signs its first queries once and repeats them for as long as the page lives. */
export function isSigned(query: URLSearchParams, key: string): boolean {
  return query.get('sign') === sign(query.get('data') ?? '', query.get('time') ?? '', key);
}

/**
 * The pairs of a signed query's `data`. Its values are not encoded, so a player's text could smuggle in a field:
 * nothing is returned when a field comes twice, has no value, is not one of `allowed`, or holds `=`, `<` or `>`.
 */
export function parseData(data: string, allowed?: readonly string[]): Map<string, string> | undefined {
  const fields = new Map<string, string>();
  for (const pair of data === '' ? [] : data.split('&')) {
    const [, name, value] = /^(\w+)=([^=<>]*)$/.exec(pair) ?? [];
    if (!name || fields.has(name) || (allowed && !allowed.includes(name))) return undefined;
    fields.set(name, value);
  }
  return fields;
}
