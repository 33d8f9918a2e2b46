// Module 15: friends and the black list.

import { Int8, Int16, Int64, question, record, reply, request } from '../core/codec/index';

/**
 * One record serves the friend list, applicants, search, recommendations and the black list, so a
 * changed field changes six replies at once.
 */
export class FriendInfoSocketVo extends record({
  id: Int64,
  name: String,
  profession: String,
  lvl: Int16,
  vipLvl: Int16,
  headId: Number,
  frameId: Number,
  titleId: Number,
  /** 1: online. */
  onlineState: Int16,
  /** When the player went offline, in server seconds. */
  time: Number,
}) {}

/** `result` 1 accepts, 0 refuses. */
export class FriendApplyReplySocketVo extends record({ friendId: Int64, result: Int16 }) {}

export class C_FRIEND_LIST extends question(15000) {}
/** Merged by id: it removes nobody. */
export class M_FRIEND_LIST extends reply(15001, { friendList: [FriendInfoSocketVo] }) {}

export class C_FRIEND_APPLY_LIST extends question(15002) {}
export class M_FRIEND_APPLY_LIST extends reply(15003, { friendApplyList: [FriendInfoSocketVo] }) {}

export class C_FRIEND_ADD extends request(15004, { id: Int64 }) {}
export class M_FRIEND_ADD extends reply(15005, { friendAddResult: Int8 }) {}

/** Somebody has applied. */
export class M_FRIEND_APPLY_REQ extends reply(15006, { friendApplyInfo: FriendInfoSocketVo }) {}

/**
 * One request can mix answers: `result` 1 for one applicant and 0 for the next.
 */
export class C_FRIEND_APPLY_REPLY extends request(15007, { applyReplyList: [FriendApplyReplySocketVo] }) {}

export class C_FRIEND_DEL extends request(15008, { friendId: Int64 }) {}

/**
 * Names the friend to drop; a shorter `M_FRIEND_LIST` cannot do it, since that list is only
 * merged.
 */
export class M_FRIEND_DEL_BACK extends reply(15009, { id: Int64 }) {}

/**
 * The reply class is passed as a function because it is declared on the next line; naming it
 * directly would throw a ReferenceError while the module loads.
 */
export class C_FRIEND_QUERY extends question(15010, { name: String }, () => M_FRIEND_QUERY) {}
/**
 * `friendQueryInfo` is one record, not a list, so an empty list cannot signal a miss; check
 * `friendQueryResult` before reading it.
 */
export class M_FRIEND_QUERY extends reply(15011, { friendQueryResult: Int8, friendQueryInfo: FriendInfoSocketVo }) {}

export class C_FRIEND_RECOMMEND extends question(15012) {}
export class M_FRIEND_RECOMMEND extends reply(15013, { friendRecommend: [FriendInfoSocketVo] }) {}

export class C_FRIEND_RECOM_REFRESH extends request(15014) {}

export class C_BLACK_LIST extends question(15015) {}
export class M_BLACK_LIST extends reply(15016, { blackList: [FriendInfoSocketVo] }) {}

export class C_BLACK_DEL extends request(15017, { blackId: Int64 }) {}

export class C_BLACK_ADD extends request(15018, { playerId: Int64 }) {}
