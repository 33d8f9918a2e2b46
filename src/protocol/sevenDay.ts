// Module 24: the seven-day targets after the server's opening ("kaifu"), and the war bonus.

import { copyOf, Int8, Int16, question, record, reply, request } from '../core/codec/index';
import {
  C_BREAK_EGG,
  C_LUCKY_EGG_INFO,
  C_LUCKY_EGG_LOG,
  C_REFRESH_EGG_LIST,
  M_BREAK_EGG,
  M_EGG_AWARD_LIST,
  M_LUCKY_EGG_INFO,
  M_LUCKY_EGG_LOG,
  M_REFRESH_EGG_LIST,
} from './dice';
import { PropAwardSocketVo } from './items';

/** `state` is a `SevenTargetState`, whose 0 means claimable. */
export class KaifuSevenDaySocketVo extends record({ id: Int16, count: Number, state: Int16 }) {}

/** A kill task; `num` is the kills needed. */
export class KaifuWarCfgSocketVo extends record({ id: Int8, num: Number, award: [PropAwardSocketVo], title: String }) {}

/** `state` 1: claimed; `num` is the kills made. */
export class KaifuWarStateSocketVo extends record({ id: Int8, state: Int8, num: Number }) {}

export class C_KAIFU_SEVEN_DAY_INFO extends question(24110) {}
/**
 * Tasks bring their own `state`, while gifts have no record here and appear only through
 * `hadBuyGift`, so the two kinds of progress have to be tracked separately.
 */
export class M_KAIFU_SEVEN_DAY_INFO extends reply(24111, {
  kaifuDay: Int16,
  endTime: Number,
  taskList: [KaifuSevenDaySocketVo],
  hadBuyGift: [Int16],
}) {}

/**
 * Carries a single task, so the receiver has to replace the entry with the same `id` and keep the
 * others; treating it as the whole list would lose them.
 */
export class M_KAIFU_TARGET_UPDATE extends reply(24112, { taskInfo: KaifuSevenDaySocketVo }) {}

/**
 * Because 0 is the claimable state, a plain truth test on `state` before sending this would pass
 * over exactly the tasks that can be claimed.
 */
export class C_GAIN_KAIFU_SEVEN_DAY_AWARD extends request(24113, { id: Int16 }) {}
export class M_GAIN_KAIFU_SEVEN_DAY_AWARD extends reply(24114, { id: Int16, awardList: [PropAwardSocketVo] }) {}

export class C_BUY_SEVEN_GIFT extends request(24115, { giftId: Int16 }) {}
export class M_BUY_SEVEN_GIFT extends reply(24116, { giftId: Int16, awardList: [PropAwardSocketVo] }) {}

/**
 * Goal and progress come in separate lists that are joined by `id`: a task with `num` 50 in
 * `kaifuWarCfg` and 20 in `kaifuWarState` lacks 30 kills.
 */
export class M_KAIFU_WAR_DATA extends reply(24133, {
  endTime: Number,
  /** Read from the first message only. */
  kaifuWarCfg: [KaifuWarCfgSocketVo],
  kaifuWarState: [KaifuWarStateSocketVo],
}) {}

export class C_KAIFU_WAR_AWARD extends request(24134, { id: Int8 }) {}
/**
 * No goods are listed, unlike in 24114. To show what was won, take `award` from the
 * `KaifuWarCfgSocketVo` with this `id`.
 */
export class M_KAIFU_WAR_AWARD extends reply(24135, { id: Int8, result: Int8 }) {}

/**
 * Repeats the fields of M_KAIFU_WAR_DATA by hand instead of using `copyOf`, so a field added to
 * one of the three war messages does not reach the others.
 */
export class M_KAIFU_WAR2_DATA extends reply(24231, {
  endTime: Number,
  kaifuWarCfg: [KaifuWarCfgSocketVo],
  kaifuWarState: [KaifuWarStateSocketVo],
}) {}

export class C_KAIFU_WAR2_AWARD extends request(24232, { id: Int8 }) {}
export class M_KAIFU_WAR2_AWARD extends reply(24233, { id: Int8, result: Int8 }) {}

export class M_KAIFU_WAR3_DATA extends reply(24349, {
  endTime: Number,
  kaifuWarCfg: [KaifuWarCfgSocketVo],
  kaifuWarState: [KaifuWarStateSocketVo],
}) {}

export class C_KAIFU_WAR3_AWARD extends request(24350, { id: Int8 }) {}
export class M_KAIFU_WAR3_AWARD extends reply(24351, { id: Int8, result: Int8 }) {}

/**
 * All seven messages of the family are copied with one shift: 24110 to 24116 plus 81 give 24191 to
 * 24197.
 */
export class C_KAIFU_SEVEN_DAY_INFO_2 extends copyOf(C_KAIFU_SEVEN_DAY_INFO, 24191) {}
export class M_KAIFU_SEVEN_DAY_INFO_2 extends copyOf(M_KAIFU_SEVEN_DAY_INFO, 24192) {}
export class M_KAIFU_TARGET_UPDATE_2 extends copyOf(M_KAIFU_TARGET_UPDATE, 24193) {}
export class C_GAIN_KAIFU_SEVEN_DAY_AWARD_2 extends copyOf(C_GAIN_KAIFU_SEVEN_DAY_AWARD, 24194) {}
export class M_GAIN_KAIFU_SEVEN_DAY_AWARD_2 extends copyOf(M_GAIN_KAIFU_SEVEN_DAY_AWARD, 24195) {}
export class C_BUY_SEVEN_GIFT_2 extends copyOf(C_BUY_SEVEN_GIFT, 24196) {}
export class M_BUY_SEVEN_GIFT_2 extends copyOf(M_BUY_SEVEN_GIFT, 24197) {}

/**
 * The shift is 142 here, so the single-task update 24112 becomes 24254. An update belongs to the
 * copy whose number it bears, as its fields do not name one.
 */
export class C_KAIFU_SEVEN_DAY_INFO_3 extends copyOf(C_KAIFU_SEVEN_DAY_INFO, 24252) {}
export class M_KAIFU_SEVEN_DAY_INFO_3 extends copyOf(M_KAIFU_SEVEN_DAY_INFO, 24253) {}
export class M_KAIFU_TARGET_UPDATE_3 extends copyOf(M_KAIFU_TARGET_UPDATE, 24254) {}
export class C_GAIN_KAIFU_SEVEN_DAY_AWARD_3 extends copyOf(C_GAIN_KAIFU_SEVEN_DAY_AWARD, 24255) {}
export class M_GAIN_KAIFU_SEVEN_DAY_AWARD_3 extends copyOf(M_GAIN_KAIFU_SEVEN_DAY_AWARD, 24256) {}
export class C_BUY_SEVEN_GIFT_3 extends copyOf(C_BUY_SEVEN_GIFT, 24257) {}
export class M_BUY_SEVEN_GIFT_3 extends copyOf(M_BUY_SEVEN_GIFT, 24258) {}

export class C_KAIFU_SEVEN_DAY_INFO_4 extends copyOf(C_KAIFU_SEVEN_DAY_INFO, 24324) {}
export class M_KAIFU_SEVEN_DAY_INFO_4 extends copyOf(M_KAIFU_SEVEN_DAY_INFO, 24325) {}
export class M_KAIFU_TARGET_UPDATE_4 extends copyOf(M_KAIFU_TARGET_UPDATE, 24326) {}
export class C_GAIN_KAIFU_SEVEN_DAY_AWARD_4 extends copyOf(C_GAIN_KAIFU_SEVEN_DAY_AWARD, 24327) {}
export class M_GAIN_KAIFU_SEVEN_DAY_AWARD_4 extends copyOf(M_GAIN_KAIFU_SEVEN_DAY_AWARD, 24328) {}
export class C_BUY_SEVEN_GIFT_4 extends copyOf(C_BUY_SEVEN_GIFT, 24329) {}
export class M_BUY_SEVEN_GIFT_4 extends copyOf(M_BUY_SEVEN_GIFT, 24330) {}

/**
 * The originals come from `./dice` and are read while this module loads, so that module must have
 * run first; an import from there back to here could break that order.
 */
export class M_EGG_AWARD_LIST_2 extends copyOf(M_EGG_AWARD_LIST, 24364) {}
export class C_LUCKY_EGG_INFO_2 extends copyOf(C_LUCKY_EGG_INFO, 24365) {}
export class M_LUCKY_EGG_INFO_2 extends copyOf(M_LUCKY_EGG_INFO, 24366) {}
export class C_REFRESH_EGG_LIST_2 extends copyOf(C_REFRESH_EGG_LIST, 24367) {}
export class M_REFRESH_EGG_LIST_2 extends copyOf(M_REFRESH_EGG_LIST, 24368) {}
export class C_BREAK_EGG_2 extends copyOf(C_BREAK_EGG, 24369) {}
export class M_BREAK_EGG_2 extends copyOf(M_BREAK_EGG, 24370) {}

/**
 * The log pair does not continue the run above, which ends at 24370, so its numbers cannot be
 * counted on from there.
 */
export class C_LUCKY_EGG_LOG_2 extends copyOf(C_LUCKY_EGG_LOG, 24375) {}
export class M_LUCKY_EGG_LOG_2 extends copyOf(M_LUCKY_EGG_LOG, 24376) {}

/**
 * The shift is 287 for this copy, from 24110 to 24397 up to 24116 to 24403.
 */
export class C_KAIFU_SEVEN_DAY_INFO_5 extends copyOf(C_KAIFU_SEVEN_DAY_INFO, 24397) {}
export class M_KAIFU_SEVEN_DAY_INFO_5 extends copyOf(M_KAIFU_SEVEN_DAY_INFO, 24398) {}
export class M_KAIFU_TARGET_UPDATE_5 extends copyOf(M_KAIFU_TARGET_UPDATE, 24399) {}
export class C_GAIN_KAIFU_SEVEN_DAY_AWARD_5 extends copyOf(C_GAIN_KAIFU_SEVEN_DAY_AWARD, 24400) {}
export class M_GAIN_KAIFU_SEVEN_DAY_AWARD_5 extends copyOf(M_GAIN_KAIFU_SEVEN_DAY_AWARD, 24401) {}
export class C_BUY_SEVEN_GIFT_5 extends copyOf(C_BUY_SEVEN_GIFT, 24402) {}
export class M_BUY_SEVEN_GIFT_5 extends copyOf(M_BUY_SEVEN_GIFT, 24403) {}
