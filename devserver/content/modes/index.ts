/*
 * Gathers the features of the modes into one record, keyed by feature name.
 */
import type { FeatureContent } from '../types';
import { outings } from './outings';
import { sandTable } from './sandTable';
import { underground } from './underground';

export const modes: Record<string, FeatureContent> = {
  // One line each.
  outings,
  sandTable,
  underground,
};
