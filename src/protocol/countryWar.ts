// Module 21: the country war's map, cities and city battles. A side is a `BattleSide`, the guild id 0 stands for none,
// and times are server seconds.

import { Int8, Int16, Int64, question, record, reply, request } from '../core/codec/index';
import { PropAwardSocketVo } from './items';

export class CountryWarBaseSocketVo extends record({
  cityId: Int16,
  guildId: Int64,
  guildName: String,
  /** A `CityState`. */
  cityState: Int16,
  protectTime: Number,
  /** The end of the running battle; 0: none. */
  endTime: Number,
  /** The start of the declared battle. */
  fightTime: Number,
  declareGuild: Int64,
  declareName: String,
  winTime: Number,
  /** An attack by the game's own force `strikeName`; 0: none. */
  strikeTime: Number,
  strikeName: String,
}) {}

export class CountryWarArmySocketVo extends record({
  armyId: Int16,
  armySide: Int8,
  armyHpMax: Number,
  armyHp: Number,
  armyPower: Number,
  generalList: [Number],
  playerId: Int64,
  playerName: String,
  guildId: Int64,
  guildName: String,
  /** The lane, 1 to 3. */
  armyRow: Int8,
  /** 1 to 8, from the attackers' end; 0: still in the queue. */
  armyCell: Int8,
  /** The adviser; 0: none. */
  counsellor: Number,
}) {}

/** How many armies of one side queue for one lane. */
export class CountryWarWaitSocketVo extends record({ row: Int8, side: Int8, count: Int16 }) {}

/** An army that was struck: `armyHp` is what it lost, not what is left. */
export class CountryWarResultSocketVo extends record({ armyId: Int16, armyHp: Number, isDie: Int8 }) {}

export class CountryWarGeneralSocketVo extends record({
  cityId: Int16,
  generalId: Number,
  /** A `WarGeneralState`. */
  state: Int8,
  /** How often he was relived. */
  times: Int8,
  maxTimes: Int8,
  side: Int8,
}) {}

export class CountryWarProduceSocketVo extends record({ cityId: Int16, awardList: [PropAwardSocketVo], hour: Int8 }) {}

/** A city that the player's guild has marked. */
export class WarSignInfoSocketVo extends record({ cityId: Int16, signTime: Number }) {}

export class C_COUNTRY_WAR_ENTER extends request(21100) {}

export class M_COUNTRY_WAR_DATA extends reply(21101, {
  /** The map opens on it. */
  cityId: Int16,
  cityList: [CountryWarBaseSocketVo],
  signCity: [WarSignInfoSocketVo],
}) {}

export class C_COUNTRY_WAR_QUIT extends request(21102) {}

export class C_COUNTRY_WAR_DETAIL extends question(21103, { cityId: Int16 }) {}
export class M_COUNTRY_WAR_DETAIL extends reply(21104, { cityId: Int16, attNum: Int16, defNum: Int16 }) {}

export class C_COUNTRY_WAR_TIPS extends question(21105, { cityId: Int16 }) {}
/** `npcNum` is the guards still standing. */
export class M_COUNTRY_WAR_TIPS extends reply(21106, { cityId: Int16, npcNum: Int16, power: Number }) {}

export class C_COUNTRY_WAR_SIGN extends request(21107, { cityId: Int16 }) {}

export class C_COUNTRY_WAR_UNSIGN extends request(21108, { cityId: Int16 }) {}

export class M_COUNTRY_WAR_CITY_UPDATE extends reply(21109, { cityInfo: CountryWarBaseSocketVo }) {}

export class M_COUNTRY_WAR_SIGN_UPDATE extends reply(21110, { signCity: [WarSignInfoSocketVo] }) {}

export class C_COUNTRY_WAR_BATTLE_FIELD extends request(21111, { cityId: Int16 }) {}
export class M_COUNTRY_WAR_BATTLE_FIELD extends reply(21112, {
  cityId: Int16,
  guildId: Int64,
  guildName: String,
  /** A `CityState`. */
  cityState: Int16,
  attNum: Int16,
  defNum: Int16,
  npcNum: Int16,
  armyList: [CountryWarArmySocketVo],
  waitList: [CountryWarWaitSocketVo],
  /** Where the player already has armies; 0: nowhere. */
  side: Int8,
}) {}

export class C_COUNTRY_WAR_QUIT_CITY extends request(21113, { cityId: Int16 }) {}

export class M_COUNTRY_WAR_ARMY_UPDATE extends reply(21114, {
  cityId: Int16,
  updateList: [CountryWarArmySocketVo],
  delList: [Int16],
  attNum: Int16,
  defNum: Int16,
  npcNum: Int16,
  waitList: [CountryWarWaitSocketVo],
}) {}

export class M_COUNTRY_WAR_ARMY_RESULT extends reply(21115, { cityId: Int16, armyList: [CountryWarResultSocketVo] }) {}

export class M_COUNTRY_WAR_FIGHT_RESULT extends reply(21116, {
  cityId: Int16,
  attAlive: Int16,
  attDie: Int16,
  defAlive: Int16,
  defDie: Int16,
  /** 1: the attackers won. */
  result: Int8,
}) {}

/** Sends an army of five generals into the battle. */
export class C_COUNTRY_WAR_DISPOSE extends request(21117, {
  cityId: Int16,
  side: Int8,
  generalList: [Number],
  counsellor: Number,
}) {}

export class C_COUNTRY_WAR_DECLARE extends request(21118, { cityId: Int16 }) {}

export class C_COUNTRY_WAR_RETREAT extends request(21119, { cityId: Int16 }) {}

export class C_COUNTRY_WAR_GENERAL_LIST extends question(21120) {}
export class M_COUNTRY_WAR_GENERAL_LIST extends reply(21121, { countryWarGeneral: [CountryWarGeneralSocketVo] }) {}

export class C_COUNTRY_WAR_RELIVE extends request(21122, { cityId: Int16, generalId: [Number] }) {}

export class C_COUNTRY_WAR_BOX_AWARD extends request(21123, { cityList: [Int16], isAuto: Int8 }) {}
export class M_COUNTRY_WAR_BOX_AWARD extends reply(21124, {
  cityList: [Int16],
  awardList: [PropAwardSocketVo],
  /** 0 shows the awards as floating messages, else in the award panel. */
  isAuto: Int8,
}) {}

/** The cities that have a box to collect. */
export class M_COUNTRY_WAR_BOX_LIST extends reply(21125, { cityId: [Int16] }) {}

export class M_COUNTRY_WAR_BOX_UPDATE extends reply(21126, { addList: [Int16], delList: [Int16] }) {}

export class C_COUNTRY_WAR_PRODUCE extends question(21127) {}
export class M_COUNTRY_WAR_PRODUCE extends reply(21128, { produceList: [CountryWarProduceSocketVo] }) {}
