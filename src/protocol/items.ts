// Attribute pairs, items and awards, which almost every module carries. Everywhere an `id` names one instance and a
// `tid` a row of its configuration table; a `key` is one of `UpdateAttrConst` or `AttConst`.

import { Int8, Int16, Int64, record } from '../core/codec/index';

export class AttrSocketVo extends record({ key: Int16, value: Number }) {}

export class AttrIntSocketVo extends record({ key: Int16, value: Number }) {}

export class AttrBigintSocketVo extends record({ key: Int16, value: Int64 }) {}

export class AttrStringSocketVo extends record({ key: Int16, value: String }) {}

/** No message carries it. */
export class BigintShortSocketVo extends record({ key: Number, value: Int8 }) {}

/** One gem hole; `stoneTid` is 0 while it is empty. */
export class StoneInfoSocketVo extends record({ holeId: Int8, stoneTid: Number }) {}

/** One stack or piece, in a bag or worn. */
export class PropBagSocketVo extends record({
  id: Number,
  tid: Number,
  /** The place in the bag, from 1. */
  pos: Int16,
  count: Number,
  /** Server seconds; 0 or less: never. */
  expiredTime: Number,
  /** The strengthening level. */
  strength: Int16,
  stoneInfo: [StoneInfoSocketVo],
  /** Quality, 1 to 6. */
  color: Int8,
  playerId: Int64,
  /** The wearer; 0: nobody. */
  generalId: Number,
  /** The advance level. */
  upgrade: Int16,
  rideExp: Number,
  washingAttr: [AttrSocketVo],
  baseAttr: [AttrSocketVo],
  /** Added by pills. */
  danAttr: [AttrSocketVo],
  /** The fly-up step. */
  upQualityStep: Int8,
}) {}

export class PropAwardSocketVo extends record({
  tid: Number,
  count: Number,
  color: Int8,
  /** The lifetime that is left. */
  expiredOddTime: Number,
  expiredTime: Number,
}) {}

/** No message carries it. */
export class ItemFlyInfoSocketVo extends record({ tid: Number, x: Number, y: Number }) {}
