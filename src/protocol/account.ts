// Module 11: the socket login, the choice of a role and entering the world.

import { Int8, Int64, record, reply, request } from '../core/codec/index';

export class AccountPlayerSocketVo extends record({ playerId: Int64, name: String, job: Int8, level: Number }) {}

export class C_ACCOUNT_LOGIN extends request(11000, {
  /** The time that came with the login token. */
  time: Number,
  accId: Int64,
  accName: String,
  platform: String,
  /** The login token. */
  sign: String,
  /** From the last `M_ACCOUNT_SELECT_PLAYER`; empty on the first login of the run. */
  session: String,
}) {}
/** Answers either login; a `result` that `AccountLoginResult` does not name is a failure. */
export class M_ACCOUNT_LOGIN extends reply(11001, { result: Int8 }) {}

/** Goes out as its number alone, so `type` is never set. */
export class C_GUEST_LOGIN extends request(11002, { type: Int8 }) {}

export class C_ACCOUNT_PLAYER_LIST extends request(11003) {}
export class M_ACCOUNT_PLAYER_LIST extends reply(11004, { playerList: [AccountPlayerSocketVo] }) {}

export class C_ACCOUNT_SELECT_PLAYER extends request(11005, { playerId: Int64 }) {}

/** Until the player data is complete, no request with a higher number goes out. */
export class C_ENTER_WORLD extends request(11006) {}

/** `session` is kept for later logins, whatever `result` holds. */
export class M_ACCOUNT_SELECT_PLAYER extends reply(11007, { result: Int8, session: String }) {}

/** The play-time limit: `step` 1 is a notice, any other value the forced logout. */
export class M_FCM_LOGOUT extends reply(11008, { step: Int8 }) {}
