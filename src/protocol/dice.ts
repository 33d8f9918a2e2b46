// Module 24: the dice board, the lucky eggs and the dice activity ("CBG").

import { copyOf, Int8, Int16, Int64, question, record, reply, request } from '../core/codec/index';
import { PropAwardSocketVo } from './items';

/** A position entered in a roll, from 1. */
export class DiceBoxSocketVo extends record({ index: Int16, awardList: [PropAwardSocketVo] }) {}

/** A log entry of the dice board, the eggs or the travel wheel. */
export class UpdateDiceLogSocketVo extends record({
  playerId: Int64,
  name: String,
  time: Number,
  awardList: [PropAwardSocketVo],
}) {}

/** `color` is a `GOLD_EGG_TYPE`. */
export class EggAwardSocketVo extends record({ color: Int8, award: [PropAwardSocketVo] }) {}

/** `color` is a `GOLD_EGG_TYPE`. */
export class EggDataSocketVo extends record({
  id: Int16,
  color: Int8,
  isBroken: Int8,
  breakEggItem: Number,
  breakEggItemNum: Int16,
}) {}

/**
 * One row of M_KAIFU_CBG_RANK. `rank` is a Number here, not the Int8 of the country war lists, so
 * places above 127 need no unsigned reading.
 */
export class KaifuCbgRankSocketVo extends record({
  rank: Number,
  playerId: Int64,
  playerName: String,
  score: Number,
}) {}

/**
 * A gift on offer. `id` is what C_KAIFU_CBG_GIFT_GAIN sends to take it. The gift records of the
 * dungeon-general and DNF activities have the same fields but are classes of their own, so a
 * change made here does not reach them.
 */
export class KaifuCbgGiftSocketVo extends record({
  id: Int16,
  name: String,
  lv: Int16,
  price: Int16,
  awards: [PropAwardSocketVo],
  /** A `GiftState`. */
  state: Int8,
}) {}

export class C_DICE_INFO extends question(24048) {}
/**
 * Both logs hold the same kind of entry. M_UPDATE_DICE_LOG and M_UPDATE_PRI_DICE_LOG carry log
 * entries without the rest of the board.
 */
export class M_DICE_INFO extends reply(24049, {
  /** 1: the board waits for its day reset. */
  resetType: Int8,
  freeNum: Int8,
  /** Resets left. */
  resetNum: Int8,
  pos: Int8,
  logList: [UpdateDiceLogSocketVo],
  logListPrivate: [UpdateDiceLogSocketVo],
}) {}

/**
 * Sends no fields, as the client does not pick the outcome: the face and the positions entered,
 * with their awards, come back in M_DICE_ROLL.
 */
export class C_DICE_ROLL extends request(24050) {}
/** `value` is the die's face. */
export class M_DICE_ROLL extends reply(24051, { value: Int8, stepList: [DiceBoxSocketVo] }) {}

/**
 * Has no reply of its own, since the next id, 24053, is already another request. The resets left
 * are in `resetNum` of M_DICE_INFO.
 */
export class C_DICE_RESET extends request(24052) {}

export class C_UPDATE_DICE_LOG extends request(24053) {}
export class M_UPDATE_DICE_LOG extends reply(24054, { logList: [UpdateDiceLogSocketVo] }) {}

export class C_DICE_INDEX extends request(24055, { pos: Int8 }) {}

export class M_UPDATE_PRI_DICE_LOG extends reply(24056, { logList: [UpdateDiceLogSocketVo] }) {}

export class M_EGG_AWARD_LIST extends reply(24158, { eggAward: [EggAwardSocketVo] }) {}

/**
 * The whole state of the eggs, and the one message here that carries an `eggList`.
 */
export class M_LUCKY_EGG_INFO extends reply(24159, {
  blessCurrentNum: Int16,
  blessTargetNum: Int16,
  /** The next free refresh, in server seconds. */
  nextRefeshTime: Number,
  refreshCost: Int16,
  refreshFreeTimes: Int16,
  eggList: [EggDataSocketVo],
  endTime: Number,
}) {}

export class C_REFRESH_EGG_LIST extends request(24160) {}
/**
 * Brings a result code but no eggs; the eggs themselves travel in M_LUCKY_EGG_INFO.
 */
export class M_REFRESH_EGG_LIST extends reply(24161, { result: Int8 }) {}

/**
 * `id` is that of an EggDataSocketVo, not its colour, since several eggs may share a colour.
 */
export class C_BREAK_EGG extends request(24162, { id: Int16 }) {}
export class M_BREAK_EGG extends reply(24163, { id: Int16, awards: [PropAwardSocketVo] }) {}

export class C_LUCKY_EGG_LOG extends question(24168) {}
export class M_LUCKY_EGG_LOG extends reply(24169, { logList: [UpdateDiceLogSocketVo] }) {}

/**
 * The matching M_LUCKY_EGG_INFO has the lower id 24159, so a reply's id cannot be worked out by
 * adding 1 to the question's.
 */
export class C_LUCKY_EGG_INFO extends question(24178) {}

export class M_KAIFU_CBG_END_TIME extends reply(24259, { endTime: Number }) {}

export class C_KAIFU_CBG_RANK extends question(24260) {}
export class M_KAIFU_CBG_RANK extends reply(24261, { rankList: [KaifuCbgRankSocketVo] }) {}

/**
 * `hadGainList` is a plain list of ids, so an exchange is either taken or not. The dungeon-general
 * activity keeps a count for each id instead.
 */
export class M_KAIFU_CBG_EXCHANGE_INFO extends reply(24262, { totalScore: Number, hadGainList: [Int16] }) {}

export class C_KAIFU_CBG_EXCHANGE_ID extends request(24263, { id: Int16 }) {}
/**
 * Has no result code; `id` repeats the one asked for and `awardList` is what was gained.
 */
export class M_KAIFU_CBG_EXCHANGE_ID extends reply(24264, { id: Int16, awardList: [PropAwardSocketVo] }) {}

export class M_KAIFU_CBG_GIFT_INFO extends reply(24265, { infoList: [KaifuCbgGiftSocketVo] }) {}

export class C_KAIFU_CBG_GIFT_GAIN extends request(24266, { id: Int16 }) {}
export class M_KAIFU_CBG_GIFT_GAIN extends reply(24267, { id: Int16, awardList: [PropAwardSocketVo] }) {}

/**
 * Second set of the nine CBG messages. Each copy names its base class and gives only a new id, so
 * a field changed in the base changes in the copies too. The bases must stay above this point:
 * `extends` is evaluated as the module loads, and a class used before its declaration throws. Ids
 * keep the base order, shifted by 234: 24259 becomes 24493 and 24267 becomes 24501.
 */
export class M_KAIFU_CBG_END_TIME_2 extends copyOf(M_KAIFU_CBG_END_TIME, 24493) {}
export class C_KAIFU_CBG_RANK_2 extends copyOf(C_KAIFU_CBG_RANK, 24494) {}
export class M_KAIFU_CBG_RANK_2 extends copyOf(M_KAIFU_CBG_RANK, 24495) {}
export class M_KAIFU_CBG_EXCHANGE_INFO_2 extends copyOf(M_KAIFU_CBG_EXCHANGE_INFO, 24496) {}
export class C_KAIFU_CBG_EXCHANGE_ID_2 extends copyOf(C_KAIFU_CBG_EXCHANGE_ID, 24497) {}
export class M_KAIFU_CBG_EXCHANGE_ID_2 extends copyOf(M_KAIFU_CBG_EXCHANGE_ID, 24498) {}
export class M_KAIFU_CBG_GIFT_INFO_2 extends copyOf(M_KAIFU_CBG_GIFT_INFO, 24499) {}
export class C_KAIFU_CBG_GIFT_GAIN_2 extends copyOf(C_KAIFU_CBG_GIFT_GAIN, 24500) {}
export class M_KAIFU_CBG_GIFT_GAIN_2 extends copyOf(M_KAIFU_CBG_GIFT_GAIN, 24501) {}

/**
 * Third set, shifted by 289 from the base ids: 24259 becomes 24548 and 24267 becomes 24556.
 */
export class M_KAIFU_CBG_END_TIME_3 extends copyOf(M_KAIFU_CBG_END_TIME, 24548) {}
export class C_KAIFU_CBG_RANK_3 extends copyOf(C_KAIFU_CBG_RANK, 24549) {}
export class M_KAIFU_CBG_RANK_3 extends copyOf(M_KAIFU_CBG_RANK, 24550) {}
export class M_KAIFU_CBG_EXCHANGE_INFO_3 extends copyOf(M_KAIFU_CBG_EXCHANGE_INFO, 24551) {}
export class C_KAIFU_CBG_EXCHANGE_ID_3 extends copyOf(C_KAIFU_CBG_EXCHANGE_ID, 24552) {}
export class M_KAIFU_CBG_EXCHANGE_ID_3 extends copyOf(M_KAIFU_CBG_EXCHANGE_ID, 24553) {}
export class M_KAIFU_CBG_GIFT_INFO_3 extends copyOf(M_KAIFU_CBG_GIFT_INFO, 24554) {}
export class C_KAIFU_CBG_GIFT_GAIN_3 extends copyOf(C_KAIFU_CBG_GIFT_GAIN, 24555) {}
export class M_KAIFU_CBG_GIFT_GAIN_3 extends copyOf(M_KAIFU_CBG_GIFT_GAIN, 24556) {}

/**
 * Fourth set, shifted by 345: 24259 becomes 24604 and 24267 becomes 24612.
 */
export class M_KAIFU_CBG_END_TIME_4 extends copyOf(M_KAIFU_CBG_END_TIME, 24604) {}
export class C_KAIFU_CBG_RANK_4 extends copyOf(C_KAIFU_CBG_RANK, 24605) {}
export class M_KAIFU_CBG_RANK_4 extends copyOf(M_KAIFU_CBG_RANK, 24606) {}
export class M_KAIFU_CBG_EXCHANGE_INFO_4 extends copyOf(M_KAIFU_CBG_EXCHANGE_INFO, 24607) {}
export class C_KAIFU_CBG_EXCHANGE_ID_4 extends copyOf(C_KAIFU_CBG_EXCHANGE_ID, 24608) {}
export class M_KAIFU_CBG_EXCHANGE_ID_4 extends copyOf(M_KAIFU_CBG_EXCHANGE_ID, 24609) {}
export class M_KAIFU_CBG_GIFT_INFO_4 extends copyOf(M_KAIFU_CBG_GIFT_INFO, 24610) {}
export class C_KAIFU_CBG_GIFT_GAIN_4 extends copyOf(C_KAIFU_CBG_GIFT_GAIN, 24611) {}
export class M_KAIFU_CBG_GIFT_GAIN_4 extends copyOf(M_KAIFU_CBG_GIFT_GAIN, 24612) {}
