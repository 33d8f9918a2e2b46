// Module 21: the melee. Countries are 1 to 5 and 0 for no owner; times are server seconds. Most orders are answered by
// a new `M_MELEE_PLAYER_INFO`.

import { Int8, Int16, Int64, question, record, reply, request } from '../core/codec/index';
import { PropAwardSocketVo } from './items';

export class MeleeGeneralSocketVo extends record({
  generalId: Number,
  /** Where he stands, or walks from. */
  sourceCity: Int16,
  /** 0 unless he walks. */
  targetCity: Int16,
  beginTime: Number,
  /** A `MeleeGeneralState`. */
  state: Int8,
  reliveTime: Number,
  maxHp: Number,
  nowHp: Number,
  maxMp: Number,
  nowMp: Number,
  maxSoldier: Number,
  nowSoldier: Number,
}) {}

/** `state` is a `MeleeCityState`. */
export class MeleeCitySocketVo extends record({ cityId: Int16, country: Int8, state: Int8 }) {}

export class MeleeFightSocketVo extends record({
  generalId: Number,
  generalTid: Number,
  playerId: Int64,
  playerName: String,
  country: Int8,
  /** A `MeleeGeneralState`. */
  state: Int8,
  level: Int16,
  upgrade: Int16,
  awake: Int16,
  isDivide: Int8,
  playerTitle: Number,
}) {}

export class MeleeLogSocketVo extends record({
  time: Number,
  winPlayerName: String,
  losePlayerName: String,
  winGeneralName: String,
  loseGeneralName: String,
}) {}

export class MeleeReportSocketVo extends record({
  id: Int16,
  time: Number,
  cityId: Int16,
  state: Int8,
  generalName: String,
  enemyPlayerName: String,
  enemyGeneralName: String,
  awardList: [PropAwardSocketVo],
}) {}

/** `cityId` is a city of the country war. */
export class WarSpecialtyInfoSocketVo extends record({ cityId: Int16, specialtyAward: [PropAwardSocketVo] }) {}

/** `id` is a player or a country. */
export class MeleeActRankSocketVo extends record({ rank: Int16, id: Int64, name: String, val: Number }) {}

export class MeleeStrikeCitySocketVo extends record({ cityId: Int16, defNum: Int16, killNum: Int16 }) {}

export class C_ENTER_MELEE_TABLE extends request(21300) {}

export class M_MELEE_PLAYER_INFO extends reply(21301, {
  leftTimes: Int8,
  meleeGeneral: [MeleeGeneralSocketVo],
  /** This and `soloTime` end the cool-downs of those orders. */
  strikeTime: Number,
  soloTime: Number,
  divideFreeTimes: Int8,
  divideBuyTimes: Int8,
  divideCost: Int16,
}) {}

export class M_MELEE_TABLE_INFO extends reply(21302, { meleeCity: [MeleeCitySocketVo] }) {}

export class C_QUIT_MELEE_TABLE extends request(21303) {}

/** Sets the team, at most eight generals. */
export class C_MELEE_DISPOSE extends request(21304, { generalId: [Number] }) {}

export class C_ENTER_MELEE_CITY extends request(21305, { cityId: Int16 }) {}

export class M_MELEE_CITY_INFO extends reply(21306, {
  cityId: Int16,
  attGeneral: [MeleeFightSocketVo],
  defGeneral: [MeleeFightSocketVo],
  fightLog: [MeleeLogSocketVo],
}) {}

export class C_QUIT_MELEE_CITY extends request(21307) {}

export class C_MELEE_REPORT_INFO extends question(21308) {}
export class M_MELEE_REPORT_INFO extends reply(21309, { reportInfo: [MeleeReportSocketVo] }) {}

export class C_MELEE_VIEW_REPORT extends request(21310, { reportId: Number }) {}

export class C_MELEE_MOVE extends request(21311, { cityId: Int16, generalId: [Number] }) {}

export class C_MELEE_HEAL_GENERAL extends request(21312, { generalId: Number }) {}

export class C_MELEE_CITY_AWARD extends request(21313) {}
export class M_MELEE_CITY_AWARD extends reply(21314, { leftTimes: Int8, awardList: [PropAwardSocketVo] }) {}

/** Activeness: `curlVal` is the points, `maxBox` the highest box claimed. */
export class M_MELEE_ACTIVE_INFO extends reply(21315, {
  curlVal: Number,
  maxBox: Int8,
  killVal: Number,
  ownerVal: Number,
}) {}

export class C_MELEE_ACTIVE_AWARD extends request(21316) {}
export class M_MELEE_ACTIVE_AWARD extends reply(21317, { awardList: [PropAwardSocketVo] }) {}

/** `cityId` is the linked city to strike. */
export class C_MELEE_ORDER_STRIKE extends request(21318, { cityId: Int16, generalId: Number }) {}

export class C_MELEE_ORDER_SOLO extends request(21319, { generalId: Number }) {}

export class C_MELEE_ORDER_DIVIDE extends request(21320, { generalId: Number }) {}

export class C_MELEE_ORDER_RETREAT extends request(21321, { generalId: [Number] }) {}

/** `result` is the `BattleSide` that won. */
export class M_MELEE_FIGHT_RESULT extends reply(21322, { cityId: Int16, result: Int8 }) {}

/** Belongs to the country war, though numbered here. */
export class M_WAR_SPECIALTY_DATA extends reply(21323, {
  startTime: Number,
  endTime: Number,
  warSpecialtyInfo: [WarSpecialtyInfoSocketVo],
}) {}

/** `actId` is a `MELEE_ACT_ID`. */
export class M_MELEE_ACTIVITY_INFO extends reply(21324, { actId: Int8, startTime: Number, endTime: Number }) {}

/** Answered by the panel message of the running activity. */
export class C_MELEE_ACTIVITY_PANEL extends question(21325) {}

export class M_MELEE_STRIKE_PANEL extends reply(21326, {
  cityInfo: [MeleeStrikeCitySocketVo],
  playerRank: [MeleeActRankSocketVo],
  nationRank: [MeleeActRankSocketVo],
}) {}

export class M_MELEE_CENTER_PANEL extends reply(21327, {
  ownerNation: Int8,
  defNum: Number,
  endTime: Number,
  playerRank: [MeleeActRankSocketVo],
  nationRank: [MeleeActRankSocketVo],
}) {}

export class M_MELEE_DONATE_PANEL extends reply(21328, {
  grassNum: Int64,
  joinNum: Number,
  playerRank: [MeleeActRankSocketVo],
  nationRank: [MeleeActRankSocketVo],
}) {}

/** Donates food. */
export class C_MELEE_DONATE_GRASS extends request(21329, { grassNum: Int64 }) {}
