// Module 19: the world boss, the arena and the honour shop. Times are server seconds; a rank of 0 means unranked.

import { Int8, Int16, Int64, question, record, reply, request } from '../core/codec/index';
import { PropAwardSocketVo } from './items';
import { BuildDefGeneralSocketVo } from './sandTable';

export class BossHurtInfoSocketVo extends record({
  id: Int64,
  playerName: String,
  attHurt: Number,
  serverId: Number,
}) {}

export class BossChangeDataSocketVo extends record({
  /** The key of the world boss table. */
  tid: Number,
  isAlive: Int8,
  bossHp: Number,
  playerHurtList: [BossHurtInfoSocketVo],
}) {}

export class GeneralAttHurtSocketVo extends record({ genenralId: Number, attHurt: Number }) {}

export class ArenaEnemySocketVo extends record({
  playerId: Int64,
  playerName: String,
  playerAvatar: Number,
  playerFrame: Number,
  rank: Int16,
  /** The defence team. */
  generalId: [BuildDefGeneralSocketVo],
}) {}

export class ReportInfoSocketVo extends record({
  playerId: Int64,
  playerName: String,
  /** 1: the player challenged, else he was challenged. */
  type: Int8,
  /** 1: the player won. */
  result: Int8,
  battleId: Int64,
  beforeRank: Number,
  endRank: Number,
  time: Number,
}) {}

export class ArenaRankSocketVo extends record({
  rank: Number,
  playerId: Int64,
  playerName: String,
  fight: Number,
  award: [PropAwardSocketVo],
}) {}

/** One good of the honour, dream or contest shop; each can be bought once. */
export class ArenaShopItemSocketVo extends record({
  id: Int8,
  /** Honour shop: the worst best rank that may buy. The others: the lowest score. 0: no condition. */
  rankLimit: Number,
  itemTid: Number,
  itemNum: Number,
  payType: Int8,
  price: Number,
}) {}

/** The team against the world boss. */
export class C_SELECT_GENERAL extends request(19000, { generalId: [Number] }) {}
export class M_SELECT_GENERAL extends reply(19001, { generalId: [Number] }) {}

export class C_PLAYER_ENTER_WORLD_BOSS extends request(19002) {}

export class C_PLAYER_LEAVE_WORLD_BOSS extends request(19003) {}

export class M_BOSS_HURT_RANK_LIST extends reply(19004, { myHurt: Number, rankList: [BossHurtInfoSocketVo] }) {}

export class C_CHALLENGE_WORLD_BOSS extends request(19005) {}
export class M_CHALLENGE_WORLD_BOSS extends reply(19006, {
  totalAttHurt: Number,
  generalAttHurt: [GeneralAttHurtSocketVo],
  challengeAward: [PropAwardSocketVo],
}) {}

export class M_BOSS_CHANGE_DATA extends reply(19007, { bossInfo: [BossChangeDataSocketVo] }) {}

export class C_BOSS_PANEL_INFO extends question(19008) {}
export class M_BOSS_PANEL_INFO extends reply(19009, {
  /** 1: a boss is up. */
  isOpen: Int8,
  endTime: Number,
  /** 0: the activity is closed. */
  actOpenTime: Number,
  /** The key of the world boss table. */
  tid: Number,
  generalId: [Number],
  counsellorGeneralId: Number,
  /** 0: now. */
  nextChallengeTime: Number,
  /** How often the cool-down may still be ended for `buyGold`. */
  leftCostChallenge: Int16,
  buyGold: Int16,
  /** When the next boss comes; 0: none will. */
  nextRefreshTime: Number,
  lastKillName: String,
}) {}

/** Ends the world boss cool-down, for gold. */
export class C_RESET_CD_TIME extends request(19010) {}
export class M_RESET_CD_TIME extends reply(19011, { result: Int8 }) {}

export class C_ARENA_INFO extends question(19020) {}
export class M_ARENA_INFO extends reply(19021, {
  /** The defence team. */
  generalId: [Number],
  counsellorGeneralId: Number,
  myRank: Number,
  myTopRank: Number,
  leftChallenge: Int16,
  leftBuyChallenge: Int16,
  buyGold: Int16,
  /** The opponents on offer. */
  randList: [ArenaEnemySocketVo],
  seasonEndTime: Number,
}) {}

/** Sets the defence team; `M_CONFIRM_GENERAL` answers. */
export class C_CHANGE_GENERAL extends request(19022, { counsellorGeneralId: Number, generalId: [Number] }) {}

export class M_CONFIRM_GENERAL extends reply(19023, { counsellorGeneralId: Number, generalId: [Number] }) {}

export class C_CHANGE_ENEMY extends request(19024) {}
export class M_CHANGE_ENEMY extends reply(19025, { randList: [ArenaEnemySocketVo] }) {}

export class C_BUY_CHALLENGE extends request(19026) {}
export class M_BUY_CHALLENGE extends reply(19027, { result: Int8 }) {}

export class C_ARENA_REPORT extends question(19028) {}
export class M_ARENA_REPORT extends reply(19029, { reportList: [ReportInfoSocketVo] }) {}

export class C_ARENA_RANK extends question(19030) {}
export class M_ARENA_RANK extends reply(19031, {
  myRank: Number,
  myFight: Number,
  myAward: [PropAwardSocketVo],
  rank: [ArenaRankSocketVo],
}) {}

/** The check before an arena challenge. */
export class C_CHALLENGE_BEFORE extends request(19032, {
  challengeRank: Number,
  playerId: Int64,
  generalId: [Number],
  counsellorGeneralId: Number,
}) {}
export class M_CHALLENGE_BEFORE extends reply(19033, { challengeRank: Number, checkResult: Int8 }) {}

export class C_ARENA_SHOP extends question(19034) {}
export class M_ARENA_SHOP extends reply(19035, { shopInfo: [ArenaShopItemSocketVo], hadBuy: [Int8] }) {}

export class C_ARENA_SHOP_BUY extends request(19036, { id: Int8 }) {}
export class M_ARENA_SHOP_BUY extends reply(19037, { id: Int8 }) {}

/** A new best rank; `rankUp` is the places gained. */
export class M_ARENA_HISTORY_RANK_UP extends reply(19038, {
  myRank: Number,
  rankUp: Number,
  myAward: [PropAwardSocketVo],
}) {}
