// Module 13: a general's growth. `id` is the general; an attribute list in a reply holds the gains of the step after
// the one just made.

import { Int8, Int16, question, reply, request } from '../core/codec/index';
import { GeneralInfoSocketVo } from './general';
import { AttrSocketVo } from './items';

/** The step-up. */
export class C_GENERAL_UPGRADE extends request(13007, { id: Number, autoBuy: Int8 }) {}
export class M_GENERAL_UPGRADE extends reply(13008, { result: Int8, id: Number, upgradeList: [AttrSocketVo] }) {}

/** `costGeneralList` holds the ids of those consumed, in the order of the material slots. */
export class C_GENERAL_AWAKE extends request(13019, { id: Number, costGeneralList: [Number] }) {}
export class M_GENERAL_AWAKE extends reply(13020, { id: Number, awake: Int16, awakeAttrList: [AttrSocketVo] }) {}

export class C_GENERAL_UP_QUALITY extends request(13051, { id: Number, costGeneralList: [Number] }) {}
export class M_GENERAL_UP_QUALITY extends reply(13052, {
  id: Number,
  /** 1: success. */
  result: Int8,
  generalInfo: GeneralInfoSocketVo,
}) {}

export class C_GENERAL_UP_QUALITY_PREVIEW extends question(13053, { id: Number }, () => M_GENERAL_UP_QUALITY_PREVIEW) {}
export class M_GENERAL_UP_QUALITY_PREVIEW extends reply(13054, { id: Number, generalInfo: GeneralInfoSocketVo }) {}

export class C_GENERAL_OFFICER extends request(13109, { id: Number }) {}
/** `step` is the officer rank, `stepExp` the officer experience left. */
export class M_GENERAL_OFFICER extends reply(13120, {
  id: Number,
  step: Int16,
  stepExp: Number,
  officerAttrList: [AttrSocketVo],
}) {}

export class M_UPDATE_GENERAL_OFFICER extends reply(13121, { id: Number, step: Int16, stepExp: Number }) {}

/** Raises a bond. */
export class C_JB_LEVEL_UP extends request(13123, { id: Number, jbId: Int16 }) {}
export class M_JB_LEVEL_UP extends reply(13124, { id: Number, jbId: Int16, newLevel: Int16 }) {}

/** The break-through. */
export class C_TUPO_LEVEL_UP extends request(13125, { id: Number }) {}
export class M_TUPO_LEVEL_UP extends reply(13126, { id: Number, newTupo: Int16, tupoAttrList: [AttrSocketVo] }) {}

/** Raises a break-through skill. */
export class C_SKILL_LEVEL_UP extends request(13127, { id: Number, skillId: Number }) {}
export class M_SKILL_LEVEL_UP extends reply(13128, { id: Number, skillId: Number, newLvl: Int16 }) {}

/** Raises the adviser level. */
export class C_COUNSELLOR_LEVEL_UP extends request(13129, { id: Number }) {}
export class M_COUNSELLOR_LEVEL_UP extends reply(13130, { id: Number, newLvl: Int16, counsellorSkill: Number }) {}

export class C_COUNSELLOR_ATTR_LIST extends question(13131, { id: Number }, () => M_COUNSELLOR_ATTR_LIST) {}
/** At the current adviser level, and at the next. */
export class M_COUNSELLOR_ATTR_LIST extends reply(13132, {
  id: Number,
  nowList: [AttrSocketVo],
  upgradeList: [AttrSocketVo],
}) {}
