/*
 * Supplies the royal battle's events and adds no step of its own. `RoyalBattleManager` must be the
 * emitter here, because the shared panel listens on it for the states that `askStates` requests.
 */
import { EventName } from '#core/app/EventName';
import { RoyalBattleManager } from '#war/royal/RoyalBattleManager';
import type { DeploymentManager } from './DeploymentManager';
import { DeploymentPanel } from './DeploymentPanel';

/** The army selection of the royal battle. */
export class PrepFightRoyalBattlePanel extends DeploymentPanel {
  constructor(manager: DeploymentManager) {
    super(manager, {
      war: RoyalBattleManager.getInstance(),
      statesCame: RoyalBattleManager.ROYAL_BATTLE_GENERAL_LIST_STATE,
      askStates: EventName.ROYAL_BATTLE_GENERAL_LIST,
      openRevival: EventName.OPEN_ROYAL_BATTLE_RELIVE_PANEL,
      openAdvisers: EventName.OPEN_ROYAL_BATTLE_ADVISER_SELECT_PANEL,
      deploy: EventName.ROYAL_BATTLE_DISPOSE,
    });
  }
}
