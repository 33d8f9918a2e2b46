import { defineEvents, payload } from './defineEvents';

/** Opens a ranked activity; without a page on its first one. */
const openRanked = payload<{ page?: number } | undefined>;

/** The operating activities. */
export const activitiesEvents = defineEvents({
  /** `isOpen` only says that the id is listed: ask the registry whether it runs. */
  UPDATE_OPERATION_ACTIVITY: payload<{ activityId: number; isOpen: boolean }>(),
  /** The data of a hub's opener is the tab to show; without it, or with 0, the hub's first choice. */
  OPEN_OPERATION_ACTIVITY_PANEL: payload<number | undefined>(),
  OPEN_NATIONAL_ACT_PANEL: payload<number | undefined>(),
  OPEN_DOUBLE_TWELVE_ACT_PANEL: payload<number | undefined>(),
  OPEN_KAIFU_SEVEN_TARGET_PANEL: payload<number | undefined>(),
  /** Opens the hub of every copy that runs. */
  OPEN_KAIFU_MASTER_ACT_PANEL: payload<number | undefined>(),
  /** The hub of the seven days may have opened or closed. */
  UPDATE_KAIFU_SEVEN_TARGET: payload(),
  REQ_REC_TOTAL_PAY: payload<{ id: number }>(),
  UPDATE_TOTAL_PAY_PANEL: payload(),
  UPDATE_TOTAL_PAY_AWARD: payload<{ id: number }>(),
  REQ_REC_TOTAL_CONSUME: payload<{ id: number }>(),
  UPDATE_TOTAL_CONSUME_PANEL: payload(),
  UPDATE_TOTAL_CONSUME_AWARD: payload<{ id: number }>(),
  REQ_REC_TOTAL_DAY_PAY: payload<{ id: number }>(),
  UPDATE_TOTAL_DAY_PAY_PANEL: payload(),
  UPDATE_TOTAL_DAY_PAY_AWARD: payload(),
  REQ_WEEK_GIFT_AWARD: payload<{ id: string }>(),
  REQ_MONTH_GIFT_AWARD: payload<{ id: string }>(),
  OPEN_FUND_INVEST_PANEL: payload<{ index?: number } | undefined>(),
  /** `sortId` is that of the shop's icon, and tells the copies apart. */
  SEND_PAY_SHOP_BUY: payload<{ sortId: number; id: number; times: number }>(),
  // These three open the window of every copy that runs.
  OPEN_TRAVEL_ACT_PANEL: openRanked(),
  OPEN_DUP_GENERAL_ACT_PANEL: openRanked(),
  OPEN_ASHRAM_ACT_PANEL: openRanked(),
  OPEN_DICE_ACT_PANEL: openRanked(),
  OPEN_DICE_ACT_PANEL_2: openRanked(),
  OPEN_DICE_ACT_PANEL_3: openRanked(),
  OPEN_DICE_ACT_PANEL_4: openRanked(),
  OPEN_DNF_ACT_PANEL: openRanked(),
  OPEN_HALL_ACT_PANEL: openRanked(),
  OPEN_HALL_ACT_PANEL_2: openRanked(),
  OPEN_EXPEDITION_ACT_PANEL: openRanked(),
  /** Opens the dice board. */
  OPEN_DICE_PANEL: payload(),
  /** The figure has come to rest on the last square of the dice board. */
  OPEN_DICE_PASS_PANEL: payload(),
});
