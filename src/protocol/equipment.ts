// Module 17: wearing and forging equipment, gems ("stone"), god equipment and god clothes ("baojia"). `generalId` is
// the wearer, 0 for a piece in the bag.

import { Int8, Int16, question, record, reply, request } from '../core/codec/index';
import { AttrSocketVo, PropBagSocketVo, StoneInfoSocketVo } from './items';

export class StoneAttrSocketVo extends record({ holeId: Int8, stoneTid: Number, stoneAttr: [AttrSocketVo] }) {}

/** `pos` is the slot: the item's equipment sub-type. */
export class C_ITEM_EQUIP extends request(17100, { equipId: Number, pos: Int8, generalId: Number }) {}
export class M_ITEM_EQUIP extends reply(17101, { equipId: Number, generalId: Number }) {}

export class C_UNLOAD_EQUIP extends request(17102, { equipId: Number, generalId: Number }) {}
export class M_UNLOAD_EQUIP extends reply(17103, { equipId: Number, generalId: Number }) {}

export class M_EQUIP_UPDATE extends reply(17104, {
  generalId: Number,
  updateList: [PropBagSocketVo],
  delList: [Number],
}) {}

/** `isKey` 1 is the one-key strengthening, 0 a single step. */
export class C_STRENTH_EQUIP extends request(17105, { equipId: Number, generalId: Number, isKey: Int8 }) {}
export class M_STRENTH_EQUIP extends reply(17106, {
  equipId: Number,
  generalId: Number,
  /** 1: success. */
  result: Int8,
  strengthLv: Int16,
  isKey: Int8,
}) {}

/** Moves a worn piece from `robbedGeneralId` to `robGeneralId`. */
export class C_ITEM_ROB extends request(17107, {
  equipId: Number,
  pos: Int8,
  robGeneralId: Number,
  robbedGeneralId: Number,
}) {}
export class M_ITEM_ROB extends reply(17108, { equipId: Number, robGeneralId: Number, robbedGeneralId: Number }) {}

/** `stoneId` is the gem's instance id in the bag. */
export class C_EQUIP_STONE extends request(17109, { generalId: Number, equipId: Number, stoneId: Number }) {}
/** The forge reads this `stoneId` as a template id, to name the gem. */
export class M_EQUIP_STONE extends reply(17110, { generalId: Number, equipId: Number, stoneId: Number }) {}

export class C_UNLOAD_STONE extends request(17111, { generalId: Number, equipId: Number, stoneTid: Number }) {}
export class M_UNLOAD_STONE extends reply(17112, { generalId: Number, equipId: Number, stoneTid: Number }) {}

/** Synthesises gems: `type` 0 once, 1 as often as the gems allow. */
export class C_UPGRADE_STONE extends request(17113, { type: Int8, stoneTid: Number }) {}
export class M_UPGRADE_STONE extends reply(17114, { type: Int8, newStoneTid: Number }) {}

/** Advances a piece by consuming the listed bag pieces. */
export class C_UPGRADE_EQUIP extends request(17115, { generalId: Number, equipId: Number, materialIdList: [Number] }) {}
export class M_UPGRADE_EQUIP extends reply(17116, { generalId: Number, equipId: Number }) {}

/** Rolls the extra attributes anew. */
export class C_WASHING_EQUIP extends request(17117, {
  generalId: Number,
  equipId: Number,
  /** 1: missing lock items are paid in gold. */
  autoBuy: Int8,
  /** The lines that stay, 1 to 3. */
  lockIndexList: [Int8],
}) {}
export class M_WASHING_EQUIP extends reply(17118, { generalId: Number, equipId: Number, lockIndexList: [Int8] }) {}

/** Asks for the attributes of a piece that is described by value. */
export class C_EQUIP_DETAIL extends question(
  17121,
  {
    tid: Number,
    strengthLv: Int16,
    upgradeLv: Int8,
    upQualityStep: Int8,
    stoneList: [StoneInfoSocketVo],
    danAttr: [AttrSocketVo],
  },
  () => M_EQUIP_DETAIL,
) {}
export class M_EQUIP_DETAIL extends reply(17122, {
  tid: Number,
  strengthLv: Int16,
  upgradeLv: Int8,
  upQualityStep: Int8,
  strengthAttr: [AttrSocketVo],
  stoneAttr: [StoneAttrSocketVo],
  upgradeAttr: [AttrSocketVo],
  baseAttr: [AttrSocketVo],
  danAttr: [AttrSocketVo],
  allAttr: [AttrSocketVo],
}) {}

export class C_STONE_ATTR_GET extends question(17123, { tid: Number }) {}
/** `nextAttr` is the next level's, in the order of `curAttr`. */
export class M_STONE_ATTR_GET extends reply(17124, {
  tid: Number,
  curAttr: [AttrSocketVo],
  nextAttr: [AttrSocketVo],
}) {}

/** Awakens; `equipEatIdList` holds the consumed pieces in the order of the rule's slots. */
export class C_GOD_EQUIP_AWAKE extends request(17248, {
  generalId: Number,
  godEquipId: Number,
  equipEatIdList: [Number],
}) {}
export class M_GOD_EQUIP_AWAKE extends reply(17249, { generalId: Number, godEquipId: Number }) {}

/** A page of the collection book. */
export class C_GOD_EQUIP_MANUAL extends question(17250) {}
export class M_GOD_EQUIP_MANUAL extends reply(17251, { godEquipTidList: [Number] }) {}

/** Awakens; `equipEatIdList` holds the consumed pieces in the order of the rule's slots. */
export class C_BAOJIA_UPGRADE extends request(17255, {
  generalId: Number,
  baojiaId: Number,
  equipEatIdList: [Number],
}) {}
export class M_BAOJIA_UPGRADE extends reply(17256, { generalId: Number, baojiaId: Number }) {}

/** A page of the collection book. */
export class C_BAOJIA_MANUAL extends question(17257) {}
export class M_BAOJIA_MANUAL extends reply(17258, { baojiaTidList: [Number] }) {}
