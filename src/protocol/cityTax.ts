// Module 24: the city tax, the interior's buildings and the political office. Times are server seconds; `taxType` is
// one of `CityTaxConst`; the building id 0 is the praetorium.

import { Int8, Int16, question, record, reply, request } from '../core/codec/index';
import { PropAwardSocketVo } from './items';

export class TaxInfoSocketVo extends record({
  taxType: Int8,
  /** 0: now. */
  nextGainTime: Number,
  /** Paid collections left. */
  leftCostTime: Int16,
  /** Free collections left. */
  leftFreeTime: Int16,
  costGold: Int16,
  award: [PropAwardSocketVo],
}) {}

/** One plot. */
export class BuildInfoListSocketVo extends record({
  id: Int16,
  /** 0: not opened. */
  status: Int8,
  /** An `InteriorBuildingType`. */
  type: Int8,
  buildEndTime: Number,
  /** 0 while the first construction runs, until `buildEndTime`. */
  lev: Int16,
  upEndTime: Number,
  output: Number,
}) {}

export class OfficialLevyListSocketVo extends record({ cityId: Number, endTime: Number, count: Int8 }) {}

export class C_GAIN_CITY_TAX extends request(24030, { taxType: Int8 }) {}
/** `double` is the multiplier that this collection drew. */
export class M_GAIN_CITY_TAX extends reply(24031, { taxType: Int8, double: Int8, award: [PropAwardSocketVo] }) {}

export class C_TAX_PANEL extends question(24032) {}
export class M_TAX_PANEL extends reply(24033, { taxInfo: [TaxInfoSocketVo] }) {}

/** The praetorium; `endTime` ends its running upgrade. */
export class M_TOP_BUILD extends reply(24084, { lev: Int16, endTime: Number, queueNum: Int16 }) {}

/** Added to each farmland and house; `boom` raises both, in ten-thousandths. */
export class M_TOP_BUILD_ADD extends reply(24085, { grass: Number, silver: Number, boom: Number }) {}

export class M_BUILD_LIST extends reply(24086, { buildList: [BuildInfoListSocketVo] }) {}

/** Opens a plot. */
export class C_TERRITORY extends request(24087, { id: Int16 }) {}

export class C_CHOICE_BUILD extends request(24088, { id: Int16, type: Int8 }) {}

export class C_BUILD_LIST extends request(24089, { idList: [Int16] }) {}

export class C_BUILD_SPEED_UP extends request(24090, { id: Int16 }) {}

export class C_BUILD_REMOVE extends request(24091, { id: Int16 }) {}

/** Collects the buildings' output; `M_RETURN_AWARD` answers. */
export class C_GET_AWARD extends request(24092, { isGetAll: Int8, idList: [Int16] }) {}

export class M_RETURN_AWARD extends reply(24093, { isGetAll: Int8, awardList: [PropAwardSocketVo] }) {}

/** Buys one more build queue. */
export class C_BUILD_QUEUE extends request(24094) {}

export class M_POLITICAL_INFO extends reply(24104, { level: Int16 }) {}

export class M_POLITICAL_LEVY_INFO extends reply(24105, { levyList: [OfficialLevyListSocketVo] }) {}

export class C_REQ_POLITICAL_UPGRADE extends request(24106) {}

export class M_POLITICAL_UPGRADE extends reply(24107, { result: Int8 }) {}

export class C_POLITICAL_LEVY_AWARD extends request(24108, { isAllGet: Int8, cityIdList: [Number] }) {}

export class M_RES_POLITICAL_AWARD extends reply(24109, { isAllGet: Int8, awardList: [PropAwardSocketVo] }) {}
