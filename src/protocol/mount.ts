// Module 17: mounts ("ride") and alchemy. `generalId` is the rider, 0 for a mount in the bag.

import { Int16, question, record, reply, request } from '../core/codec/index';

export class RideDanUseSocketVo extends record({ tid: Number, num: Int16 }) {}

export class RideMaterialListSocketVo extends record({ tid: Number, num: Int16 }) {}

/** A preview of the strengthening. */
export class C_RIDE_STRENTH_PRE extends question(17209, {
  rideId: Number,
  generalId: Number,
  materialTidList: [Number],
}) {}
export class M_RIDE_STRENTH_PRE extends reply(17210, {
  rideId: Number,
  generalId: Number,
  newStrenth: Int16,
  addExp: Number,
}) {}

export class C_RIDE_STRENTH extends request(17211, {
  rideId: Number,
  generalId: Number,
  materialTidList: [RideMaterialListSocketVo],
}) {}
export class M_RIDE_STRENTH extends reply(17212, {
  rideId: Number,
  generalId: Number,
  newStrenth: Int16,
  newExp: Number,
}) {}

/** Advances a mount by consuming the listed ones. */
export class C_RIDE_UPGRADE extends request(17213, { generalId: Number, rideId: Number, materialIdList: [Number] }) {}
export class M_RIDE_UPGRADE extends reply(17214, { generalId: Number, rideId: Number }) {}

export class C_RIDE_DAN_USE_NUM extends question(17215, { generalId: Number, rideId: Number }) {}
/** The pills that a mount has eaten; an empty list means none of any kind. */
export class M_RIDE_DAN_USE_NUM extends reply(17216, {
  generalId: Number,
  rideId: Number,
  useList: [RideDanUseSocketVo],
}) {}

/** A page of the collection book. */
export class C_RIDE_MANUAL extends question(17217) {}
export class M_RIDE_MANUAL extends reply(17218, { rideTidList: [Number] }) {}

export class C_ALCHEMY extends request(17252, { tid: Number, count: Number }) {}
/** `result` 0 is success, any other value the language id of the failure's text. */
export class M_ALCHEMY extends reply(17253, { result: Number, tid: Number, count: Number }) {}

/** The fly-up; `materialIdList` is in the order of the rule's slots. */
export class C_RIDE_UP_QUALITY extends request(17259, {
  generalId: Number,
  rideId: Number,
  materialIdList: [Number],
}) {}
export class M_RIDE_UP_QUALITY extends reply(17260, { generalId: Number, rideId: Number }) {}
