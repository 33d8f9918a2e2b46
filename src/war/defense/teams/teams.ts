/*
 * Bundles the controller, the texts and three named screens into one feature. Each screen emits
 * the event to which the controller answers by opening the panel.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { PrepFightBattleConst } from '#protocol';
import { DefenseTeamController } from './DefenseTeamController';
import { texts } from './teamTexts';

const bus = () => GameDispatcher.getInstance();
const battleType = PrepFightBattleConst.BATTLE_TYPE_DEFENSE;

/** The entry of the city defense, and the player's teams in it. */
export const teams: Feature = {
  controllers: [DefenseTeamController],
  texts,
  screens: {
    defenseEntry: () => bus().emit(EventName.OPEN_DEFENSE_ENTER_PANEL),
    // Type 1 is not the type for sending to a city, so the send buttons stay hidden; id 2 frames
    // the second team.
    defenseTeams: () => bus().emit(EventName.OPEN_DEFENSE_FORMATION_PANEL, { type: 1, id: 2 }),
    defenseAdvisers: () => bus().emit(EventName.OPEN_DEFENSE_ADVISER_SELECT_PANEL, { battleType }),
  },
};
