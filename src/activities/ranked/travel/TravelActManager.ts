/*
 * Gives each of the six copies its own manager classes by binding the shared bases to the copy's
 * row. The subclasses add no members; what differs is the row they are bound to. The wheel's and
 * the shop's managers also receive the copy's main manager, which holds the score, so that both
 * work on one number.
 */
import { forCopy } from '#core/lib/forCopy';
import { RankedRankBaseManager } from '../rank/RankedRankBaseManager';
import { RankedTierBaseManager } from '../tiers/RankedTierBaseManager';
import { TravelActShopBaseManager } from './shop/TravelActShopBaseManager';
import { TravelActBaseManager } from './TravelActBaseManager';
import * as row from './TravelActConst';
import { TravelActRollBaseManager } from './wheel/TravelActRollBaseManager';

/**
 * These six must stay above the wheel's and shop's managers, which name them while their own
 * classes are being defined.
 */
export class TravelActManager extends forCopy(TravelActBaseManager, row.TRAVEL_ACT) {}
export class TravelActManager_2 extends forCopy(TravelActBaseManager, row.TRAVEL_ACT_2) {}
export class TravelActManager_3 extends forCopy(TravelActBaseManager, row.TRAVEL_ACT_3) {}
export class TravelActManager_4 extends forCopy(TravelActBaseManager, row.TRAVEL_ACT_4) {}
export class TravelActManager_5 extends forCopy(TravelActBaseManager, row.TRAVEL_ACT_5) {}
export class TravelActManager_6 extends forCopy(TravelActBaseManager, row.TRAVEL_ACT_6) {}

/**
 * Needs no main manager: the total that the tiers are measured by comes from their own message,
 * through `read` in the tiers row.
 */
export class TravelActExchangeManager extends forCopy(RankedTierBaseManager, row.TRAVEL_ACT) {}
export class TravelActExchangeManager_2 extends forCopy(RankedTierBaseManager, row.TRAVEL_ACT_2) {}
export class TravelActExchangeManager_3 extends forCopy(RankedTierBaseManager, row.TRAVEL_ACT_3) {}
export class TravelActExchangeManager_4 extends forCopy(RankedTierBaseManager, row.TRAVEL_ACT_4) {}
export class TravelActExchangeManager_5 extends forCopy(RankedTierBaseManager, row.TRAVEL_ACT_5) {}
export class TravelActExchangeManager_6 extends forCopy(RankedTierBaseManager, row.TRAVEL_ACT_6) {}

/**
 * Manager is added here rather than in the row, because this module imports TravelActConst and the
 * row would otherwise have to import it back.
 */
export class TravelActRollManager extends forCopy(TravelActRollBaseManager, {
  ...row.TRAVEL_ACT,
  Manager: TravelActManager,
}) {}
export class TravelActRollManager_2 extends forCopy(TravelActRollBaseManager, {
  ...row.TRAVEL_ACT_2,
  Manager: TravelActManager_2,
}) {}
export class TravelActRollManager_3 extends forCopy(TravelActRollBaseManager, {
  ...row.TRAVEL_ACT_3,
  Manager: TravelActManager_3,
}) {}
export class TravelActRollManager_4 extends forCopy(TravelActRollBaseManager, {
  ...row.TRAVEL_ACT_4,
  Manager: TravelActManager_4,
}) {}
export class TravelActRollManager_5 extends forCopy(TravelActRollBaseManager, {
  ...row.TRAVEL_ACT_5,
  Manager: TravelActManager_5,
}) {}
export class TravelActRollManager_6 extends forCopy(TravelActRollBaseManager, {
  ...row.TRAVEL_ACT_6,
  Manager: TravelActManager_6,
}) {}

/**
 * The shop keeps no score itself: its myScore getter and both of its parse methods go through the
 * Manager given here.
 */
export class TravelActShopManager extends forCopy(TravelActShopBaseManager, {
  ...row.TRAVEL_ACT,
  Manager: TravelActManager,
}) {}
/**
 * Row and Manager must carry the same suffix. With the first copy's Manager, a shop message of the
 * second would overwrite the score of the first.
 */
export class TravelActShopManager_2 extends forCopy(TravelActShopBaseManager, {
  ...row.TRAVEL_ACT_2,
  Manager: TravelActManager_2,
}) {}
export class TravelActShopManager_3 extends forCopy(TravelActShopBaseManager, {
  ...row.TRAVEL_ACT_3,
  Manager: TravelActManager_3,
}) {}
export class TravelActShopManager_4 extends forCopy(TravelActShopBaseManager, {
  ...row.TRAVEL_ACT_4,
  Manager: TravelActManager_4,
}) {}
export class TravelActShopManager_5 extends forCopy(TravelActShopBaseManager, {
  ...row.TRAVEL_ACT_5,
  Manager: TravelActManager_5,
}) {}
export class TravelActShopManager_6 extends forCopy(TravelActShopBaseManager, {
  ...row.TRAVEL_ACT_6,
  Manager: TravelActManager_6,
}) {}

/**
 * Bound to the row alone, whose rank part holds the messages, the table and the way to read a
 * record's figure.
 */
export class TravelRankManager extends forCopy(RankedRankBaseManager, row.TRAVEL_ACT) {}
export class TravelRankManager_2 extends forCopy(RankedRankBaseManager, row.TRAVEL_ACT_2) {}
export class TravelRankManager_3 extends forCopy(RankedRankBaseManager, row.TRAVEL_ACT_3) {}
export class TravelRankManager_4 extends forCopy(RankedRankBaseManager, row.TRAVEL_ACT_4) {}
export class TravelRankManager_5 extends forCopy(RankedRankBaseManager, row.TRAVEL_ACT_5) {}
export class TravelRankManager_6 extends forCopy(RankedRankBaseManager, row.TRAVEL_ACT_6) {}
