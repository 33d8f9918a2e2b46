// Records that several topics carry.

import { Int8, Int16, record } from '../core/codec/index';

export class StoreInfoSocketVo extends record({
  id: Number,
  itemTid: Number,
  itemNum: Int16,
  payType: Int8,
  price: Number,
  sort: Int16,
  /** The number of the badge; 0: none. */
  state: Int8,
  buyLimit: Int16,
  buyTimes: Int16,
}) {}
