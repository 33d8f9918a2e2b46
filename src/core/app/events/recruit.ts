import { defineEvents, payload } from './defineEvents';

/** What both families of pubs raise under the same names: the generals' on the bus, the other on its manager. */
export const pubEvents = defineEvents({
  /** Without a payload it concerns every pub. */
  UPDATE_PUB_DATA: payload<{ pubId: number } | undefined>(),
  UPDATE_PUB_LOG: payload(),
  REQ_PUB_DETAIL: payload<{ pubId: number }>(),
  /** `buyTimes` is a `DrawSize`. */
  REQ_PUB_DRAW: payload<{ pubId: number; buyTimes: number }>(),
  /** The result of a draw has been shown to its end. */
  REQ_PUB_DRAW_EFFECT: payload(),
  REQ_PUB_LOG: payload<{ pubId: number }>(),
  /** `score` is the id of the tier. */
  REQ_PUB_SCORE_AWARD: payload<{ pubId: number; score: number }>(),
  PUB_DRAW_BACK: payload(),
  OPEN_PUB_PICTURE_PANEL: payload<{ pubId: number }>(),
  OPEN_PUB_AWARD_PANEL: payload<{ pubId: number; scoreId: number }>(),
});

/** What opens the generals' pubs. */
export const recruitEvents = defineEvents({
  OPEN_PUB_PANEL: payload(),
  OPEN_PUB_DETAIL_PANEL: payload<{ pubId: number }>(),
});
