// Module 24: the famous-general draw. `generalId` is the id of a card, not of a general.

import { copyOf, Int8, Int16, Int64, question, record, reply, request } from '../core/codec/index';
import { PropAwardSocketVo } from './items';

/**
 * Must stay above `FamousGeneralInfoSocketVo`: the field table there is evaluated when the module
 * loads, and a class read before its declaration throws. `isGet` alone does not tell a claimable
 * box from one that is not yet due; that follows from the card's `hasDrawCount`. With `targetNum`
 * 10 and `hasDrawCount` 7, three draws are missing.
 */
export class FamousBoxAwardSocketVo extends record({
  id: Number,
  /** The draws needed on the card. */
  targetNum: Number,
  /** 1: claimed. */
  isGet: Int8,
  awardList: [PropAwardSocketVo],
}) {}

/** One card. */
export class FamousGeneralInfoSocketVo extends record({
  id: Number,
  generalTid: Number,
  pieceTid: Number,
  pieceCount: Number,
  pieceTargetCount: Number,
  boxAwardList: [FamousBoxAwardSocketVo],
  consumeTid: Number,
  /** For one draw. */
  consumeCount: Number,
  hasDrawCount: Int16,
}) {}

/**
 * One entry of either log, so both replies below need it declared first. It names the player and
 * the pieces but no card, so an entry cannot be traced to a card by id.
 */
export class FamousGeneralLogSocketVo extends record({
  logId: Number,
  playerId: Int64,
  playerName: String,
  time: Number,
  piecesId: Number,
  piecesNum: Number,
}) {}

/** `remainCount` is the draws that the player has left. */
export class M_FAMOUS_GENERAL_PANEL extends reply(24095, {
  refreshTime: Number,
  remainCount: Int16,
  itemList: [FamousGeneralInfoSocketVo],
}) {}

/** Buys draw items for gold. */
export class C_FAMOUS_BUY_COUNT extends request(24096, { count: Number }) {}

/** `isAutoBuy` 1 pays for missing draw items in gold. Unlike the copies it has no `count`. */
export class C_FAMOUS_DRAW extends request(24097, { generalId: Number, isAutoBuy: Int8 }) {}

/**
 * Brings the drawn card's new `hasDrawCount` and `pieceCount` and the player's new `remainCount`,
 * under the names that the panel uses. The boxes are not repeated: whether a draw has made one due
 * must be worked out from the panel's `targetNum` values.
 */
export class M_FAMOUS_AWARD extends reply(24098, {
  generalId: Number,
  awardList: [PropAwardSocketVo],
  hasDrawCount: Int16,
  pieceCount: Number,
  remainCount: Int16,
}) {}

/** Claims a box, in spite of its name; `M_RES_FAMOUS_AWARD` answers. */
export class C_REQ_FAMOUS_DRAW extends request(24099, { generalId: Number, boxId: Number }) {}

/**
 * `generalId` is the card and `id` the box, which the request calls `boxId`. No `isGet` and no
 * counts come along, so a panel that is kept on screen has to mark the box as claimed by itself.
 */
export class M_RES_FAMOUS_AWARD extends reply(24100, {
  generalId: Number,
  id: Number,
  awardList: [PropAwardSocketVo],
}) {}

/** `logType` is a `FamousPubLogType`. */
export class C_REQ_FAMOUS_LOG extends question(24101, { logType: Int8 }) {}

/**
 * Has the same shape as the private log and no field that says which list it is; only the message
 * number tells the two apart.
 */
export class M_FAMOUS_FULL_LOG extends reply(24102, { logList: [FamousGeneralLogSocketVo] }) {}

/**
 * The entries still carry `playerId` and `playerName`, since the entry type is shared with the
 * full log.
 */
export class M_FAMOUS_PRIVATE_LOG extends reply(24103, { logList: [FamousGeneralLogSocketVo] }) {}

/** The copies bring their own end time. */
export class M_FAMOUS_GENERAL_PANEL_2 extends reply(24207, {
  endTime: Number,
  refreshTime: Number,
  remainCount: Int16,
  itemList: [FamousGeneralInfoSocketVo],
}) {}
/**
 * Takes its fields from the first activity, so a field changed there changes in all the copies
 * too. The nine numbers of this copy keep the order of the first at a distance of 112: 24096
 * becomes 24208.
 */
export class C_FAMOUS_BUY_COUNT_2 extends copyOf(C_FAMOUS_BUY_COUNT, 24208) {}
/**
 * Written out because of `count`, which the first activity's draw lacks. The draws of copies 3 to
 * 8 are built on this class, so a change here reaches them but not `C_FAMOUS_DRAW`.
 */
export class C_FAMOUS_DRAW_2 extends request(24209, { generalId: Number, count: Number, isAutoBuy: Int8 }) {}
export class M_FAMOUS_AWARD_2 extends copyOf(M_FAMOUS_AWARD, 24210) {}
/**
 * The claim pairs with `M_RES_FAMOUS_AWARD_2`; `M_FAMOUS_AWARD_2` belongs to the draw.
 */
export class C_REQ_FAMOUS_DRAW_2 extends copyOf(C_REQ_FAMOUS_DRAW, 24211) {}
export class M_RES_FAMOUS_AWARD_2 extends copyOf(M_RES_FAMOUS_AWARD, 24212) {}
export class C_REQ_FAMOUS_LOG_2 extends copyOf(C_REQ_FAMOUS_LOG, 24213) {}
export class M_FAMOUS_FULL_LOG_2 extends copyOf(M_FAMOUS_FULL_LOG, 24214) {}
export class M_FAMOUS_PRIVATE_LOG_2 extends copyOf(M_FAMOUS_PRIVATE_LOG, 24215) {}

/**
 * Built on copy 2, not on the first panel, which would lose `endTime`. Copy 2 must therefore stay
 * above this line.
 */
export class M_FAMOUS_GENERAL_PANEL_3 extends copyOf(M_FAMOUS_GENERAL_PANEL_2, 24306) {}
export class C_FAMOUS_BUY_COUNT_3 extends copyOf(C_FAMOUS_BUY_COUNT, 24307) {}
/**
 * The base is copy 2 again: with `C_FAMOUS_DRAW` the request would have no `count`.
 */
export class C_FAMOUS_DRAW_3 extends copyOf(C_FAMOUS_DRAW_2, 24308) {}
export class M_FAMOUS_AWARD_3 extends copyOf(M_FAMOUS_AWARD, 24309) {}
export class C_REQ_FAMOUS_DRAW_3 extends copyOf(C_REQ_FAMOUS_DRAW, 24310) {}
export class M_RES_FAMOUS_AWARD_3 extends copyOf(M_RES_FAMOUS_AWARD, 24311) {}
export class C_REQ_FAMOUS_LOG_3 extends copyOf(C_REQ_FAMOUS_LOG, 24312) {}
export class M_FAMOUS_FULL_LOG_3 extends copyOf(M_FAMOUS_FULL_LOG, 24313) {}
export class M_FAMOUS_PRIVATE_LOG_3 extends copyOf(M_FAMOUS_PRIVATE_LOG, 24314) {}

/**
 * The distance between copies is not constant: the panels of copies 2, 3 and 4 are 24207, 24306
 * and 24419, steps of 99 and 113. A number can't be computed from the copy's index.
 */
export class M_FAMOUS_GENERAL_PANEL_4 extends copyOf(M_FAMOUS_GENERAL_PANEL_2, 24419) {}
export class C_FAMOUS_BUY_COUNT_4 extends copyOf(C_FAMOUS_BUY_COUNT, 24420) {}
export class C_FAMOUS_DRAW_4 extends copyOf(C_FAMOUS_DRAW_2, 24421) {}
export class M_FAMOUS_AWARD_4 extends copyOf(M_FAMOUS_AWARD, 24422) {}
export class C_REQ_FAMOUS_DRAW_4 extends copyOf(C_REQ_FAMOUS_DRAW, 24423) {}
export class M_RES_FAMOUS_AWARD_4 extends copyOf(M_RES_FAMOUS_AWARD, 24424) {}
export class C_REQ_FAMOUS_LOG_4 extends copyOf(C_REQ_FAMOUS_LOG, 24425) {}
export class M_FAMOUS_FULL_LOG_4 extends copyOf(M_FAMOUS_FULL_LOG, 24426) {}
export class M_FAMOUS_PRIVATE_LOG_4 extends copyOf(M_FAMOUS_PRIVATE_LOG, 24427) {}

export class M_FAMOUS_GENERAL_PANEL_5 extends copyOf(M_FAMOUS_GENERAL_PANEL_2, 24466) {}
export class C_FAMOUS_BUY_COUNT_5 extends copyOf(C_FAMOUS_BUY_COUNT, 24467) {}
export class C_FAMOUS_DRAW_5 extends copyOf(C_FAMOUS_DRAW_2, 24468) {}
export class M_FAMOUS_AWARD_5 extends copyOf(M_FAMOUS_AWARD, 24469) {}
export class C_REQ_FAMOUS_DRAW_5 extends copyOf(C_REQ_FAMOUS_DRAW, 24470) {}
export class M_RES_FAMOUS_AWARD_5 extends copyOf(M_RES_FAMOUS_AWARD, 24471) {}
export class C_REQ_FAMOUS_LOG_5 extends copyOf(C_REQ_FAMOUS_LOG, 24472) {}
export class M_FAMOUS_FULL_LOG_5 extends copyOf(M_FAMOUS_FULL_LOG, 24473) {}
export class M_FAMOUS_PRIVATE_LOG_5 extends copyOf(M_FAMOUS_PRIVATE_LOG, 24474) {}

export class M_FAMOUS_GENERAL_PANEL_6 extends copyOf(M_FAMOUS_GENERAL_PANEL_2, 24539) {}
export class C_FAMOUS_BUY_COUNT_6 extends copyOf(C_FAMOUS_BUY_COUNT, 24540) {}
export class C_FAMOUS_DRAW_6 extends copyOf(C_FAMOUS_DRAW_2, 24541) {}
export class M_FAMOUS_AWARD_6 extends copyOf(M_FAMOUS_AWARD, 24542) {}
export class C_REQ_FAMOUS_DRAW_6 extends copyOf(C_REQ_FAMOUS_DRAW, 24543) {}
export class M_RES_FAMOUS_AWARD_6 extends copyOf(M_RES_FAMOUS_AWARD, 24544) {}
export class C_REQ_FAMOUS_LOG_6 extends copyOf(C_REQ_FAMOUS_LOG, 24545) {}
export class M_FAMOUS_FULL_LOG_6 extends copyOf(M_FAMOUS_FULL_LOG, 24546) {}
export class M_FAMOUS_PRIVATE_LOG_6 extends copyOf(M_FAMOUS_PRIVATE_LOG, 24547) {}

export class M_FAMOUS_GENERAL_PANEL_7 extends copyOf(M_FAMOUS_GENERAL_PANEL_2, 24595) {}
export class C_FAMOUS_BUY_COUNT_7 extends copyOf(C_FAMOUS_BUY_COUNT, 24596) {}
export class C_FAMOUS_DRAW_7 extends copyOf(C_FAMOUS_DRAW_2, 24597) {}
export class M_FAMOUS_AWARD_7 extends copyOf(M_FAMOUS_AWARD, 24598) {}
export class C_REQ_FAMOUS_DRAW_7 extends copyOf(C_REQ_FAMOUS_DRAW, 24599) {}
export class M_RES_FAMOUS_AWARD_7 extends copyOf(M_RES_FAMOUS_AWARD, 24600) {}
export class C_REQ_FAMOUS_LOG_7 extends copyOf(C_REQ_FAMOUS_LOG, 24601) {}
export class M_FAMOUS_FULL_LOG_7 extends copyOf(M_FAMOUS_FULL_LOG, 24602) {}
export class M_FAMOUS_PRIVATE_LOG_7 extends copyOf(M_FAMOUS_PRIVATE_LOG, 24603) {}

/**
 * Within each copy the numbers run on without a gap, from the panel to the private log, here 24651
 * to 24659. A further copy needs nine numbers, with the panel and the draw based on copy 2 and the
 * other seven on the first activity.
 */
export class M_FAMOUS_GENERAL_PANEL_8 extends copyOf(M_FAMOUS_GENERAL_PANEL_2, 24651) {}
export class C_FAMOUS_BUY_COUNT_8 extends copyOf(C_FAMOUS_BUY_COUNT, 24652) {}
export class C_FAMOUS_DRAW_8 extends copyOf(C_FAMOUS_DRAW_2, 24653) {}
export class M_FAMOUS_AWARD_8 extends copyOf(M_FAMOUS_AWARD, 24654) {}
export class C_REQ_FAMOUS_DRAW_8 extends copyOf(C_REQ_FAMOUS_DRAW, 24655) {}
export class M_RES_FAMOUS_AWARD_8 extends copyOf(M_RES_FAMOUS_AWARD, 24656) {}
export class C_REQ_FAMOUS_LOG_8 extends copyOf(C_REQ_FAMOUS_LOG, 24657) {}
export class M_FAMOUS_FULL_LOG_8 extends copyOf(M_FAMOUS_FULL_LOG, 24658) {}
export class M_FAMOUS_PRIVATE_LOG_8 extends copyOf(M_FAMOUS_PRIVATE_LOG, 24659) {}
