// Module 13: sub-generals and their equipment. `result` 1 is success.

import { Int8, Int16, question, reply, request } from '../core/codec/index';
import { SubGeneralInfoSocketVo, SubGeneralPreInfoSocketVo } from './general';
import { PropBagSocketVo } from './items';

/** A page of the collection book. */
export class C_SUB_GENERAL_MANUAL extends question(13045) {}
export class M_SUB_GENERAL_MANUAL extends reply(13046, { subGeneralTidList: [Number] }) {}

/** `generalId` is the sub-general who wears the piece; `isKey` 1 is the one-key strengthening. */
export class C_STRENGTH_SUB_EQUIP extends request(13047, { equipId: Number, generalId: Number, isKey: Int8 }) {}
export class M_STRENGTH_SUB_EQUIP extends reply(13048, {
  equipId: Number,
  generalId: Number,
  /** 1: success. */
  result: Int8,
  strengthLv: Int16,
  isKey: Int8,
}) {}

/** `generalId` is the sub-general who wears the piece. */
export class C_UPGRADE_SUB_EQUIP extends request(13049, {
  generalId: Number,
  equipId: Number,
  materialIdList: [Number],
}) {}
export class M_UPGRADE_SUB_EQUIP extends reply(13050, { generalId: Number, equipId: Number }) {}

export class M_SUB_GENERAL_DATA extends reply(13200, { subGeneralInfo: [SubGeneralInfoSocketVo] }) {}

export class C_ASK_SUB_GENERAL_INFO extends question(13201, { id: Number }) {}
export class M_ASK_SUB_GENERAL_INFO extends reply(13202, { id: Number, subGeneralInfo: SubGeneralInfoSocketVo }) {}

export class C_SUB_GENERAL_UPLEVEL extends request(13203, { id: Number }) {}
export class M_SUB_GENERAL_UPLEVEL extends reply(13204, { id: Number, result: Int8 }) {}

/** `costGeneralList` holds the ids of those consumed, in the order of the material slots. */
export class C_SUB_GENERAL_AWAKE extends request(13205, { id: Number, costGeneralList: [Number] }) {}
export class M_SUB_GENERAL_AWAKE extends reply(13206, { id: Number, result: Int8 }) {}

export class C_UPLEVEL_SUB_GENERAL_SKILL extends request(13207, { id: Number, skillId: Number }) {}
export class M_UPLEVEL_SUB_GENERAL_SKILL extends reply(13208, { id: Number, result: Int8 }) {}

/** `bookId` is the book's template. */
export class C_USE_SKILL_POINT_BOOK extends request(13209, { id: Number, bookId: Number, bookNum: Number }) {}
export class M_USE_SKILL_POINT_BOOK extends reply(13210, {
  id: Number,
  bookId: Number,
  bookNum: Number,
  result: Int8,
}) {}

export class M_UPDATE_SUB_GENERAL extends reply(13211, { updateList: [SubGeneralInfoSocketVo], delList: [Number] }) {}

/** Attaches the sub-general to the general. */
export class C_LOAD_SUB_GENERAL extends request(13212, { subGeneralId: Number, generalId: Number }) {}
export class M_LOAD_SUB_GENERAL extends reply(13213, { result: Int8, subGeneralId: Number, generalId: Number }) {}

export class C_UNLOAD_SUB_GENERAL extends request(13214, { subGeneralId: Number, generalId: Number }) {}
export class M_UNLOAD_SUB_GENERAL extends reply(13215, { result: Int8, subGeneralId: Number, generalId: Number }) {}

/** `pos` is the slot: the item's equipment sub-type. */
export class C_SUB_GENERAL_LOAD_EQUIP extends request(13216, { equipId: Number, pos: Int8, subGeneralId: Number }) {}
export class M_SUB_GENERAL_LOAD_EQUIP extends reply(13217, { result: Int8, equipId: Number, subGeneralId: Number }) {}

export class C_SUB_GENERAL_UNLOAD_EQUIP extends request(13218, { equipId: Number, subGeneralId: Number }) {}
export class M_SUB_GENERAL_UNLOAD_EQUIP extends reply(13219, { result: Int8, equipId: Number, subGeneralId: Number }) {}

export class M_SUB_GENERAL_EQUIP_UPDATE extends reply(13220, {
  subGeneralId: Number,
  updateList: [PropBagSocketVo],
  delList: [Number],
}) {}

/** Moves a worn piece from `robbedSubGeneralId` to `robSubGeneralId`. */
export class C_SUB_GENERAL_ITEM_ROB extends request(13221, {
  equipId: Number,
  pos: Int8,
  robSubGeneralId: Number,
  robbedSubGeneralId: Number,
}) {}
export class M_SUB_GENERAL_ITEM_ROB extends reply(13222, {
  result: Int8,
  equipId: Number,
  robSubGeneralId: Number,
  robbedSubGeneralId: Number,
}) {}

export class M_SUB_GENERAL_PRE_DATA extends reply(13223, { subGeneralPreInfo: [SubGeneralPreInfoSocketVo] }) {}
