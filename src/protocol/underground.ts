// Module 18: the underground dungeon, and the awards and ranking of the cut-area, military and trial dungeons. A `pos`
// is row x 20 + column, both from 0; `result` 1 is success.

import { Int8, Int16, question, record, reply, request } from '../core/codec/index';
import { DupGeneralSocketVo, MirageRankSocketVo } from './dungeon';
import { PropAwardSocketVo } from './items';

/** One tile of a floor. */
export class LatticeDataSocketVo extends record({
  pos: Int16,
  /** A `DnfTileType`. */
  type: Int8,
  /** A `DnfTileState`. */
  state: Int8,
  /** The sides, 1 to 4, on which no light frame is drawn. */
  transparentState: [Number],
  boxList: [PropAwardSocketVo],
  itemList: [PropAwardSocketVo],
  skillId: Int16,
  /** The templates of the defenders. */
  robotList: [Number],
}) {}

export class UndergroundShopSocketVo extends record({
  itemTid: Number,
  itemNum: Int16,
  /** Gold; when 0, `oldPrice` is paid. */
  nowPrice: Number,
  oldPrice: Number,
  discount: Number,
  /** 0 or less: no limit. */
  limitNum: Int16,
  buyNum: Int16,
}) {}

export class C_DUP_UNDERGROUND_INFO extends question(18043) {}
export class M_DUP_UNDERGROUND_INFO extends reply(18044, {
  state: Int8,
  floor: Int8,
  pos: Int16,
  /** Food. */
  grassCost: Int16,
  nowTreasureNum: Int16,
  totalTreasureNum: Int16,
  nowKeyNum: Int16,
  totalKeyNum: Int16,
  mapId: Int16,
  /** From the buff tiles taken in this run. */
  skillList: [Int16],
  latticeList: [LatticeDataSocketVo],
  maxFloor: Int16,
}) {}

export class C_DUP_UNDERGROUND_MOVE extends request(18045, { pos: Int16 }) {}
export class M_DUP_UNDERGROUND_MOVE extends reply(18046, { pos: Int16, result: Int8 }) {}

export class M_DUP_UNDERGROUND_CHANGE extends reply(18047, { latticeList: [LatticeDataSocketVo] }) {}

export class C_DUP_UNDERGROUND_GAIN extends request(18048, { pos: Int16 }) {}
export class M_DUP_UNDERGROUND_GAIN extends reply(18049, { pos: Int16, nowKeyNum: Int16, result: Int8 }) {}

/** Sets the party; `generalId` is its adviser, 0 for none. */
export class C_DUP_UNDERGROUND_SET extends request(18050, { generalId: Number, generalList: [Number] }) {}
export class M_DUP_UNDERGROUND_SET extends reply(18051, {
  generalId: Number,
  generalList: [DupGeneralSocketVo],
  state: Int8,
  usedGeneralList: [Number],
}) {}

export class C_DUP_UNDERGROUND_NEXT extends request(18052) {}
export class M_DUP_UNDERGROUND_NEXT extends reply(18053, { result: Int8 }) {}

export class C_DUP_UNDERGROUND_BACK extends request(18054) {}
export class M_DUP_UNDERGROUND_BACK extends reply(18055, { result: Int8, pos: Int16 }) {}

export class C_DUP_UNDERGROUND_RESET extends request(18056) {}
export class M_DUP_UNDERGROUND_RESET extends reply(18057, { result: Int8 }) {}

export class C_DUP_UNDERGROUND_SWEEP_INFO extends question(18058) {}
export class M_DUP_UNDERGROUND_SWEEP_INFO extends reply(18059, {
  /** See `OutingState`. */
  state: Int8,
  /** The food that one sweep costs. */
  grass: Number,
  /** The seconds that one sweep takes. */
  sweepTime: Number,
  endTime: Number,
}) {}

export class C_DUP_UNDERGROUND_START_SWEEP extends request(18060, { times: Number }) {}
export class M_DUP_UNDERGROUND_START_SWEEP extends reply(18061, { result: Int8 }) {}

export class C_DUP_UNDERGROUND_PREVIEW_SWEEP extends question(18062) {}
export class M_DUP_UNDERGROUND_PREVIEW_SWEEP extends reply(18063, { sweepAward: [PropAwardSocketVo] }) {}

export class C_DUP_UNDERGROUND_END_SWEEP extends request(18064) {}
export class M_DUP_UNDERGROUND_END_SWEEP extends reply(18065, { sweepAward: [PropAwardSocketVo] }) {}

export class C_DUP_UNDERGROUND_SHOP_OPEN extends question(18066) {}
export class M_DUP_UNDERGROUND_SHOP_OPEN extends reply(18067, { undergroundShop: [UndergroundShopSocketVo] }) {}

export class C_DUP_UNDERGROUND_SHOP_BUY extends request(18068, { tid: Number }) {}
export class M_DUP_UNDERGROUND_SHOP_BUY extends reply(18069, { tid: Number, result: Int8 }) {}

/** The automatic fight, without a battle scene. */
export class C_DUP_UNDERGROUND_FIGHT extends request(18070, { pos: Number }) {}
export class M_DUP_UNDERGROUND_FIGHT extends reply(18071, {
  cityType: Int8,
  cityId: Number,
  generalList: [Number],
  result: Int8,
  award: [PropAwardSocketVo],
  playerExp: Number,
  generalExp: Number,
}) {}

/** The cut-area awards that are claimed. */
export class M_DUP_DIVIDE_INFO extends reply(18072, { hadGainList: [Int16] }) {}

export class C_GAIN_DUP_DIVIDE_AWARD extends request(18073, { awardId: Int16 }) {}
export class M_GAIN_DUP_DIVIDE_AWARD extends reply(18074, { result: Int8, awardList: [PropAwardSocketVo] }) {}

export class M_MIRAGE_RANK_INFO extends reply(18075, { rank: Number, score: Number, rankList: [MirageRankSocketVo] }) {}

/** The trial chests that are claimed, each by the last stage of its chapter. */
export class M_DUP_SHILIAN_INFO extends reply(18076, { hadGainList: [Int16] }) {}

export class C_GAIN_DUP_SHILIAN_AWARD extends request(18077, { dupId: Int16 }) {}
export class M_GAIN_DUP_SHILIAN_AWARD extends reply(18078, { result: Int8, awardList: [PropAwardSocketVo] }) {}
