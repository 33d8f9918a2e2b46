import type { Rules } from '../../feature';
import { autoWarRules } from './autoWar';
import { warBoardRules } from './boards';
import { countryWarRules } from './country';
import { defenseRules } from './defense';
import { firstArmyRules } from './firstArmy';
import { warHelperRules } from './helper';
import { meleeRules } from './melee';
import { palaceRules } from './palace';
import { royalRules } from './royal';
import { territoryRules } from './territory';

/** In the order of their pushes. */
export const warRules: readonly Rules[] = [
  // One line each.
  countryWarRules,
  warBoardRules,
  territoryRules,
  warHelperRules,
  firstArmyRules,
  autoWarRules,
  royalRules,
  meleeRules,
  defenseRules,
  palaceRules,
];
