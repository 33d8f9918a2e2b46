// Module 24: the travel activity. Journey times are seconds.

import { copyOf, Int8, Int16, Int64, question, record, reply, request } from '../core/codec/index';
import { UpdateDiceLogSocketVo } from './dice';
import { PropAwardSocketVo } from './items';
import { StoreInfoSocketVo } from './shared';

/**
 * Carries its own `rank`, unlike `RankInfoSocketVo`, where the place is the position in the list;
 * a reader should show this field and not count rows.
 */
export class GeneralJourneyRankSocketVo extends record({
  rank: Number,
  playerId: Int64,
  playerName: String,
  joinTime: Number,
}) {}

/** A prize of the wheel ("turn"); `state` 0 shows it greyed. */
export class TurnAwardSocketVo extends record({ id: Int8, state: Int8, award: [PropAwardSocketVo] }) {}

/**
 * Has no fields, so the ranking is asked for whole, without a page or range. In this file the
 * reads are built with `question` and the actions with `request`.
 */
export class C_GENERAL_JOURNEY_RANK extends question(24136) {}
export class M_GENERAL_JOURNEY_RANK extends reply(24137, { rankList: [GeneralJourneyRankSocketVo] }) {}

/**
 * No `C_` message asks for the shop, so a handler must take it whenever it arrives. `myScore`
 * appears under the same name in `M_BUY_GENERAL_SHOP` and `M_JOURNEY_TURN_INFO`.
 */
export class M_GENERAL_JOURNEY_SHOP extends reply(24138, { myScore: Number, shopList: [StoreInfoSocketVo] }) {}

/**
 * Sends only the offer and the count. No price goes out, so the cost is settled by the side that
 * answers.
 */
export class C_BUY_GENERAL_SHOP extends request(24139, { id: Int16, num: Int16 }) {}
/**
 * Echoes `id` and `num`, so the handler can tell which purchase is answered without remembering
 * the request, and brings `myScore` so that the score need not be worked out locally. There is no
 * `result` field, so the message itself cannot express a refusal.
 */
export class M_BUY_GENERAL_SHOP extends reply(24140, { id: Int16, num: Int16, myScore: Number }) {}

/**
 * `hadGainList` holds ids of the same kind as the `id` of `C_EXCHANGE_JOURNEY_ID`; one that is in
 * the list has been claimed.
 */
export class M_GENERAL_JOURNEY_EXCHANGE extends reply(24141, { totalJoinTime: Number, hadGainList: [Int16] }) {}

export class C_EXCHANGE_JOURNEY_ID extends request(24142, { id: Int16 }) {}
/**
 * Brings neither `totalJoinTime` nor `hadGainList`, so a stored claim list has to be brought up to
 * date from the echoed `id` or from another `M_GENERAL_JOURNEY_EXCHANGE`.
 */
export class M_EXCHANGE_JOURNEY_ID extends reply(24143, { id: Int16, awardList: [PropAwardSocketVo] }) {}

export class C_JOURNEY_TURN_LOG extends question(24144) {}
/**
 * The rows use the log type of the dice messages, so a field changed there for the dice also
 * changes this reply and its five copies.
 */
export class M_JOURNEY_TURN_LOG extends reply(24145, { logList: [UpdateDiceLogSocketVo] }) {}

/**
 * The state of the wheel in one message. The `id` of an entry in `turnAwardList` is what `bingoId`
 * of the draw reply refers to, so look the prize up by `id` and not by its position.
 */
export class M_JOURNEY_TURN_INFO extends reply(24146, {
  myScore: Number,
  nextFreeTime: Number,
  /** Free refreshes left; the next comes at `nextFreeTime`. */
  myFreeTime: Int16,
  turnAwardList: [TurnAwardSocketVo],
}) {}

/**
 * Starts the draw sequence: this request, then `M_JOURNEY_TURN_DRAW` with the stop and the prizes,
 * then `C_JOURNEY_TURN_END` once the turn has been shown. Whatever `times` is, the reply has a
 * single `bingoId`, while `awardList` can hold several prizes.
 */
export class C_JOURNEY_TURN_DRAW extends request(24147, { times: Int8 }) {}
/** `bingoId` is the prize at which the wheel stops. */
export class M_JOURNEY_TURN_DRAW extends reply(24148, { times: Int8, bingoId: Int8, awardList: [PropAwardSocketVo] }) {}

/**
 * Does not say whether a free refresh is used; the count of those is `myFreeTime`. Its reply is
 * 24151, two higher, whereas the other request and reply pairs of this set are one apart.
 */
export class C_JOURNEY_TURN_REFRESH extends request(24149) {}

/** The wheel's turn has been shown. */
export class C_JOURNEY_TURN_END extends request(24150) {}

/**
 * Shares the number 24150 with the request `C_JOURNEY_TURN_END`, so a number identifies a message
 * only together with its direction. A table keyed by the number alone could hold just one of the
 * two.
 */
export class M_GENERAL_JOURNEY_END_TIME extends reply(24150, { endTime: Number }) {}

/**
 * Carries no data. The renewed prizes and the refreshes left are fields of `M_JOURNEY_TURN_INFO`,
 * so this reply alone is not enough to redraw the wheel.
 */
export class M_JOURNEY_TURN_REFRESH extends reply(24151) {}

/**
 * The 17 messages above are repeated in five more sets, each with the same fields under its own
 * numbers. A field changed in the first set therefore changes in all of them. Here the numbers lie
 * 132 higher, so 24136 becomes 24268. The suffix must match throughout an exchange: a `_2` request
 * belongs with `_2` replies.
 */
export class C_GENERAL_JOURNEY_RANK_2 extends copyOf(C_GENERAL_JOURNEY_RANK, 24268) {}
export class M_GENERAL_JOURNEY_RANK_2 extends copyOf(M_GENERAL_JOURNEY_RANK, 24269) {}
export class M_GENERAL_JOURNEY_SHOP_2 extends copyOf(M_GENERAL_JOURNEY_SHOP, 24270) {}
export class C_BUY_GENERAL_SHOP_2 extends copyOf(C_BUY_GENERAL_SHOP, 24271) {}
export class M_BUY_GENERAL_SHOP_2 extends copyOf(M_BUY_GENERAL_SHOP, 24272) {}
export class M_GENERAL_JOURNEY_EXCHANGE_2 extends copyOf(M_GENERAL_JOURNEY_EXCHANGE, 24273) {}
export class C_EXCHANGE_JOURNEY_ID_2 extends copyOf(C_EXCHANGE_JOURNEY_ID, 24274) {}
export class M_EXCHANGE_JOURNEY_ID_2 extends copyOf(M_EXCHANGE_JOURNEY_ID, 24275) {}
export class C_JOURNEY_TURN_LOG_2 extends copyOf(C_JOURNEY_TURN_LOG, 24276) {}
export class M_JOURNEY_TURN_LOG_2 extends copyOf(M_JOURNEY_TURN_LOG, 24277) {}
export class M_JOURNEY_TURN_INFO_2 extends copyOf(M_JOURNEY_TURN_INFO, 24278) {}
export class C_JOURNEY_TURN_DRAW_2 extends copyOf(C_JOURNEY_TURN_DRAW, 24279) {}
export class M_JOURNEY_TURN_DRAW_2 extends copyOf(M_JOURNEY_TURN_DRAW, 24280) {}
export class C_JOURNEY_TURN_REFRESH_2 extends copyOf(C_JOURNEY_TURN_REFRESH, 24281) {}
/**
 * From here the copies depart from the fixed distance, because 24150 is split in two: the end time
 * becomes 24282 (132 higher) and the turn's end 24283 (133 higher).
 */
export class M_GENERAL_JOURNEY_END_TIME_2 extends copyOf(M_GENERAL_JOURNEY_END_TIME, 24282) {}
export class C_JOURNEY_TURN_END_2 extends copyOf(C_JOURNEY_TURN_END, 24283) {}
/**
 * Also 133 higher, which puts it three above its request, 24281.
 */
export class M_JOURNEY_TURN_REFRESH_2 extends copyOf(M_JOURNEY_TURN_REFRESH, 24284) {}

/**
 * Numbers 24428 to 24444, 292 above the first set up to the end time and 293 after it. `copyOf`
 * runs while the module loads, so the class it copies must be declared further up.
 */
export class C_GENERAL_JOURNEY_RANK_3 extends copyOf(C_GENERAL_JOURNEY_RANK, 24428) {}
export class M_GENERAL_JOURNEY_RANK_3 extends copyOf(M_GENERAL_JOURNEY_RANK, 24429) {}
export class M_GENERAL_JOURNEY_SHOP_3 extends copyOf(M_GENERAL_JOURNEY_SHOP, 24430) {}
export class C_BUY_GENERAL_SHOP_3 extends copyOf(C_BUY_GENERAL_SHOP, 24431) {}
export class M_BUY_GENERAL_SHOP_3 extends copyOf(M_BUY_GENERAL_SHOP, 24432) {}
export class M_GENERAL_JOURNEY_EXCHANGE_3 extends copyOf(M_GENERAL_JOURNEY_EXCHANGE, 24433) {}
export class C_EXCHANGE_JOURNEY_ID_3 extends copyOf(C_EXCHANGE_JOURNEY_ID, 24434) {}
export class M_EXCHANGE_JOURNEY_ID_3 extends copyOf(M_EXCHANGE_JOURNEY_ID, 24435) {}
export class C_JOURNEY_TURN_LOG_3 extends copyOf(C_JOURNEY_TURN_LOG, 24436) {}
export class M_JOURNEY_TURN_LOG_3 extends copyOf(M_JOURNEY_TURN_LOG, 24437) {}
export class M_JOURNEY_TURN_INFO_3 extends copyOf(M_JOURNEY_TURN_INFO, 24438) {}
export class C_JOURNEY_TURN_DRAW_3 extends copyOf(C_JOURNEY_TURN_DRAW, 24439) {}
export class M_JOURNEY_TURN_DRAW_3 extends copyOf(M_JOURNEY_TURN_DRAW, 24440) {}
export class C_JOURNEY_TURN_REFRESH_3 extends copyOf(C_JOURNEY_TURN_REFRESH, 24441) {}
export class M_GENERAL_JOURNEY_END_TIME_3 extends copyOf(M_GENERAL_JOURNEY_END_TIME, 24442) {}
export class C_JOURNEY_TURN_END_3 extends copyOf(C_JOURNEY_TURN_END, 24443) {}
export class M_JOURNEY_TURN_REFRESH_3 extends copyOf(M_JOURNEY_TURN_REFRESH, 24444) {}

/**
 * Numbers 24501 to 24517: 365 above the first set, and 366 for the last two messages.
 */
export class C_GENERAL_JOURNEY_RANK_4 extends copyOf(C_GENERAL_JOURNEY_RANK, 24501) {}
export class M_GENERAL_JOURNEY_RANK_4 extends copyOf(M_GENERAL_JOURNEY_RANK, 24502) {}
export class M_GENERAL_JOURNEY_SHOP_4 extends copyOf(M_GENERAL_JOURNEY_SHOP, 24503) {}
export class C_BUY_GENERAL_SHOP_4 extends copyOf(C_BUY_GENERAL_SHOP, 24504) {}
export class M_BUY_GENERAL_SHOP_4 extends copyOf(M_BUY_GENERAL_SHOP, 24505) {}
export class M_GENERAL_JOURNEY_EXCHANGE_4 extends copyOf(M_GENERAL_JOURNEY_EXCHANGE, 24506) {}
export class C_EXCHANGE_JOURNEY_ID_4 extends copyOf(C_EXCHANGE_JOURNEY_ID, 24507) {}
export class M_EXCHANGE_JOURNEY_ID_4 extends copyOf(M_EXCHANGE_JOURNEY_ID, 24508) {}
export class C_JOURNEY_TURN_LOG_4 extends copyOf(C_JOURNEY_TURN_LOG, 24509) {}
export class M_JOURNEY_TURN_LOG_4 extends copyOf(M_JOURNEY_TURN_LOG, 24510) {}
export class M_JOURNEY_TURN_INFO_4 extends copyOf(M_JOURNEY_TURN_INFO, 24511) {}
export class C_JOURNEY_TURN_DRAW_4 extends copyOf(C_JOURNEY_TURN_DRAW, 24512) {}
export class M_JOURNEY_TURN_DRAW_4 extends copyOf(M_JOURNEY_TURN_DRAW, 24513) {}
export class C_JOURNEY_TURN_REFRESH_4 extends copyOf(C_JOURNEY_TURN_REFRESH, 24514) {}
export class M_GENERAL_JOURNEY_END_TIME_4 extends copyOf(M_GENERAL_JOURNEY_END_TIME, 24515) {}
export class C_JOURNEY_TURN_END_4 extends copyOf(C_JOURNEY_TURN_END, 24516) {}
export class M_JOURNEY_TURN_REFRESH_4 extends copyOf(M_JOURNEY_TURN_REFRESH, 24517) {}

/**
 * Numbers 24557 to 24573, so 421 above the first set, then 422 for the last two.
 */
export class C_GENERAL_JOURNEY_RANK_5 extends copyOf(C_GENERAL_JOURNEY_RANK, 24557) {}
export class M_GENERAL_JOURNEY_RANK_5 extends copyOf(M_GENERAL_JOURNEY_RANK, 24558) {}
export class M_GENERAL_JOURNEY_SHOP_5 extends copyOf(M_GENERAL_JOURNEY_SHOP, 24559) {}
export class C_BUY_GENERAL_SHOP_5 extends copyOf(C_BUY_GENERAL_SHOP, 24560) {}
export class M_BUY_GENERAL_SHOP_5 extends copyOf(M_BUY_GENERAL_SHOP, 24561) {}
export class M_GENERAL_JOURNEY_EXCHANGE_5 extends copyOf(M_GENERAL_JOURNEY_EXCHANGE, 24562) {}
export class C_EXCHANGE_JOURNEY_ID_5 extends copyOf(C_EXCHANGE_JOURNEY_ID, 24563) {}
export class M_EXCHANGE_JOURNEY_ID_5 extends copyOf(M_EXCHANGE_JOURNEY_ID, 24564) {}
export class C_JOURNEY_TURN_LOG_5 extends copyOf(C_JOURNEY_TURN_LOG, 24565) {}
export class M_JOURNEY_TURN_LOG_5 extends copyOf(M_JOURNEY_TURN_LOG, 24566) {}
export class M_JOURNEY_TURN_INFO_5 extends copyOf(M_JOURNEY_TURN_INFO, 24567) {}
/**
 * `bingoId` here refers to the prizes of `M_JOURNEY_TURN_INFO_5`; another set's wheel may have
 * different ones.
 */
export class C_JOURNEY_TURN_DRAW_5 extends copyOf(C_JOURNEY_TURN_DRAW, 24568) {}
export class M_JOURNEY_TURN_DRAW_5 extends copyOf(M_JOURNEY_TURN_DRAW, 24569) {}
export class C_JOURNEY_TURN_REFRESH_5 extends copyOf(C_JOURNEY_TURN_REFRESH, 24570) {}
export class M_GENERAL_JOURNEY_END_TIME_5 extends copyOf(M_GENERAL_JOURNEY_END_TIME, 24571) {}
export class C_JOURNEY_TURN_END_5 extends copyOf(C_JOURNEY_TURN_END, 24572) {}
export class M_JOURNEY_TURN_REFRESH_5 extends copyOf(M_JOURNEY_TURN_REFRESH, 24573) {}

/**
 * Numbers 24613 to 24629, 477 and then 478 above the first set.
 */
export class C_GENERAL_JOURNEY_RANK_6 extends copyOf(C_GENERAL_JOURNEY_RANK, 24613) {}
export class M_GENERAL_JOURNEY_RANK_6 extends copyOf(M_GENERAL_JOURNEY_RANK, 24614) {}
export class M_GENERAL_JOURNEY_SHOP_6 extends copyOf(M_GENERAL_JOURNEY_SHOP, 24615) {}
export class C_BUY_GENERAL_SHOP_6 extends copyOf(C_BUY_GENERAL_SHOP, 24616) {}
export class M_BUY_GENERAL_SHOP_6 extends copyOf(M_BUY_GENERAL_SHOP, 24617) {}
export class M_GENERAL_JOURNEY_EXCHANGE_6 extends copyOf(M_GENERAL_JOURNEY_EXCHANGE, 24618) {}
export class C_EXCHANGE_JOURNEY_ID_6 extends copyOf(C_EXCHANGE_JOURNEY_ID, 24619) {}
export class M_EXCHANGE_JOURNEY_ID_6 extends copyOf(M_EXCHANGE_JOURNEY_ID, 24620) {}
export class C_JOURNEY_TURN_LOG_6 extends copyOf(C_JOURNEY_TURN_LOG, 24621) {}
export class M_JOURNEY_TURN_LOG_6 extends copyOf(M_JOURNEY_TURN_LOG, 24622) {}
export class M_JOURNEY_TURN_INFO_6 extends copyOf(M_JOURNEY_TURN_INFO, 24623) {}
export class C_JOURNEY_TURN_DRAW_6 extends copyOf(C_JOURNEY_TURN_DRAW, 24624) {}
export class M_JOURNEY_TURN_DRAW_6 extends copyOf(M_JOURNEY_TURN_DRAW, 24625) {}
export class C_JOURNEY_TURN_REFRESH_6 extends copyOf(C_JOURNEY_TURN_REFRESH, 24626) {}
export class M_GENERAL_JOURNEY_END_TIME_6 extends copyOf(M_GENERAL_JOURNEY_END_TIME, 24627) {}
export class C_JOURNEY_TURN_END_6 extends copyOf(C_JOURNEY_TURN_END, 24628) {}
export class M_JOURNEY_TURN_REFRESH_6 extends copyOf(M_JOURNEY_TURN_REFRESH, 24629) {}
