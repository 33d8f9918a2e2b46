import type { Rules } from '../../feature';
import { tierRules } from './tiers';

/** In the order of their pushes. */
export const activityRules: readonly Rules[] = [
  // One line each.
  ...tierRules,
];
