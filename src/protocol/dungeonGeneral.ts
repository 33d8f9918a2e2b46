// Module 24: the dungeon-general activity and the underground ("DNF") activity.

import { copyOf, Int8, Int16, Int64, question, record, reply, request } from '../core/codec/index';
import { PropAwardSocketVo } from './items';

/**
 * One row of M_KAIFU_DUP_GENERAL_RANK. It carries `times` where the DNF and CBG rows carry
 * `score`, so code that shows those rows cannot read this one unchanged.
 */
export class KaifuDupGeneralRankSocketVo extends record({
  rank: Number,
  playerId: Int64,
  playerName: String,
  times: Number,
}) {}

/** `times` is the exchanges made so far. */
export class KaifuDupGeneralExchangeSocketVo extends record({ id: Int16, times: Int16 }) {}

/**
 * A gift on offer; its `id` goes into C_KAIFU_DUP_GENERAL_GIFT_GAIN. KaifuDnfGiftSocketVo has the
 * same fields but is declared apart, so a new field has to be added to each class that needs it.
 */
export class KaifuDupGeneralGiftSocketVo extends record({
  id: Int16,
  name: String,
  lv: Int16,
  price: Int16,
  awards: [PropAwardSocketVo],
  /** A `GiftState`. */
  state: Int8,
}) {}

/**
 * Has the same fields as KaifuCbgRankSocketVo in the dice protocol, yet the two share no code.
 */
export class KaifuDnfRankSocketVo extends record({
  rank: Number,
  playerId: Int64,
  playerName: String,
  score: Number,
}) {}

/**
 * Its `id` belongs to C_KAIFU_DNF_GIFT_GAIN. The dungeon-general gifts are claimed through another
 * message, so the two kinds of id must not be mixed.
 */
export class KaifuDnfGiftSocketVo extends record({
  id: Int16,
  name: String,
  lv: Int16,
  price: Int16,
  awards: [PropAwardSocketVo],
  /** A `GiftState`. */
  state: Int8,
}) {}

/**
 * Sends no fields, so the client cannot ask for a page or a single player; the rows come as one
 * list in M_KAIFU_DUP_GENERAL_RANK.
 */
export class C_KAIFU_DUP_GENERAL_RANK extends question(24219) {}
export class M_KAIFU_DUP_GENERAL_RANK extends reply(24220, { rankList: [KaifuDupGeneralRankSocketVo] }) {}

/** Merged by id. */
export class M_KAIFU_DUP_GENERAL_EXCHANGE extends reply(24221, { exchangeList: [KaifuDupGeneralExchangeSocketVo] }) {}

/**
 * Sends `times` beside `id` because an entry can be exchanged more than once, which
 * KaifuDupGeneralExchangeSocketVo counts. C_KAIFU_DNF_EXCHANGE_ID sends the id alone.
 */
export class C_KAIFU_DUP_GENERAL_EXCHANGE_ID extends request(24222, { id: Int16, times: Int16 }) {}
/**
 * Has no result code; `id` tells which exchange the awards belong to.
 */
export class M_KAIFU_DUP_GENERAL_EXCHANGE_ID extends reply(24223, {
  id: Int16,
  times: Int16,
  awardList: [PropAwardSocketVo],
}) {}

/**
 * Lists the gifts with their `state`, while M_KAIFU_DUP_GENERAL_GIFT_GAIN returns only the id and
 * the awards.
 */
export class M_KAIFU_DUP_GENERAL_GIFT_INFO extends reply(24224, { infoList: [KaifuDupGeneralGiftSocketVo] }) {}

export class C_KAIFU_DUP_GENERAL_GIFT_GAIN extends request(24225, { id: Int16 }) {}
export class M_KAIFU_DUP_GENERAL_GIFT_GAIN extends reply(24226, { id: Int16, awardList: [PropAwardSocketVo] }) {}

/**
 * Has the last id of the base set, 24227, whereas in the numbered sets below the end time comes
 * first. Its shift therefore differs from that of the other eight messages.
 */
export class M_KAIFU_DUP_GENERAL_END_TIME extends reply(24227, { endTime: Number }) {}

/**
 * The DNF messages run from 24240 to 24248 with the end time first, in the same order as the CBG
 * base set.
 */
export class M_KAIFU_DNF_END_TIME extends reply(24240, { endTime: Number }) {}

export class C_KAIFU_DNF_RANK extends question(24241) {}
export class M_KAIFU_DNF_RANK extends reply(24242, { rankList: [KaifuDnfRankSocketVo] }) {}

/**
 * `hadGainList` holds ids without counts, so an exchange is either taken or not. `totalScore`
 * stands beside it, apart from the scores in the ranking rows.
 */
export class M_KAIFU_DNF_EXCHANGE_INFO extends reply(24243, { totalScore: Number, hadGainList: [Int16] }) {}

export class C_KAIFU_DNF_EXCHANGE_ID extends request(24244, { id: Int16 }) {}
/**
 * Returns the awards but not the new `totalScore` or `hadGainList`; those fields belong to
 * M_KAIFU_DNF_EXCHANGE_INFO.
 */
export class M_KAIFU_DNF_EXCHANGE_ID extends reply(24245, { id: Int16, awardList: [PropAwardSocketVo] }) {}

export class M_KAIFU_DNF_GIFT_INFO extends reply(24246, { infoList: [KaifuDnfGiftSocketVo] }) {}

export class C_KAIFU_DNF_GIFT_GAIN extends request(24247, { id: Int16 }) {}
export class M_KAIFU_DNF_GIFT_GAIN extends reply(24248, { id: Int16, awardList: [PropAwardSocketVo] }) {}

/**
 * Second set of the nine dungeon-general messages. A copy takes its fields from the base class
 * named in `copyOf` and differs by its id, so editing a base edits the copies as well. The bases
 * have to be declared above, because `extends` runs while the module loads. The end time moves
 * from 24227 to 24291, a shift of 64, but the other eight shift by 73: 24219 becomes 24292 and
 * 24226 becomes 24299.
 */
export class M_KAIFU_DUP_GENERAL_END_TIME_2 extends copyOf(M_KAIFU_DUP_GENERAL_END_TIME, 24291) {}
export class C_KAIFU_DUP_GENERAL_RANK_2 extends copyOf(C_KAIFU_DUP_GENERAL_RANK, 24292) {}
export class M_KAIFU_DUP_GENERAL_RANK_2 extends copyOf(M_KAIFU_DUP_GENERAL_RANK, 24293) {}
/**
 * As in the base message, the entries are to be merged by id, and only with those of the same set.
 */
export class M_KAIFU_DUP_GENERAL_EXCHANGE_2 extends copyOf(M_KAIFU_DUP_GENERAL_EXCHANGE, 24294) {}
export class C_KAIFU_DUP_GENERAL_EXCHANGE_ID_2 extends copyOf(C_KAIFU_DUP_GENERAL_EXCHANGE_ID, 24295) {}
export class M_KAIFU_DUP_GENERAL_EXCHANGE_ID_2 extends copyOf(M_KAIFU_DUP_GENERAL_EXCHANGE_ID, 24296) {}
export class M_KAIFU_DUP_GENERAL_GIFT_INFO_2 extends copyOf(M_KAIFU_DUP_GENERAL_GIFT_INFO, 24297) {}
export class C_KAIFU_DUP_GENERAL_GIFT_GAIN_2 extends copyOf(C_KAIFU_DUP_GENERAL_GIFT_GAIN, 24298) {}
export class M_KAIFU_DUP_GENERAL_GIFT_GAIN_2 extends copyOf(M_KAIFU_DUP_GENERAL_GIFT_GAIN, 24299) {}

/**
 * Third set. The end time shifts by 177, to 24404, and the others by 186: 24219 becomes 24405.
 */
export class M_KAIFU_DUP_GENERAL_END_TIME_3 extends copyOf(M_KAIFU_DUP_GENERAL_END_TIME, 24404) {}
export class C_KAIFU_DUP_GENERAL_RANK_3 extends copyOf(C_KAIFU_DUP_GENERAL_RANK, 24405) {}
export class M_KAIFU_DUP_GENERAL_RANK_3 extends copyOf(M_KAIFU_DUP_GENERAL_RANK, 24406) {}
export class M_KAIFU_DUP_GENERAL_EXCHANGE_3 extends copyOf(M_KAIFU_DUP_GENERAL_EXCHANGE, 24407) {}
export class C_KAIFU_DUP_GENERAL_EXCHANGE_ID_3 extends copyOf(C_KAIFU_DUP_GENERAL_EXCHANGE_ID, 24408) {}
export class M_KAIFU_DUP_GENERAL_EXCHANGE_ID_3 extends copyOf(M_KAIFU_DUP_GENERAL_EXCHANGE_ID, 24409) {}
export class M_KAIFU_DUP_GENERAL_GIFT_INFO_3 extends copyOf(M_KAIFU_DUP_GENERAL_GIFT_INFO, 24410) {}
export class C_KAIFU_DUP_GENERAL_GIFT_GAIN_3 extends copyOf(C_KAIFU_DUP_GENERAL_GIFT_GAIN, 24411) {}
export class M_KAIFU_DUP_GENERAL_GIFT_GAIN_3 extends copyOf(M_KAIFU_DUP_GENERAL_GIFT_GAIN, 24412) {}

/**
 * Fourth set. The end time shifts by 224, to 24451, and the others by 233: 24219 becomes 24452.
 */
export class M_KAIFU_DUP_GENERAL_END_TIME_4 extends copyOf(M_KAIFU_DUP_GENERAL_END_TIME, 24451) {}
export class C_KAIFU_DUP_GENERAL_RANK_4 extends copyOf(C_KAIFU_DUP_GENERAL_RANK, 24452) {}
export class M_KAIFU_DUP_GENERAL_RANK_4 extends copyOf(M_KAIFU_DUP_GENERAL_RANK, 24453) {}
export class M_KAIFU_DUP_GENERAL_EXCHANGE_4 extends copyOf(M_KAIFU_DUP_GENERAL_EXCHANGE, 24454) {}
export class C_KAIFU_DUP_GENERAL_EXCHANGE_ID_4 extends copyOf(C_KAIFU_DUP_GENERAL_EXCHANGE_ID, 24455) {}
export class M_KAIFU_DUP_GENERAL_EXCHANGE_ID_4 extends copyOf(M_KAIFU_DUP_GENERAL_EXCHANGE_ID, 24456) {}
export class M_KAIFU_DUP_GENERAL_GIFT_INFO_4 extends copyOf(M_KAIFU_DUP_GENERAL_GIFT_INFO, 24457) {}
export class C_KAIFU_DUP_GENERAL_GIFT_GAIN_4 extends copyOf(C_KAIFU_DUP_GENERAL_GIFT_GAIN, 24458) {}
export class M_KAIFU_DUP_GENERAL_GIFT_GAIN_4 extends copyOf(M_KAIFU_DUP_GENERAL_GIFT_GAIN, 24459) {}

/**
 * Fifth set. The end time shifts by 297, to 24524, and the others by 306: 24219 becomes 24525.
 */
export class M_KAIFU_DUP_GENERAL_END_TIME_5 extends copyOf(M_KAIFU_DUP_GENERAL_END_TIME, 24524) {}
export class C_KAIFU_DUP_GENERAL_RANK_5 extends copyOf(C_KAIFU_DUP_GENERAL_RANK, 24525) {}
export class M_KAIFU_DUP_GENERAL_RANK_5 extends copyOf(M_KAIFU_DUP_GENERAL_RANK, 24526) {}
export class M_KAIFU_DUP_GENERAL_EXCHANGE_5 extends copyOf(M_KAIFU_DUP_GENERAL_EXCHANGE, 24527) {}
export class C_KAIFU_DUP_GENERAL_EXCHANGE_ID_5 extends copyOf(C_KAIFU_DUP_GENERAL_EXCHANGE_ID, 24528) {}
export class M_KAIFU_DUP_GENERAL_EXCHANGE_ID_5 extends copyOf(M_KAIFU_DUP_GENERAL_EXCHANGE_ID, 24529) {}
export class M_KAIFU_DUP_GENERAL_GIFT_INFO_5 extends copyOf(M_KAIFU_DUP_GENERAL_GIFT_INFO, 24530) {}
export class C_KAIFU_DUP_GENERAL_GIFT_GAIN_5 extends copyOf(C_KAIFU_DUP_GENERAL_GIFT_GAIN, 24531) {}
export class M_KAIFU_DUP_GENERAL_GIFT_GAIN_5 extends copyOf(M_KAIFU_DUP_GENERAL_GIFT_GAIN, 24532) {}

/**
 * Sixth set. The end time shifts by 353, to 24580, and the others by 362: 24219 becomes 24581.
 */
export class M_KAIFU_DUP_GENERAL_END_TIME_6 extends copyOf(M_KAIFU_DUP_GENERAL_END_TIME, 24580) {}
export class C_KAIFU_DUP_GENERAL_RANK_6 extends copyOf(C_KAIFU_DUP_GENERAL_RANK, 24581) {}
export class M_KAIFU_DUP_GENERAL_RANK_6 extends copyOf(M_KAIFU_DUP_GENERAL_RANK, 24582) {}
export class M_KAIFU_DUP_GENERAL_EXCHANGE_6 extends copyOf(M_KAIFU_DUP_GENERAL_EXCHANGE, 24583) {}
export class C_KAIFU_DUP_GENERAL_EXCHANGE_ID_6 extends copyOf(C_KAIFU_DUP_GENERAL_EXCHANGE_ID, 24584) {}
export class M_KAIFU_DUP_GENERAL_EXCHANGE_ID_6 extends copyOf(M_KAIFU_DUP_GENERAL_EXCHANGE_ID, 24585) {}
export class M_KAIFU_DUP_GENERAL_GIFT_INFO_6 extends copyOf(M_KAIFU_DUP_GENERAL_GIFT_INFO, 24586) {}
export class C_KAIFU_DUP_GENERAL_GIFT_GAIN_6 extends copyOf(C_KAIFU_DUP_GENERAL_GIFT_GAIN, 24587) {}
export class M_KAIFU_DUP_GENERAL_GIFT_GAIN_6 extends copyOf(M_KAIFU_DUP_GENERAL_GIFT_GAIN, 24588) {}

/**
 * Seventh set. The end time shifts by 409, to 24636, and the others by 418, ending with 24226 as
 * 24644. The gaps between sets are uneven, so an id cannot be computed from the set's number.
 */
export class M_KAIFU_DUP_GENERAL_END_TIME_7 extends copyOf(M_KAIFU_DUP_GENERAL_END_TIME, 24636) {}
export class C_KAIFU_DUP_GENERAL_RANK_7 extends copyOf(C_KAIFU_DUP_GENERAL_RANK, 24637) {}
export class M_KAIFU_DUP_GENERAL_RANK_7 extends copyOf(M_KAIFU_DUP_GENERAL_RANK, 24638) {}
export class M_KAIFU_DUP_GENERAL_EXCHANGE_7 extends copyOf(M_KAIFU_DUP_GENERAL_EXCHANGE, 24639) {}
export class C_KAIFU_DUP_GENERAL_EXCHANGE_ID_7 extends copyOf(C_KAIFU_DUP_GENERAL_EXCHANGE_ID, 24640) {}
export class M_KAIFU_DUP_GENERAL_EXCHANGE_ID_7 extends copyOf(M_KAIFU_DUP_GENERAL_EXCHANGE_ID, 24641) {}
export class M_KAIFU_DUP_GENERAL_GIFT_INFO_7 extends copyOf(M_KAIFU_DUP_GENERAL_GIFT_INFO, 24642) {}
export class C_KAIFU_DUP_GENERAL_GIFT_GAIN_7 extends copyOf(C_KAIFU_DUP_GENERAL_GIFT_GAIN, 24643) {}
export class M_KAIFU_DUP_GENERAL_GIFT_GAIN_7 extends copyOf(M_KAIFU_DUP_GENERAL_GIFT_GAIN, 24644) {}
