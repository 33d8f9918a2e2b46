import type { PosSocketVo } from '#protocol';
import { defineEvents, payload } from './defineEvents';

/** The melee, the city defense and the sand table. */
export const modesEvents = defineEvents({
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
  SEND_BUILD_ATTACK: payload<{ cityId: number; path: readonly PosSocketVo[] }>(),
  SEND_GIVE_UP_ATTACK: payload(),
  SEND_BUILD_GUARD: payload<{ cityId: number; list: number[] }>(),
});
