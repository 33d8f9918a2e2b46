// Module 20. `cityType` is the kind of battle (`PrepFightBattleConst`) and `cityId` the city, stage or rank fought
// for. 20200 to 20206 never reach the game server: the battle engine answers and injects them itself.

import { Int8, Int16, question, record, reply, request } from '../core/codec/index';
import { FormationInfoSocketVo, SkillInfoSocketVo, TroopInfoSocketVo } from './general';
import { AttrIntSocketVo, AttrSocketVo, PropAwardSocketVo, PropBagSocketVo } from './items';

export class BattleMasterDataSocketVo extends record({
  generalId: Number,
  tid: Number,
  formation: FormationInfoSocketVo,
  troop: TroopInfoSocketVo,
  /** 0: fallen, may not be chosen. */
  isAlive: Int8,
  attrList: [AttrSocketVo],
}) {}

export class BattleHasSkillSocketVo extends record({ tid: Number, lvl: Int16 }) {}

/** One side's general for the round. */
export class BattlePreDataSocketVo extends record({
  generalId: Number,
  tid: Number,
  formation: FormationInfoSocketVo,
  troop: TroopInfoSocketVo,
  skillList: [BattleHasSkillSocketVo],
  passiveSkill: [SkillInfoSocketVo],
  attrList: [AttrSocketVo],
  soldierAttrList: [AttrSocketVo],
  equipList: [PropBagSocketVo],
  /** The step-up level. */
  upgrade: Int16,
  awake: Int16,
  upQuality: Int16,
}) {}

/** The client sends an empty list of these. */
export class BattleSkillProcedureSocketVo extends record({
  type: Number,
  id: Number,
  posX: Number,
  posY: Number,
  time: Number,
}) {}

/** The client sends an empty list of these. */
export class BattleCmdProcedureSocketVo extends record({ type: Int8, time: Number }) {}

/** One side at the end of a round; `count` is its soldiers still alive. */
export class BattleResultSocketVo extends record({ hp: Number, mp: Int16, count: Int16 }) {}

export class BattleHurtSocketVo extends record({
  id: Number,
  /** A `FightHurtType`. */
  type: Int8,
  /** The amount shown; damage is capped at the hit points left. */
  value: Number,
  /** The damage before the cap. */
  relValue: Number,
}) {}

export class C_BATTLE_GO_FIGHT extends request(20000, { cityType: Int8, cityId: Number, masterId: [Number] }) {}

/** Opens the army selection, before every round. */
export class M_BATTLE_READY extends reply(20001, {
  cityType: Int8,
  cityId: Number,
  attList: [BattleMasterDataSocketVo],
  defMasterTid: Number,
  defenseList: [BattleMasterDataSocketVo],
  attCounsellorSkillId: Number,
  defCounsellorSkillId: Number,
}) {}

/** `formation` and `soldier` are the ids of the formation and the troop in use. */
export class C_BATTLE_ROUND_START extends request(20002, { generalId: Number, formation: Int16, soldier: Int16 }) {}
export class M_BATTLE_ROUND_START extends reply(20003, {
  randomSeed: Number,
  attack: BattlePreDataSocketVo,
  defense: BattlePreDataSocketVo,
  cityId: Number,
  cityType: Int8,
  attCounsellorSkillId: Number,
  defCounsellorSkillId: Number,
  /** From 1. */
  round: Int16,
  /** 0 live, else a replay; 2 shows it from the defender's side. */
  isReview: Int8,
  attTitleId: Number,
  defTitleId: Number,
}) {}

/** The client's outcome of a round. It is repeated until answered: the server may get it nine times. */
export class C_BATTLE_ROUND_CALC extends request(20004, {
  cityType: Int8,
  cityId: Number,
  /** When the fighting began, in server seconds. */
  time: Number,
  skillProcList: [BattleSkillProcedureSocketVo],
  cmdProcList: [BattleCmdProcedureSocketVo],
  firstAttTime: Number,
  attBasic: BattleResultSocketVo,
  defBasic: BattleResultSocketVo,
  /** The `BattleSide` that won. */
  result: Int8,
}) {}
/** The round is over and the battle goes on. */
export class M_BATTLE_ROUND_CALC extends reply(20005, { result: Int8 }) {}

/** The battle is over. */
export class M_BATTLE_CALC extends reply(20006, {
  cityType: Int8,
  cityId: Number,
  generalList: [Number],
  /** 0 an error, 1 won, else lost. */
  result: Int8,
  award: [PropAwardSocketVo],
  playerExp: Number,
  generalExp: Number,
  /** The first is the stars in the general and hero dungeons; in the arena, above 0 when the rank rose. */
  args: [Number],
}) {}

/** Leaves the army selection without a fight. */
export class C_BATTLE_RETREAT extends request(20007, { cityId: Number }) {}

export class C_BATTLE_DEFUAL_GENERAL extends question(
  20008,
  { cityType: Int8, cityId: Number },
  () => M_BATTLE_DEFUAL_GENERAL,
) {}
export class M_BATTLE_DEFUAL_GENERAL extends reply(20009, {
  cityType: Int8,
  cityId: Number,
  masterId: [Number],
  generalId: Number,
}) {}

/** `calcAttKey` is the key under which the caster's attributes are stored for this cast. */
export class C_USE_SKILL extends request(20200, { id: Number, skill: Number, calcAttKey: Number }) {}

export class M_SEE_SKILL extends reply(20201, {
  id: Number,
  skill: Number,
  posX: Number,
  posY: Number,
  skillHurtList: [BattleHurtSocketVo],
}) {}

/** The new values, not the changes. */
export class M_UPDATE_ATT extends reply(20202, { id: Number, attrList: [AttrIntSocketVo] }) {}

export class M_ADD_BUFF extends reply(20203, {
  target: Number,
  buff: Int16,
  src: Number,
  /** Stacks. */
  addNum: Int8,
  /** Milliseconds of battle time left. */
  oddTime: Number,
}) {}

export class M_REMOVE_BUFF extends reply(20204, { id: Number, buff: Int16 }) {}

/** Floating numbers without a skill: buffs, passive skills and heals. */
export class M_SEE_FLY_HURT extends reply(20205, { skillHurtList: [BattleHurtSocketVo] }) {}

/** Resolves a skill at a point in field pixels. */
export class C_CAL_SKILL extends request(20206, {
  id: Number,
  skill: Number,
  posX: Number,
  posY: Number,
  probability: Number,
  /** 1: its buffs are cast as well. */
  castBuff: Int8,
  calcAttKey: Number,
  targetIdList: [Number],
}) {}

export class C_SELECT_COUNSELLOR_SKILL extends request(20207, { cityType: Int8, generalId: Number }) {}
export class M_SELECT_COUNSELLOR_SKILL extends reply(20208, { cityType: Int8, generalId: Number }) {}

export class C_ZHAOXIANG_GENERAL_LIST extends question(20209, {}, () => M_ZHAOXIANG_GENERAL_LIST) {}
/** The captured generals, as two parallel lists. */
export class M_ZHAOXIANG_GENERAL_LIST extends reply(20210, { generalId: [Number], generalTid: [Number] }) {}

/** Decides on a captured general; `optType` is a `SurrenderChoice`. */
export class C_DO_ZHAOXIANG_GENERAL extends request(20211, { generalId: Number, optType: Int8 }) {}
export class M_DO_ZHAOXIANG_GENERAL extends reply(20212, { generalId: Number, optType: Int8, result: Int8 }) {}

export class C_CITY_MAP_DEF_GENERAL extends question(20213) {}
export class M_CITY_MAP_DEF_GENERAL extends reply(20214, { generalId: [Number] }) {}
