/*
 * Describes the ten copies of the daily pay as rows: how to read the info message, build a claim,
 * read the reply and name the events. The messages themselves, info and reply among them, come
 * from KAIFU_DAILY_PAY_COPIES. The first row holds all that is shared, and each later row spreads
 * it and then puts its own messages and icon id on top. The sum is taken from the role record when
 * the info message is read; later changes reach the manager through changeSum in the controller.
 */
import { ActivityIconConst } from '#city/ActivityIconConst';
import { RoleManager } from '#core/role/RoleManager';
import { eventType } from '#engine';
import type * as msg from '#protocol';
import { KAIFU_DAILY_PAY_COPIES } from '#protocol/activityCopies';
import type { GatedCopy } from '../GatedCopyBaseController';
import { readPayTier } from '../tiers/TierConst';
import type { TierRow } from '../tiers/TierRow';

/**
 * Joins what the tier classes need with what the gated icon needs, as one row serves both.
 */
type KaifuDailyPayRow = TierRow<msg.M_KAIFU_DAILY_PAY_INFO, msg.C_GAIN_KAIFU_PAY_AWARD, msg.M_GAIN_KAIFU_PAY_AWARD> &
  GatedCopy;

export const KAIFU_DAILY_PAY: KaifuDailyPayRow = {
  ...KAIFU_DAILY_PAY_COPIES[1],
  // The day's sum is that of the role record, which also follows each payment.
  read: ({ endTime, awardList }) => ({
    endTime,
    sum: RoleManager.getInstance().roleInfo.dailyRecharge,
    tiers: awardList.map(readPayTier),
  }),
  // A claim carries the plain id of the tier.
  ask: (id) => ({ id }),
  // In the reply the id is wrapped in an object, unlike in the claim: { value: 3 } becomes 3 here.
  granted: ({ id, award }) => ({ id: id.value, award }),
  events: {
    claim: eventType('REQ_REC_KAIFU_DAILY_PAY'),
    update: eventType('UPDATE_KAIFU_DAILY_PAY_PANEL'),
    award: eventType('UPDATE_KAIFU_DAILY_PAY_AWARD'),
  },
  look: { sum: 'paidToday' },
  sortId: ActivityIconConst.SORT_ID_KAIFU_DAILY_PAY,
};

/**
 * The order of the spreads matters, as the later one wins: the other way round, this copy would
 * keep the messages of the first. The functions and event types are the shared ones, so an event
 * type alone does not tell which copy it concerns.
 */
export const KAIFU_DAILY_PAY_2: KaifuDailyPayRow = {
  ...KAIFU_DAILY_PAY,
  ...KAIFU_DAILY_PAY_COPIES[2],
  sortId: ActivityIconConst.SORT_ID_KAIFU_DAILY_PAY_2,
};

export const KAIFU_DAILY_PAY_3: KaifuDailyPayRow = {
  ...KAIFU_DAILY_PAY,
  ...KAIFU_DAILY_PAY_COPIES[3],
  sortId: ActivityIconConst.SORT_ID_KAIFU_DAILY_PAY_3,
};

export const KAIFU_DAILY_PAY_4: KaifuDailyPayRow = {
  ...KAIFU_DAILY_PAY,
  ...KAIFU_DAILY_PAY_COPIES[4],
  sortId: ActivityIconConst.SORT_ID_KAIFU_DAILY_PAY_4,
};

export const KAIFU_DAILY_PAY_5: KaifuDailyPayRow = {
  ...KAIFU_DAILY_PAY,
  ...KAIFU_DAILY_PAY_COPIES[5],
  sortId: ActivityIconConst.SORT_ID_KAIFU_DAILY_PAY_5,
};

export const KAIFU_DAILY_PAY_6: KaifuDailyPayRow = {
  ...KAIFU_DAILY_PAY,
  ...KAIFU_DAILY_PAY_COPIES[6],
  sortId: ActivityIconConst.SORT_ID_KAIFU_DAILY_PAY_6,
};

export const KAIFU_DAILY_PAY_7: KaifuDailyPayRow = {
  ...KAIFU_DAILY_PAY,
  ...KAIFU_DAILY_PAY_COPIES[7],
  sortId: ActivityIconConst.SORT_ID_KAIFU_DAILY_PAY_7,
};

export const KAIFU_DAILY_PAY_8: KaifuDailyPayRow = {
  ...KAIFU_DAILY_PAY,
  ...KAIFU_DAILY_PAY_COPIES[8],
  sortId: ActivityIconConst.SORT_ID_KAIFU_DAILY_PAY_8,
};

export const KAIFU_DAILY_PAY_9: KaifuDailyPayRow = {
  ...KAIFU_DAILY_PAY,
  ...KAIFU_DAILY_PAY_COPIES[9],
  sortId: ActivityIconConst.SORT_ID_KAIFU_DAILY_PAY_9,
};

/**
 * The sortId is written out in each row; left out, it would fall back to the first copy's without
 * a type error.
 */
export const KAIFU_DAILY_PAY_10: KaifuDailyPayRow = {
  ...KAIFU_DAILY_PAY,
  ...KAIFU_DAILY_PAY_COPIES[10],
  sortId: ActivityIconConst.SORT_ID_KAIFU_DAILY_PAY_10,
};
