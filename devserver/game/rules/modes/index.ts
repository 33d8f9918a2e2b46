import type { Rules } from '../../feature';

/** In the order of their pushes. */
export const modeRules: readonly Rules[] = [
  // One line each.
];
