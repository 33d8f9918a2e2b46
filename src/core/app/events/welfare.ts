import { defineEvents, payload } from './defineEvents';

/** A pay item of the catalogue: its `RechargeType`, its id, and the `GiftSubType` of a pack. */
export interface RechargeRequest {
  type: number;
  id: string;
  subType?: string;
}

/** VIP, welfare and tasks. */
export const welfareEvents = defineEvents({
  REQ_RECHARGE: payload<RechargeRequest>(),
  /** A new pay catalogue has come. */
  UPDATE_RECHARGE_PANEL: payload(),
  OPEN_VIP_PANEL: payload(),
  /** The data is the VIP level. */
  REQ_BUY_FREE_GIFT: payload<number>(),
  REQ_BUY_COST_GIFT: payload<number>(),
  UPDATE_BUY_FREE_GIFT: payload<{ vipLvl: number }>(),
  UPDATE_BUY_COST_GIFT: payload<{ vipLvl: number }>(),
  /** `num` VIP gifts wait. */
  UPDATE_VIP_BUBBLE: payload<{ num: number }>(),
  /** The data is the `PRIVILEGE_TYPE` of the card to show. */
  OPEN_PRIVILEGE_PANEL: payload<number | undefined>(),
  REQ_REC_PRIVILEGE: payload<{ type: number }>(),
  GET_MONTH_CARD_AWARD: payload(),
  /** Opens the first of the first-pay offers that runs; `index` is a page of the double gift. */
  OPEN_FIRST_PAY_PANEL: payload<{ index?: number } | undefined>(),
  /** The data is the id of a tier. */
  REQ_REC_FIRST_PAY: payload<number>(),
  UPDATE_FIRST_PAY_PANEL: payload(),
  OPEN_ACTIVITY_DAILYPAY_PANEL: payload(),
  REQ_REC_DAILY_PAY: payload<{ id: number }>(),
  UPDATE_DAILY_PAY_PANEL: payload(),
  UPDATE_DAILY_PAY_AWARD: payload<{ id: number }>(),
  /** The data is an `ACTIVITY_GIFT_TYPE`. */
  OPEN_ACTIVITY_GIFT_PANEL: payload<number | undefined>(),
  UPDATE_ACTIVITY_GIFT_ICON: payload<{ funcOpenId: number }>(),
  /** Claims a gift that is bought. */
  REQ_DIRECT_BUY: payload<{ id: number }>(),
  UPDATE_DIRECT_BUY: payload(),
  OPEN_TOTEM_RECHARGE_PANEL: payload(),
  OPEN_ACTIVE_PANEL: payload<{ isAutoClose?: boolean } | undefined>(),
  SEND_GET_ACTIVE_BOX: payload<{ id: number }>(),
  SEND_GET_ACTIVE_AWARD: payload<{ id: number }>(),
  /** Only a window that is open already turns to `page`. */
  OPEN_TASK_PANEL: payload<{ page?: number } | undefined>(),
  SEND_GET_TASK_AWARD: payload<{ taskId: number }>(),
  /** Go to the screen where the task is done. */
  DO_TASK_EVENT: payload<{ taskId: number }>(),
  /** The data is a tab; without one, the sign-in. */
  OPEN_WELFARE_PANEL: payload<number | undefined>(),
  REQ_SIGNIN: payload(),
  REQ_SIGNIN_AWARD: payload<{ signAwardTimes: number }>(),
  UPDATE_SIGNIN_DATA: payload(),
  /** The award for `times` signed days was granted. */
  UPDATE_SIGNIN_AWARD_RESULT: payload<{ times: number }>(),
  REQ_ACTIVE_CODE: payload<{ code: string }>(),
  /** A gift code was accepted. */
  UPDATE_ACTIVE_CODE: payload(),
  REQ_GET_ACHIEVE_AWARD: payload<{ achievementId: number }>(),
  REQ_ALL_ACHIEVE_AWARD: payload(),
  UPDATE_ACHIEVE_PANEL: payload(),
  /** Closes the preview of the online award. */
  CLOSE_ONLINE_AWARD: payload(),
});
