import { type RowOf, raw, type Shape } from './raw';

/** The rows of a configuration table by id: `readTable(table, { name: raw.text, lvl: raw.number })`. */
export function readTable<S extends Shape>(table: unknown, shape: S): Map<number, RowOf<S>> {
  return raw.byId(raw.record(shape))(table);
}

/** For records that read their own row: `mapTable(table, (id, row) => new SomeVo().parseConfigData(id, row))`. */
export function mapTable<T>(table: unknown, toRecord: (id: number, row: unknown) => T): Map<number, T> {
  const rows = raw.byId((row) => row)(table);
  return new Map([...rows].map(([id, row]) => [id, toRecord(id, row)]));
}
