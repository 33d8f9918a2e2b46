import type { ReplyClass, RequestClass } from '#core/codec/index';
import type * as msg from '#protocol';
import type { DayTargetBaseManager } from './DayTargetBaseManager';

/** One copy of the day targets. */
export interface DayTargetRow {
  askInfo: RequestClass<msg.C_KAIFU_SEVEN_DAY_INFO>;
  info: ReplyClass<msg.M_KAIFU_SEVEN_DAY_INFO>;
  change: ReplyClass<msg.M_KAIFU_TARGET_UPDATE>;
  claim: RequestClass<msg.C_GAIN_KAIFU_SEVEN_DAY_AWARD>;
  claimed: ReplyClass<msg.M_GAIN_KAIFU_SEVEN_DAY_AWARD>;
  buy: RequestClass<msg.C_BUY_SEVEN_GIFT>;
  bought: ReplyClass<msg.M_BUY_SEVEN_GIFT>;
  sortId: number;
  /** The function that gates the icon. */
  funcOpenId: number;
  /** The names of its configuration tables. */
  targetTable: string;
  giftTable: string;
}

/** The row of a copy's controller and views. */
export interface DayTargetCopy extends DayTargetRow {
  Manager: { getInstance(): DayTargetBaseManager };
}
