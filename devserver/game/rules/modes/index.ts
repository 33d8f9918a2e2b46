import type { Rules } from '../../feature';
import { outingRules } from './outings';
import { sandTableRules } from './sandTable';
import { undergroundRules } from './underground';

/** In the order of their pushes. */
export const modeRules: readonly Rules[] = [
  // One line each.
  outingRules,
  undergroundRules,
  sandTableRules,
];
