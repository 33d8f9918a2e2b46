import { defineEvents, payload } from './defineEvents';

/** Shops and smelting. */
export const economyEvents = defineEvents({
  /** `index` is a page, `id` the bag item to select. */
  OPEN_SMELT_PANEL: payload<{ index?: number; id?: string } | undefined>(),
  OPEN_MALL_PANEL: payload<{ index?: number } | undefined>(),
  OPEN_EQUIP_MALL_PANEL: payload(),
});
