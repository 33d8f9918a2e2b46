import type { TilePath } from '#modes/sandtable/model/FindPathUtils';
import { defineEvents, payload } from './defineEvents';

/** The modes beyond the city gate: journeys, retreat, sand table and underground dungeon. */
export const modesEvents = defineEvents({
  /** Opens the menu of these modes. */
  OPEN_GO_CITY_PANEL: payload(),

  OPEN_TRAVEL_PANEL: payload(),
  OPEN_TRAVEL_LOG_PANEL: payload(),
  OPEN_TRAVEL_AWARD_PANEL: payload(),
  /** Opens the choice of the journey's length. */
  OPEN_TRAVEL_TIME_PANEL: payload(),

  OPEN_ASHRAM_PANEL: payload(),

  /** Leaves the present map for the sand table. */
  ENTER_SAND_TABLE: payload(),
  /** Brings the sand table's camera to a tile. */
  MOVE_TO_BUILD: payload<{ tileX: number; tileY: number }>(),
  /** `cityId` is the building's id. */
  SEND_GET_BUILD_AWARD: payload<{ cityId: number }>(),
  /** `cityId` is the camp's id. */
  SEND_BANDIT_SEARCH: payload<{ cityId: number }>(),
  // From the army selections.
  SEND_BUILD_ATTACK: payload<{ cityId: number; path: TilePath }>(),
  SEND_GIVE_UP_ATTACK: payload(),
  SEND_BUILD_GUARD: payload<{ cityId: number; list: number[] }>(),

  OPEN_DNF_PANEL: payload(),
  OPEN_DNF_TEAM_PANEL: payload(),
  OPEN_DNF_SWEEP_PANEL: payload(),
  OPEN_DNF_AWARD_PANEL: payload(),
  /** Shows a quick fight of the general `attackId` against the robot general `defTid`. */
  OPEN_DNF_FIGHT_PANEL: payload<{ attackId: number; defTid: number }>(),
});
