import { MasterTabType } from '../data/MasterTabType';
import { type Word, word } from './sharedTexts';

/** The types that a list of generals can be narrowed to, in their order, with the texts that name them. */
export const TYPE_FILTERS: ReadonlyMap<number, Word> = new Map([
  [MasterTabType.ALL, 'all'],
  [MasterTabType.FORCE, 'forceType'],
  [MasterTabType.INTELLECT, 'intellectType'],
  [MasterTabType.COMMANDER, 'commanderType'],
]);

/** Empty for a type that is no filter. */
export function typeFilterName(type: number): string {
  const name = TYPE_FILTERS.get(type);
  return name ? word(name) : '';
}
