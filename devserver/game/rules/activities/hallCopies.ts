/*
 * Pairs the messages of two parallel activities of the material dungeons, so that the same rules
 * can serve both. Each entry joins the messages for the end time, the ranking, the tiers and the
 * maze with the item and the extra fights of that copy. The ranked part of each entry is then
 * mapped to the shape that ranked activities share, with small wrappers that let a caller pass
 * neutral values and leave the field names of the messages to this place.
 */
import type { ReplyClass, RequestClass } from '#core/codec/index';
import * as msg from '#protocol';
import { HALL_MORE_FIGHTS } from '../../../content/activities/rankedGoods';
import type { RankedCopy } from './rankedCopies';

/** The messages of one activity of the material dungeons. */
export interface HallCopy extends Pick<RankedCopy, 'gate' | 'end' | 'askRank'> {
  ranking: ReplyClass<msg.M_DUP_HALL_ACT_RANK>;
  tiers: ReplyClass<msg.M_DUP_HALL_ACT_EXCHANGE_INFO>;
  claim: RequestClass<msg.C_DUP_HALL_ACT_EXCHANGE_ID>;
  granted: ReplyClass<msg.M_DUP_HALL_ACT_EXCHANGE_ID>;
  floor: ReplyClass<msg.M_KAIFU_MINE_DATA>;
  log: ReplyClass<msg.M_KAIFU_MINE_LOG>;
  open: RequestClass<msg.C_KAIFU_MINE_OPEN>;
  opened: ReplyClass<msg.M_KAIFU_MINE_OPEN>;
  use: RequestClass<msg.C_KAIFU_MINE_USE>;
  used: ReplyClass<msg.M_KAIFU_MINE_USE>;
  /** Uncovers a tile of the maze. */
  item: number;
  /** How many fights of each material dungeon it lets the player buy besides. */
  moreFights: number;
}

/**
 * The second entry repeats the first with the constants that end in _2, and the index into
 * HALL_MORE_FIGHTS follows the position, 0 and then 1. The fields of an entry have to come from
 * the same copy, or a request to one activity would be answered with a message of the other.
 */
export const HALL_COPIES: readonly HallCopy[] = [
  {
    gate: msg.FunctionId.FUNOPEN_HALL_ACT,
    end: msg.M_DUP_HALL_ACT_END_TIME,
    askRank: msg.C_DUP_HALL_ACT_RANK,
    ranking: msg.M_DUP_HALL_ACT_RANK,
    tiers: msg.M_DUP_HALL_ACT_EXCHANGE_INFO,
    claim: msg.C_DUP_HALL_ACT_EXCHANGE_ID,
    granted: msg.M_DUP_HALL_ACT_EXCHANGE_ID,
    floor: msg.M_KAIFU_MINE_DATA,
    log: msg.M_KAIFU_MINE_LOG,
    open: msg.C_KAIFU_MINE_OPEN,
    opened: msg.M_KAIFU_MINE_OPEN,
    use: msg.C_KAIFU_MINE_USE,
    used: msg.M_KAIFU_MINE_USE,
    item: msg.MazeConst.MAZE_ITEM_TID,
    moreFights: HALL_MORE_FIGHTS[0],
  },
  {
    gate: msg.FunctionId.FUNOPEN_HALL_ACT_2,
    end: msg.M_DUP_HALL_ACT_END_TIME_2,
    askRank: msg.C_DUP_HALL_ACT_RANK_2,
    ranking: msg.M_DUP_HALL_ACT_RANK_2,
    tiers: msg.M_DUP_HALL_ACT_EXCHANGE_INFO_2,
    claim: msg.C_DUP_HALL_ACT_EXCHANGE_ID_2,
    granted: msg.M_DUP_HALL_ACT_EXCHANGE_ID_2,
    floor: msg.M_KAIFU_MINE_DATA_2,
    log: msg.M_KAIFU_MINE_LOG_2,
    open: msg.C_KAIFU_MINE_OPEN_2,
    opened: msg.M_KAIFU_MINE_OPEN_2,
    use: msg.C_KAIFU_MINE_USE_2,
    used: msg.M_KAIFU_MINE_USE_2,
    item: msg.MazeConst_2.MAZE_ITEM_TID,
    moreFights: HALL_MORE_FIGHTS[1],
  },
];

/** What these have in common with the other ranked activities. */
export const hallRanked: readonly RankedCopy[] = HALL_COPIES.map(
  ({ gate, end, askRank, ranking, tiers, claim, granted }) => ({
    family: 'hall',
    gate,
    end,
    askRank,
    // Only the value is renamed, because these messages call it passTimes: { value: 3, rank: 1 }
    // becomes { rank: 1, passTimes: 3 }.
    ranking: (places) =>
      ranking.of({ rankList: places.map(({ value: passTimes, ...place }) => ({ ...place, passTimes })) }),
    tiers: { info: (totalJoinTime, hadGainList) => tiers.of({ totalJoinTime, hadGainList }), claim, granted },
  }),
);
