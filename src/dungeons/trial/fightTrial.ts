import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { PrepFightBattleConst } from '#protocol';

/** Opens the army selection for a stage of the trial. */
export function fightTrial(cityId: number): void {
  const battleType = PrepFightBattleConst.BATTLE_TYPE_DUP_TRIAL;
  GameDispatcher.getInstance().emit(EventName.OPEN_PREP_FIGHT_SELECT_PANEL, { cityId, battleType });
}
