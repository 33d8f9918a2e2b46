/*
 * Lists the message classes of each copy of the journeys' activity, and derives from them the form
 * that the ranked activities share. TRAVEL_COPIES holds everything, including the shop and the
 * wheel; travelRanked takes only the ranking and the tiers from it and wraps them in builders with
 * this activity's field names. RankedCopy is imported as a type alone, which leaves no import at
 * run time and so no cycle with rankedCopies, which imports the list from here.
 */
import type { ReplyClass, RequestClass } from '#core/codec/index';
import * as msg from '#protocol';
import type { RankedCopy } from './rankedCopies';

/** The messages of one activity of the journeys. */
export interface TravelCopy extends Pick<RankedCopy, 'gate' | 'end' | 'askRank'> {
  /**
   * Like the fields below, typed after the first copy's class; the numbered copies fit because
   * their messages have the same shape.
   */
  ranking: ReplyClass<msg.M_GENERAL_JOURNEY_RANK>;
  /**
   * A message class, unlike the `tiers` of RankedCopy, which is an object with a builder and two
   * classes. travelRanked turns the one into the other.
   */
  tiers: ReplyClass<msg.M_GENERAL_JOURNEY_EXCHANGE>;
  /**
   * Goes with `granted`: together with the class above these two make up the `tiers` of the ranked
   * form.
   */
  claim: RequestClass<msg.C_EXCHANGE_JOURNEY_ID>;
  granted: ReplyClass<msg.M_EXCHANGE_JOURNEY_ID>;
  /**
   * From here on the classes are left out of travelRanked, so code that needs the shop or the
   * wheel has to read TRAVEL_COPIES.
   */
  shop: ReplyClass<msg.M_GENERAL_JOURNEY_SHOP>;
  /**
   * Carries the id of the article and how many are wanted; a number of 0 is refused.
   */
  buy: RequestClass<msg.C_BUY_GENERAL_SHOP>;
  /**
   * Carries the score that is left after the purchase.
   */
  bought: ReplyClass<msg.M_BUY_GENERAL_SHOP>;
  /**
   * The state of the wheel with the player's score. It follows the reply to a draw and to a
   * refresh, so the client sees the new state after the result.
   */
  wheel: ReplyClass<msg.M_JOURNEY_TURN_INFO>;
  /**
   * Asks for a number of draws at once. The wheel's test makes 10 and has 2 refused.
   */
  draw: RequestClass<msg.C_JOURNEY_TURN_DRAW>;
  /**
   * Lists the items won, one for each draw: ten draws give ten entries.
   */
  drawn: ReplyClass<msg.M_JOURNEY_TURN_DRAW>;
  /**
   * Asks for a new set of prizes, which makes the top prize available again.
   */
  refresh: RequestClass<msg.C_JOURNEY_TURN_REFRESH>;
  refreshed: ReplyClass<msg.M_JOURNEY_TURN_REFRESH>;
  /**
   * A request that has no reply class of its own in this interface.
   */
  stopped: RequestClass<msg.C_JOURNEY_TURN_END>;
  askLog: RequestClass<msg.C_JOURNEY_TURN_LOG>;
  /**
   * Has one entry for each request to draw, so ten draws made at once are a single entry with ten
   * items.
   */
  log: ReplyClass<msg.M_JOURNEY_TURN_LOG>;
}

/**
 * Within an entry all classes must have the same number. The compiler accepts a mixture, as the
 * shapes are alike, but a claim made in copy 2 would then be answered with the message of copy 3,
 * for instance.
 */
export const TRAVEL_COPIES: readonly TravelCopy[] = [
  {
    gate: msg.FunctionId.FUNOPEN_TRAVEL_ACT,
    end: msg.M_GENERAL_JOURNEY_END_TIME,
    askRank: msg.C_GENERAL_JOURNEY_RANK,
    ranking: msg.M_GENERAL_JOURNEY_RANK,
    tiers: msg.M_GENERAL_JOURNEY_EXCHANGE,
    claim: msg.C_EXCHANGE_JOURNEY_ID,
    granted: msg.M_EXCHANGE_JOURNEY_ID,
    shop: msg.M_GENERAL_JOURNEY_SHOP,
    buy: msg.C_BUY_GENERAL_SHOP,
    bought: msg.M_BUY_GENERAL_SHOP,
    wheel: msg.M_JOURNEY_TURN_INFO,
    draw: msg.C_JOURNEY_TURN_DRAW,
    drawn: msg.M_JOURNEY_TURN_DRAW,
    refresh: msg.C_JOURNEY_TURN_REFRESH,
    refreshed: msg.M_JOURNEY_TURN_REFRESH,
    stopped: msg.C_JOURNEY_TURN_END,
    askLog: msg.C_JOURNEY_TURN_LOG,
    log: msg.M_JOURNEY_TURN_LOG,
  },
  {
    gate: msg.FunctionId.FUNOPEN_TRAVEL_ACT_2,
    end: msg.M_GENERAL_JOURNEY_END_TIME_2,
    askRank: msg.C_GENERAL_JOURNEY_RANK_2,
    ranking: msg.M_GENERAL_JOURNEY_RANK_2,
    tiers: msg.M_GENERAL_JOURNEY_EXCHANGE_2,
    claim: msg.C_EXCHANGE_JOURNEY_ID_2,
    granted: msg.M_EXCHANGE_JOURNEY_ID_2,
    shop: msg.M_GENERAL_JOURNEY_SHOP_2,
    buy: msg.C_BUY_GENERAL_SHOP_2,
    bought: msg.M_BUY_GENERAL_SHOP_2,
    wheel: msg.M_JOURNEY_TURN_INFO_2,
    draw: msg.C_JOURNEY_TURN_DRAW_2,
    drawn: msg.M_JOURNEY_TURN_DRAW_2,
    refresh: msg.C_JOURNEY_TURN_REFRESH_2,
    refreshed: msg.M_JOURNEY_TURN_REFRESH_2,
    stopped: msg.C_JOURNEY_TURN_END_2,
    askLog: msg.C_JOURNEY_TURN_LOG_2,
    log: msg.M_JOURNEY_TURN_LOG_2,
  },
  {
    gate: msg.FunctionId.FUNOPEN_TRAVEL_ACT_3,
    end: msg.M_GENERAL_JOURNEY_END_TIME_3,
    askRank: msg.C_GENERAL_JOURNEY_RANK_3,
    ranking: msg.M_GENERAL_JOURNEY_RANK_3,
    tiers: msg.M_GENERAL_JOURNEY_EXCHANGE_3,
    claim: msg.C_EXCHANGE_JOURNEY_ID_3,
    granted: msg.M_EXCHANGE_JOURNEY_ID_3,
    shop: msg.M_GENERAL_JOURNEY_SHOP_3,
    buy: msg.C_BUY_GENERAL_SHOP_3,
    bought: msg.M_BUY_GENERAL_SHOP_3,
    wheel: msg.M_JOURNEY_TURN_INFO_3,
    draw: msg.C_JOURNEY_TURN_DRAW_3,
    drawn: msg.M_JOURNEY_TURN_DRAW_3,
    refresh: msg.C_JOURNEY_TURN_REFRESH_3,
    refreshed: msg.M_JOURNEY_TURN_REFRESH_3,
    stopped: msg.C_JOURNEY_TURN_END_3,
    askLog: msg.C_JOURNEY_TURN_LOG_3,
    log: msg.M_JOURNEY_TURN_LOG_3,
  },
  {
    gate: msg.FunctionId.FUNOPEN_TRAVEL_ACT_4,
    end: msg.M_GENERAL_JOURNEY_END_TIME_4,
    askRank: msg.C_GENERAL_JOURNEY_RANK_4,
    ranking: msg.M_GENERAL_JOURNEY_RANK_4,
    tiers: msg.M_GENERAL_JOURNEY_EXCHANGE_4,
    claim: msg.C_EXCHANGE_JOURNEY_ID_4,
    granted: msg.M_EXCHANGE_JOURNEY_ID_4,
    shop: msg.M_GENERAL_JOURNEY_SHOP_4,
    buy: msg.C_BUY_GENERAL_SHOP_4,
    bought: msg.M_BUY_GENERAL_SHOP_4,
    wheel: msg.M_JOURNEY_TURN_INFO_4,
    draw: msg.C_JOURNEY_TURN_DRAW_4,
    drawn: msg.M_JOURNEY_TURN_DRAW_4,
    refresh: msg.C_JOURNEY_TURN_REFRESH_4,
    refreshed: msg.M_JOURNEY_TURN_REFRESH_4,
    stopped: msg.C_JOURNEY_TURN_END_4,
    askLog: msg.C_JOURNEY_TURN_LOG_4,
    log: msg.M_JOURNEY_TURN_LOG_4,
  },
  {
    gate: msg.FunctionId.FUNOPEN_TRAVEL_ACT_5,
    end: msg.M_GENERAL_JOURNEY_END_TIME_5,
    askRank: msg.C_GENERAL_JOURNEY_RANK_5,
    ranking: msg.M_GENERAL_JOURNEY_RANK_5,
    tiers: msg.M_GENERAL_JOURNEY_EXCHANGE_5,
    claim: msg.C_EXCHANGE_JOURNEY_ID_5,
    granted: msg.M_EXCHANGE_JOURNEY_ID_5,
    shop: msg.M_GENERAL_JOURNEY_SHOP_5,
    buy: msg.C_BUY_GENERAL_SHOP_5,
    bought: msg.M_BUY_GENERAL_SHOP_5,
    wheel: msg.M_JOURNEY_TURN_INFO_5,
    draw: msg.C_JOURNEY_TURN_DRAW_5,
    drawn: msg.M_JOURNEY_TURN_DRAW_5,
    refresh: msg.C_JOURNEY_TURN_REFRESH_5,
    refreshed: msg.M_JOURNEY_TURN_REFRESH_5,
    stopped: msg.C_JOURNEY_TURN_END_5,
    askLog: msg.C_JOURNEY_TURN_LOG_5,
    log: msg.M_JOURNEY_TURN_LOG_5,
  },
  {
    gate: msg.FunctionId.FUNOPEN_TRAVEL_ACT_6,
    end: msg.M_GENERAL_JOURNEY_END_TIME_6,
    askRank: msg.C_GENERAL_JOURNEY_RANK_6,
    ranking: msg.M_GENERAL_JOURNEY_RANK_6,
    tiers: msg.M_GENERAL_JOURNEY_EXCHANGE_6,
    claim: msg.C_EXCHANGE_JOURNEY_ID_6,
    granted: msg.M_EXCHANGE_JOURNEY_ID_6,
    shop: msg.M_GENERAL_JOURNEY_SHOP_6,
    buy: msg.C_BUY_GENERAL_SHOP_6,
    bought: msg.M_BUY_GENERAL_SHOP_6,
    wheel: msg.M_JOURNEY_TURN_INFO_6,
    draw: msg.C_JOURNEY_TURN_DRAW_6,
    drawn: msg.M_JOURNEY_TURN_DRAW_6,
    refresh: msg.C_JOURNEY_TURN_REFRESH_6,
    refreshed: msg.M_JOURNEY_TURN_REFRESH_6,
    stopped: msg.C_JOURNEY_TURN_END_6,
    askLog: msg.C_JOURNEY_TURN_LOG_6,
    log: msg.M_JOURNEY_TURN_LOG_6,
  },
];

/** What these have in common with the other ranked activities. */
export const travelRanked: readonly RankedCopy[] = TRAVEL_COPIES.map(
  ({ gate, end, askRank, ranking, tiers, claim, granted }) => ({
    family: 'travel',
    gate,
    end,
    askRank,
    // The ranking calls its value joinTime and the tiers call theirs totalJoinTime: a place with
    // value 12 is sent with joinTime 12 and without `value`. No gifts are given here, so that
    // field stays undefined in every copy.
    ranking: (places) =>
      ranking.of({ rankList: places.map(({ value: joinTime, ...place }) => ({ ...place, joinTime })) }),
    tiers: { info: (totalJoinTime, hadGainList) => tiers.of({ totalJoinTime, hadGainList }), claim, granted },
  }),
);
