// Module 24: tiers of accumulated ("acc") payment and spending. Each family is a state push, a claim and its reply;
// "kaifu" is the server's opening. A copy's suffix need not be that of the controller that uses it.

import { copyOf, Int8, record, reply, request } from '../core/codec/index';
import { PropAwardSocketVo } from './items';

/** `flag` is a `PayTierFlag`. */
export class PayAccAwardSocketVo extends record({
  payAccId: Int8,
  targetPay: Number,
  flag: Int8,
  award: [PropAwardSocketVo],
}) {}

/** `flag` is a `PayTierFlag`. */
export class ConsumeAccAwardSocketVo extends record({
  consumeAccId: Int8,
  targetConsume: Number,
  flag: Int8,
  award: [PropAwardSocketVo],
}) {}

/** `state` is a `ReceiveState`. */
export class PayDayAccInfoSocketVo extends record({
  id: Int8,
  state: Int8,
  targetDay: Int8,
  award: [PropAwardSocketVo],
}) {}

/**
 * The day's total and the tiers it is measured against arrive together: with `todayPay` at 60 and
 * a `targetPay` of 100, 40 is still missing. A tier's own state travels apart from that sum, in
 * its `flag`. The list is called `pacAccAwardList` here and in M_ACT_PAY_ACC_INFO but `awardList`
 * in M_KAIFU_DAILY_PAY_INFO, so code shared by these families has to pick the field by family.
 */
export class M_DAILY_PAY_ACC_INFO extends reply(24034, {
  endTime: Number,
  todayPay: Number,
  pacAccAwardList: [PayAccAwardSocketVo],
}) {}

/**
 * Nothing in the body tells a daily claim from an event claim, since 24065 has the same single
 * field. The number alone decides the family, so the class must match the push from which the tier
 * was read.
 */
export class C_GAIN_PAY_ACC_AWARD extends request(24035, { payAccId: Int8 }) {}
/**
 * Repeats the tier's id beside the goods, so the reply can be matched to its tier without
 * remembering the claim.
 */
export class M_GAIN_PAY_ACC_AWARD extends reply(24036, { payAccId: Int8, award: [PropAwardSocketVo] }) {}

/**
 * Has the shape of 24034 under other field names, down to the tier's `consumeAccId` and
 * `targetConsume`, so code written for payment tiers cannot read these records unchanged.
 */
export class M_DAILY_CONSUME_ACC_INFO extends reply(24037, {
  endTime: Number,
  todayConsume: Number,
  consumeAccAwardList: [ConsumeAccAwardSocketVo],
}) {}

export class C_GAIN_CONSUME_ACC_AWARD extends request(24038, { consumeAccId: Int8 }) {}
/** `consumeConsumeId` is the tier's `consumeAccId`. */
export class M_GAIN_CONSUME_ACC_AWARD extends reply(24039, { consumeConsumeId: Int8, award: [PropAwardSocketVo] }) {}

/**
 * Differs from 24034 only in `totalPay`, which stands where the daily message has `todayPay`. The
 * copies `_2` and `_4` to `_13` are made from this class, so a change to its fields concerns them
 * as well.
 */
export class M_ACT_PAY_ACC_INFO extends reply(24064, {
  endTime: Number,
  totalPay: Number,
  pacAccAwardList: [PayAccAwardSocketVo],
}) {}

export class C_GAIN_ACT_PAY_ACC_AWARD extends request(24065, { payAccId: Int8 }) {}
export class M_GAIN_ACT_PAY_ACC_AWARD extends reply(24066, { payAccId: Int8, award: [PropAwardSocketVo] }) {}

/**
 * The spending families have no copies below, so a change to these fields stays within this one
 * message.
 */
export class M_ACT_CONSUME_ACC_INFO extends reply(24067, {
  endTime: Number,
  totalConsume: Number,
  consumeAccAwardList: [ConsumeAccAwardSocketVo],
}) {}

export class C_GAIN_ACT_CONSUME_ACC_AWARD extends request(24068, { consumeAccId: Int8 }) {}
/**
 * The claim sends the id as `consumeAccId` and this reply returns it as `consumeConsumeId`, as the
 * daily pair does, so matching the two has to bridge both names.
 */
export class M_GAIN_ACT_CONSUME_ACC_AWARD extends reply(24069, {
  consumeConsumeId: Int8,
  award: [PropAwardSocketVo],
}) {}

/**
 * The tiers reuse `PayAccAwardSocketVo`, so their id is `payAccId` in this list but plain `id` in
 * the claim and its reply: the tier with `payAccId` 3 is claimed by sending `id` 3.
 */
export class M_KAIFU_DAILY_PAY_INFO extends reply(24075, {
  endTime: Number,
  todayPay: Number,
  awardList: [PayAccAwardSocketVo],
}) {}

export class C_GAIN_KAIFU_PAY_AWARD extends request(24076, { id: Int8 }) {}
export class M_GAIN_KAIFU_PAY_AWARD extends reply(24077, { id: Int8, award: [PropAwardSocketVo] }) {}

/** `continueDay` is the number of days with a payment. */
export class M_PAY_DAY_ACC_INFO extends reply(24127, {
  continueDay: Int8,
  endTime: Number,
  infoList: [PayDayAccInfoSocketVo],
}) {}

/**
 * `id` picks an entry of `infoList`, whose goal counts days and not money: with `continueDay` at 2
 * and a `targetDay` of 3, one more paying day is missing.
 */
export class C_GAIN_PAY_DAY_ACC_AWARD extends request(24128, { id: Int8 }) {}
/**
 * Unlike the other claim replies here, it brings a `result` but no tier id. A caller that must
 * know which tier was claimed has to keep the id it sent.
 */
export class M_GAIN_PAY_DAY_ACC_AWARD extends reply(24129, { result: Int8, award: [PropAwardSocketVo] }) {}

/**
 * The `extends` clause runs while the module loads, so an original must stand above its copies;
 * reading a class before its declaration has run throws a ReferenceError. Push, claim and reply
 * take three numbers in a row, here 24172 to 24174.
 */
export class M_ACT_PAY_ACC_INFO_2 extends copyOf(M_ACT_PAY_ACC_INFO, 24172) {}
export class C_GAIN_ACT_PAY_ACC_AWARD_2 extends copyOf(C_GAIN_ACT_PAY_ACC_AWARD, 24173) {}
export class M_GAIN_ACT_PAY_ACC_AWARD_2 extends copyOf(M_GAIN_ACT_PAY_ACC_AWARD, 24174) {}
export class M_PAY_DAY_ACC_INFO_2 extends copyOf(M_PAY_DAY_ACC_INFO, 24175) {}
export class C_GAIN_PAY_DAY_ACC_AWARD_2 extends copyOf(C_GAIN_PAY_DAY_ACC_AWARD, 24176) {}
export class M_GAIN_PAY_DAY_ACC_AWARD_2 extends copyOf(M_GAIN_PAY_DAY_ACC_AWARD, 24177) {}
/**
 * This run starts at 24179, not right after 24177, so the three families of this block do not form
 * one unbroken range.
 */
export class M_KAIFU_DAILY_PAY_INFO_2 extends copyOf(M_KAIFU_DAILY_PAY_INFO, 24179) {}
export class C_GAIN_KAIFU_PAY_AWARD_2 extends copyOf(C_GAIN_KAIFU_PAY_AWARD, 24180) {}
export class M_GAIN_KAIFU_PAY_AWARD_2 extends copyOf(M_GAIN_KAIFU_PAY_AWARD, 24181) {}

/**
 * The suffix is a word here, and neither this family nor M_ACT_PAY_ACC_INFO has a `_3`, so class
 * names cannot be built by counting upwards.
 */
export class M_PAY_DAY_ACC_INFO_MONTH extends copyOf(M_PAY_DAY_ACC_INFO, 24188) {}
export class C_GAIN_PAY_DAY_ACC_AWARD_MONTH extends copyOf(C_GAIN_PAY_DAY_ACC_AWARD, 24189) {}
export class M_GAIN_PAY_DAY_ACC_AWARD_MONTH extends copyOf(M_GAIN_PAY_DAY_ACC_AWARD, 24190) {}

export class M_ACT_PAY_ACC_INFO_4 extends copyOf(M_ACT_PAY_ACC_INFO, 24201) {}
export class C_GAIN_ACT_PAY_ACC_AWARD_4 extends copyOf(C_GAIN_ACT_PAY_ACC_AWARD, 24202) {}
export class M_GAIN_ACT_PAY_ACC_AWARD_4 extends copyOf(M_GAIN_ACT_PAY_ACC_AWARD, 24203) {}
export class M_PAY_DAY_ACC_INFO_4 extends copyOf(M_PAY_DAY_ACC_INFO, 24204) {}
export class C_GAIN_PAY_DAY_ACC_AWARD_4 extends copyOf(C_GAIN_PAY_DAY_ACC_AWARD, 24205) {}
export class M_GAIN_PAY_DAY_ACC_AWARD_4 extends copyOf(M_GAIN_PAY_DAY_ACC_AWARD, 24206) {}

/**
 * Suffixes count within a family, not across the module: this `_3` has higher numbers than the
 * `_4` copies above, which end at 24206.
 */
export class M_KAIFU_DAILY_PAY_INFO_3 extends copyOf(M_KAIFU_DAILY_PAY_INFO, 24228) {}
export class C_GAIN_KAIFU_PAY_AWARD_3 extends copyOf(C_GAIN_KAIFU_PAY_AWARD, 24229) {}
export class M_GAIN_KAIFU_PAY_AWARD_3 extends copyOf(M_GAIN_KAIFU_PAY_AWARD, 24230) {}

/**
 * The paying-day family comes first in this block, while in the `_4` block the totals do. One
 * family's numbers therefore cannot be had by adding a fixed 3 to the other's.
 */
export class M_PAY_DAY_ACC_INFO_5 extends copyOf(M_PAY_DAY_ACC_INFO, 24234) {}
export class C_GAIN_PAY_DAY_ACC_AWARD_5 extends copyOf(C_GAIN_PAY_DAY_ACC_AWARD, 24235) {}
export class M_GAIN_PAY_DAY_ACC_AWARD_5 extends copyOf(M_GAIN_PAY_DAY_ACC_AWARD, 24236) {}
export class M_ACT_PAY_ACC_INFO_5 extends copyOf(M_ACT_PAY_ACC_INFO, 24237) {}
export class C_GAIN_ACT_PAY_ACC_AWARD_5 extends copyOf(C_GAIN_ACT_PAY_ACC_AWARD, 24238) {}
export class M_GAIN_ACT_PAY_ACC_AWARD_5 extends copyOf(M_GAIN_ACT_PAY_ACC_AWARD, 24239) {}

/**
 * All members of a copied family move by the same amount, which gives a quick check: 24075, 24076
 * and 24077 plus 174 make 24249, 24250 and 24251.
 */
export class M_KAIFU_DAILY_PAY_INFO_4 extends copyOf(M_KAIFU_DAILY_PAY_INFO, 24249) {}
export class C_GAIN_KAIFU_PAY_AWARD_4 extends copyOf(C_GAIN_KAIFU_PAY_AWARD, 24250) {}
export class M_GAIN_KAIFU_PAY_AWARD_4 extends copyOf(M_GAIN_KAIFU_PAY_AWARD, 24251) {}

/**
 * The step between copies is not constant: `_3` to `_4` is 21 numbers, `_4` to this one 39.
 */
export class M_KAIFU_DAILY_PAY_INFO_5 extends copyOf(M_KAIFU_DAILY_PAY_INFO, 24288) {}
export class C_GAIN_KAIFU_PAY_AWARD_5 extends copyOf(C_GAIN_KAIFU_PAY_AWARD, 24289) {}
export class M_GAIN_KAIFU_PAY_AWARD_5 extends copyOf(M_GAIN_KAIFU_PAY_AWARD, 24290) {}

export class M_ACT_PAY_ACC_INFO_6 extends copyOf(M_ACT_PAY_ACC_INFO, 24300) {}
export class C_GAIN_ACT_PAY_ACC_AWARD_6 extends copyOf(C_GAIN_ACT_PAY_ACC_AWARD, 24301) {}
export class M_GAIN_ACT_PAY_ACC_AWARD_6 extends copyOf(M_GAIN_ACT_PAY_ACC_AWARD, 24302) {}
export class M_PAY_DAY_ACC_INFO_6 extends copyOf(M_PAY_DAY_ACC_INFO, 24303) {}
export class C_GAIN_PAY_DAY_ACC_AWARD_6 extends copyOf(C_GAIN_PAY_DAY_ACC_AWARD, 24304) {}
export class M_GAIN_PAY_DAY_ACC_AWARD_6 extends copyOf(M_GAIN_PAY_DAY_ACC_AWARD, 24305) {}

/**
 * No copy of the totals family adjoins this one, and from here on the suffixes of the two families
 * drift apart.
 */
export class M_PAY_DAY_ACC_INFO_7 extends copyOf(M_PAY_DAY_ACC_INFO, 24321) {}
export class C_GAIN_PAY_DAY_ACC_AWARD_7 extends copyOf(C_GAIN_PAY_DAY_ACC_AWARD, 24322) {}
export class M_GAIN_PAY_DAY_ACC_AWARD_7 extends copyOf(M_GAIN_PAY_DAY_ACC_AWARD, 24323) {}

export class M_PAY_DAY_ACC_INFO_8 extends copyOf(M_PAY_DAY_ACC_INFO, 24352) {}
export class C_GAIN_PAY_DAY_ACC_AWARD_8 extends copyOf(C_GAIN_PAY_DAY_ACC_AWARD, 24353) {}
export class M_GAIN_PAY_DAY_ACC_AWARD_8 extends copyOf(M_GAIN_PAY_DAY_ACC_AWARD, 24354) {}

/**
 * Follows directly on 24354, the last number of the paying-day copy `_8`, so neighbours in number
 * now differ by one in suffix.
 */
export class M_ACT_PAY_ACC_INFO_7 extends copyOf(M_ACT_PAY_ACC_INFO, 24355) {}
export class C_GAIN_ACT_PAY_ACC_AWARD_7 extends copyOf(C_GAIN_ACT_PAY_ACC_AWARD, 24356) {}
export class M_GAIN_ACT_PAY_ACC_AWARD_7 extends copyOf(M_GAIN_ACT_PAY_ACC_AWARD, 24357) {}

export class M_ACT_PAY_ACC_INFO_8 extends copyOf(M_ACT_PAY_ACC_INFO, 24379) {}
export class C_GAIN_ACT_PAY_ACC_AWARD_8 extends copyOf(C_GAIN_ACT_PAY_ACC_AWARD, 24380) {}
export class M_GAIN_ACT_PAY_ACC_AWARD_8 extends copyOf(M_GAIN_ACT_PAY_ACC_AWARD, 24381) {}

/**
 * Totals `_8`, this `_9` and opening `_6` fill 24379 to 24387 without a gap, although their
 * suffixes all differ.
 */
export class M_PAY_DAY_ACC_INFO_9 extends copyOf(M_PAY_DAY_ACC_INFO, 24382) {}
export class C_GAIN_PAY_DAY_ACC_AWARD_9 extends copyOf(C_GAIN_PAY_DAY_ACC_AWARD, 24383) {}
export class M_GAIN_PAY_DAY_ACC_AWARD_9 extends copyOf(M_GAIN_PAY_DAY_ACC_AWARD, 24384) {}

export class M_KAIFU_DAILY_PAY_INFO_6 extends copyOf(M_KAIFU_DAILY_PAY_INFO, 24385) {}
export class C_GAIN_KAIFU_PAY_AWARD_6 extends copyOf(C_GAIN_KAIFU_PAY_AWARD, 24386) {}
export class M_GAIN_KAIFU_PAY_AWARD_6 extends copyOf(M_GAIN_KAIFU_PAY_AWARD, 24387) {}

/**
 * Another paying-day copy without a totals neighbour; it widens the distance between the suffixes
 * to two, as in totals `_9` beside paying-day `_11`.
 */
export class M_PAY_DAY_ACC_INFO_10 extends copyOf(M_PAY_DAY_ACC_INFO, 24394) {}
export class C_GAIN_PAY_DAY_ACC_AWARD_10 extends copyOf(C_GAIN_PAY_DAY_ACC_AWARD, 24395) {}
export class M_GAIN_PAY_DAY_ACC_AWARD_10 extends copyOf(M_GAIN_PAY_DAY_ACC_AWARD, 24396) {}

export class M_ACT_PAY_ACC_INFO_9 extends copyOf(M_ACT_PAY_ACC_INFO, 24413) {}
export class C_GAIN_ACT_PAY_ACC_AWARD_9 extends copyOf(C_GAIN_ACT_PAY_ACC_AWARD, 24414) {}
export class M_GAIN_ACT_PAY_ACC_AWARD_9 extends copyOf(M_GAIN_ACT_PAY_ACC_AWARD, 24415) {}

export class M_PAY_DAY_ACC_INFO_11 extends copyOf(M_PAY_DAY_ACC_INFO, 24416) {}
export class C_GAIN_PAY_DAY_ACC_AWARD_11 extends copyOf(C_GAIN_PAY_DAY_ACC_AWARD, 24417) {}
export class M_GAIN_PAY_DAY_ACC_AWARD_11 extends copyOf(M_GAIN_PAY_DAY_ACC_AWARD, 24418) {}

export class M_KAIFU_DAILY_PAY_INFO_7 extends copyOf(M_KAIFU_DAILY_PAY_INFO, 24448) {}
export class C_GAIN_KAIFU_PAY_AWARD_7 extends copyOf(C_GAIN_KAIFU_PAY_AWARD, 24449) {}
export class M_GAIN_KAIFU_PAY_AWARD_7 extends copyOf(M_GAIN_KAIFU_PAY_AWARD, 24450) {}

export class M_ACT_PAY_ACC_INFO_10 extends copyOf(M_ACT_PAY_ACC_INFO, 24460) {}
export class C_GAIN_ACT_PAY_ACC_AWARD_10 extends copyOf(C_GAIN_ACT_PAY_ACC_AWARD, 24461) {}
export class M_GAIN_ACT_PAY_ACC_AWARD_10 extends copyOf(M_GAIN_ACT_PAY_ACC_AWARD, 24462) {}

export class M_PAY_DAY_ACC_INFO_12 extends copyOf(M_PAY_DAY_ACC_INFO, 24463) {}
export class C_GAIN_PAY_DAY_ACC_AWARD_12 extends copyOf(C_GAIN_PAY_DAY_ACC_AWARD, 24464) {}
export class M_GAIN_PAY_DAY_ACC_AWARD_12 extends copyOf(M_GAIN_PAY_DAY_ACC_AWARD, 24465) {}

/**
 * From this copy on, each family advances by 56 numbers: 24521, 24577, 24633 here, 24533, 24589,
 * 24645 for the totals and 24536, 24592, 24648 for the paying days.
 */
export class M_KAIFU_DAILY_PAY_INFO_8 extends copyOf(M_KAIFU_DAILY_PAY_INFO, 24521) {}
export class C_GAIN_KAIFU_PAY_AWARD_8 extends copyOf(C_GAIN_KAIFU_PAY_AWARD, 24522) {}
export class M_GAIN_KAIFU_PAY_AWARD_8 extends copyOf(M_GAIN_KAIFU_PAY_AWARD, 24523) {}

export class M_ACT_PAY_ACC_INFO_11 extends copyOf(M_ACT_PAY_ACC_INFO, 24533) {}
export class C_GAIN_ACT_PAY_ACC_AWARD_11 extends copyOf(C_GAIN_ACT_PAY_ACC_AWARD, 24534) {}
export class M_GAIN_ACT_PAY_ACC_AWARD_11 extends copyOf(M_GAIN_ACT_PAY_ACC_AWARD, 24535) {}

export class M_PAY_DAY_ACC_INFO_13 extends copyOf(M_PAY_DAY_ACC_INFO, 24536) {}
export class C_GAIN_PAY_DAY_ACC_AWARD_13 extends copyOf(C_GAIN_PAY_DAY_ACC_AWARD, 24537) {}
export class M_GAIN_PAY_DAY_ACC_AWARD_13 extends copyOf(M_GAIN_PAY_DAY_ACC_AWARD, 24538) {}

export class M_KAIFU_DAILY_PAY_INFO_9 extends copyOf(M_KAIFU_DAILY_PAY_INFO, 24577) {}
export class C_GAIN_KAIFU_PAY_AWARD_9 extends copyOf(C_GAIN_KAIFU_PAY_AWARD, 24578) {}
export class M_GAIN_KAIFU_PAY_AWARD_9 extends copyOf(M_GAIN_KAIFU_PAY_AWARD, 24579) {}

export class M_ACT_PAY_ACC_INFO_12 extends copyOf(M_ACT_PAY_ACC_INFO, 24589) {}
export class C_GAIN_ACT_PAY_ACC_AWARD_12 extends copyOf(C_GAIN_ACT_PAY_ACC_AWARD, 24590) {}
export class M_GAIN_ACT_PAY_ACC_AWARD_12 extends copyOf(M_GAIN_ACT_PAY_ACC_AWARD, 24591) {}

export class M_PAY_DAY_ACC_INFO_14 extends copyOf(M_PAY_DAY_ACC_INFO, 24592) {}
export class C_GAIN_PAY_DAY_ACC_AWARD_14 extends copyOf(C_GAIN_PAY_DAY_ACC_AWARD, 24593) {}
export class M_GAIN_PAY_DAY_ACC_AWARD_14 extends copyOf(M_GAIN_PAY_DAY_ACC_AWARD, 24594) {}

/**
 * The registry builds a `Map` by number for each direction, and a `Map` keeps the last entry of a
 * repeated key. Two catalogued replies with one number would leave only the later one to be found.
 */
export class M_KAIFU_DAILY_PAY_INFO_10 extends copyOf(M_KAIFU_DAILY_PAY_INFO, 24633) {}
export class C_GAIN_KAIFU_PAY_AWARD_10 extends copyOf(C_GAIN_KAIFU_PAY_AWARD, 24634) {}
export class M_GAIN_KAIFU_PAY_AWARD_10 extends copyOf(M_GAIN_KAIFU_PAY_AWARD, 24635) {}

export class M_ACT_PAY_ACC_INFO_13 extends copyOf(M_ACT_PAY_ACC_INFO, 24645) {}
export class C_GAIN_ACT_PAY_ACC_AWARD_13 extends copyOf(C_GAIN_ACT_PAY_ACC_AWARD, 24646) {}
export class M_GAIN_ACT_PAY_ACC_AWARD_13 extends copyOf(M_GAIN_ACT_PAY_ACC_AWARD, 24647) {}

/**
 * Each copy must name the original of its own role. If 24650 were made from M_PAY_DAY_ACC_INFO,
 * the number would still be right, but the fields would be those of a push and not `result` and
 * `award`.
 */
export class M_PAY_DAY_ACC_INFO_15 extends copyOf(M_PAY_DAY_ACC_INFO, 24648) {}
export class C_GAIN_PAY_DAY_ACC_AWARD_15 extends copyOf(C_GAIN_PAY_DAY_ACC_AWARD, 24649) {}
export class M_GAIN_PAY_DAY_ACC_AWARD_15 extends copyOf(M_GAIN_PAY_DAY_ACC_AWARD, 24650) {}
