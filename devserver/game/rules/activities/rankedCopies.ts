import type { ReplyClass, ReplyMessage, RequestClass } from '#core/codec/index';
import * as msg from '#protocol';
import type { RankedFamilyName } from '../../../content/activities/rankedGoods';

/** A player in the ranking. */
export interface RankedPlace {
  rank: number;
  playerId: string;
  playerName: string;
  value: number;
}

/** One ranked activity: its messages, and how they name things. */
export interface RankedCopy {
  family: RankedFamilyName;
  /** The function that gates it, by which the GM commands name it. */
  gate: number;
  end: ReplyClass<msg.M_KAIFU_CBG_END_TIME>;
  askRank: RequestClass<msg.C_KAIFU_CBG_RANK>;
  ranking(places: readonly RankedPlace[]): ReplyMessage;
  tiers?: {
    info(total: number, claimed: number[]): ReplyMessage;
    claim: RequestClass<msg.C_KAIFU_CBG_EXCHANGE_ID>;
    granted: ReplyClass<msg.M_KAIFU_CBG_EXCHANGE_ID>;
  };
  gifts?: {
    subType: msg.GiftSubType;
    info: ReplyClass<msg.M_KAIFU_CBG_GIFT_INFO>;
    claim: RequestClass<msg.C_KAIFU_CBG_GIFT_GAIN>;
    granted: ReplyClass<msg.M_KAIFU_CBG_GIFT_GAIN>;
  };
}

const scored = ({ value: score, ...place }: RankedPlace) => ({ ...place, score });
const trained = ({ value: trainTime, ...place }: RankedPlace) => ({ ...place, trainTime });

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

const ashram: RankedCopy = {
  family: 'ashram',
  gate: msg.FunctionId.FUNOPEN_ASHRAM_ACT,
  end: msg.M_KAIFU_TOWER_END_TIME,
  askRank: msg.C_KAIFU_TOWER_RANK,
  ranking: (places) => msg.M_KAIFU_TOWER_RANK.of({ rankList: places.map(trained) }),
  tiers: {
    info: (totalTrainTime, hadGainList) => msg.M_KAIFU_TOWER_EXCHANGE_INFO.of({ totalTrainTime, hadGainList }),
    claim: msg.C_KAIFU_TOWER_EXCHANGE_ID,
    granted: msg.M_KAIFU_TOWER_EXCHANGE_ID,
  },
};

const ashram_2: RankedCopy = {
  family: 'ashram',
  gate: msg.FunctionId.FUNOPEN_ASHRAM_ACT_2,
  end: msg.M_KAIFU_TOWER_END_TIME_2,
  askRank: msg.C_KAIFU_TOWER_RANK_2,
  ranking: (places) => msg.M_KAIFU_TOWER_RANK_2.of({ rankList: places.map(trained) }),
  tiers: {
    info: (totalTrainTime, hadGainList) => msg.M_KAIFU_TOWER_EXCHANGE_INFO_2.of({ totalTrainTime, hadGainList }),
    claim: msg.C_KAIFU_TOWER_EXCHANGE_ID_2,
    granted: msg.M_KAIFU_TOWER_EXCHANGE_ID_2,
  },
};

const ashram_3: RankedCopy = {
  family: 'ashram',
  gate: msg.FunctionId.FUNOPEN_ASHRAM_ACT_3,
  end: msg.M_KAIFU_TOWER_END_TIME_3,
  askRank: msg.C_KAIFU_TOWER_RANK_3,
  ranking: (places) => msg.M_KAIFU_TOWER_RANK_3.of({ rankList: places.map(trained) }),
  tiers: {
    info: (totalTrainTime, hadGainList) => msg.M_KAIFU_TOWER_EXCHANGE_INFO_3.of({ totalTrainTime, hadGainList }),
    claim: msg.C_KAIFU_TOWER_EXCHANGE_ID_3,
    granted: msg.M_KAIFU_TOWER_EXCHANGE_ID_3,
  },
};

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

/** Each family's copies in their order. */
export const RANKED_COPIES: readonly RankedCopy[] = [dnf, ashram, ashram_2, ashram_3, expedition];
