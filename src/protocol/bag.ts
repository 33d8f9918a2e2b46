// Module 17: the bag, item use, composing and smelting.

import { Int8, Int16, question, record, reply, request } from '../core/codec/index';
import { PropAwardSocketVo, PropBagSocketVo } from './items';

/** One thing to smelt: `type` is the page (`SmeltConst`), `itemId` a general's id on the general pages. */
export class ItemNumSocketVo extends record({ type: Int8, itemId: Number, num: Int16 }) {}

/** Automatic selection on the smelting page `tag`: the ticked options, `SmeltConst.CHECK_1` to `CHECK_8`. */
export class SmeltSetSocketVo extends record({ tag: Int8, selectList: [Int8] }) {}

/** The whole content of the bag of kind `type` (`BagType`). */
export class M_BAG_INIT extends reply(17000, { type: Int8, capacity: Int16, list: [PropBagSocketVo] }) {}

/** `updateList` replaces or adds by id; `delList` holds the ids that left. */
export class M_BAG_UPDATE extends reply(17001, { type: Int8, updateList: [PropBagSocketVo], delList: [Number] }) {}

export class M_OPEN_GIFT extends reply(17002, { itemTid: Number, itemList: [PropAwardSocketVo] }) {}

/** `target` is the general or sub-general it is used on, else 0. */
export class C_USE_BY_ID extends request(17003, { id: Number, target: Number, count: Int16 }) {}

/** `target` is the general or sub-general it is used on, else 0. */
export class C_USE_BY_TID extends request(17004, { tid: Number, target: Number, count: Int16 }) {}

/** Answered by `M_BAG_INIT`; `deleteExpired` 1 also removes expired items. */
export class C_BAG_TIDY extends request(17005, { bagType: Int8, deleteExpired: Int8 }) {}

export class C_BAG_DESTORY extends request(17007, { bagType: Int8, id: Number }) {}

export class C_BAG_ITEM_SALE extends request(17008, { id: Number, count: Int16 }) {}

export class C_BAG_TRANSFER extends request(17009, { srcType: Int8, destType: Int8 }) {}

/** A preview of the yield. */
export class C_ITEM_SMELT_PRE extends question(17010, { itemList: [ItemNumSocketVo] }, () => M_ITEM_SMELT_PRE) {}
export class M_ITEM_SMELT_PRE extends reply(17011, { awardList: [PropAwardSocketVo] }) {}

export class C_ITEM_SMELT extends request(17012, { itemList: [ItemNumSocketVo] }) {}
export class M_ITEM_SMELT extends reply(17013, { awardList: [PropAwardSocketVo] }) {}

export class M_ITEM_COMPOSE extends reply(17219, {
  /** The fragment. */
  itemTid: Number,
  num: Int16,
  /** The general or sub-general obtained, where the compose table names no fixed target. */
  generalTid: Number,
}) {}

export class C_SET_ITEM_SMELT extends request(17220, { smeltSet: SmeltSetSocketVo }) {}
export class M_SET_ITEM_SMELT extends reply(17221, { smeltSet: SmeltSetSocketVo }) {}

export class M_ITEM_SMELT_ALL_SET extends reply(17222, { smeltSetList: [SmeltSetSocketVo] }) {}

/** `isHad` is 0 for the first of that kind. */
export class M_GENERAL_CARD_USE extends reply(17231, { generalTid: Number, isHad: Int8 }) {}

/** `isHad` is 0 for the first of that kind. */
export class M_SUB_GENERAL_CARD_USE extends reply(17254, { subGeneralTid: Number, isHad: Int8 }) {}
