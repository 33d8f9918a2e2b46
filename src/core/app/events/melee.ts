import { defineEvents, payload } from './defineEvents';

interface City {
  cityId: number;
}

/** The generals `list` are to march to the city. */
interface March extends City {
  list: readonly number[];
}

/** The melee and the city defense. */
export const meleeEvents = defineEvents({
  OPEN_MELEE_WORLD_PANEL: payload<{ isAutoClose?: boolean } | undefined>(),
  OPEN_MELEE_DISPOSE: payload(),
  OPEN_MELEE_REPORT: payload(),
  OPEN_MELEE_MINI_MAP: payload(),
  OPEN_MELEE_ACTIVE_BOX: payload(),

  // The melee. An order names the general who carries it out.
  /** With `isAutoClose` an entry to the map that is shown leaves it instead. */
  ENTER_MELEE_SCENE: payload<{ isAutoClose?: boolean } | undefined>(),
  /** Carries the city to bring into the middle. */
  MELEE_FOCUS_TO_CITY: payload<number>(),
  MELEE_MOVE_COMPLETE: payload(),
  SHOW_MELEE_MENU_SHOW: payload(),
  OPEN_MELEE_CITY_INFO: payload<City>(),
  OPEN_MELEE_MOVE: payload<City>(),
  OPEN_MELEE_PLOT: payload(),
  OPEN_MELEE_ACTIVITY_PANEL: payload(),
  OPEN_MELEE_ACTIVITY_HELP: payload(),
  /** Asks for the fight at the city that the fight panel shows. */
  SEND_MELEE_CITY_FIGHT_INFO: payload(),
  SEND_GENERAL_MOVE: payload<March>(),
  SEND_MELEE_GENERAL_RELIVE: payload<{ id: number }>(),
  /** Carries the report to replay. */
  SEND_MELEE_REVIEW: payload<number>(),
  SEND_MELEE_GAIN_AWARD: payload(),
  SEND_GET_MELEE_ACTIVE_BOX: payload(),
  /** The choice of a target starts, from a gate, or ends. */
  READY_MELEE_STRIKE_STATE: payload<{ state?: boolean; cityId?: number }>(),
  /** Carries the target; `MeleeManager.strikeGeneral` strikes it. */
  SEND_MELEE_STRIKE: payload<City>(),
  SEND_MELEE_SOLO: payload<number>(),
  SEND_MELEE_DIVIDE: payload<number>(),
  SEND_MELEE_RETREAT: payload<readonly number[]>(),
  /** Carries the food to give. */
  SEND_MELEE_DONATE: payload<number>(),

  OPEN_DEFENSE_MINI_MAP: payload(),
  OPEN_DEFENSE_CITY_AWARD_PANEL: payload(),

  // The city defense. A bare number is a city's id.
  OPEN_DEFENSE_ENTER_PANEL: payload(),
  /** With `isAutoClose` an entry to the map that is shown leaves it instead. */
  ENTER_DEFENSE_SCENE: payload<{ isAutoClose?: boolean } | undefined>(),
  /** `type` 1 shows the teams, 2 has one chosen for the city of the open city panel; `id` is a team to mark. */
  OPEN_DEFENSE_FORMATION_PANEL: payload<{ type: number; id?: number }>(),
  OPEN_DEFENSE_RANK_PANEL: payload(),
  OPEN_DEFENSE_CITY_SELECT_PANEL: payload(),
  OPEN_DEFENSE_CENTER_PANEL: payload(),
  /** Shows the city of `showCityInfoVo`. */
  OPEN_DEFENSE_CITY_INFO_PANEL: payload(),
  CLOSE_DEFENSE_ADVISER_SELECT_PANEL: payload(),
  DEFENSE_FOCUS_TO_CITY: payload<number>(),
  /** Asks for a city's details. */
  SEND_DEFENSE_CITY_INFO: payload<number>(),
  SEND_DEFENSE_CITY_FIGHT: payload<{ cityId: number; teamId: number }>(),
  SEND_DEFENSE_CITY_PROTECT: payload<{ cityId: number; teamId: number }>(),
  REQ_DEFENSE_RANK_DATA: payload(),
  /** Carries the id of an award tier. */
  REQ_DEFENSE_CITY_AWARD: payload<{ id: number }>(),

  // The guessing game beside it.
  OPEN_DEFENSE_GUESS_PANEL: payload(),
  SEND_DEFENSE_GUESS_INFO: payload(),
  SEND_DEFENSE_GUESS_MAP: payload(),
  /** `id` is the question, `answer` the index of its answer. */
  SEND_DEFENSE_GUESS_BETTING: payload<{ id: number; answer: number; score: number }>(),

  // From the army selections.
  /** Carries the generals of the melee team. */
  SEND_MELEE_DISPOSE: payload<number[]>(),
  /** The three teams are to be sent as they stand in the selection. */
  DEFENSE_FORMATION_SAVE: payload(),
  OPEN_DEFENSE_ADVISER_SELECT_PANEL: payload<{ battleType: number }>(),
});
