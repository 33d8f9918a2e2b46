import { defineEvents, payload } from './defineEvents';

/** The melee and the city defense. */
export const modesEvents = defineEvents({
  OPEN_MELEE_WORLD_PANEL: payload<{ isAutoClose?: boolean } | undefined>(),
  OPEN_MELEE_DISPOSE: payload(),
  OPEN_MELEE_REPORT: payload(),
  OPEN_MELEE_MINI_MAP: payload(),
  OPEN_MELEE_ACTIVE_BOX: payload(),
  OPEN_DEFENSE_MINI_MAP: payload(),
  OPEN_DEFENSE_CITY_AWARD_PANEL: payload(),
});
