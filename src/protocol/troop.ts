// Module 13: troops, formations and attribute training. `id` is the general, `pos` the slot from 0.

import { Int8, Int16, question, record, reply, request } from '../core/codec/index';
import { FormationInfoSocketVo, TroopInfoSocketVo } from './general';
import { AttrSocketVo } from './items';

/**
 * Priced in `gold` and an item, where `GeneralTrainPointSocketVo` is priced in points. `lv` is
 * Int8 here but Int16 there, so the two records are not interchangeable.
 */
export class GeneralTrainInfoSocketVo extends record({
  key: Int16,
  value: Number,
  lv: Int8,
  minValue: Number,
  maxValue: Number,
  gold: Number,
  itemTid: Number,
  itemNum: Int16,
  showValue: Number,
}) {}

/**
 * Test `maxValue` for 0 before working out progress. With `minValue` 100, `value` 150 and
 * `maxValue` 200 the level is half done, but with `maxValue` 0 the span would come out as -100.
 */
export class GeneralTrainPointSocketVo extends record({
  key: Int16,
  value: Number,
  lv: Int16,
  minValue: Number,
  /** Where the current level ends; 0: the highest level is reached. */
  maxValue: Number,
  /** The points that one training takes. */
  pointNum: Number,
  showValue: Number,
}) {}

/**
 * This `pointNum` belongs to the general; the one inside each entry is the price of a single
 * training.
 */
export class GeneralTrainPointListSocketVo extends record({
  id: Number,
  pointNum: Number,
  generalTrainPoint: [GeneralTrainPointSocketVo],
}) {}

/**
 * Each entry names its own general, so one `C_USE_GENERAL_CARD` can cover several.
 */
export class GeneralTrainCardSocketVo extends record({ generalId: Number, itemTid: Number, itemNum: Number }) {}

export class C_LEARN_GENERAL_TROOP extends request(13009, { id: Number, pos: Int8 }) {}
/**
 * Does not echo `pos`; beside the general's `id`, only `troopInfo` tells what changed.
 */
export class M_LEARN_GENERAL_TROOP extends reply(13010, { id: Number, troopInfo: TroopInfoSocketVo }) {}

export class C_RESET_GENERAL_TROOP extends request(13011, { id: Number, pos: Int8 }) {}
export class M_RESET_GENERAL_TROOP extends reply(13012, { id: Number, troopInfo: TroopInfoSocketVo }) {}

export class C_UPGRADE_GENERAL_TROOP extends request(13013, { id: Number, pos: Int8 }) {}
export class M_UPGRADE_GENERAL_TROOP extends reply(13014, { id: Number, troopInfo: TroopInfoSocketVo }) {}

export class C_USE_GENERAL_TROOP extends request(13015, { id: Number, pos: Int8 }) {}
/**
 * A list, where learning, resetting and upgrading bring one troop, so the handler must be ready to
 * update several slots.
 */
export class M_USE_GENERAL_TROOP extends reply(13016, { id: Number, troopInfo: [TroopInfoSocketVo] }) {}

/**
 * The reply class is passed as a function because it is declared below; naming it directly would
 * throw while the module loads.
 */
export class C_GENERAL_TROOP_ATTR extends question(13017, { id: Number, pos: Int8 }, () => M_GENERAL_TROOP_ATTR) {}
export class M_GENERAL_TROOP_ATTR extends reply(13018, {
  id: Number,
  pos: Int8,
  thisLvlAttr: [AttrSocketVo],
  nextLvlAttr: [AttrSocketVo],
}) {}

/**
 * The formation messages mirror the troop messages with numbers 12 higher: 13009 becomes 13021,
 * and 13017 becomes 13029.
 */
export class C_LEARN_GENERAL_FORMATION extends request(13021, { id: Number, pos: Int8 }) {}
export class M_LEARN_GENERAL_FORMATION extends reply(13022, { id: Number, formationInfo: FormationInfoSocketVo }) {}

export class C_RESET_GENERAL_FORMATION extends request(13023, { id: Number, pos: Int8 }) {}
export class M_RESET_GENERAL_FORMATION extends reply(13024, { id: Number, formationInfo: FormationInfoSocketVo }) {}

export class C_UPGRADE_GENERAL_FORMATION extends request(13025, { id: Number, pos: Int8 }) {}
export class M_UPGRADE_GENERAL_FORMATION extends reply(13026, { id: Number, formationInfo: FormationInfoSocketVo }) {}

export class C_USE_GENERAL_FORMATION extends request(13027, { id: Number, pos: Int8 }) {}
export class M_USE_GENERAL_FORMATION extends reply(13028, { id: Number, formationInfo: [FormationInfoSocketVo] }) {}

export class C_GENERAL_FORMATION_ATTR extends question(
  13029,
  { id: Number, pos: Int8 },
  () => M_GENERAL_FORMATION_ATTR,
) {}
/**
 * Echoes `id` and `pos`, so a late answer can be matched to the slot that was asked about.
 */
export class M_GENERAL_FORMATION_ATTR extends reply(13030, {
  id: Number,
  pos: Int8,
  thisLvlAttr: [AttrSocketVo],
  nextLvlAttr: [AttrSocketVo],
}) {}

/**
 * Built with `request` although it reads, unlike `C_GENERAL_TRAIN_POINT`.
 */
export class C_GENERAL_TRAIN_INFO extends request(13031, { id: Number }) {}
export class M_GENERAL_TRAIN_INFO extends reply(13032, { id: Number, generalTrainInfo: [GeneralTrainInfoSocketVo] }) {}

export class C_GENERAL_TRAIN extends request(13033, { id: Number, key: Int16, type: Int8 }) {}

/** After pills: `danAttr` holds the gains, `useNum` the general's new pill count. */
export class M_GENERAL_DAN extends reply(13034, { id: Number, danAttr: [AttrSocketVo], useNum: Int16 }) {}

/** Refines a formation. */
export class C_TRAIN_GENERAL_FORMATION extends request(13147, { id: Number, pos: Int8 }) {}
/**
 * Has the same fields as the upgrade reply, so one formation is replaced in the same way.
 */
export class M_TRAIN_GENERAL_FORMATION extends reply(13148, { id: Number, formationInfo: FormationInfoSocketVo }) {}

export class C_GENERAL_TRAIN_POINT extends question(13156, { id: Number }, () => M_GENERAL_TRAIN_POINT) {}
/**
 * Has no `id` of its own: even when one general was asked about, find the entry in the list by its
 * `id`.
 */
export class M_GENERAL_TRAIN_POINT extends reply(13157, { generalTrainPoint: [GeneralTrainPointListSocketVo] }) {}

/** Trains the attribute `key` with points; `M_GENERAL_TRAIN_POINT` brings the outcome. */
export class C_REQ_GENERAL_TRAIN extends request(13158, { id: Number, key: Int16 }) {}

/**
 * The whole batch goes out in one message, and no reply is paired with it here.
 */
export class C_USE_GENERAL_CARD extends request(13159, { generalCardList: [GeneralTrainCardSocketVo] }) {}
