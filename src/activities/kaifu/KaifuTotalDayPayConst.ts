import { eventType } from '#engine';
import * as msg from '#protocol';
import { TOTAL_DAY_PAY } from '../dayTiers/DayTierConst';
import type { DayTierRow } from '../dayTiers/DayTierRow';
import { KAIFU_ACTIVITY_TYPE } from './KaifuTabType';

/** The first copy has the messages with the suffix 2, the third those of the month. */
export const KAIFU_TOTAL_DAY_PAY: DayTierRow = {
  info: msg.M_PAY_DAY_ACC_INFO_2,
  claim: msg.C_GAIN_PAY_DAY_ACC_AWARD_2,
  reply: msg.M_GAIN_PAY_DAY_ACC_AWARD_2,
  events: {
    claim: eventType('REQ_REC_KAIFU_TOTAL_DAY_PAY'),
    update: eventType('UPDATE_KAIFU_TOTAL_DAY_PAY_PANEL'),
    award: eventType('UPDATE_KAIFU_TOTAL_DAY_PAY_AWARD'),
  },
  tab: KAIFU_ACTIVITY_TYPE.TOTAL_DAY_PAY,
  checksIcon: true,
  look: { ...TOTAL_DAY_PAY.look, hasHelp: false },
};

export const KAIFU_TOTAL_DAY_PAY_3: DayTierRow = {
  ...KAIFU_TOTAL_DAY_PAY,
  info: msg.M_PAY_DAY_ACC_INFO_MONTH,
  claim: msg.C_GAIN_PAY_DAY_ACC_AWARD_MONTH,
  reply: msg.M_GAIN_PAY_DAY_ACC_AWARD_MONTH,
};

export const KAIFU_TOTAL_DAY_PAY_4: DayTierRow = {
  ...KAIFU_TOTAL_DAY_PAY,
  info: msg.M_PAY_DAY_ACC_INFO_4,
  claim: msg.C_GAIN_PAY_DAY_ACC_AWARD_4,
  reply: msg.M_GAIN_PAY_DAY_ACC_AWARD_4,
};

export const KAIFU_TOTAL_DAY_PAY_5: DayTierRow = {
  ...KAIFU_TOTAL_DAY_PAY,
  info: msg.M_PAY_DAY_ACC_INFO_5,
  claim: msg.C_GAIN_PAY_DAY_ACC_AWARD_5,
  reply: msg.M_GAIN_PAY_DAY_ACC_AWARD_5,
};

export const KAIFU_TOTAL_DAY_PAY_6: DayTierRow = {
  ...KAIFU_TOTAL_DAY_PAY,
  info: msg.M_PAY_DAY_ACC_INFO_6,
  claim: msg.C_GAIN_PAY_DAY_ACC_AWARD_6,
  reply: msg.M_GAIN_PAY_DAY_ACC_AWARD_6,
};

export const KAIFU_TOTAL_DAY_PAY_7: DayTierRow = {
  ...KAIFU_TOTAL_DAY_PAY,
  info: msg.M_PAY_DAY_ACC_INFO_7,
  claim: msg.C_GAIN_PAY_DAY_ACC_AWARD_7,
  reply: msg.M_GAIN_PAY_DAY_ACC_AWARD_7,
};

export const KAIFU_TOTAL_DAY_PAY_8: DayTierRow = {
  ...KAIFU_TOTAL_DAY_PAY,
  info: msg.M_PAY_DAY_ACC_INFO_8,
  claim: msg.C_GAIN_PAY_DAY_ACC_AWARD_8,
  reply: msg.M_GAIN_PAY_DAY_ACC_AWARD_8,
};

export const KAIFU_TOTAL_DAY_PAY_9: DayTierRow = {
  ...KAIFU_TOTAL_DAY_PAY,
  info: msg.M_PAY_DAY_ACC_INFO_9,
  claim: msg.C_GAIN_PAY_DAY_ACC_AWARD_9,
  reply: msg.M_GAIN_PAY_DAY_ACC_AWARD_9,
};

export const KAIFU_TOTAL_DAY_PAY_10: DayTierRow = {
  ...KAIFU_TOTAL_DAY_PAY,
  info: msg.M_PAY_DAY_ACC_INFO_10,
  claim: msg.C_GAIN_PAY_DAY_ACC_AWARD_10,
  reply: msg.M_GAIN_PAY_DAY_ACC_AWARD_10,
};

export const KAIFU_TOTAL_DAY_PAY_11: DayTierRow = {
  ...KAIFU_TOTAL_DAY_PAY,
  info: msg.M_PAY_DAY_ACC_INFO_11,
  claim: msg.C_GAIN_PAY_DAY_ACC_AWARD_11,
  reply: msg.M_GAIN_PAY_DAY_ACC_AWARD_11,
};

export const KAIFU_TOTAL_DAY_PAY_12: DayTierRow = {
  ...KAIFU_TOTAL_DAY_PAY,
  info: msg.M_PAY_DAY_ACC_INFO_12,
  claim: msg.C_GAIN_PAY_DAY_ACC_AWARD_12,
  reply: msg.M_GAIN_PAY_DAY_ACC_AWARD_12,
};

export const KAIFU_TOTAL_DAY_PAY_13: DayTierRow = {
  ...KAIFU_TOTAL_DAY_PAY,
  info: msg.M_PAY_DAY_ACC_INFO_13,
  claim: msg.C_GAIN_PAY_DAY_ACC_AWARD_13,
  reply: msg.M_GAIN_PAY_DAY_ACC_AWARD_13,
};

export const KAIFU_TOTAL_DAY_PAY_14: DayTierRow = {
  ...KAIFU_TOTAL_DAY_PAY,
  info: msg.M_PAY_DAY_ACC_INFO_14,
  claim: msg.C_GAIN_PAY_DAY_ACC_AWARD_14,
  reply: msg.M_GAIN_PAY_DAY_ACC_AWARD_14,
};

export const KAIFU_TOTAL_DAY_PAY_15: DayTierRow = {
  ...KAIFU_TOTAL_DAY_PAY,
  info: msg.M_PAY_DAY_ACC_INFO_15,
  claim: msg.C_GAIN_PAY_DAY_ACC_AWARD_15,
  reply: msg.M_GAIN_PAY_DAY_ACC_AWARD_15,
};
