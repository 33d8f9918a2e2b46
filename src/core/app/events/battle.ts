import { defineEvents, payload } from './defineEvents';

/** Battles and the army selection. */
export const battleEvents = defineEvents({
  /** The result of a battle has left the screen. */
  FIGHT_RESULT_OVER: payload(),
});
