/*
 * Lists the protocol classes of the seven variants of one ranked dungeon activity, so that the
 * same code can serve them. DUP_GENERAL_COPIES is the full table, including the messages for
 * exchanges. dupGeneralRanked is derived from it once, when the module loads, and reduces the rows
 * to the RankedCopy shape shared with other ranked activities. The exchange messages are left out
 * there, so code that handles exchanges has to read the full table. Both lists have the same
 * order, and neither holds anything about a player.
 */
import type { ReplyClass, RequestClass } from '#core/codec/index';
import * as msg from '#protocol';
import type { RankedCopy } from './rankedCopies';

/** The messages of one activity of the general dungeon. */
export interface DupGeneralCopy extends Pick<RankedCopy, 'gate' | 'end' | 'askRank' | 'gifts'> {
  /**
   * Typed by the message of the first variant; the numbered classes fit only while their fields
   * stay compatible with it.
   */
  ranking: ReplyClass<msg.M_KAIFU_DUP_GENERAL_RANK>;
  /** How often each exchange was made. */
  counts: ReplyClass<msg.M_KAIFU_DUP_GENERAL_EXCHANGE>;
  /**
   * Asks for an exchange by its id and the number of times to make it.
   */
  exchange: RequestClass<msg.C_KAIFU_DUP_GENERAL_EXCHANGE_ID>;
  /**
   * Answers an exchange that was made, with its awards; a refused one gets a hint instead.
   */
  exchanged: ReplyClass<msg.M_KAIFU_DUP_GENERAL_EXCHANGE_ID>;
}

/**
 * The first entry uses the names without a number, the others the suffixes 2 to 7. Gate, messages
 * and gift sub-type of an entry must carry the same suffix. A message field has the same type in
 * every entry, so a class taken from the wrong variant would still compile and mix up two
 * activities. A further variant needs a full entry here, and dupGeneralRanked then picks it up by
 * itself.
 */
export const DUP_GENERAL_COPIES: readonly DupGeneralCopy[] = [
  {
    gate: msg.FunctionId.FUNOPEN_DUP_GENERAL_ACT,
    end: msg.M_KAIFU_DUP_GENERAL_END_TIME,
    askRank: msg.C_KAIFU_DUP_GENERAL_RANK,
    ranking: msg.M_KAIFU_DUP_GENERAL_RANK,
    counts: msg.M_KAIFU_DUP_GENERAL_EXCHANGE,
    exchange: msg.C_KAIFU_DUP_GENERAL_EXCHANGE_ID,
    exchanged: msg.M_KAIFU_DUP_GENERAL_EXCHANGE_ID,
    gifts: {
      subType: msg.GiftSubType.DUP_GENERAL,
      info: msg.M_KAIFU_DUP_GENERAL_GIFT_INFO,
      claim: msg.C_KAIFU_DUP_GENERAL_GIFT_GAIN,
      granted: msg.M_KAIFU_DUP_GENERAL_GIFT_GAIN,
    },
  },
  {
    gate: msg.FunctionId.FUNOPEN_DUP_GENERAL_ACT_2,
    end: msg.M_KAIFU_DUP_GENERAL_END_TIME_2,
    askRank: msg.C_KAIFU_DUP_GENERAL_RANK_2,
    ranking: msg.M_KAIFU_DUP_GENERAL_RANK_2,
    counts: msg.M_KAIFU_DUP_GENERAL_EXCHANGE_2,
    exchange: msg.C_KAIFU_DUP_GENERAL_EXCHANGE_ID_2,
    exchanged: msg.M_KAIFU_DUP_GENERAL_EXCHANGE_ID_2,
    gifts: {
      subType: msg.GiftSubType.DUP_GENERAL_2,
      info: msg.M_KAIFU_DUP_GENERAL_GIFT_INFO_2,
      claim: msg.C_KAIFU_DUP_GENERAL_GIFT_GAIN_2,
      granted: msg.M_KAIFU_DUP_GENERAL_GIFT_GAIN_2,
    },
  },
  {
    gate: msg.FunctionId.FUNOPEN_DUP_GENERAL_ACT_3,
    end: msg.M_KAIFU_DUP_GENERAL_END_TIME_3,
    askRank: msg.C_KAIFU_DUP_GENERAL_RANK_3,
    ranking: msg.M_KAIFU_DUP_GENERAL_RANK_3,
    counts: msg.M_KAIFU_DUP_GENERAL_EXCHANGE_3,
    exchange: msg.C_KAIFU_DUP_GENERAL_EXCHANGE_ID_3,
    exchanged: msg.M_KAIFU_DUP_GENERAL_EXCHANGE_ID_3,
    gifts: {
      subType: msg.GiftSubType.DUP_GENERAL_3,
      info: msg.M_KAIFU_DUP_GENERAL_GIFT_INFO_3,
      claim: msg.C_KAIFU_DUP_GENERAL_GIFT_GAIN_3,
      granted: msg.M_KAIFU_DUP_GENERAL_GIFT_GAIN_3,
    },
  },
  {
    gate: msg.FunctionId.FUNOPEN_DUP_GENERAL_ACT_4,
    end: msg.M_KAIFU_DUP_GENERAL_END_TIME_4,
    askRank: msg.C_KAIFU_DUP_GENERAL_RANK_4,
    ranking: msg.M_KAIFU_DUP_GENERAL_RANK_4,
    counts: msg.M_KAIFU_DUP_GENERAL_EXCHANGE_4,
    exchange: msg.C_KAIFU_DUP_GENERAL_EXCHANGE_ID_4,
    exchanged: msg.M_KAIFU_DUP_GENERAL_EXCHANGE_ID_4,
    gifts: {
      subType: msg.GiftSubType.DUP_GENERAL_4,
      info: msg.M_KAIFU_DUP_GENERAL_GIFT_INFO_4,
      claim: msg.C_KAIFU_DUP_GENERAL_GIFT_GAIN_4,
      granted: msg.M_KAIFU_DUP_GENERAL_GIFT_GAIN_4,
    },
  },
  {
    gate: msg.FunctionId.FUNOPEN_DUP_GENERAL_ACT_5,
    end: msg.M_KAIFU_DUP_GENERAL_END_TIME_5,
    askRank: msg.C_KAIFU_DUP_GENERAL_RANK_5,
    ranking: msg.M_KAIFU_DUP_GENERAL_RANK_5,
    counts: msg.M_KAIFU_DUP_GENERAL_EXCHANGE_5,
    exchange: msg.C_KAIFU_DUP_GENERAL_EXCHANGE_ID_5,
    exchanged: msg.M_KAIFU_DUP_GENERAL_EXCHANGE_ID_5,
    gifts: {
      subType: msg.GiftSubType.DUP_GENERAL_5,
      info: msg.M_KAIFU_DUP_GENERAL_GIFT_INFO_5,
      claim: msg.C_KAIFU_DUP_GENERAL_GIFT_GAIN_5,
      granted: msg.M_KAIFU_DUP_GENERAL_GIFT_GAIN_5,
    },
  },
  {
    gate: msg.FunctionId.FUNOPEN_DUP_GENERAL_ACT_6,
    end: msg.M_KAIFU_DUP_GENERAL_END_TIME_6,
    askRank: msg.C_KAIFU_DUP_GENERAL_RANK_6,
    ranking: msg.M_KAIFU_DUP_GENERAL_RANK_6,
    counts: msg.M_KAIFU_DUP_GENERAL_EXCHANGE_6,
    exchange: msg.C_KAIFU_DUP_GENERAL_EXCHANGE_ID_6,
    exchanged: msg.M_KAIFU_DUP_GENERAL_EXCHANGE_ID_6,
    gifts: {
      subType: msg.GiftSubType.DUP_GENERAL_6,
      info: msg.M_KAIFU_DUP_GENERAL_GIFT_INFO_6,
      claim: msg.C_KAIFU_DUP_GENERAL_GIFT_GAIN_6,
      granted: msg.M_KAIFU_DUP_GENERAL_GIFT_GAIN_6,
    },
  },
  {
    gate: msg.FunctionId.FUNOPEN_DUP_GENERAL_ACT_7,
    end: msg.M_KAIFU_DUP_GENERAL_END_TIME_7,
    askRank: msg.C_KAIFU_DUP_GENERAL_RANK_7,
    ranking: msg.M_KAIFU_DUP_GENERAL_RANK_7,
    counts: msg.M_KAIFU_DUP_GENERAL_EXCHANGE_7,
    exchange: msg.C_KAIFU_DUP_GENERAL_EXCHANGE_ID_7,
    exchanged: msg.M_KAIFU_DUP_GENERAL_EXCHANGE_ID_7,
    gifts: {
      subType: msg.GiftSubType.DUP_GENERAL_7,
      info: msg.M_KAIFU_DUP_GENERAL_GIFT_INFO_7,
      claim: msg.C_KAIFU_DUP_GENERAL_GIFT_GAIN_7,
      granted: msg.M_KAIFU_DUP_GENERAL_GIFT_GAIN_7,
    },
  },
];

/** What these have in common with the other ranked activities. */
export const dupGeneralRanked: readonly RankedCopy[] = DUP_GENERAL_COPIES.map(
  ({ gate, end, askRank, ranking, gifts }) => ({
    family: 'dupGeneral',
    gate,
    end,
    askRank,
    // The places carry their score as value, while this message calls it times. That field is
    // renamed and the others go through as they are, so a place with value 6 is sent with times 6.
    // The order of the places is kept.
    ranking: (places) => ranking.of({ rankList: places.map(({ value: times, ...place }) => ({ ...place, times })) }),
    gifts,
  }),
);
