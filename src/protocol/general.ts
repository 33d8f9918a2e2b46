// Module 13: the roster of generals, and the records of generals and sub-generals.

import { Int8, Int16, question, record, reply } from '../core/codec/index';
import { AttrSocketVo, PropBagSocketVo } from './items';

/** One of four troop slots; `pos` counts from 0, `flagUse` is non-zero on the one in use. */
export class TroopInfoSocketVo extends record({ pos: Int8, id: Int16, level: Int16, flagUse: Int8 }) {}

/** A slot like a troop's; `train` is the refine level. */
export class FormationInfoSocketVo extends record({
  pos: Int8,
  id: Int16,
  level: Int16,
  flagUse: Int8,
  train: Int16,
}) {}

/** A bond and its level. */
export class JbInfoSocketVo extends record({ jbId: Int16, level: Int16 }) {}

export class SkillInfoSocketVo extends record({ skillId: Number, level: Int16 }) {}

export class GeneralInfoSocketVo extends record({
  id: Number,
  tid: Number,
  power: Number,
  level: Int16,
  exp: Number,
  expMax: Number,
  /** The officer rank. */
  step: Int16,
  loyalty: Int16,
  position: Int16,
  /** The step-up level. */
  upgrade: Int16,
  awake: Int16,
  /** The highest level that can be reached now. */
  generalLevelLimit: Int16,
  generalLevelUpLimit: Int16,
  /** Read only for another player's general. */
  equipList: [PropBagSocketVo],
  attrList: [AttrSocketVo],
  skillList: [Number],
  troopList: [TroopInfoSocketVo],
  formationList: [FormationInfoSocketVo],
  /** The gains of the next step; a negative value means that there is none. */
  upgradeList: [AttrSocketVo],
  /** The gains of the next awakening. */
  awakeAttrList: [AttrSocketVo],
  /** Officer experience. */
  stepExp: Number,
  /** The gains of the next officer rank. */
  officerAttrList: [AttrSocketVo],
  /** Pills used. */
  useNum: Int16,
  jbInfo: [JbInfoSocketVo],
  /** The break-through level. */
  tupoLv: Int16,
  /** The gains of the next break-through. */
  tupoAttrList: [AttrSocketVo],
  /** The break-through skills. */
  tuopSkillList: [SkillInfoSocketVo],
  /** The adviser level. */
  counsellorLv: Int16,
  upQualityStep: Int16,
}) {}

/** A summary; `C_ASK_ONE_GENERAL` fetches the full record. */
export class GeneralPreInfoSocketVo extends record({
  id: Number,
  tid: Number,
  level: Int16,
  /** The step-up level. */
  upgrade: Int16,
  awake: Int16,
  upQuality: Int16,
  power: Number,
}) {}

export class SubGeneralInfoSocketVo extends record({
  id: Number,
  /** The general served; 0: none. */
  generalId: Number,
  tid: Number,
  level: Int16,
  exp: Number,
  maxExp: Number,
  skillPoint: Number,
  awake: Int16,
  subGeneralLevelLimit: Int16,
  /** Read only for another player's sub-general. */
  equipList: [PropBagSocketVo],
  attrList: [AttrSocketVo],
  skillList: [SkillInfoSocketVo],
  /** The gains of the next awakening. */
  awakeAttrList: [AttrSocketVo],
  /** The gains of the next level. */
  levelAttrList: [AttrSocketVo],
}) {}

export class SubGeneralPreInfoSocketVo extends record({
  id: Number,
  /** The general served; 0: none. */
  generalId: Number,
  tid: Number,
  level: Int16,
  awake: Int16,
}) {}

export class M_GENERAL_DATA extends reply(13000, { generalInfo: [GeneralInfoSocketVo] }) {}

export class M_ADD_GENERAL extends reply(13001, { addGeneralInfo: [GeneralInfoSocketVo] }) {}

export class C_ASK_ONE_GENERAL extends question(13002, { id: Number }) {}

/** Answers `C_ASK_ONE_GENERAL`. */
export class M_DETAILED_GENERAL extends reply(13003, { id: Number, generalInfo: GeneralInfoSocketVo }) {}

export class M_GENERAL_LEVEL_EXP extends reply(13004, {
  id: Number,
  level: Int16,
  curExp: Number,
  addExp: Number,
  maxExp: Number,
}) {}

export class M_GENERAL_UPDATE_ATTR_INT extends reply(13006, { id: Number, attrList: [AttrSocketVo] }) {}

/** Asks for a template that the configuration does not hold in full. */
export class C_GENERAL_CFG extends question(13035, { tid: Number }, () => M_GENERAL_CFG) {}
export class M_GENERAL_CFG extends reply(13036, {
  tid: Number,
  baseTid: Int16,
  color: Int8,
  skillList: [Number],
  awakeSkill: Number,
  force: Number,
  intellect: Number,
  /** Command. */
  marshal: Number,
  hp: Number,
  mp: Number,
  soldierNum: Number,
  hit: Number,
  evade: Number,
  crit: Number,
}) {}

export class M_GENERAL_PRE_DATA extends reply(13037, { generalPreInfo: [GeneralPreInfoSocketVo] }) {}

/** A page of the collection book. */
export class C_GENERAL_MANUAL extends question(13038) {}
export class M_GENERAL_MANUAL extends reply(13039, { generalTidList: [Number] }) {}

/** Asks for a computer general as a whole record. */
export class C_HIGH_GENERAL_CFG extends question(13043, { tid: Number }, () => M_HIGH_GENERAL_CFG) {}
export class M_HIGH_GENERAL_CFG extends reply(13044, {
  tid: Number,
  baseTid: Int16,
  color: Int8,
  generalInfo: GeneralInfoSocketVo,
  /** An `id` or `tid` of 0 means none. */
  subGeneralInfo: SubGeneralInfoSocketVo,
}) {}

export class M_DEL_GENERAL extends reply(13155, { generalList: [Number] }) {}

/** The worn equipment of the sub-type `type`. */
export class C_GENERAL_EQUIP_LIST extends question(13183, { type: Number }) {}
export class M_GENERAL_EQUIP_LIST extends reply(13184, { type: Number, list: [PropBagSocketVo] }) {}

export class M_GENERAL_POWER_UPDATE extends reply(13224, { id: Number, power: Number }) {}
