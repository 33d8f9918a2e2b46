// Module 21: the country war's rankings, officers, armies and declarations.

import { Int8, Int16, Int64, question, record, reply, request } from '../core/codec/index';
import { CountryWarArmySocketVo } from './countryWar';
import { PropAwardSocketVo } from './items';

/** Read `rank` as `unsigned`: places pass 127. */
export class ScoreRankListSocketVo extends record({ rank: Int8, guildId: Int64, guildName: String, score: Number }) {}

/** Read `rank` as `unsigned`: places pass 127. */
export class KillRankListSocketVo extends record({
  rank: Int8,
  playerName: String,
  guildName: String,
  killNum: Number,
}) {}

/** `rank` is the post held. */
export class PlayerJobListSocketVo extends record({ rank: Int8, playerName: String, playerAvatar: Number }) {}

export class WarArmyInfoSocketVo extends record({
  armyId: Int16,
  armySide: Int8,
  armyPower: Number,
  playerName: String,
  /** 1 to 8, from the attackers' end; 0: still in the queue. */
  armyCell: Int8,
}) {}

export class PlayerArmyInfoSocketVo extends record({
  cityId: Int16,
  armySide: Int8,
  dieNum: Int16,
  armyList: [CountryWarArmySocketVo],
}) {}

export class DeclareInfoSocketVo extends record({ state: Int16, cityId: Int16, remainTime: Number }) {}

/** A ranking changed; `type` is a `WarUpdateType`. */
export class M_COUNTRY_WAR_UPDATE extends reply(21129, { type: Int8 }) {}

export class C_COUNTRY_WAR_SCORE_RANK extends question(21130) {}
export class M_COUNTRY_WAR_SCORE_RANK extends reply(21131, {
  score: Number,
  scoreRank: Int16,
  scoreRankList: [ScoreRankListSocketVo],
  awardSendTime: Number,
}) {}

export class C_COUNTRY_WAR_KILL_INFO extends question(21132) {}
/** `achieveId` is the achievement being worked towards. */
export class M_COUNTRY_WAR_KILL_INFO extends reply(21133, { achieveId: Int16, killNum: Number, killRank: Int16 }) {}

export class C_COUNTRY_WAR_KILL_RANK extends question(21134) {}
export class M_COUNTRY_WAR_KILL_RANK extends reply(21135, {
  killNum: Number,
  killRank: Int16,
  killRankList: [KillRankListSocketVo],
}) {}

export class C_COUNTRY_WAR_JOB extends question(21136) {}
/** `type` is the tier of posts that is active, 1 to 4; 0: none. */
export class M_COUNTRY_WAR_JOB extends reply(21137, { type: Int8, playerJobList: [PlayerJobListSocketVo] }) {}

export class C_COUNTRY_WAR_KILL_AWARD extends request(21138) {}
export class M_COUNTRY_WAR_KILL_AWARD extends reply(21139, { awardList: [PropAwardSocketVo] }) {}

export class C_COUNTRY_WAR_ARMY_INFO extends question(21140, { cityId: Int16 }) {}
export class M_COUNTRY_WAR_ARMY_INFO extends reply(21141, { cityId: Int16, armyList: [WarArmyInfoSocketVo] }) {}

export class C_COUNTRY_WAR_GUILD_INFO extends question(21142) {}
export class M_COUNTRY_WAR_GUILD_INFO extends reply(21143, { guildTerritoryCount: Int16, guildDeclareCount: Int16 }) {}

export class C_COUNTRY_WAR_DECLARE_INFO extends question(21144) {}
export class M_COUNTRY_WAR_DECLARE_INFO extends reply(21145, { declareList: [DeclareInfoSocketVo] }) {}

export class C_COUNTRY_PLAYER_ARMY_INFO extends question(21146) {}
export class M_COUNTRY_PLAYER_ARMY_INFO extends reply(21147, { armyList: [PlayerArmyInfoSocketVo] }) {}

export class C_COUNTRY_GIVEUP_TIMES extends question(21148) {}
/** How many cities the guild may still give up. */
export class M_COUNTRY_GIVEUP_TIMES extends reply(21149, { times: Int8 }) {}

export class C_COUNTRY_WAR_GIVEUP extends request(21150, { cityId: Int16 }) {}
export class M_COUNTRY_WAR_GIVEUP extends reply(21151, { cityId: Int16, result: Int8 }) {}
