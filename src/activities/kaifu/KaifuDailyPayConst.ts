import { ActivityIconConst } from '#city/ActivityIconConst';
import { RoleManager } from '#core/role/RoleManager';
import { eventType } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import * as msg from '#protocol';
import type { GatedCopy } from '../GatedCopyBaseController';
import { readPayTier } from '../tiers/TierConst';
import type { TierRow } from '../tiers/TierRow';

type KaifuDailyPayRow = TierRow<msg.M_KAIFU_DAILY_PAY_INFO, msg.C_GAIN_KAIFU_PAY_AWARD, msg.M_GAIN_KAIFU_PAY_AWARD> &
  GatedCopy;

export const KAIFU_DAILY_PAY: KaifuDailyPayRow = {
  info: msg.M_KAIFU_DAILY_PAY_INFO,
  claim: msg.C_GAIN_KAIFU_PAY_AWARD,
  reply: msg.M_GAIN_KAIFU_PAY_AWARD,
  // The day's sum is that of the role record, which also follows each payment.
  read: ({ endTime, awardList }) => ({
    endTime,
    sum: RoleManager.getInstance().roleInfo.dailyRecharge,
    tiers: awardList.map(readPayTier),
  }),
  ask: (id) => ({ id }),
  granted: ({ id, award }) => ({ id: id.value, award }),
  events: {
    claim: eventType('REQ_REC_KAIFU_DAILY_PAY'),
    update: eventType('UPDATE_KAIFU_DAILY_PAY_PANEL'),
    award: eventType('UPDATE_KAIFU_DAILY_PAY_AWARD'),
  },
  look: { sum: 'paidToday' },
  sortId: ActivityIconConst.SORT_ID_KAIFU_DAILY_PAY,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_DAILY_PAY,
};

export const KAIFU_DAILY_PAY_2: KaifuDailyPayRow = {
  ...KAIFU_DAILY_PAY,
  info: msg.M_KAIFU_DAILY_PAY_INFO_2,
  claim: msg.C_GAIN_KAIFU_PAY_AWARD_2,
  reply: msg.M_GAIN_KAIFU_PAY_AWARD_2,
  sortId: ActivityIconConst.SORT_ID_KAIFU_DAILY_PAY_2,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_DAILY_PAY_2,
};

export const KAIFU_DAILY_PAY_3: KaifuDailyPayRow = {
  ...KAIFU_DAILY_PAY,
  info: msg.M_KAIFU_DAILY_PAY_INFO_3,
  claim: msg.C_GAIN_KAIFU_PAY_AWARD_3,
  reply: msg.M_GAIN_KAIFU_PAY_AWARD_3,
  sortId: ActivityIconConst.SORT_ID_KAIFU_DAILY_PAY_3,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_DAILY_PAY_3,
};

export const KAIFU_DAILY_PAY_4: KaifuDailyPayRow = {
  ...KAIFU_DAILY_PAY,
  info: msg.M_KAIFU_DAILY_PAY_INFO_4,
  claim: msg.C_GAIN_KAIFU_PAY_AWARD_4,
  reply: msg.M_GAIN_KAIFU_PAY_AWARD_4,
  sortId: ActivityIconConst.SORT_ID_KAIFU_DAILY_PAY_4,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_DAILY_PAY_4,
};

export const KAIFU_DAILY_PAY_5: KaifuDailyPayRow = {
  ...KAIFU_DAILY_PAY,
  info: msg.M_KAIFU_DAILY_PAY_INFO_5,
  claim: msg.C_GAIN_KAIFU_PAY_AWARD_5,
  reply: msg.M_GAIN_KAIFU_PAY_AWARD_5,
  sortId: ActivityIconConst.SORT_ID_KAIFU_DAILY_PAY_5,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_DAILY_PAY_5,
};

export const KAIFU_DAILY_PAY_6: KaifuDailyPayRow = {
  ...KAIFU_DAILY_PAY,
  info: msg.M_KAIFU_DAILY_PAY_INFO_6,
  claim: msg.C_GAIN_KAIFU_PAY_AWARD_6,
  reply: msg.M_GAIN_KAIFU_PAY_AWARD_6,
  sortId: ActivityIconConst.SORT_ID_KAIFU_DAILY_PAY_6,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_DAILY_PAY_6,
};

export const KAIFU_DAILY_PAY_7: KaifuDailyPayRow = {
  ...KAIFU_DAILY_PAY,
  info: msg.M_KAIFU_DAILY_PAY_INFO_7,
  claim: msg.C_GAIN_KAIFU_PAY_AWARD_7,
  reply: msg.M_GAIN_KAIFU_PAY_AWARD_7,
  sortId: ActivityIconConst.SORT_ID_KAIFU_DAILY_PAY_7,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_DAILY_PAY_7,
};

export const KAIFU_DAILY_PAY_8: KaifuDailyPayRow = {
  ...KAIFU_DAILY_PAY,
  info: msg.M_KAIFU_DAILY_PAY_INFO_8,
  claim: msg.C_GAIN_KAIFU_PAY_AWARD_8,
  reply: msg.M_GAIN_KAIFU_PAY_AWARD_8,
  sortId: ActivityIconConst.SORT_ID_KAIFU_DAILY_PAY_8,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_DAILY_PAY_8,
};

export const KAIFU_DAILY_PAY_9: KaifuDailyPayRow = {
  ...KAIFU_DAILY_PAY,
  info: msg.M_KAIFU_DAILY_PAY_INFO_9,
  claim: msg.C_GAIN_KAIFU_PAY_AWARD_9,
  reply: msg.M_GAIN_KAIFU_PAY_AWARD_9,
  sortId: ActivityIconConst.SORT_ID_KAIFU_DAILY_PAY_9,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_DAILY_PAY_9,
};

export const KAIFU_DAILY_PAY_10: KaifuDailyPayRow = {
  ...KAIFU_DAILY_PAY,
  info: msg.M_KAIFU_DAILY_PAY_INFO_10,
  claim: msg.C_GAIN_KAIFU_PAY_AWARD_10,
  reply: msg.M_GAIN_KAIFU_PAY_AWARD_10,
  sortId: ActivityIconConst.SORT_ID_KAIFU_DAILY_PAY_10,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_DAILY_PAY_10,
};
