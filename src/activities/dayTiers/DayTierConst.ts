import { EventName } from '#core/app/EventName';
import { eventType } from '#engine';
import * as msg from '#protocol';
import { NATIONAL_YUNYING_ACT_TYPE } from '../holiday/HolidayTabType';
import type { DayTierRow } from './DayTierRow';

export const TOTAL_DAY_PAY: DayTierRow = {
  info: msg.M_PAY_DAY_ACC_INFO,
  claim: msg.C_GAIN_PAY_DAY_ACC_AWARD,
  reply: msg.M_GAIN_PAY_DAY_ACC_AWARD,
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
  info: msg.M_NATIONAL_DAY_ACC_DAY_PAY_INFO,
  claim: msg.C_NATIONAL_DAY_ACC_DAY_PAY_AWARD,
  reply: msg.M_NATIONAL_DAY_ACC_DAY_PAY_AWARD,
  events: {
    claim: eventType('NationalTotalDayPayManager.REQ_REC_TOTAL_DAY_PAY'),
    update: eventType('NationalTotalDayPayManager.UPDATE_TOTAL_DAY_PAY_PANEL'),
    award: eventType('NationalTotalDayPayManager.UPDATE_TOTAL_DAY_PAY_AWARD'),
  },
  isOnBus: true,
  tab: NATIONAL_YUNYING_ACT_TYPE.TOTAL_DAY_PAY,
  look: { countdownY: 205, list: { y: 245, height: 422 } },
};

export const DOUBLE_TWELVE_TOTAL_DAY_PAY: DayTierRow = {
  ...NATIONAL_TOTAL_DAY_PAY,
  info: msg.M_DOUBLE_TWELVE_ACC_DAY_PAY_INFO,
  claim: msg.C_DOUBLE_TWELVE_ACC_DAY_PAY_AWARD,
  reply: msg.M_DOUBLE_TWELVE_ACC_DAY_PAY_AWARD,
  events: {
    claim: eventType('DoubleTwelveTotalDayPayManager.REQ_REC_TOTAL_DAY_PAY'),
    update: eventType('DoubleTwelveTotalDayPayManager.UPDATE_TOTAL_DAY_PAY_PANEL'),
    award: eventType('DoubleTwelveTotalDayPayManager.UPDATE_TOTAL_DAY_PAY_AWARD'),
  },
  look: { countdownY: 189, list: { y: 237, height: 423 } },
};
