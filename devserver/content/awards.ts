import type { Amount } from '../game/inventory';

export const GOLD = 100001;
export const SILVER = 100002;

export type AwardPair = readonly [tid: number, num: number];

/** From pairs, in their order. */
export const awards = (...entries: AwardPair[]): Amount[] => entries.map(([tid, num]) => ({ tid, num }));

/** From counts by template. */
export const amounts = (counts: Record<number, number>): Amount[] =>
  Object.entries(counts).map(([tid, num]) => ({ tid: Number(tid), num }));
