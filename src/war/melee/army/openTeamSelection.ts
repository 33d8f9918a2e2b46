import { PrepFightBattleConst } from '#battle/prebattle/PrepFightBattleConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';

/** Lets the player choose who takes part in the melee. */
export function openTeamSelection(): void {
  const { BATTLE_TYPE_MELEE_DISPOSE: battleType } = PrepFightBattleConst;
  GameDispatcher.getInstance().emit(EventName.OPEN_PREP_FIGHT_SELECT_PANEL, { cityId: 0, battleType });
}
