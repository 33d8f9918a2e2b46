// Module 21: the royal battle ("war palace") on the country war's lanes, and the royal palace. Its cities are 1 to 5,
// in 8 bits in some messages and 16 in others; an "ob" is an observer seat.

import { Int8, Int16, Int64, question, record, reply, request } from '../core/codec/index';
import {
  CountryWarArmySocketVo,
  CountryWarGeneralSocketVo,
  CountryWarResultSocketVo,
  CountryWarWaitSocketVo,
} from './countryWar';
import { WarArmyInfoSocketVo } from './countryWarRank';
import { PropAwardSocketVo } from './items';

export class PalaceRankSocketVo extends record({ rank: Int16, guildId: Int64, guildName: String, val: Number }) {}

export class PalaceCitySocketVo extends record({ cityId: Int8, guildId: Int64, guildName: String, npcNum: Int16 }) {}

export class PalaceObSocketVo extends record({ obId: Int8, obNum: Int8 }) {}

export class C_WAR_PALACE_QUIT extends request(21200) {}

export class M_WAR_PALACE_BASE extends reply(21201, {
  /** 0 not begun, 1 before the rounds, 2 the rounds are fought, else over. */
  state: Int8,
  time: Number,
  round: Int8,
  /** 0: the round is being prepared, until `roundTime`. */
  roundState: Int8,
  roundTime: Number,
}) {}

export class C_WAR_PALACE_READY_RANK extends question(21202) {}
export class M_WAR_PALACE_READY_RANK extends reply(21203, { rankList: [PalaceRankSocketVo], killNum: Int16 }) {}

export class C_WAR_PALACE_ENTER extends request(21204) {}

export class M_WAR_PALACE_DATA extends reply(21205, { cityList: [PalaceCitySocketVo] }) {}

export class C_WAR_PALACE_OB extends request(21206, { obId: Int8 }) {}
/** The seat held: 0 none, 100 the VIP seat. */
export class M_WAR_PALACE_OB extends reply(21207, { obId: Int8 }) {}

export class C_WAR_PALACE_BATTLE_FIELD extends request(21208, { cityId: Int8 }) {}
export class M_WAR_PALACE_BATTLE_FIELD extends reply(21209, {
  cityId: Int8,
  guildId: Int64,
  guildName: String,
  attNum: Int16,
  defNum: Int16,
  npcNum: Int16,
  armyList: [CountryWarArmySocketVo],
  waitList: [CountryWarWaitSocketVo],
}) {}

export class M_WAR_PALACE_ARMY_UPDATE extends reply(21210, {
  cityId: Int8,
  updateList: [CountryWarArmySocketVo],
  delList: [Int16],
  attNum: Int16,
  defNum: Int16,
  npcNum: Int16,
  waitList: [CountryWarWaitSocketVo],
}) {}

export class M_WAR_PALACE_ARMY_RESULT extends reply(21211, { cityId: Int8, armyList: [CountryWarResultSocketVo] }) {}

export class M_WAR_PALACE_FIGHT_RESULT extends reply(21212, {
  guildId: Int64,
  guildName: String,
  attDie: Int16,
  defDie: Int16,
  /** 1: the attackers won. */
  result: Int8,
  /** 0: one city's battle, 1: the whole royal battle. */
  isFinal: Int8,
}) {}

export class C_WAR_PALACE_SCORE_RANK extends question(21213) {}
export class M_WAR_PALACE_SCORE_RANK extends reply(21214, { rankList: [PalaceRankSocketVo] }) {}

export class C_WAR_PALACE_RANK extends question(21215) {}
export class M_WAR_PALACE_RANK extends reply(21216, { rankList: [PalaceRankSocketVo] }) {}

export class C_WAR_PALACE_QUIT_CITY extends request(21217, { cityId: Int16 }) {}

export class C_WAR_PALACE_OB_QUIT extends request(21218) {}

/** Sends an army of five generals into the battle. */
export class C_WAR_PALACE_DISPOSE extends request(21219, {
  cityId: Int16,
  side: Int8,
  generalList: [Number],
  counsellor: Number,
}) {}

export class C_WAR_PALACE_RETREAT extends request(21220, { cityId: Int16 }) {}

export class C_WAR_PALACE_GENERAL_LIST extends question(21221) {}
export class M_WAR_PALACE_GENERAL_LIST extends reply(21222, { countryWarGeneral: [CountryWarGeneralSocketVo] }) {}

export class C_WAR_PALACE_RELIVE extends request(21223, { cityId: Int16, generalId: [Number] }) {}

export class C_WAR_PALACE_ARMY_INFO extends question(21224, { cityId: Int16 }) {}
export class M_WAR_PALACE_ARMY_INFO extends reply(21225, { cityId: Int16, armyList: [WarArmyInfoSocketVo] }) {}

export class M_WAR_PALACE_OB_AWARD extends reply(21226, { awardList: [PropAwardSocketVo] }) {}

export class M_ROYAL_PALACE_INFO extends reply(21227, {
  kingId: Int64,
  kingName: String,
  guildId: Int64,
  guildName: String,
  /** 0: not yet done. */
  dailyState: Int8,
  /** 0: not yet done. */
  worshipState: Int8,
  sacrificeList: [Int16],
  /** The guild that the king named; 0: none. */
  enemyId: Int64,
  enemyName: String,
  season: Int16,
}) {}

export class C_ROYAL_PALACE_DAILY extends request(21228) {}
export class M_ROYAL_PALACE_DAILY extends reply(21229, { awardList: [PropAwardSocketVo] }) {}

export class C_ROYAL_PALACE_WORSHIP extends request(21230) {}
export class M_ROYAL_PALACE_WORSHIP extends reply(21231, { awardList: [PropAwardSocketVo] }) {}

export class C_ROYAL_PALACE_SACRIFICE extends request(21232, { cityList: [Int16] }) {}

export class C_ROYAL_PALACE_ENEMY extends request(21233, { guildId: Int64 }) {}

export class M_WAR_PALACE_OB_INFO extends reply(21234, { obList: [PalaceObSocketVo] }) {}
