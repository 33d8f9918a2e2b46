/*
 * Describes three recharge-day activities as plain rows: message types spread in from the
 * protocol's copies, event types, a tab number and the layout of the page. Each row has event
 * types of its own, because with isOnBus they travel on one shared dispatcher, where a common type
 * would also reach the listeners of another copy.
 */
import { EventName } from '#core/app/EventName';
import { eventType } from '#engine';
import * as msg from '#protocol';
import { HOLIDAY_COPIES, TOTAL_DAY_PAY_COPIES } from '#protocol/activityCopies';
import { NATIONAL_YUNYING_ACT_TYPE } from '../holiday/HolidayTabType';
import type { DayTierRow } from './DayTierRow';

export const TOTAL_DAY_PAY: DayTierRow = {
  ...TOTAL_DAY_PAY_COPIES[1],
  events: {
    claim: EventName.REQ_REC_TOTAL_DAY_PAY,
    update: EventName.UPDATE_TOTAL_DAY_PAY_PANEL,
    award: EventName.UPDATE_TOTAL_DAY_PAY_AWARD,
  },
  isOnBus: true,
  tab: msg.OPENATION_ACTIVITY_TYPE.TOTAL_DAY_PAY,
  checksIcon: true,
  look: { countdownY: 197, list: { y: 237, height: 395 }, hasHelp: true },
};

export const NATIONAL_TOTAL_DAY_PAY: DayTierRow = {
  ...HOLIDAY_COPIES.NATIONAL_DAY.totalDayPay,
  events: {
    claim: eventType('NationalTotalDayPayManager.REQ_REC_TOTAL_DAY_PAY'),
    update: eventType('NationalTotalDayPayManager.UPDATE_TOTAL_DAY_PAY_PANEL'),
    award: eventType('NationalTotalDayPayManager.UPDATE_TOTAL_DAY_PAY_AWARD'),
  },
  isOnBus: true,
  tab: NATIONAL_YUNYING_ACT_TYPE.TOTAL_DAY_PAY,
  look: { countdownY: 205, list: { y: 245, height: 422 } },
};

/**
 * Order matters here: the National Day row supplies tab and isOnBus, then this copy's messages
 * replace those of that row. events and look are replaced whole, not merged.
 */
export const DOUBLE_TWELVE_TOTAL_DAY_PAY: DayTierRow = {
  ...NATIONAL_TOTAL_DAY_PAY,
  ...HOLIDAY_COPIES.DOUBLE_TWELVE.totalDayPay,
  events: {
    claim: eventType('DoubleTwelveTotalDayPayManager.REQ_REC_TOTAL_DAY_PAY'),
    update: eventType('DoubleTwelveTotalDayPayManager.UPDATE_TOTAL_DAY_PAY_PANEL'),
    award: eventType('DoubleTwelveTotalDayPayManager.UPDATE_TOTAL_DAY_PAY_AWARD'),
  },
  look: { countdownY: 189, list: { y: 237, height: 423 } },
};
