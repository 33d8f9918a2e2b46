import type { Rules } from '../../feature';

/** In the order of their pushes. */
export const socialRules: readonly Rules[] = [
  // One line each.
];
