// Module 24: first pay, the fund, gift codes, the month card, level gifts and direct gifts. A state is a
// `ReceiveState`; `result` 1 is success.

import { Int8, Int16, question, record, reply, request } from '../core/codec/index';
import { PropAwardSocketVo } from './items';

export class FirstPayAwardSocketVo extends record({
  /** The tier: the payment that unlocks it, in whole units, and its key in claims. */
  dangwei: Int16,
  awardList: [PropAwardSocketVo],
  generalId: Number,
  awardState: Int8,
  /** In hundredths. */
  totalPay: Number,
}) {}

export class InvestInfoSocketVo extends record({
  id: Int8,
  /** The player level from which it can be claimed. */
  day: Int8,
  awardList: [PropAwardSocketVo],
  generalId: Number,
}) {}

export class DirectGiftDataSocketVo extends record({
  state: Int8,
  awardList: [PropAwardSocketVo],
  endTime: Number,
  /** The gift's id. */
  showLv: Int16,
}) {}

/** One day of the gift `id`, 1 or 2. */
export class DoubleFirstPayInfoSocketVo extends record({
  id: Int8,
  awardId: Int8,
  dayIndex: Int8,
  dayNow: Int8,
  state: Int8,
  targetNum: Number,
  award: [PropAwardSocketVo],
}) {}

export class M_FIRST_PAY_PANEL extends reply(24016, { firstPayInfo: [FirstPayAwardSocketVo] }) {}

export class C_FIRST_PAY_AWARD extends request(24017, { dangwei: Int16 }) {}
export class M_FIRST_PAY_AWARD extends reply(24018, { dangwei: Int16 }) {}

export class M_INVEST_PANEL extends reply(24022, {
  investData: [InvestInfoSocketVo],
  /** The ids that are claimed. */
  awardList: [Int8],
  /** Days since the purchase; 0: not bought. */
  accDay: Int8,
  /** Days left to buy. */
  endDay: Int8,
}) {}

export class C_INVEST_BUY extends request(24023) {}

export class C_INVEST_AWARD extends request(24024, { id: Int8 }) {}
export class M_INVEST_AWARD extends reply(24025, { id: Int8 }) {}

export class C_USE_PLAYER_CODE extends request(24043, { code: String }) {}
export class M_USE_PLAYER_CODE extends reply(24044, { result: Int8, award: [PropAwardSocketVo] }) {}

export class M_MONTH_CARD_PANEL extends reply(24045, {
  /** Server seconds; 0: no card. */
  buyTime: Number,
  isAward: Int8,
  firstAward: [PropAwardSocketVo],
  dailyAward: [PropAwardSocketVo],
}) {}

export class C_MONTH_CARD_AWARD extends request(24046) {}
export class M_MONTH_CARD_AWARD extends reply(24047, { result: Int8, awardList: [PropAwardSocketVo] }) {}

export class C_LEVEL_AWARD_INFO extends question(24057) {}
export class M_LEVEL_AWARD_INFO extends reply(24058, { hadGainList: [Int8] }) {}

export class C_GAIN_LEVEL_AWARD extends request(24059, { id: Int8 }) {}
export class M_GAIN_LEVEL_AWARD extends reply(24060, { id: Int8, awardList: [PropAwardSocketVo] }) {}

export class M_DAILY_FIRST_PAY extends reply(24072, { state: Int8, award: [PropAwardSocketVo] }) {}

/** Answered by `M_DAILY_FIRST_PAY`. */
export class C_GAIN_DAILY_FIRST_PAY_AWARD extends request(24073) {}

export class M_DIRECT_GIFT_INFO extends reply(24078, { directGiftData: [DirectGiftDataSocketVo] }) {}

export class C_DIRECT_GIFT_AWARD extends request(24079, { showLv: Int16 }) {}
export class M_DIRECT_GIFT_AWARD extends reply(24080, { showLv: Int16 }) {}

export class M_DOUBLE_FIRST_PAY_PANEL extends reply(24130, {
  payAcc: Number,
  infoList: [DoubleFirstPayInfoSocketVo],
}) {}

export class C_GAIN_DOUBLE_FIRST_PAY_AWARD extends request(24131, { id: Int8 }) {}
export class M_GAIN_DOUBLE_FIRST_PAY_AWARD extends reply(24132, { result: Int8, award: [PropAwardSocketVo] }) {}
