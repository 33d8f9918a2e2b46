/*
 * Names two item ids and turns pairs of id and number into `Amount` records.
 */
import type { Amount } from '../../game/inventory';

export const GOLD = 100001;
export const SILVER = 100002;

export const awards = (...entries: (readonly [tid: number, num: number])[]): Amount[] =>
  entries.map(([tid, num]) => ({ tid, num }));
