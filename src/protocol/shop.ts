// Module 17: the mall, the refreshing stores and the features' shops. `payType` is a money type; a limit of 0 or less
// means none.

import { Int8, Int16, question, record, reply, request } from '../core/codec/index';
import { ArenaShopItemSocketVo } from './arena';
import { StoreInfoSocketVo } from './shared';

export class ShopDataSocketVo extends record({
  id: Number,
  /** The mall page (`MallConst`). */
  type: Int8,
  payType: Int8,
  itemTid: Number,
  itemNum: Int16,
  price: Number,
  labelType: Int8,
  /** The daily limit. */
  dayCount: Int16,
  /** The weekly limit. */
  weekCount: Int16,
  /** Listed from this player level on... */
  playerLv: Int16,
  /** ...and no longer from this one. */
  hideLvl: Int16,
  vipLimit: Int8,
  /** Replaces `price` when above 0. */
  cpPrice: Number,
  /** The discount on the badge; 0: no badge. */
  cp: Int8,
  startTime: Number,
  overTime: Number,
  sort: Int16,
  dayBuy: Int16,
  weekBuy: Int16,
}) {}

/** A refresh is paid by a free one, else by the item, else in gold. */
export class StoreRefreshConfigSocketVo extends record({
  /** The store (`StoreConst`). */
  type: Int8,
  todayLeft: Int16,
  freeLeft: Int16,
  refreshItem: Number,
  refreshItemNum: Int16,
  refreshCostGold: Int16,
  endTime: Number,
}) {}

/** One good of the tower shop or the guild shop. */
export class StepShopItemSocketVo extends record({
  id: Int16,
  /** The sub-page. */
  shopType: Int8,
  /** The crusade chapter to reach first; 0: none. */
  stepTowerLvl: Int16,
  itemTid: Number,
  num: Int16,
  payType: Int8,
  price: Number,
  /** The daily limit. */
  dayCount: Int16,
  todayBuy: Int16,
  sort: Int16,
}) {}

export class EquipShopItemSocketVo extends record({
  /** The purchase messages carry it in 16 bits. */
  id: Number,
  itemTid: Number,
  itemNum: Int16,
  sort: Int16,
  /** In silver. */
  ylPrice: Number,
  /** The number of the badge; 0: none. */
  state: Int8,
  buyLimit: Int16,
  buyCount: Int16,
}) {}

/** Merged into the mall by id. */
export class M_SHOP_DATA extends reply(17200, { shopData: [ShopDataSocketVo] }) {}

export class C_SHOP_BUY extends request(17201, { shopId: Number, num: Int16 }) {}
export class M_SHOP_BUY extends reply(17202, { shopId: Number, num: Int16 }) {}

export class C_REFRESH_STORE extends request(17203, { storeType: Int8, refreshType: Int8 }) {}
export class M_REFRESH_STORE extends reply(17204, { storeType: Int8, refreshType: Int8 }) {}

export class C_STORE_BUY extends request(17205, { storeType: Int8, storeId: Number, num: Int16 }) {}
export class M_STORE_BUY extends reply(17206, { storeType: Int8, storeId: Number, num: Int16 }) {}

/** Replaces the goods of the store `type` (`StoreConst`). */
export class M_STORE_DATA extends reply(17207, { type: Int8, storeInfoList: [StoreInfoSocketVo] }) {}

export class M_STORE_REFRESH_CONFIG extends reply(17208, { storeRefreshConfig: [StoreRefreshConfigSocketVo] }) {}

export class C_STEP_TOWER_SHOP extends question(17223) {}
export class M_STEP_TOWER_SHOP extends reply(17224, { shopInfo: [StepShopItemSocketVo] }) {}

export class C_STEP_TOWER_SHOP_BUY extends request(17225, { id: Int16, num: Int16 }) {}
export class M_STEP_TOWER_SHOP_BUY extends reply(17226, { id: Int16, num: Int16 }) {}

export class C_GUILD_SHOP extends question(17227) {}
export class M_GUILD_SHOP extends reply(17228, { shopInfo: [StepShopItemSocketVo] }) {}

export class C_GUILD_SHOP_BUY extends request(17229, { id: Int16, num: Int16 }) {}
export class M_GUILD_SHOP_BUY extends reply(17230, { id: Int16, num: Int16 }) {}

export class C_MIRAGE_SHOP extends question(17232) {}
/** The dream shop; `myNum` is the score that each `rankLimit` is held against. */
export class M_MIRAGE_SHOP extends reply(17233, { myNum: Number, shopInfo: [ArenaShopItemSocketVo], hadBuy: [Int8] }) {}

export class C_MIRAGE_SHOP_BUY extends request(17234, { id: Int8 }) {}
export class M_MIRAGE_SHOP_BUY extends reply(17235, { id: Int8 }) {}

export class C_EQUIP_SHOP extends request(17236) {}
export class M_EQUIP_SHOP extends reply(17237, {
  blessNum: Int16,
  blessMax: Int16,
  /** The blessing level; `blessNum` of `blessMax` is its progress. */
  level: Int16,
  /** The end of the refresh cool-down, in server seconds. */
  cdEndTime: Number,
  clearCdCost: Int16,
  leftClearTimes: Int16,
  /** The lowest quality that counts as a good find. */
  colorLimit: Int16,
  itemList: [EquipShopItemSocketVo],
}) {}

export class C_REFRESH_EQUIP_SHOP extends request(17238) {}
export class M_REFRESH_EQUIP_SHOP extends reply(17239, { result: Int8 }) {}

/** Ends the equipment mall's refresh cool-down, for gold. */
export class C_CLEAR_CD extends request(17240) {}
export class M_CLEAR_CD extends reply(17241, { result: Int8 }) {}

export class C_EQUIP_SHOP_BUY extends request(17242, { id: Int16 }) {}
export class M_EQUIP_SHOP_BUY extends reply(17243, { id: Int16 }) {}

export class C_WUDAO_SHOP extends question(17244) {}
/** The martial contest's shop; `myNum` is the best score reached. */
export class M_WUDAO_SHOP extends reply(17245, { myNum: Number, shopInfo: [ArenaShopItemSocketVo], hadBuy: [Int8] }) {}

export class C_WUDAO_SHOP_BUY extends request(17246, { id: Int8 }) {}
export class M_WUDAO_SHOP_BUY extends reply(17247, { id: Int8 }) {}
