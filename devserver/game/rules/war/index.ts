import type { Rules } from '../../feature';
import { countryWarRules } from './country';

/** In the order of their pushes. */
export const warRules: readonly Rules[] = [
  // One line each.
  countryWarRules,
];
