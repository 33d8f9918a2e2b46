import type { Rules } from '../feature';
import { accountRules } from './account';
import { activityRules } from './activities';
import { appearanceRules } from './appearance';
import { bagRules } from './bag';
import { battleRules } from './battle';
import { campaignRules } from './campaign';
import { conquestRules } from './conquest';
import { dungeonRules } from './dungeons';
import { alchemyRules } from './economy/alchemy';
import { busyRules } from './economy/busy';
import { rebirthRules } from './economy/rebirth';
import { shopRules } from './economy/shops';
import { smeltRules } from './economy/smelt';
import { equipmentRules } from './equipment';
import { bookRules } from './equipment/book';
import { forgeRules } from './equipment/forge';
import { godGearRules } from './equipment/godGear';
import { mountRules } from './equipment/mounts';
import { functionRules } from './functions';
import { generalsRules } from './generals';
import { exchangeRules } from './generals/exchange';
import { treasureRules } from './generals/treasure';
import { gmRules } from './gm';
import { guideRules } from './guide';
import { interiorRules } from './interior';
import { modeRules } from './modes';
import { palaceRules } from './palace';
import { playerRules } from './player';
import { pvpRules } from './pvp';
import { recruitRules } from './recruit';
import { settingsRules } from './settings';
import { socialRules } from './social';
import { subGeneralRules } from './subgenerals';
import { systemRules } from './system';
import { taxRules } from './tax';
import { warRules } from './war';
import { welfareRules } from './welfare';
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
  forgeRules,
  worldLevelRules,
  interiorRules,
  campaignRules,
  conquestRules,
  appearanceRules,
  taxRules,
  palaceRules,
  battleRules,
  ...shopRules,
  busyRules,
  smeltRules,
  rebirthRules,
  alchemyRules,
  ...welfareRules,
  exchangeRules,
  treasureRules,
  ...dungeonRules,
  ...recruitRules,
  godGearRules,
  mountRules,
  bookRules,
  ...socialRules,
  ...pvpRules,
  ...modeRules,
  ...activityRules,
  ...warRules,
];
