// Module 19: the martial contest ("wudao"). `gameId` is a player's server, times are server seconds, and a rank of 0
// means unranked.

import { Int8, Int16, Int64, question, record, reply, request } from '../core/codec/index';

export class WudaoRankSocketVo extends record({
  rank: Number,
  playerId: Int64,
  gameId: Number,
  playerName: String,
  playerAvatar: Number,
  playerFrame: Number,
  score: Number,
}) {}

export class WudaoLogSocketVo extends record({
  id: Number,
  time: Number,
  /** 1: the attacker won. */
  attResult: Int8,
  attPlayerId: Int64,
  attGameId: Number,
  attPlayerName: String,
  defPlayerId: Int64,
  defGameId: Number,
  defPlayerName: String,
  attScoreOld: Number,
  /** 0 or negative after a loss. */
  attAddScore: Number,
  defScoreOld: Number,
  defDecScore: Number,
}) {}

export class WudaoGeneralInfoSocketVo extends record({
  generalId: Number,
  tid: Number,
  upgrade: Int16,
  awake: Int16,
  level: Int16,
}) {}

/** No message carries it. */
export class WudaoFightResSocketVo extends record({ attGeneralId: Number, defGeneralId: Number, result: Int8 }) {}

export class C_WUDAO_INFO extends question(19039) {}
export class M_WUDAO_INFO extends reply(19040, {
  /** 0: no contest is running. */
  endTime: Number,
  todayTotalChallenge: Int16,
  todayHadChallenge: Int16,
  nextRefreshTime: Number,
  myScore: Number,
  addChallengeCost: Int16,
  clearRefreshCost: Int16,
  leftBuyChallenge: Int16,
}) {}

export class C_WUDAO_RANK extends question(19041) {}
export class M_WUDAO_RANK extends reply(19042, { myRank: Number, wudaoRankList: [WudaoRankSocketVo] }) {}

export class C_WUDAO_REPORT_INFO extends question(19043) {}
export class M_WUDAO_REPORT_INFO extends reply(19044, { reportList: [WudaoLogSocketVo] }) {}

export class C_WUDAO_ADD_TIMES extends request(19045) {}
export class M_WUDAO_ADD_TIMES extends reply(19046, { result: Int8 }) {}

/** Replays the row `roundId`, from 1, of a logged fight as a battle. */
export class C_WATCH_WUDAO_REPORT extends request(19047, { id: Number, roundId: Int8 }) {}

export class C_WUDAO_CHALLENGE_PRE extends request(19049, { playerId: Int64 }) {}
export class M_WUDAO_CHALLENGE_PRE extends reply(19050, {
  playerId: Int64,
  attGeneralCounselor: Number,
  defGeneralCounselor: Number,
  attRank: Int16,
  defRank: Int16,
  /** The preselection, one id a row; 0 or less leaves the row empty. */
  attGeneralList: [Number],
  defGeneralList: [WudaoGeneralInfoSocketVo],
}) {}

export class C_WUDAO_CHALLENGE_START extends request(19051, {
  playerId: Int64,
  attGeneralCounselor: Number,
  attGeneralList: [Number],
}) {}
export class M_WUDAO_CHALLENGE_START extends reply(19052, {
  /** 1: the player won. */
  result: Int8,
  oldScore: Number,
  newScore: Number,
  addWudaoCoin: Int16,
  /** For each row, the `BattleSide` that won. */
  resultList: [Int8],
  attGeneralList: [WudaoGeneralInfoSocketVo],
  defGeneralList: [WudaoGeneralInfoSocketVo],
}) {}

export class C_WUDAO_LOG_DETAIL extends question(19053, { id: Number }, () => M_WUDAO_LOG_DETAIL) {}
export class M_WUDAO_LOG_DETAIL extends reply(19054, {
  id: Number,
  /** For each row, the `BattleSide` that won. */
  resultList: [Int8],
  attGeneralList: [WudaoGeneralInfoSocketVo],
  defGeneralList: [WudaoGeneralInfoSocketVo],
}) {}

export class C_CLEAR_REFRESH_CD extends request(19055) {}
export class M_CLEAR_REFRESH_CD extends reply(19056, { result: Int8 }) {}

export class C_REFRESH_WUDAO_ENEMY extends request(19057) {}
export class M_REFRESH_WUDAO_ENEMY extends reply(19058, { result: Int8 }) {}

export class C_SEND_WUDAO_ENEMY extends question(19059) {}
export class M_SEND_WUDAO_ENEMY extends reply(19060, { wudaoEnemyList: [WudaoRankSocketVo] }) {}
