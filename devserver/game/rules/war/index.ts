import type { Rules } from '../../feature';
import { autoWarRules } from './autoWar';
import { warBoardRules } from './boards';
import { countryWarRules } from './country';
import { warHelperRules } from './helper';
import { royalRules } from './royal';
import { territoryRules } from './territory';

/** In the order of their pushes. */
export const warRules: readonly Rules[] = [
  // One line each.
  countryWarRules,
  warBoardRules,
  territoryRules,
  warHelperRules,
  autoWarRules,
  royalRules,
];
