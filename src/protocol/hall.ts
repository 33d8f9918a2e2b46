// Module 24: the hall activity with its maze ("mine"), the ashram ("tower") and the expedition activity.

import { copyOf, Int8, Int16, Int64, question, record, reply, request } from '../core/codec/index';
import { PropAwardSocketVo } from './items';

/** A tile: its `MazeTileType` and `MazeTileState`. */
export class KaifuMineCellSocketVo extends record({ pos: Int8, type: Int8, state: Int8 }) {}

/**
 * Used for the awards that come with a floor; the reply to entering a tile uses
 * `PropAwardSocketVo` instead, so code that shows both handles two types.
 */
export class KaifuMineAwardSocketVo extends record({ tid: Number, itemNum: Number }) {}

export class KaifuMineLogSocketVo extends record({
  time: Number,
  playerName: String,
  itemTid: Number,
  itemNum: Number,
}) {}

/**
 * The three rank records share `rank`, `playerId` and `playerName` and differ in the last field,
 * the value ranked by: `passTimes` here, `trainTime` for the tower, `score` for the expedition.
 */
export class DupHallActRankSocketVo extends record({
  rank: Number,
  playerId: Int64,
  playerName: String,
  passTimes: Number,
}) {}

export class KaifuTowerRankSocketVo extends record({
  rank: Number,
  playerId: Int64,
  playerName: String,
  trainTime: Number,
}) {}

export class KaifuExpeditionRankSocketVo extends record({
  rank: Number,
  playerId: Int64,
  playerName: String,
  score: Number,
}) {}

/**
 * `id` is what `C_KAIFU_EXPEDITION_GIFT_GAIN` sends back to claim the gift.
 */
export class KaifuExpeditionGiftSocketVo extends record({
  id: Int16,
  name: String,
  lv: Int16,
  price: Int16,
  awards: [PropAwardSocketVo],
  /** A `GiftState`. */
  state: Int8,
}) {}

/**
 * The one maze reply that carries `floor` and the tile states; the replies to opening and using a
 * tile name a single `pos` on the floor last received here.
 */
export class M_KAIFU_MINE_DATA extends reply(24152, {
  floor: Int8,
  cell: [KaifuMineCellSocketVo],
  awardList: [KaifuMineAwardSocketVo],
}) {}

export class M_KAIFU_MINE_LOG extends reply(24153, { log: [KaifuMineLogSocketVo] }) {}

/** Uncovers a tile. */
export class C_KAIFU_MINE_OPEN extends request(24154, { pos: Int8 }) {}
/**
 * Brings the tile's `type` but no `state`, so the receiver has to work out the new state itself or
 * take it from the next `M_KAIFU_MINE_DATA`.
 */
export class M_KAIFU_MINE_OPEN extends reply(24155, { pos: Int8, type: Int8 }) {}

/** Enters an uncovered box or the door. */
export class C_KAIFU_MINE_USE extends request(24156, { pos: Int8 }) {}
/**
 * Says nothing of a new floor: after the door, the floor and its tiles can only come from
 * `M_KAIFU_MINE_DATA`.
 */
export class M_KAIFU_MINE_USE extends reply(24157, { pos: Int8, awardList: [PropAwardSocketVo] }) {}

/** `totalJoinTime` counts dungeon runs; it is no time. */
export class M_DUP_HALL_ACT_EXCHANGE_INFO extends reply(24164, { totalJoinTime: Number, hadGainList: [Int16] }) {}

export class C_DUP_HALL_ACT_EXCHANGE_ID extends request(24165, { id: Int16 }) {}
/**
 * Echoes the `id` of the request, so the receiver can mark that entry as claimed without the whole
 * `hadGainList` being sent again.
 */
export class M_DUP_HALL_ACT_EXCHANGE_ID extends reply(24166, { id: Int16, awardList: [PropAwardSocketVo] }) {}

export class M_DUP_HALL_ACT_END_TIME extends reply(24167, { endTime: Number }) {}

export class C_DUP_HALL_ACT_RANK extends question(24170) {}
export class M_DUP_HALL_ACT_RANK extends reply(24171, { rankList: [DupHallActRankSocketVo] }) {}

/** `totalTrainTime` is in seconds. */
export class M_KAIFU_TOWER_EXCHANGE_INFO extends reply(24182, { totalTrainTime: Number, hadGainList: [Int16] }) {}

export class C_KAIFU_TOWER_EXCHANGE_ID extends request(24183, { id: Int16 }) {}
export class M_KAIFU_TOWER_EXCHANGE_ID extends reply(24184, { id: Int16, awardList: [PropAwardSocketVo] }) {}

export class M_KAIFU_TOWER_END_TIME extends reply(24185, { endTime: Number }) {}

export class C_KAIFU_TOWER_RANK extends question(24186) {}
export class M_KAIFU_TOWER_RANK extends reply(24187, { rankList: [KaifuTowerRankSocketVo] }) {}

export class C_KAIFU_EXPEDITION_RANK extends question(24198) {}
export class M_KAIFU_EXPEDITION_RANK extends reply(24199, { rankList: [KaifuExpeditionRankSocketVo] }) {}

export class M_KAIFU_EXPEDITION_END_TIME extends reply(24200, { endTime: Number }) {}

export class M_KAIFU_EXPEDITION_GIFT_INFO extends reply(24216, { infoList: [KaifuExpeditionGiftSocketVo] }) {}

export class C_KAIFU_EXPEDITION_GIFT_GAIN extends request(24217, { id: Int16 }) {}
export class M_KAIFU_EXPEDITION_GIFT_GAIN extends reply(24218, { id: Int16, awardList: [PropAwardSocketVo] }) {}

/**
 * Second set of the tower messages. Each copy gives only a source class and an id of its own, so
 * the fields are written once, above. The ids keep the order of the originals, shifted by 133:
 * 24182 becomes 24315 and 24187 becomes 24320. The copies must stay below their sources, because a
 * class cannot be read before its declaration has run.
 */
export class M_KAIFU_TOWER_EXCHANGE_INFO_2 extends copyOf(M_KAIFU_TOWER_EXCHANGE_INFO, 24315) {}
export class C_KAIFU_TOWER_EXCHANGE_ID_2 extends copyOf(C_KAIFU_TOWER_EXCHANGE_ID, 24316) {}
export class M_KAIFU_TOWER_EXCHANGE_ID_2 extends copyOf(M_KAIFU_TOWER_EXCHANGE_ID, 24317) {}
export class M_KAIFU_TOWER_END_TIME_2 extends copyOf(M_KAIFU_TOWER_END_TIME, 24318) {}
export class C_KAIFU_TOWER_RANK_2 extends copyOf(C_KAIFU_TOWER_RANK, 24319) {}
export class M_KAIFU_TOWER_RANK_2 extends copyOf(M_KAIFU_TOWER_RANK, 24320) {}

/**
 * Second set of the maze messages, shifted by 206: 24152 becomes 24358 and 24157 becomes 24363.
 */
export class M_KAIFU_MINE_DATA_2 extends copyOf(M_KAIFU_MINE_DATA, 24358) {}
export class M_KAIFU_MINE_LOG_2 extends copyOf(M_KAIFU_MINE_LOG, 24359) {}
export class C_KAIFU_MINE_OPEN_2 extends copyOf(C_KAIFU_MINE_OPEN, 24360) {}
export class M_KAIFU_MINE_OPEN_2 extends copyOf(M_KAIFU_MINE_OPEN, 24361) {}
export class C_KAIFU_MINE_USE_2 extends copyOf(C_KAIFU_MINE_USE, 24362) {}
export class M_KAIFU_MINE_USE_2 extends copyOf(M_KAIFU_MINE_USE, 24363) {}

/**
 * Second set of the hall messages, shifted by 207: 24164 becomes 24371.
 */
export class M_DUP_HALL_ACT_EXCHANGE_INFO_2 extends copyOf(M_DUP_HALL_ACT_EXCHANGE_INFO, 24371) {}
export class C_DUP_HALL_ACT_EXCHANGE_ID_2 extends copyOf(C_DUP_HALL_ACT_EXCHANGE_ID, 24372) {}
export class M_DUP_HALL_ACT_EXCHANGE_ID_2 extends copyOf(M_DUP_HALL_ACT_EXCHANGE_ID, 24373) {}
export class M_DUP_HALL_ACT_END_TIME_2 extends copyOf(M_DUP_HALL_ACT_END_TIME, 24374) {}

/**
 * The shift of 207 holds here too, 24170 to 24377, so the step of three from the end-time id is
 * the same as in the first set.
 */
export class C_DUP_HALL_ACT_RANK_2 extends copyOf(C_DUP_HALL_ACT_RANK, 24377) {}
export class M_DUP_HALL_ACT_RANK_2 extends copyOf(M_DUP_HALL_ACT_RANK, 24378) {}

/**
 * Third set, which only the tower has. It is copied from the first set, not the second, with a
 * shift of 206: 24182 becomes 24388.
 */
export class M_KAIFU_TOWER_EXCHANGE_INFO_3 extends copyOf(M_KAIFU_TOWER_EXCHANGE_INFO, 24388) {}
export class C_KAIFU_TOWER_EXCHANGE_ID_3 extends copyOf(C_KAIFU_TOWER_EXCHANGE_ID, 24389) {}
export class M_KAIFU_TOWER_EXCHANGE_ID_3 extends copyOf(M_KAIFU_TOWER_EXCHANGE_ID, 24390) {}
export class M_KAIFU_TOWER_END_TIME_3 extends copyOf(M_KAIFU_TOWER_END_TIME, 24391) {}
export class C_KAIFU_TOWER_RANK_3 extends copyOf(C_KAIFU_TOWER_RANK, 24392) {}
export class M_KAIFU_TOWER_RANK_3 extends copyOf(M_KAIFU_TOWER_RANK, 24393) {}
