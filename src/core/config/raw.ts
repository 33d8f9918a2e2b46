import { log } from '../lib/log';

/** Gives a raw value its type, or throws with the place (`12.awardList.0.tid`) where it does not fit. */
export type Reader<T> = (value: unknown, place?: string) => T;

/** The readers of a record's fields, by field name. */
export type Shape = Record<string, Reader<unknown>>;

/** The record that a shape reads. */
export type RowOf<S extends Shape> = { [K in keyof S]: ReturnType<S[K]> };

const isAbsent = (value: unknown) => value === undefined || value === null || value === '';

function refuse(wanted: string, value: unknown, place = ''): never {
  throw new Error(`${place || 'the value'} is not ${wanted} but ${Array.isArray(value) ? 'a list' : typeof value}`);
}

function entriesOf(value: unknown, place?: string): [string, unknown][] {
  if (isAbsent(value)) return [];
  return typeof value === 'object' ? Object.entries(value) : refuse('a list or record', value, place);
}

const below = (place: string | undefined, key: string) => (place ? `${place}.${key}` : key);

function number(value: unknown, place?: string): number {
  if (isAbsent(value)) return 0;
  const result = typeof value === 'object' ? Number.NaN : Number(value);
  return Number.isFinite(result) ? result : refuse('a number', value, place);
}

function text(value: unknown, place?: string): string {
  if (isAbsent(value)) return '';
  return typeof value === 'object' ? refuse('a text', value, place) : String(value);
}

/**
 * Readers for data from outside: table rows and replies of web services. Tables come out of spreadsheets, so an empty
 * cell reads as 0, "" or no entries, numbers may be written as text, and a list may be a record with any keys.
 */
export const raw = {
  number,
  text,

  flag: (value: unknown, place?: string): boolean => number(value, place) !== 0,

  numberOrText: (value: unknown, place?: string): number | string =>
    typeof value === 'number' ? value : text(value, place),

  /** Undefined for an empty cell. */
  optional:
    <T>(read: Reader<T>): Reader<T | undefined> =>
    (value, place) =>
      isAbsent(value) ? undefined : read(value, place),

  /** Undefined for a value that does not fit, which is logged: where one odd value must not spoil the rest. */
  lenient:
    <T>(read: Reader<T>): Reader<T | undefined> =>
    (value, place) => {
      try {
        return read(value, place);
      } catch (error) {
        log.warn(`Left out: ${error instanceof Error ? error.message : error}`);
        return undefined;
      }
    },

  list:
    <T>(read: Reader<T>): Reader<T[]> =>
    (value, place) =>
      entriesOf(value, place).map(([key, entry]) => read(entry, below(place, key))),

  /** Entries under numeric ids. */
  byId:
    <T>(read: Reader<T>): Reader<Map<number, T>> =>
    (value, place) =>
      new Map(entriesOf(value, place).map(([key, entry]) => [number(key, place), read(entry, below(place, key))])),

  /** Entries under names. */
  byName:
    <T>(read: Reader<T>): Reader<Map<string, T>> =>
    (value, place) =>
      new Map(entriesOf(value, place).map(([key, entry]) => [key, read(entry, below(place, key))])),

  record<S extends Shape>(shape: S): Reader<RowOf<S>> {
    const fields = Object.entries(shape);
    return (value, place) => {
      if (!isAbsent(value) && typeof value !== 'object') refuse('a record', value, place);
      const source = (value || {}) as Record<string, unknown>;
      const row: Record<string, unknown> = {};
      for (const [name, read] of fields) row[name] = read(source[name], below(place, name));
      return row as RowOf<S>;
    };
  },
};
