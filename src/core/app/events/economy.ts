import type { PropsVo } from '#items/PropsVo';
import { defineEvents, payload } from './defineEvents';

/** `count` purchases of the goods `id`. */
export interface PurchaseRequest {
  id: number;
  count: number;
}

/** Shops and smelting. */
export const economyEvents = defineEvents({
  /** The list of the generals who may not be consumed has changed. */
  UPDATE_CANNOT_REBIRTH_LIST: payload(),
  /** `index` is a page, `id` the bag item to select. */
  OPEN_SMELT_PANEL: payload<{ index?: number; id?: number } | undefined>(),
  OPEN_SMELT_CHECK_PANEL: payload(),
  OPEN_SMELT_SEL_COUNT_PANEL: payload<PropsVo>(),
  /** The count dialog's answer for the stack `id`. */
  SMELT_SELECT_COUNT: payload<{ id: number; count: number }>(),
  /** Fetch what the selection would yield. */
  SMELT_PRE_REQ: payload(),
  SMELT_REQ: payload(),
  /** The ticked quick-select keys of the page shown. */
  SMELT_SET_REQ: payload<readonly number[]>(),
  /** The hub in front of smelting, rebirth and alchemy. */
  OPEN_REBIRTH_PANEL: payload(),
  OPEN_MASTER_REBIRTH_PANEL: payload(),
  SEND_MASTER_REBIRTH: payload(),
  OPEN_ALCHEMY_PANEL: payload(),
  OPEN_ALCHEMY_SELECT_PANEL: payload(),
  /** Make the recipe of the product `tid` so many times. */
  ALCHEMY: payload<{ tid: number; count: number }>(),
  /** Fetch the list of the generals that cannot be consumed now. */
  SEND_CANNOT_REBIRTH_LIST: payload(),
  OPEN_MALL_PANEL: payload<{ index?: number } | undefined>(),
  /** `index` is a page of the shop window, `tid` the item wanted on its tower page. */
  OPEN_SHOP_PANEL: payload<{ index?: number; tid?: number } | undefined>(),
  OPEN_STORE_PANEL: payload<{ index: number }>(),
  OPEN_TOWER_MALL_PANEL: payload<{ tid?: number } | undefined>(),
  OPEN_EQUIP_MALL_PANEL: payload(),
  OPEN_DNF_SHOP_PANEL: payload(),
  OPEN_TRIAL_SHOP_PANEL: payload<{ index?: number } | undefined>(),
  /** Buys so many of the goods that `MallManager` has selected. */
  MALL_BUY_REQ: payload<number | string>(),
  /** Without a `type` it is the store that the shop window shows. */
  STORE_BUY_REQ: payload<PurchaseRequest & { type?: number }>(),
  STORE_REFRESH_REQ: payload(),
  /** Fetch the tower mall's goods. */
  TOWER_MALL_REQ: payload(),
  TOWER_MALL_BUY_REQ: payload<PurchaseRequest>(),
  EQUIP_MALL_BUY_REQ: payload<PurchaseRequest>(),
  EQUIP_MALL_REFRESH_REQ: payload(),
  /** Clear the equipment mall's cool-down for gold. */
  EQUIP_MALL_CD_REQ: payload(),
});
