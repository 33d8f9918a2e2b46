import type { Rules } from '../feature';
import { accountRules } from './account';
import { bagRules } from './bag';
import { generalsRules } from './generals';
import { gmRules } from './gm';
import { guideRules } from './guide';
import { playerRules } from './player';
import { settingsRules } from './settings';
import { systemRules } from './system';

/** Every feature, in the order in which they push their data at login: a new one goes to the end. */
export const RULES: readonly Rules[] = [
  accountRules,
  // The clock and the role come first: the client reads both while it takes in the rest.
  systemRules,
  playerRules,
  settingsRules,
  gmRules,
  guideRules,
  bagRules,
  generalsRules,
];
