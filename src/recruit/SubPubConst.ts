import { defineEvents, payload } from '#core/app/events/defineEvents';
import { pubEvents } from '#core/app/events/recruit';
import { PubManagerBase } from './data/PubManagerBase';

/** The events of the sub-generals' pubs. They travel on `SubPubManager`, never on the bus. */
export const SubPubConst = {
  ...pubEvents,
  ...defineEvents({
    /** The hub in front of the families. */
    OPEN_PUB_MAIN_PANEL: payload(),
    OPEN_SUB_PUB_PANEL: payload(),
    OPEN_SUB_PUB_DETAIL_PANEL: payload<{ pubId: number }>(),
  }),
  UPDATE_DRAW_ANIMATE: PubManagerBase.UPDATE_DRAW_ANIMATE,
};
