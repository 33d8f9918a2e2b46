import { defineEvents, payload } from './defineEvents';

/** Shops and smelting. */
export const economyEvents = defineEvents({
  /** The list of the generals who may not be consumed has changed. */
  UPDATE_CANNOT_REBIRTH_LIST: payload(),
  /** `index` is a page, `id` the bag item to select. */
  OPEN_SMELT_PANEL: payload<{ index?: number; id?: string } | undefined>(),
  /** Fetch the list of the generals that cannot be consumed now. */
  SEND_CANNOT_REBIRTH_LIST: payload(),
  OPEN_MALL_PANEL: payload<{ index?: number } | undefined>(),
  OPEN_EQUIP_MALL_PANEL: payload(),
});
