import type { ConsumeMasterVo, masterTables, StepItemVo, TableRow } from '#generals/data/tables';
import { range } from '../art';
import type { Template } from './roster';

/** An item, or a currency by its item id. */
export type Cost = [tid: number, count: number];

/** The generals that one material slot consumes; a template or kind of 0 accepts any. */
export type GeneralCost = [tid: number, kind: number, leastStars: number, count: number];

/** What the client reads as `T`, as it stands in the pack. */
type Packed<T> = T extends ConsumeMasterVo
  ? GeneralCost
  : T extends StepItemVo
    ? Cost
    : T extends Map<number, infer Entry>
      ? Record<number, Packed<Entry>>
      : T extends object
        ? { [K in keyof T]: Packed<T[K]> }
        : T;

export type Row<Name extends keyof typeof masterTables> = Packed<TableRow<Name>>;
export type Rows<Name extends keyof typeof masterTables> = Record<number, Row<Name>>;

/** The item ids of what growth costs. */
export const MATERIAL = {
  gold: 100001,
  silver: 100002,
  pill: 110030,
  step: 130004,
  adviser: 130007,
  breakThrough: 131001,
  quality: 131002,
  refine: 131003,
  highRefine: 131004,
  trainingCard: 131005,
  anyOrangeDebris: 136013,
  anyRedDebris: 136014,
} as const;

/** Both ends included. */
export const levels = (first: number, last: number) => range(last - first + 1).map((index) => first + index);

export const byLevel = <T>(first: number, last: number, make: (level: number) => T): Record<number, T> =>
  Object.fromEntries(levels(first, last).map((level) => [level, make(level)]));

export const byTid = <T>(list: readonly Template[], make: (template: Template) => T): Record<number, T> =>
  Object.fromEntries(list.map((template) => [template.tid, make(template)]));

/** A gain within a description. */
export const green = (value: string | number) => `<font color='#05df38'>${value}</font>`;
