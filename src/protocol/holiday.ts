// Module 24: the national-day and double-twelve events.

import { Int8, Int16, record, reply, request } from '../core/codec/index';
import { PropAwardSocketVo } from './items';
import { PayAccAwardSocketVo, PayDayAccInfoSocketVo } from './recharge';
import { SevenLoginInfoSocketVo } from './welfare';

/**
 * Shared by the gift lists of both events, so a change here alters 24343 and 24487 together.
 * Unlike an exchange entry, it has a total limit but no daily one.
 */
export class NationalGiftInfoSocketVo extends record({
  id: Int16,
  name: String,
  price: Int16,
  awards: [PropAwardSocketVo],
  /** A `GiftState`. */
  state: Int8,
  totalLimit: Int16,
  totalHadExchange: Int16,
}) {}

/** Both limits -1: unlimited. Otherwise the one that is not 0 holds. */
export class NationalExchangeInfoSocketVo extends record({
  id: Int16,
  awards: [PropAwardSocketVo],
  consumeList: [PropAwardSocketVo],
  dayLimit: Int16,
  totalLimit: Int16,
  dayHadExchange: Int16,
  totalHadExchange: Int16,
}) {}

/**
 * `accDay` is a count, not a date: a player who logged in on the first and fourth event days has
 * 2. `awardDay` is a list because days are claimed one by one.
 */
export class M_NATIONAL_DAY_ACT_LOGIN_INFO extends reply(24331, {
  sevenLoginData: [SevenLoginInfoSocketVo],
  /** The days that are claimed. */
  awardDay: [Int8],
  /** The event days on which the player logged in. */
  accDay: Int8,
  endTime: Number,
}) {}

export class C_NATIONAL_DAY_ACT_LOGIN_AWARD extends request(24332, { day: Int8 }) {}
export class M_NATIONAL_DAY_ACT_LOGIN_AWARD extends reply(24333, { day: Int8 }) {}

/**
 * Works on `todayPay`, while `M_NATIONAL_DAY_TOTAL_PAY_INFO` works on `totalPay`. Both list the
 * same award type, so keep the two lists apart: an entry from here is claimed with 24335, one from
 * there with 24341.
 */
export class M_NATIONAL_DAY_ACC_PAY_INFO extends reply(24334, {
  endTime: Number,
  todayPay: Number,
  pacAccAwardList: [PayAccAwardSocketVo],
}) {}

export class C_GAIN_NATIONAL_DAY_ACC_PAY_AWARD extends request(24335, { payAccId: Int8 }) {}
export class M_GAIN_NATIONAL_DAY_ACC_PAY_AWARD extends reply(24336, { payAccId: Int8, award: [PropAwardSocketVo] }) {}

/**
 * Counts days rather than an amount, hence `continueDay` and a different entry type from the two
 * payment lists.
 */
export class M_NATIONAL_DAY_ACC_DAY_PAY_INFO extends reply(24337, {
  continueDay: Int8,
  endTime: Number,
  infoList: [PayDayAccInfoSocketVo],
}) {}

export class C_NATIONAL_DAY_ACC_DAY_PAY_AWARD extends request(24338, { id: Int8 }) {}
/**
 * Returns `result` but not the claimed `id`, unlike the other claim replies of this event; a
 * receiver that needs the entry must remember what it sent.
 */
export class M_NATIONAL_DAY_ACC_DAY_PAY_AWARD extends reply(24339, { result: Int8, award: [PropAwardSocketVo] }) {}

export class M_NATIONAL_DAY_TOTAL_PAY_INFO extends reply(24340, {
  endTime: Number,
  totalPay: Number,
  pacAccAwardList: [PayAccAwardSocketVo],
}) {}

export class C_NATIONAL_DAY_TOTAL_PAY_AWARD extends request(24341, { payAccId: Int8 }) {}
export class M_NATIONAL_DAY_TOTAL_PAY_AWARD extends reply(24342, { payAccId: Int8, award: [PropAwardSocketVo] }) {}

export class M_NATIONAL_DAY_GIFT_INFO extends reply(24343, { infoList: [NationalGiftInfoSocketVo] }) {}

export class C_NATIONAL_DAY_GIFT_GAIN extends request(24344, { id: Int16 }) {}
export class M_NATIONAL_DAY_GIFT_GAIN extends reply(24345, { id: Int16, awardList: [PropAwardSocketVo] }) {}

/**
 * The limit that holds decides which counter to compare: with `dayLimit` 5, `totalLimit` 0 and
 * `dayHadExchange` 2, three exchanges are left today, whatever `totalHadExchange` says.
 */
export class M_NATIONAL_DAY_EXCHANGE_INFO extends reply(24346, { infoList: [NationalExchangeInfoSocketVo] }) {}

export class C_NATIONAL_DAY_EXCHANGE_GAIN extends request(24347, { id: Int16 }) {}
export class M_NATIONAL_DAY_EXCHANGE_GAIN extends reply(24348, { id: Int16, awardList: [PropAwardSocketVo] }) {}

/**
 * From here on the double-twelve event repeats the national-day messages in the same order, with
 * ids shifted by 144: 24331 becomes 24475 and 24348 becomes 24492. The classes are written out,
 * not copied, so a field changed in one event does not change in the other; only the entry records
 * are shared.
 */
export class M_DOUBLE_TWELVE_ACT_LOGIN_INFO extends reply(24475, {
  sevenLoginData: [SevenLoginInfoSocketVo],
  awardDay: [Int8],
  accDay: Int8,
  endTime: Number,
}) {}

export class C_DOUBLE_TWELVE_ACT_LOGIN_AWARD extends request(24476, { day: Int8 }) {}
export class M_DOUBLE_TWELVE_ACT_LOGIN_AWARD extends reply(24477, { day: Int8 }) {}

export class M_DOUBLE_TWELVE_ACC_PAY_INFO extends reply(24478, {
  endTime: Number,
  todayPay: Number,
  pacAccAwardList: [PayAccAwardSocketVo],
}) {}

export class C_GAIN_DOUBLE_TWELVE_ACC_PAY_AWARD extends request(24479, { payAccId: Int8 }) {}
export class M_GAIN_DOUBLE_TWELVE_ACC_PAY_AWARD extends reply(24480, { payAccId: Int8, award: [PropAwardSocketVo] }) {}

export class M_DOUBLE_TWELVE_ACC_DAY_PAY_INFO extends reply(24481, {
  continueDay: Int8,
  endTime: Number,
  infoList: [PayDayAccInfoSocketVo],
}) {}

export class C_DOUBLE_TWELVE_ACC_DAY_PAY_AWARD extends request(24482, { id: Int8 }) {}
/**
 * As with 24339, the reply holds no `id`, so the claimed entry has to be known from the request.
 */
export class M_DOUBLE_TWELVE_ACC_DAY_PAY_AWARD extends reply(24483, { result: Int8, award: [PropAwardSocketVo] }) {}

/**
 * Claimed with 24485, not with the 24479 of the daily list, though both requests carry a
 * `payAccId`.
 */
export class M_DOUBLE_TWELVE_TOTAL_PAY_INFO extends reply(24484, {
  endTime: Number,
  totalPay: Number,
  pacAccAwardList: [PayAccAwardSocketVo],
}) {}

export class C_DOUBLE_TWELVE_TOTAL_PAY_AWARD extends request(24485, { payAccId: Int8 }) {}
export class M_DOUBLE_TWELVE_TOTAL_PAY_AWARD extends reply(24486, { payAccId: Int8, award: [PropAwardSocketVo] }) {}

export class M_DOUBLE_TWELVE_GIFT_INFO extends reply(24487, { infoList: [NationalGiftInfoSocketVo] }) {}

export class C_DOUBLE_TWELVE_GIFT_GAIN extends request(24488, { id: Int16 }) {}
export class M_DOUBLE_TWELVE_GIFT_GAIN extends reply(24489, { id: Int16, awardList: [PropAwardSocketVo] }) {}

/**
 * Entries follow the same limit rule as the national-day exchange: -1 in both limits means that
 * neither counter matters.
 */
export class M_DOUBLE_TWELVE_EXCHANGE_INFO extends reply(24490, { infoList: [NationalExchangeInfoSocketVo] }) {}

export class C_DOUBLE_TWELVE_EXCHANGE_GAIN extends request(24491, { id: Int16 }) {}
export class M_DOUBLE_TWELVE_EXCHANGE_GAIN extends reply(24492, { id: Int16, awardList: [PropAwardSocketVo] }) {}
