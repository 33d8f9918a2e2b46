/*
 * Describes each ranked activity as a RankedCopy: its gate, its message classes, and small
 * builders that put common arguments under that activity's own field names. Code that works with a
 * copy can thus pass the same places, totals and claimed ids whichever activity it serves. The two
 * factories, ashram and dice, fill in the family and the field names for copies that differ only
 * in their classes, while dnf and expedition are written out. RANKED_COPIES joins all these with
 * the lists of three sibling modules. The entries are plain data and keep no state of any player.
 */
import type { ReplyClass, ReplyMessage, RequestClass } from '#core/codec/index';
import * as msg from '#protocol';
import type { RankedFamilyName } from '../../../content/activities/rankedGoods';
import { dupGeneralRanked } from './dupGeneralCopies';
import { hallRanked } from './hallCopies';
import { travelRanked } from './travelCopies';

/** A player in the ranking. */
export interface RankedPlace {
  rank: number;
  playerId: string;
  playerName: string;
  /**
   * The figure behind the rank, under a neutral name. Each copy's `ranking` renames it to the
   * field of its own message: score, trainTime or joinTime, for example.
   */
  value: number;
}

/**
 * Typed after the unnumbered CBG messages; the classes of the other activities fit because their
 * messages have the same shape. The compiler therefore does not notice when `claim` and `granted`
 * come from different copies.
 */
interface TiersOfCopy {
  /**
   * Takes the player's total and the ids already claimed. With 50 and [1], dnf sends totalScore 50
   * and ashram sends totalTrainTime 50, both with hadGainList [1].
   */
  info(total: number, claimed: number[]): ReplyMessage;
  claim: RequestClass<msg.C_KAIFU_CBG_EXCHANGE_ID>;
  granted: ReplyClass<msg.M_KAIFU_CBG_EXCHANGE_ID>;
}

/** One ranked activity: its messages, and how they name things. */
export interface RankedCopy {
  family: RankedFamilyName;
  /** The function that gates it, by which the GM commands name it. */
  gate: number;
  end: ReplyClass<msg.M_KAIFU_CBG_END_TIME>;
  askRank: RequestClass<msg.C_KAIFU_CBG_RANK>;
  /**
   * A function rather than a class, since the name of the value field differs from one family to
   * the next.
   */
  ranking(places: readonly RankedPlace[]): ReplyMessage;
  /**
   * Missing where an activity has no exchange, as with expedition, so check for it before use.
   */
  tiers?: TiersOfCopy;
  /**
   * Missing for the ashram and travel copies. `subType` tells the gifts of one copy from those of
   * another, so every dice copy has its own.
   */
  gifts?: {
    subType: msg.GiftSubType;
    info: ReplyClass<msg.M_KAIFU_CBG_GIFT_INFO>;
    claim: RequestClass<msg.C_KAIFU_CBG_GIFT_GAIN>;
    granted: ReplyClass<msg.M_KAIFU_CBG_GIFT_GAIN>;
  };
}

/**
 * Taking `value` out of the rest keeps it from being sent beside its new name: a place with rank 1
 * and value 70 becomes one with rank 1 and score 70.
 */
const scored = ({ value: score, ...place }: RankedPlace) => ({ ...place, score });

const dnf: RankedCopy = {
  family: 'dnf',
  gate: msg.FunctionId.FUNOPEN_DNF_ACT,
  end: msg.M_KAIFU_DNF_END_TIME,
  askRank: msg.C_KAIFU_DNF_RANK,
  ranking: (places) => msg.M_KAIFU_DNF_RANK.of({ rankList: places.map(scored) }),
  tiers: {
    info: (totalScore, hadGainList) => msg.M_KAIFU_DNF_EXCHANGE_INFO.of({ totalScore, hadGainList }),
    claim: msg.C_KAIFU_DNF_EXCHANGE_ID,
    granted: msg.M_KAIFU_DNF_EXCHANGE_ID,
  },
  gifts: {
    subType: msg.GiftSubType.DNF,
    info: msg.M_KAIFU_DNF_GIFT_INFO,
    claim: msg.C_KAIFU_DNF_GIFT_GAIN,
    granted: msg.M_KAIFU_DNF_GIFT_GAIN,
  },
};

/**
 * Has gifts but no tiers, so nothing here is claimed by total.
 */
const expedition: RankedCopy = {
  family: 'expedition',
  gate: msg.FunctionId.FUNOPEN_EXPEDITION_ACT,
  end: msg.M_KAIFU_EXPEDITION_END_TIME,
  askRank: msg.C_KAIFU_EXPEDITION_RANK,
  ranking: (places) => msg.M_KAIFU_EXPEDITION_RANK.of({ rankList: places.map(scored) }),
  gifts: {
    subType: msg.GiftSubType.EXPEDITION,
    info: msg.M_KAIFU_EXPEDITION_GIFT_INFO,
    claim: msg.C_KAIFU_EXPEDITION_GIFT_GAIN,
    granted: msg.M_KAIFU_EXPEDITION_GIFT_GAIN,
  },
};

/** What the copies of the retreat's activity have of their own. */
interface AshramClasses extends Pick<RankedCopy, 'gate' | 'end' | 'askRank'>, Omit<TiersOfCopy, 'info'> {
  /**
   * A message class here, while RankedCopy wants a function of the same name; the factory below
   * wraps it.
   */
  ranking: ReplyClass<msg.M_KAIFU_TOWER_RANK>;
  info: ReplyClass<msg.M_KAIFU_TOWER_EXCHANGE_INFO>;
}

/**
 * `ranking` and `info` are taken out because they must be wrapped, `claim` and `granted` because
 * they move into `tiers`. What remains in `classes` is gate, end and askRank.
 */
const ashram = ({ ranking, info, claim, granted, ...classes }: AshramClasses): RankedCopy => ({
  ...classes,
  family: 'ashram',
  ranking: (places) =>
    ranking.of({ rankList: places.map(({ value: trainTime, ...place }) => ({ ...place, trainTime })) }),
  tiers: { info: (totalTrainTime, hadGainList) => info.of({ totalTrainTime, hadGainList }), claim, granted },
});

/** What the copies of the dice board's activity have of their own. */
interface DiceClasses extends Pick<RankedCopy, 'gate' | 'end' | 'askRank' | 'gifts'>, Omit<TiersOfCopy, 'info'> {
  ranking: ReplyClass<msg.M_KAIFU_CBG_RANK>;
  info: ReplyClass<msg.M_KAIFU_CBG_EXCHANGE_INFO>;
}

/**
 * Works as ashram does, but `gifts` stays in `classes` and so reaches the copy unchanged. Both the
 * ranking and the tiers speak of a score here.
 */
const dice = ({ ranking, info, claim, granted, ...classes }: DiceClasses): RankedCopy => ({
  ...classes,
  family: 'dice',
  ranking: (places) => ranking.of({ rankList: places.map(scored) }),
  tiers: { info: (totalScore, hadGainList) => info.of({ totalScore, hadGainList }), claim, granted },
});

/** Each family's copies in their order. */
export const RANKED_COPIES: readonly RankedCopy[] = [
  dnf,
  ashram({
    gate: msg.FunctionId.FUNOPEN_ASHRAM_ACT,
    end: msg.M_KAIFU_TOWER_END_TIME,
    askRank: msg.C_KAIFU_TOWER_RANK,
    ranking: msg.M_KAIFU_TOWER_RANK,
    info: msg.M_KAIFU_TOWER_EXCHANGE_INFO,
    claim: msg.C_KAIFU_TOWER_EXCHANGE_ID,
    granted: msg.M_KAIFU_TOWER_EXCHANGE_ID,
  }),
  ashram({
    gate: msg.FunctionId.FUNOPEN_ASHRAM_ACT_2,
    end: msg.M_KAIFU_TOWER_END_TIME_2,
    askRank: msg.C_KAIFU_TOWER_RANK_2,
    ranking: msg.M_KAIFU_TOWER_RANK_2,
    info: msg.M_KAIFU_TOWER_EXCHANGE_INFO_2,
    claim: msg.C_KAIFU_TOWER_EXCHANGE_ID_2,
    granted: msg.M_KAIFU_TOWER_EXCHANGE_ID_2,
  }),
  ashram({
    gate: msg.FunctionId.FUNOPEN_ASHRAM_ACT_3,
    end: msg.M_KAIFU_TOWER_END_TIME_3,
    askRank: msg.C_KAIFU_TOWER_RANK_3,
    ranking: msg.M_KAIFU_TOWER_RANK_3,
    info: msg.M_KAIFU_TOWER_EXCHANGE_INFO_3,
    claim: msg.C_KAIFU_TOWER_EXCHANGE_ID_3,
    granted: msg.M_KAIFU_TOWER_EXCHANGE_ID_3,
  }),
  expedition,
  ...travelRanked,
  ...dupGeneralRanked,
  ...hallRanked,
  dice({
    gate: msg.FunctionId.FUNOPEN_DICE_ACT,
    end: msg.M_KAIFU_CBG_END_TIME,
    askRank: msg.C_KAIFU_CBG_RANK,
    ranking: msg.M_KAIFU_CBG_RANK,
    info: msg.M_KAIFU_CBG_EXCHANGE_INFO,
    claim: msg.C_KAIFU_CBG_EXCHANGE_ID,
    granted: msg.M_KAIFU_CBG_EXCHANGE_ID,
    gifts: {
      subType: msg.GiftSubType.DICE,
      info: msg.M_KAIFU_CBG_GIFT_INFO,
      claim: msg.C_KAIFU_CBG_GIFT_GAIN,
      granted: msg.M_KAIFU_CBG_GIFT_GAIN,
    },
  }),
  dice({
    gate: msg.FunctionId.FUNOPEN_DICE_ACT_2,
    end: msg.M_KAIFU_CBG_END_TIME_2,
    askRank: msg.C_KAIFU_CBG_RANK_2,
    ranking: msg.M_KAIFU_CBG_RANK_2,
    info: msg.M_KAIFU_CBG_EXCHANGE_INFO_2,
    claim: msg.C_KAIFU_CBG_EXCHANGE_ID_2,
    granted: msg.M_KAIFU_CBG_EXCHANGE_ID_2,
    gifts: {
      subType: msg.GiftSubType.DICE_2,
      info: msg.M_KAIFU_CBG_GIFT_INFO_2,
      claim: msg.C_KAIFU_CBG_GIFT_GAIN_2,
      granted: msg.M_KAIFU_CBG_GIFT_GAIN_2,
    },
  }),
  dice({
    gate: msg.FunctionId.FUNOPEN_DICE_ACT_3,
    end: msg.M_KAIFU_CBG_END_TIME_3,
    askRank: msg.C_KAIFU_CBG_RANK_3,
    ranking: msg.M_KAIFU_CBG_RANK_3,
    info: msg.M_KAIFU_CBG_EXCHANGE_INFO_3,
    claim: msg.C_KAIFU_CBG_EXCHANGE_ID_3,
    granted: msg.M_KAIFU_CBG_EXCHANGE_ID_3,
    gifts: {
      subType: msg.GiftSubType.DICE_3,
      info: msg.M_KAIFU_CBG_GIFT_INFO_3,
      claim: msg.C_KAIFU_CBG_GIFT_GAIN_3,
      granted: msg.M_KAIFU_CBG_GIFT_GAIN_3,
    },
  }),
  dice({
    gate: msg.FunctionId.FUNOPEN_DICE_ACT_4,
    end: msg.M_KAIFU_CBG_END_TIME_4,
    askRank: msg.C_KAIFU_CBG_RANK_4,
    ranking: msg.M_KAIFU_CBG_RANK_4,
    info: msg.M_KAIFU_CBG_EXCHANGE_INFO_4,
    claim: msg.C_KAIFU_CBG_EXCHANGE_ID_4,
    granted: msg.M_KAIFU_CBG_EXCHANGE_ID_4,
    gifts: {
      subType: msg.GiftSubType.DICE_4,
      info: msg.M_KAIFU_CBG_GIFT_INFO_4,
      claim: msg.C_KAIFU_CBG_GIFT_GAIN_4,
      granted: msg.M_KAIFU_CBG_GIFT_GAIN_4,
    },
  }),
];
