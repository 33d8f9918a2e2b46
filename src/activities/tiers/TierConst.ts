/*
 * Holds the rows of settings that turn the common tier classes into single activities. A row names
 * the messages, the events and the hub's tab, and brings the functions that read the messages.
 * Recharge and spending name their fields differently, but `read` gives both the same shape: an
 * end time, a sum and `TotalPayVo` tiers. Many rows spread an earlier one, and what stands after a
 * spread replaces what it brought, so the order of the entries matters.
 */
import { EventName } from '#core/app/EventName';
import { eventType } from '#engine';
import {
  C_GAIN_ACT_CONSUME_ACC_AWARD,
  type C_GAIN_ACT_PAY_ACC_AWARD,
  C_GAIN_PAY_ACC_AWARD,
  M_ACT_CONSUME_ACC_INFO,
  type M_ACT_PAY_ACC_INFO,
  M_DAILY_PAY_ACC_INFO,
  M_GAIN_ACT_CONSUME_ACC_AWARD,
  type M_GAIN_ACT_PAY_ACC_AWARD,
  M_GAIN_PAY_ACC_AWARD,
  OPENATION_ACTIVITY_TYPE,
  OperationActivityBaseConst,
  type PayAccAwardSocketVo,
} from '#protocol';
import { HOLIDAY_COPIES, TOTAL_PAY_COPIES } from '#protocol/activityCopies';
import { NATIONAL_YUNYING_ACT_TYPE } from '../holiday/HolidayTabType';
import type { TierRow } from './TierRow';
import { TotalPayVo } from './TotalPayVo';

export type TotalPayRow = TierRow<M_ACT_PAY_ACC_INFO, C_GAIN_ACT_PAY_ACC_AWARD, M_GAIN_ACT_PAY_ACC_AWARD>;
type DailyPayRow = TierRow<M_DAILY_PAY_ACC_INFO, C_GAIN_PAY_ACC_AWARD, M_GAIN_PAY_ACC_AWARD>;
type ConsumeRow = TierRow<M_ACT_CONSUME_ACC_INFO, C_GAIN_ACT_CONSUME_ACC_AWARD, M_GAIN_ACT_CONSUME_ACC_AWARD>;

/**
 * The id and the flag come wrapped and are passed on as plain values. Total and daily recharge
 * both use it, as their lists hold the same kind of entry.
 */
export const readPayTier = ({ payAccId, targetPay, flag, award }: PayAccAwardSocketVo) =>
  new TotalPayVo(payAccId.value, targetPay, flag.value, award);

/** All that recharge tiers share. */
const PAY = {
  ask: (id: number) => ({ payAccId: id }),
  // Typed by the daily reply, but it serves the total's as well, which has the same two fields.
  // The id is wrapped here, while the request above takes the bare number.
  granted: ({ payAccId, award }: M_GAIN_PAY_ACC_AWARD) => ({ id: payAccId.value, award }),
};

/** Tiers of the whole activity's recharge. */
export const PAID_TOTAL: Pick<TotalPayRow, 'ask' | 'granted' | 'read' | 'look'> = {
  ...PAY,
  // The tiers keep the order of the message; the manager sorts them by target. It sorts in place,
  // which leaves the message's list alone because `map` has made a new array.
  read: ({ endTime, totalPay, pacAccAwardList }) => ({
    endTime,
    sum: totalPay,
    tiers: pacAccAwardList.map(readPayTier),
  }),
  look: { sum: 'paidTotal', hasStrip: true },
};

/**
 * The info, claim and reply messages are not written out here: they come with
 * `TOTAL_PAY_COPIES[1]`, and the controller cannot work without them.
 */
export const TOTAL_PAY: TotalPayRow = {
  ...PAID_TOTAL,
  ...TOTAL_PAY_COPIES[1],
  events: {
    claim: EventName.REQ_REC_TOTAL_PAY,
    update: EventName.UPDATE_TOTAL_PAY_PANEL,
    award: EventName.UPDATE_TOTAL_PAY_AWARD,
  },
  isOnBus: true,
  tab: OPENATION_ACTIVITY_TYPE.TOTAL_PAY,
  checksIcon: true,
};

/**
 * It needs event names of its own: with the inherited ones on a shared bus, a claim made here
 * would also reach the controller of `TOTAL_PAY`.
 */
export const NATIONAL_TOTAL_PAY: TotalPayRow = {
  ...TOTAL_PAY,
  ...HOLIDAY_COPIES.NATIONAL_DAY.totalPay,
  events: {
    claim: eventType('NationalTotalPayManager.REQ_REC_TOTAL_PAY'),
    update: eventType('NationalTotalPayManager.UPDATE_TOTAL_PAY_PANEL'),
    award: eventType('NationalTotalPayManager.UPDATE_TOTAL_PAY_AWARD'),
  },
  tab: NATIONAL_YUNYING_ACT_TYPE.TOTAL_PAY,
  checksIcon: false,
  look: { ...TOTAL_PAY.look, badgeDrop: 12 },
};

/**
 * `look` goes back to that of `TOTAL_PAY`, since the national one would bring its lowered badges
 * along.
 */
export const DOUBLE_TWELVE_TOTAL_PAY: TotalPayRow = {
  ...NATIONAL_TOTAL_PAY,
  ...HOLIDAY_COPIES.DOUBLE_TWELVE.totalPay,
  events: {
    claim: eventType('DoubleTwelveTotalPayManager.REQ_REC_TOTAL_PAY'),
    update: eventType('DoubleTwelveTotalPayManager.UPDATE_TOTAL_PAY_PANEL'),
    award: eventType('DoubleTwelveTotalPayManager.UPDATE_TOTAL_PAY_AWARD'),
  },
  look: TOTAL_PAY.look,
};

/**
 * Spending has its own messages with other names for the id, the sum and the list, so it takes
 * nothing from `PAY`.
 */
export const TOTAL_CONSUME: ConsumeRow = {
  info: M_ACT_CONSUME_ACC_INFO,
  claim: C_GAIN_ACT_CONSUME_ACC_AWARD,
  reply: M_GAIN_ACT_CONSUME_ACC_AWARD,
  read: ({ endTime, totalConsume, consumeAccAwardList }) => ({
    endTime,
    sum: totalConsume,
    tiers: consumeAccAwardList.map(
      ({ consumeAccId, targetConsume, flag, award }) =>
        new TotalPayVo(consumeAccId.value, targetConsume, flag.value, award),
    ),
  }),
  ask: (id) => ({ consumeAccId: id }),
  // The reply calls the id `consumeConsumeId`, while the request and the list call it
  // `consumeAccId`.
  granted: ({ consumeConsumeId, award }) => ({ id: consumeConsumeId.value, award }),
  events: {
    claim: EventName.REQ_REC_TOTAL_CONSUME,
    update: EventName.UPDATE_TOTAL_CONSUME_PANEL,
    award: EventName.UPDATE_TOTAL_CONSUME_AWARD,
  },
  isOnBus: true,
  activityId: OperationActivityBaseConst.ActivityConsume,
  tab: OPENATION_ACTIVITY_TYPE.TOTAL_CONSUME,
  look: { sum: 'spentTotal', hasStrip: true, hasHelp: true },
};

/** The holidays' copies hear the messages of the first, and no hub starts them. */
export const NATIONAL_TOTAL_CONSUME: ConsumeRow = {
  ...TOTAL_CONSUME,
  events: {
    claim: eventType('NationalTotalConsumeManager.REQ_REC_TOTAL_CONSUME'),
    update: eventType('NationalTotalConsumeManager.UPDATE_TOTAL_CONSUME_PANEL'),
    award: eventType('NationalTotalConsumeManager.UPDATE_TOTAL_CONSUME_AWARD'),
  },
  tab: NATIONAL_YUNYING_ACT_TYPE.TOTAL_CONSUME,
  look: { sum: 'spentTotal', hasStrip: true, badgeDrop: 12 },
};

/**
 * `isOnBus` is still true through both spreads, so these names must differ from those of the other
 * two spending rows. `look` is replaced as a whole, not merged, which drops the `badgeDrop` of 12.
 */
export const DOUBLE_TWELVE_TOTAL_CONSUME: ConsumeRow = {
  ...NATIONAL_TOTAL_CONSUME,
  events: {
    claim: eventType('DoubleTwelveTotalConsumeManager.REQ_REC_TOTAL_CONSUME'),
    update: eventType('DoubleTwelveTotalConsumeManager.UPDATE_TOTAL_CONSUME_PANEL'),
    award: eventType('DoubleTwelveTotalConsumeManager.UPDATE_TOTAL_CONSUME_AWARD'),
  },
  look: { sum: 'spentTotal', hasStrip: true },
};

/** Tiers of the day's recharge. */
export const DAILY_PAY: DailyPayRow = {
  ...PAY,
  info: M_DAILY_PAY_ACC_INFO,
  claim: C_GAIN_PAY_ACC_AWARD,
  reply: M_GAIN_PAY_ACC_AWARD,
  // The sum is the day's recharge, not that of the whole activity; the tiers are read as for the
  // total.
  read: ({ endTime, todayPay, pacAccAwardList }) => ({
    endTime,
    sum: todayPay,
    tiers: pacAccAwardList.map(readPayTier),
  }),
  events: {
    claim: EventName.REQ_REC_DAILY_PAY,
    update: EventName.UPDATE_DAILY_PAY_PANEL,
    award: EventName.UPDATE_DAILY_PAY_AWARD,
  },
  isOnBus: true,
  activityId: OperationActivityBaseConst.DailyPay,
  look: { sum: 'paidToday' },
};

/**
 * With `isOnBus` off, the manager is its own channel, so event names equal to those of `DAILY_PAY`
 * do not collide.
 */
export const NATIONAL_DAILY_PAY: DailyPayRow = {
  ...DAILY_PAY,
  ...HOLIDAY_COPIES.NATIONAL_DAY.dailyPay,
  isOnBus: false,
  activityId: OperationActivityBaseConst.NationalDailyPay,
  tab: NATIONAL_YUNYING_ACT_TYPE.DAILY_PAY,
};

/**
 * The activity id stands last, so that neither spread can leave this row tied to the national
 * activity.
 */
export const DOUBLE_TWELVE_DAILY_PAY: DailyPayRow = {
  ...NATIONAL_DAILY_PAY,
  ...HOLIDAY_COPIES.DOUBLE_TWELVE.dailyPay,
  activityId: OperationActivityBaseConst.DoubleTwelveDailyPay,
};
