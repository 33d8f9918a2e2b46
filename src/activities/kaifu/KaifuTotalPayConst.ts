import { eventType } from '#engine';
import * as msg from '#protocol';
import { PAID_TOTAL, type TotalPayRow } from '../tiers/TierConst';
import { KAIFU_ACTIVITY_TYPE } from './KaifuTabType';

/** The first copy has the messages with the suffix 2; the others have those of their own number. */
export const KAIFU_TOTAL_PAY: TotalPayRow = {
  ...PAID_TOTAL,
  info: msg.M_ACT_PAY_ACC_INFO_2,
  claim: msg.C_GAIN_ACT_PAY_ACC_AWARD_2,
  reply: msg.M_GAIN_ACT_PAY_ACC_AWARD_2,
  events: {
    claim: eventType('REQ_REC_KAIFU_TOTAL_PAY'),
    update: eventType('UPDATE_KAIFU_TOTAL_PAY_PANEL'),
    award: eventType('UPDATE_KAIFU_TOTAL_PAY_AWARD'),
  },
  tab: KAIFU_ACTIVITY_TYPE.TOTAL_PAY,
  checksIcon: true,
};

export const KAIFU_TOTAL_PAY_4: TotalPayRow = {
  ...KAIFU_TOTAL_PAY,
  info: msg.M_ACT_PAY_ACC_INFO_4,
  claim: msg.C_GAIN_ACT_PAY_ACC_AWARD_4,
  reply: msg.M_GAIN_ACT_PAY_ACC_AWARD_4,
};

export const KAIFU_TOTAL_PAY_5: TotalPayRow = {
  ...KAIFU_TOTAL_PAY,
  info: msg.M_ACT_PAY_ACC_INFO_5,
  claim: msg.C_GAIN_ACT_PAY_ACC_AWARD_5,
  reply: msg.M_GAIN_ACT_PAY_ACC_AWARD_5,
};

export const KAIFU_TOTAL_PAY_6: TotalPayRow = {
  ...KAIFU_TOTAL_PAY,
  info: msg.M_ACT_PAY_ACC_INFO_6,
  claim: msg.C_GAIN_ACT_PAY_ACC_AWARD_6,
  reply: msg.M_GAIN_ACT_PAY_ACC_AWARD_6,
};

export const KAIFU_TOTAL_PAY_7: TotalPayRow = {
  ...KAIFU_TOTAL_PAY,
  info: msg.M_ACT_PAY_ACC_INFO_7,
  claim: msg.C_GAIN_ACT_PAY_ACC_AWARD_7,
  reply: msg.M_GAIN_ACT_PAY_ACC_AWARD_7,
};

export const KAIFU_TOTAL_PAY_8: TotalPayRow = {
  ...KAIFU_TOTAL_PAY,
  info: msg.M_ACT_PAY_ACC_INFO_8,
  claim: msg.C_GAIN_ACT_PAY_ACC_AWARD_8,
  reply: msg.M_GAIN_ACT_PAY_ACC_AWARD_8,
};

export const KAIFU_TOTAL_PAY_9: TotalPayRow = {
  ...KAIFU_TOTAL_PAY,
  info: msg.M_ACT_PAY_ACC_INFO_9,
  claim: msg.C_GAIN_ACT_PAY_ACC_AWARD_9,
  reply: msg.M_GAIN_ACT_PAY_ACC_AWARD_9,
};

export const KAIFU_TOTAL_PAY_10: TotalPayRow = {
  ...KAIFU_TOTAL_PAY,
  info: msg.M_ACT_PAY_ACC_INFO_10,
  claim: msg.C_GAIN_ACT_PAY_ACC_AWARD_10,
  reply: msg.M_GAIN_ACT_PAY_ACC_AWARD_10,
};

export const KAIFU_TOTAL_PAY_11: TotalPayRow = {
  ...KAIFU_TOTAL_PAY,
  info: msg.M_ACT_PAY_ACC_INFO_11,
  claim: msg.C_GAIN_ACT_PAY_ACC_AWARD_11,
  reply: msg.M_GAIN_ACT_PAY_ACC_AWARD_11,
};

export const KAIFU_TOTAL_PAY_12: TotalPayRow = {
  ...KAIFU_TOTAL_PAY,
  info: msg.M_ACT_PAY_ACC_INFO_12,
  claim: msg.C_GAIN_ACT_PAY_ACC_AWARD_12,
  reply: msg.M_GAIN_ACT_PAY_ACC_AWARD_12,
};

export const KAIFU_TOTAL_PAY_13: TotalPayRow = {
  ...KAIFU_TOTAL_PAY,
  info: msg.M_ACT_PAY_ACC_INFO_13,
  claim: msg.C_GAIN_ACT_PAY_ACC_AWARD_13,
  reply: msg.M_GAIN_ACT_PAY_ACC_AWARD_13,
};
