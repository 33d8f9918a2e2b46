import type { Rules } from '../../feature';
import { dayTargetRules } from './dayTargets';
import { dayTierRules } from './dayTiers';
import { diceBoardRules } from './diceBoard';
import { drawRules } from './draws';
import { eggRules } from './eggs';
import { fundRules } from './fund';
import { giftRules } from './gifts';
import { holidayRules } from './holidays';
import { itemExchangeRules } from './itemExchange';
import { mazeRules } from './maze';
import { payShopRules } from './payShops';
import { rankedRules } from './ranked';
import { sevenBossRules } from './sevenBosses';
import { tierRules } from './tiers';
import { travelWheelRules } from './travelWheel';
import { warBonusRules } from './warBonus';

/** In the order of their pushes. */
export const activityRules: readonly Rules[] = [
  // One line each.
  ...tierRules,
  drawRules,
  dayTierRules,
  giftRules,
  fundRules,
  ...holidayRules,
  payShopRules,
  warBonusRules,
  eggRules,
  sevenBossRules,
  dayTargetRules,
  rankedRules,
  diceBoardRules,
  travelWheelRules,
  itemExchangeRules,
  mazeRules,
];
