import { defineEvents, payload } from './defineEvents';

/** The arena, the contest and the world boss. */
export const pvpEvents = defineEvents({
  OPEN_BI_WU_PANEL: payload(),
  OPEN_BI_WU_LOG_PANEL: payload(),
  OPEN_WORLD_BOSS_PANEL: payload(),
  /** The army against the world boss has changed. The list holds the generals' ids, despite its name. */
  REQ_BOSS_MASTER_SELECT: payload<{ masterTidList: number[] }>(),
});
