import { defineEvents, payload } from './defineEvents';

/** The dungeons. */
export const dungeonsEvents = defineEvents({
  OPEN_DUP_EXPEDITION_PANEL: payload(),
});
