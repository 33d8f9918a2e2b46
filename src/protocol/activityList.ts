// Module 24: the list of running operating ("yunying") activities, and the small families. Times are server seconds.

import { Int8, Int16, record, reply, request } from '../core/codec/index';
import { PropAwardSocketVo } from './items';

export class YunyingActivityInfoSocketVo extends record({
  /** One of `OperationActivityBaseConst`. */
  activityId: Int16,
  startTime: Number,
  endTime: Number,
  openLevel: Int16,
}) {}

export class SevenBossInfoSocketVo extends record({
  id: Int8,
  /** Templates. */
  generalList: [Number],
  counsellorSkill: Number,
  awardList: [PropAwardSocketVo],
  /** The day of the server, from 1, on which it opens. */
  day: Int8,
  /** A `ReceiveState`. */
  state: Int8,
}) {}

export class MapTargetInfoSocketVo extends record({
  id: Int8,
  cityId: Int16,
  awardList: [PropAwardSocketVo],
  /** Templates. */
  awardGeneral: [Number],
  /** A `ReceiveState`. */
  state: Int8,
}) {}

export class PayShopItemSocketVo extends record({
  id: Int16,
  tid: Number,
  num: Number,
  /** 0: none. */
  limit: Number,
  cost: Int16,
  /** The badge, 1 or 2; else none. */
  state: Int8,
  /** Purchases left. */
  buy: Int16,
}) {}

export class GiftBagListSocketVo extends record({
  id: String,
  name: String,
  /** The price in hundredths: read it as `unsigned`. */
  payCount: Int16,
  /** A `GiftState`. */
  state: Int8,
  hasBuy: Int16,
  maxBuy: Int16,
  awardList: [PropAwardSocketVo],
}) {}

/** A `PRIVILEGE_TYPE` in its `PRIVILEGE_STATE`; `endBuyTime` ends an active one. */
export class PrivilegeListSocketVo extends record({ type: Number, state: Int8, endBuyTime: Number }) {}

/** The complete list: an activity that is missing has closed. */
export class M_OPENING_YUNYING_ACTIVITY extends reply(24040, { yunyingActivityList: [YunyingActivityInfoSocketVo] }) {}

/** Sent once, at the end of the country war's tutorial, with its army. */
export class C_WATCH_COUNTRY_WAR extends request(24041, { masterId: [Number] }) {}
export class M_WATCH_COUNTRY_WAR extends reply(24042, { masterId: [Number] }) {}

export class M_SEVEN_BOSS_PANEL extends reply(24061, { endTime: Number, infoList: [SevenBossInfoSocketVo] }) {}

export class C_SEVEN_BOSS_AWARD extends request(24062, { id: Int8 }) {}

/** Answers `C_SEVEN_BOSS_AWARD`. */
export class M_RES_REC_SEVEN_TARGET extends reply(24063, { id: Int8, award: [PropAwardSocketVo] }) {}

export class M_MAP_TARGET_PANEL extends reply(24070, { infoList: [MapTargetInfoSocketVo] }) {}

export class C_MAP_TARGET_AWARD extends request(24071, { id: Int8 }) {}
export class M_MAP_TARGET_AWARD extends reply(24074, { id: Int8 }) {}

export class M_PAY_SHOP_INFO extends reply(24081, {
  score: Number,
  itemList: [PayShopItemSocketVo],
  endTime: Number,
}) {}

export class C_PAY_SHOP_BUY extends request(24082, { id: Int16, times: Int16 }) {}
export class M_PAY_SHOP_BUY extends reply(24083, { id: Int16, times: Int16, itemInfo: [PayShopItemSocketVo] }) {}

export class M_WEEK_GIFT_BAG_PANEL extends reply(24117, { weekGiftBagList: [GiftBagListSocketVo] }) {}

export class C_WEEK_GIFT_BAG_AWARD extends request(24118, { id: String }) {}

export class M_WEEK_GIFT_AWARD extends reply(24119, { result: Int8, id: String }) {}

export class M_MONTH_GIFT_BAG_PANEL extends reply(24120, { monthGiftBagList: [GiftBagListSocketVo] }) {}

export class C_MONTH_GIFT_BAG_AWARD extends request(24121, { id: String }) {}

export class M_MONTH_GIFT_AWARD extends reply(24122, { result: Int8, id: String }) {}

export class M_PRIVILEGE_PANEL extends reply(24123, { privilegeList: [PrivilegeListSocketVo] }) {}

export class M_RETURN_PRIVILEGE_BUY extends reply(24124, { result: Int8, type: Number }) {}

export class C_GET_PRIVILEGE_AWARD extends request(24125, { type: Number }) {}

export class M_PRIVILEGE_AWARD extends reply(24126, { result: Int8, type: Number }) {}
