/*
 * Gathers the rule sets of the separate shops into one array, to be taken together.
 */
import { equipMallRules } from './equipMall';
import { mallRules } from './mall';
import { storeRules } from './stores';
import { towerMallRules } from './towerMall';
import { undergroundShopRules } from './undergroundShop';

export const shopRules = [mallRules, storeRules, towerMallRules, equipMallRules, undergroundShopRules];
