/*
 * Gives the shared lane panels the royal battle's manager and event names, so that they need not
 * know which war they serve.
 */
import { EventName } from '#core/app/EventName';
import type { LaneLink } from '../../../common/LaneLink';
import { RoyalBattleManager } from '../../RoyalBattleManager';

/** For the panels of the lane battles. */
export const royalLink: LaneLink = {
  // A getter, so that loading this module does not yet ask for the manager.
  get war() {
    return RoyalBattleManager.getInstance();
  },
  statesCame: RoyalBattleManager.ROYAL_BATTLE_GENERAL_LIST_STATE,
  askStates: EventName.ROYAL_BATTLE_GENERAL_LIST,
  revive: EventName.REQ_ROYAL_BATTLE_RELIVE,
  askArmies: EventName.REQ_ROYAL_BATTLE_ARMY_INFO,
  closeAdvisers: EventName.CLOSE_ROYAL_BATTLE_ADVISER_SELECT_PANEL,
  isCitylessFree: true,
};
