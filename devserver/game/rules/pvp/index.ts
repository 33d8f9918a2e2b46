import type { Rules } from '../../feature';

/** In the order of their pushes. */
export const pvpRules: readonly Rules[] = [
  // One line each.
];
