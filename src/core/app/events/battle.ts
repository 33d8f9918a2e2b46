import { defineEvents, payload } from './defineEvents';

/** Battles and the army selection. */
export const battleEvents = defineEvents({
  /** Opens the army selection for a battle of that `PrepFightBattleConst` kind. */
  OPEN_PREP_FIGHT_SELECT_PANEL: payload<{ cityId: number; battleType: number }>(),
  ENTER_FIGHT_SCENE_SUCCESS: payload(),
  /** A battle is reset: at its end, and before each new round. */
  FIGHT_END: payload(),
  /** The result of a battle has left the screen. */
  FIGHT_RESULT_OVER: payload(),
});
