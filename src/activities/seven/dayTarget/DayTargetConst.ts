import { ActivityIconConst } from '#city/ActivityIconConst';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import * as msg from '#protocol';
import type { DayTargetRow } from './DayTargetRow';

export const DAY_TARGET: DayTargetRow = {
  askInfo: msg.C_KAIFU_SEVEN_DAY_INFO,
  info: msg.M_KAIFU_SEVEN_DAY_INFO,
  change: msg.M_KAIFU_TARGET_UPDATE,
  claim: msg.C_GAIN_KAIFU_SEVEN_DAY_AWARD,
  claimed: msg.M_GAIN_KAIFU_SEVEN_DAY_AWARD,
  buy: msg.C_BUY_SEVEN_GIFT,
  bought: msg.M_BUY_SEVEN_GIFT,
  sortId: ActivityIconConst.SORT_ID_DAY_TARGET,
  funcOpenId: FunctionOpenConst.FUNOPEN_DAY_TARGET,
  targetTable: 'seven_target_1',
  giftTable: 'seven_target_gift_1',
};

export const DAY_TARGET_2: DayTargetRow = {
  askInfo: msg.C_KAIFU_SEVEN_DAY_INFO_2,
  info: msg.M_KAIFU_SEVEN_DAY_INFO_2,
  change: msg.M_KAIFU_TARGET_UPDATE_2,
  claim: msg.C_GAIN_KAIFU_SEVEN_DAY_AWARD_2,
  claimed: msg.M_GAIN_KAIFU_SEVEN_DAY_AWARD_2,
  buy: msg.C_BUY_SEVEN_GIFT_2,
  bought: msg.M_BUY_SEVEN_GIFT_2,
  sortId: ActivityIconConst.SORT_ID_DAY_TARGET_2,
  funcOpenId: FunctionOpenConst.FUNOPEN_DAY_TARGET_2,
  targetTable: 'seven_target_2',
  giftTable: 'seven_target_gift_2',
};

export const DAY_TARGET_3: DayTargetRow = {
  askInfo: msg.C_KAIFU_SEVEN_DAY_INFO_3,
  info: msg.M_KAIFU_SEVEN_DAY_INFO_3,
  change: msg.M_KAIFU_TARGET_UPDATE_3,
  claim: msg.C_GAIN_KAIFU_SEVEN_DAY_AWARD_3,
  claimed: msg.M_GAIN_KAIFU_SEVEN_DAY_AWARD_3,
  buy: msg.C_BUY_SEVEN_GIFT_3,
  bought: msg.M_BUY_SEVEN_GIFT_3,
  sortId: ActivityIconConst.SORT_ID_DAY_TARGET_3,
  funcOpenId: FunctionOpenConst.FUNOPEN_DAY_TARGET_3,
  targetTable: 'seven_target_3',
  giftTable: 'seven_target_gift_3',
};

export const DAY_TARGET_4: DayTargetRow = {
  askInfo: msg.C_KAIFU_SEVEN_DAY_INFO_4,
  info: msg.M_KAIFU_SEVEN_DAY_INFO_4,
  change: msg.M_KAIFU_TARGET_UPDATE_4,
  claim: msg.C_GAIN_KAIFU_SEVEN_DAY_AWARD_4,
  claimed: msg.M_GAIN_KAIFU_SEVEN_DAY_AWARD_4,
  buy: msg.C_BUY_SEVEN_GIFT_4,
  bought: msg.M_BUY_SEVEN_GIFT_4,
  sortId: ActivityIconConst.SORT_ID_DAY_TARGET_4,
  funcOpenId: FunctionOpenConst.FUNOPEN_DAY_TARGET_4,
  targetTable: 'seven_target_4',
  giftTable: 'seven_target_gift_4',
};

export const DAY_TARGET_5: DayTargetRow = {
  askInfo: msg.C_KAIFU_SEVEN_DAY_INFO_5,
  info: msg.M_KAIFU_SEVEN_DAY_INFO_5,
  change: msg.M_KAIFU_TARGET_UPDATE_5,
  claim: msg.C_GAIN_KAIFU_SEVEN_DAY_AWARD_5,
  claimed: msg.M_GAIN_KAIFU_SEVEN_DAY_AWARD_5,
  buy: msg.C_BUY_SEVEN_GIFT_5,
  bought: msg.M_BUY_SEVEN_GIFT_5,
  sortId: ActivityIconConst.SORT_ID_DAY_TARGET_5,
  funcOpenId: FunctionOpenConst.FUNOPEN_DAY_TARGET_5,
  targetTable: 'seven_target_5',
  giftTable: 'seven_target_gift_5',
};
