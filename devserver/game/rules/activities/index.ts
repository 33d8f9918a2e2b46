import type { Rules } from '../../feature';

/** In the order of their pushes. */
export const activityRules: readonly Rules[] = [
  // One line each.
];
