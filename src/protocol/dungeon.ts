// Module 18: the dungeons ("dup") outside battle. `dupType` is one of `DupConst`; `res` and `result` 1 are success.

import { Int8, Int16, Int64, question, record, reply, request } from '../core/codec/index';
import { AttrSocketVo, PropAwardSocketVo } from './items';

export class DupGeneralSocketVo extends record({ generalId: Number, attr: [AttrSocketVo], state: Int8 }) {}

export class DupInfoSocketVo extends record({
  /** One of `DupConst`. */
  type: Int8,
  /** The stage to fight next; 0: none is left. */
  curlDup: Int16,
  /** The highest stage passed; 0: none. */
  maxDup: Int16,
  /** Resets left. */
  resetTimes: Int8,
  /** Fights left. */
  passTimes: Int8,
  /** Fights bought so far. */
  buyTimes: Int8,
  buyGold: Int16,
  generalInfo: [DupGeneralSocketVo],
  passDup: [Int16],
}) {}

export class DupDefGeneralSocketVo extends record({
  generalId: Number,
  tid: Number,
  attr: [AttrSocketVo],
  state: Int8,
}) {}

/** Only the length of `starInfo` counts: one entry a star. */
export class DupGeneralStarSocketVo extends record({ dupId: Int16, starInfo: [Int8] }) {}

/** One general's chapter dungeon; `generalId` is a template. */
export class DupGeneralInfoSocketVo extends record({
  generalId: Number,
  curlDup: Int16,
  dupStar: [DupGeneralStarSocketVo],
}) {}

export class DupEliteInfoSocketVo extends record({ dupId: Int16, starNum: Int8 }) {}

export class PlayerDupRankSocketVo extends record({
  dupType: Int8,
  rank: Number,
  playerId: Int64,
  playerName: String,
  playerLv: Int16,
  power: Number,
  /** The highest stage passed; in the bagua dungeon the best time in seconds. */
  passNum: Number,
  guildName: String,
}) {}

/** One stage; `state` 1: passed. */
export class EmergenciesTaskSocketVo extends record({ id: Number, state: Int8 }) {}

export class EmergenciesInfoSocketVo extends record({
  type: Int16,
  endTime: Number,
  emergenciesTask: [EmergenciesTaskSocketVo],
}) {}

/** One stage; `state` 0: not yet passed. */
export class CompetitionTaskSocketVo extends record({ competitionId: Number, state: Int8, power: Number }) {}

export class CompetitionInfoSocketVo extends record({
  /** A template. */
  generalId: Number,
  /** 0: the general still has a fight in this round. */
  roundFlag: Int8,
  competitionTask: [CompetitionTaskSocketVo],
}) {}

export class MirageEnemyPlayerSocketVo extends record({
  playerId: Int64,
  playerName: String,
  power: Number,
  playerAvatar: Number,
  serverId: Number,
}) {}

export class MirageRankSocketVo extends record({
  rank: Number,
  playerId: Int64,
  playerName: String,
  score: Number,
  serverId: Number,
}) {}

export class M_DUP_DATA extends reply(18000, { dupInfo: [DupInfoSocketVo] }) {}

export class M_DUP_UPDATE extends reply(18001, { dupInfo: DupInfoSocketVo }) {}

export class C_DUP_RESET extends request(18002, { dupType: Int8 }) {}

/** `dupId` is 0 for the expedition and the trial, which go on from their own progress. */
export class C_DUP_SWEEP extends request(18003, {
  dupType: Int8,
  dupId: Int16,
  generalList: [Number],
  sweepTimes: Int16,
}) {}
export class M_DUP_SWEEP extends reply(18004, {
  dupType: Int8,
  dupId: Int16,
  generalList: [Number],
  sweepAward: [PropAwardSocketVo],
  playerExp: Number,
  generalExp: Number,
  sweepTimes: Int16,
}) {}

export class M_DUP_GENERAL_DATA extends reply(18005, { dupGeneralInfo: [DupGeneralInfoSocketVo] }) {}

export class M_DUP_GENERAL_UPDATE extends reply(18006, { dupGeneralInfo: DupGeneralInfoSocketVo }) {}

export class M_DUP_HERO_DATA extends reply(18007, {
  dupStarInfo: [DupGeneralStarSocketVo],
  easyStar: Int16,
  hardStar: Int16,
  easyDup: Int16,
  hardDup: Int16,
  /** The star awards that are claimed. */
  starAward: [Int16],
}) {}

export class C_DUP_HERO_AWARD extends request(18008, { id: Int16 }) {}
export class M_DUP_HERO_AWARD extends reply(18009, { id: Int16 }) {}

export class C_DUP_BUY_TIMES extends request(18010, { dupType: Int8 }) {}

export class C_DUP_EXPEDITION_INFO extends question(18011) {}
/** The defenders as they were left; an empty list means full strength. */
export class M_DUP_EXPEDITION_INFO extends reply(18012, { generalInfo: [DupDefGeneralSocketVo] }) {}

/** For the military dungeon the answer is `M_MIRAGE_RANK_INFO`. */
export class C_PLAYER_DUP_RANK extends question(18013, { dupType: Int8 }) {}

export class C_EMERGENCIES_INFO extends question(18014) {}

export class M_PLAYER_DUP_RANK extends reply(18014, {
  dupType: Int8,
  /** The player's own; 0 or less: not ranked. */
  rank: Number,
  passNum: Number,
  rankList: [PlayerDupRankSocketVo],
}) {}

export class M_EMERGENCIES_INFO extends reply(18015, { emergenciesList: [EmergenciesInfoSocketVo] }) {}

export class M_ADD_EMERGENCIES extends reply(18016, { emergenciesList: [EmergenciesInfoSocketVo] }) {}

export class M_DEL_EMERGENCIES extends reply(18017, { emergenciesList: [EmergenciesInfoSocketVo] }) {}

export class C_COMPETITION_INFO extends question(18018) {}
export class M_COMPETITION_INFO extends reply(18019, {
  /** Refreshes left. */
  todayLeft: Int8,
  refreshCost: Int16,
  competitionList: [CompetitionInfoSocketVo],
}) {}

export class C_COMPETITION_REFRESH extends request(18020) {}
export class M_COMPETITION_REFRESH extends reply(18021, { res: Int8 }) {}

export class M_DUP_ELITE_CHALLENGE_DATA extends reply(18022, { dupEliteInfo: [DupEliteInfoSocketVo] }) {}

export class M_DUP_ELITE_CHALLENGE_UPDATE extends reply(18023, { dupEliteInfo: DupEliteInfoSocketVo }) {}

export class C_MIRAGE_DUP_INFO extends question(18026) {}
/** The military dungeon: one opponent for each stage of the chapter, in stage order. */
export class M_MIRAGE_DUP_INFO extends reply(18027, { enemyList: [MirageEnemyPlayerSocketVo] }) {}

export class C_MIRAGE_DUP_REFRESH extends request(18028) {}
export class M_MIRAGE_DUP_REFRESH extends reply(18029, { res: Int8 }) {}

export class C_DUP_BAGUA_INFO extends question(18030) {}

export class C_DUP_BAGUA_RESET extends request(18031) {}

export class M_DUP_BAGUA_INFO extends reply(18031, {
  /** Server seconds; 0: not started, -1: no door may be chosen. */
  startTime: Number,
  floorId: Int8,
  /** The door at which the player failed; 0: none. */
  floorState: Int8,
  leftResetTimes: Int16,
  floorAward: [PropAwardSocketVo],
  hadOpenList: [Int8],
  hadTryList: [Int8],
  /** Seconds. */
  bestPassCost: Number,
}) {}

export class M_DUP_BAGUA_RESET extends reply(18032, { res: Int8 }) {}

export class M_BAGUA_CHALLENGE_RESULT extends reply(18033, {
  /** 1 climbed, 4 climbed with the floor's award already taken, 2 the whole dungeon passed. */
  selectResult: Int8,
  newFloor: Int8,
  doorId: Int8,
  floorAward: [PropAwardSocketVo],
}) {}

export class C_FAIL_AFTER_RE_SELECT_DOOR extends request(18036, { floorId: Int8 }) {}
export class M_FAIL_AFTER_RE_SELECT_DOOR extends reply(18037, { newFloor: Int8, floorAward: [PropAwardSocketVo] }) {}

export class C_ASK_RIGHT_DOOR extends question(18038) {}
export class M_ASK_RIGHT_DOOR extends reply(18039, { rightList: [Int8] }) {}

/** The crusade awards that are claimed. */
export class M_DUP_TAOFA_INFO extends reply(18040, { hadGainList: [Int16] }) {}

export class C_GAIN_DUP_TAOFA_AWARD extends request(18041, { awardId: Int16 }) {}
export class M_GAIN_DUP_TAOFA_AWARD extends reply(18042, { result: Int8, awardList: [PropAwardSocketVo] }) {}
