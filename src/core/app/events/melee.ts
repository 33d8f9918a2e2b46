import { defineEvents, payload } from './defineEvents';

/** The melee and the city defense. */
export const meleeEvents = defineEvents({
  OPEN_MELEE_WORLD_PANEL: payload<{ isAutoClose?: boolean } | undefined>(),
  OPEN_MELEE_DISPOSE: payload(),
  OPEN_MELEE_REPORT: payload(),
  OPEN_MELEE_MINI_MAP: payload(),
  OPEN_MELEE_ACTIVE_BOX: payload(),
  OPEN_DEFENSE_MINI_MAP: payload(),
  OPEN_DEFENSE_CITY_AWARD_PANEL: payload(),

  // From the army selections.
  /** Carries the generals of the melee team. */
  SEND_MELEE_DISPOSE: payload<number[]>(),
  /** The three teams are to be sent as they stand in the selection. */
  DEFENSE_FORMATION_SAVE: payload(),
  OPEN_DEFENSE_ADVISER_SELECT_PANEL: payload<{ battleType: number }>(),
});
