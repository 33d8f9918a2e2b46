import type { Rules } from '../feature';
import { accountRules } from './account';
import { appearanceRules } from './appearance';
import { bagRules } from './bag';
import { campaignRules } from './campaign';
import { conquestRules } from './conquest';
import { equipmentRules } from './equipment';
import { functionRules } from './functions';
import { generalsRules } from './generals';
import { gmRules } from './gm';
import { guideRules } from './guide';
import { interiorRules } from './interior';
import { palaceRules } from './palace';
import { playerRules } from './player';
import { settingsRules } from './settings';
import { subGeneralRules } from './subgenerals';
import { systemRules } from './system';
import { taxRules } from './tax';
import { worldLevelRules } from './worldLevel';

/** Every feature, in the order in which they push their data at login: a new one goes to the end. */
export const RULES: readonly Rules[] = [
  accountRules,
  // The clock and the role come first: the client reads both while it takes in the rest.
  systemRules,
  playerRules,
  settingsRules,
  gmRules,
  guideRules,
  functionRules,
  bagRules,
  generalsRules,
  equipmentRules,
  subGeneralRules,
  worldLevelRules,
  interiorRules,
  campaignRules,
  conquestRules,
  appearanceRules,
  taxRules,
  palaceRules,
];
