// Module 13: rebirth and the exchange of items for advisers.

import { Int8, Int16, question, record, reply, request } from '../core/codec/index';

/** A general who is busy elsewhere; `errorId` is a `MasterUseCode`. */
export class GeneralRebornErrorSocketVo extends record({ generalId: Number, errorId: Int8 }) {}

export class GeneralExchangeSocketVo extends record({ tid: Number, times: Int16 }) {}

/** Always two ids; 0 for a choice left empty. */
export class C_GENERAL_REBORN extends request(13153, { generalList: [Number] }) {}
/** `generalId` is the template obtained. */
export class M_GENERAL_REBORN extends reply(13154, { generalId: Number }) {}

export class C_GENERAL_REBORN_CANNOT_LIST extends question(13167) {}
export class M_GENERAL_REBORN_CANNOT_LIST extends reply(13168, { generalList: [GeneralRebornErrorSocketVo] }) {}

export class M_GENERAL_EXCHANGE_INFO extends reply(13178, { exchangeList: [GeneralExchangeSocketVo] }) {}

export class C_GENERAL_EXCHANGE extends request(13179, { generalTid: Number }) {}
export class M_GENERAL_EXCHANGE extends reply(13180, { generalTid: Number, result: Int8 }) {}

/** Takes six generals. */
export class C_PURPLE_GENERAL_REBORN extends request(13181, { generalList: [Number] }) {}
/** `generalId` is the template obtained. */
export class M_PURPLE_GENERAL_REBORN extends reply(13182, { generalId: Number }) {}
