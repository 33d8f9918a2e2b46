import type { BagTabType } from '#items/BagTabType';
import type { PropsVo } from '#items/PropsVo';
import type { BagType } from '#protocol';
import { defineEvents, payload } from './defineEvents';

/** What every request to use an item says beside which item. */
export interface ItemUse {
  count: number;
  /** The general or sub-general it is used on, or the template chosen from a gift; 0: no target. */
  userId: number;
  /** An item that has a screen of its own opens that in place of being used. */
  isJumpView: boolean;
  /** Runs at once if the checks passed and the request went out, with the count that it names. */
  onSent?: (count: number) => void;
}

/** The bag, its dialogs and the item cards. */
export const itemsEvents = defineEvents({
  USE_PROP_BY_ID: payload<ItemUse & { id: number }>(),
  USE_PROP_BY_TID: payload<ItemUse & { tid: number }>(),
  SEND_ITEM_SELL: payload<{ id: number; count: number }>(),
  SEND_BAG_TIDY: payload<{ type: BagType; isDelExpired?: 1 }>(),

  /** `item` is selected if the page holds it. */
  OPEN_BAG_PANEL: payload<{ page?: BagTabType; item?: PropsVo } | undefined>(),
  OPEN_BAG_USE_PANEL: payload<PropsVo>(),
  OPEN_BAG_DEBRIS_USE_PANEL: payload<PropsVo>(),
  OPEN_BAG_SALE_PANEL: payload<PropsVo>(),
  OPEN_PROPS_GIFT_PANEL: payload<{ propsVo: PropsVo }>(),
  OPEN_PROPS_CARD_PANEL: payload<{ propsVo: PropsVo }>(),
  /** The feats cards allotted to the general with this id have changed. */
  UPDATE_PROPS_CARD_PANEL: payload<number>(),
  CLOSE_QUICKUSE_VIEW: payload<{ tid: number }>(),
  /** An item card has followed a way to obtain; tips that lie over it close. */
  OPEN_PROPS_TIPS_LINK: payload(),

  /** A composition has been made from this debris; its result is shown next. */
  ITEM_COMPOSED: payload<{ tid: number }>(),
});
