import { MasterTabType } from '../data/MasterTabType';

/** The types that a list of generals can be narrowed to, in their order, with the texts that name them. */
export const TYPE_FILTERS: ReadonlyMap<number, number> = new Map([
  [MasterTabType.ALL, 91],
  [MasterTabType.FORCE, 92],
  [MasterTabType.INTELLECT, 93],
  [MasterTabType.COMMANDER, 94],
]);
