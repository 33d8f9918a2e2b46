// Module 21: the automatic war, and the guild's list of cities that need help ("JB").

import { Int8, Int16, Int64, question, record, reply, request } from '../core/codec/index';
import { CountryWarBaseSocketVo } from './countryWar';
import { PropAwardSocketVo } from './items';

/** A saved army; `armyId` is its slot, from 1. */
export class WarAutoArmySocketVo extends record({ armyId: Int8, counsellor: Number, generalList: [Number] }) {}

export class WarAutoGeneralSocketVo extends record({ generalId: Number, cityId: Int16, state: Int8 }) {}

export class WarJbCitySocketVo extends record({
  cityId: Int16,
  /** Why it is listed: one or more of `CityHelperTipsType`. */
  state: [Int8],
  time: Number,
  /** 1: the player's guild defends. */
  isDef: Int8,
  aliveNum: Int8,
  dieNum: Int8,
  ownerName: String,
  declareName: String,
  ownerId: Int64,
  strikeName: String,
}) {}

export class WarJbNumSocketVo extends record({ cityId: Int16, npcNum: Int16 }) {}

export class C_COUNTRY_WAR_AUTO_INFO extends question(21152, {}, () => M_COUNTRY_WAR_AUTO_INFO) {}
export class M_COUNTRY_WAR_AUTO_INFO extends reply(21153, {
  armyList: [WarAutoArmySocketVo],
  /** The attacks to make; 0 means 10. */
  times: Int16,
  cityList: [Int16],
  /** One flag for each of the three options. */
  setting: [Int8],
  /** 1: running. */
  isFight: Int8,
  isRetreat: Int8,
  leftTimes: Int16,
}) {}

export class C_COUNTRY_WAR_AUTO_ARMY extends request(21154, { armyList: [WarAutoArmySocketVo] }) {}

export class C_COUNTRY_WAR_AUTO_FIGHT extends request(21155, {
  times: Int16,
  cityList: [Int16],
  setting: [Int8],
  isRetreat: Int8,
}) {}

export class C_COUNTRY_WAR_AUTO_CANCLE extends request(21156) {}

/** A progress notice as finished text, which may hold markup. */
export class M_COUNTRY_WAR_AUTO_RESULT extends reply(21157, { result: String }) {}

export class M_COUNTRY_WAR_AUTO_GENERAL extends reply(21158, { generalList: [WarAutoGeneralSocketVo] }) {}

export class M_COUNTRY_WAR_AUTO_CITY extends reply(21159, { cityList: [CountryWarBaseSocketVo] }) {}

export class M_COUNTRY_WAR_JB extends reply(21160, { cityList: [WarJbCitySocketVo] }) {}

/** Answers the start; 1: started. */
export class M_COUNTRY_WAR_AUTO_NOTICE extends reply(21161, { result: Int8 }) {}

export class M_COUNTRY_WAR_JB_UPDATE extends reply(21162, { cityList: [WarJbCitySocketVo], delList: [Int16] }) {}

export class C_COUNTRY_WAR_JB_NUM extends question(21163, { cityList: [Int16] }) {}
export class M_COUNTRY_WAR_JB_NUM extends reply(21164, { cityList: [WarJbNumSocketVo] }) {}

export class C_COUNTRY_WAR_AUTO_AWARD extends request(21165) {}
export class M_COUNTRY_WAR_AUTO_AWARD extends reply(21166, { awardList: [PropAwardSocketVo] }) {}
