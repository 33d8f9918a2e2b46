// Module 12: the totem, head frames and titles, the world level, other players' generals and opened functions.

import { Int8, Int16, Int64, question, record, reply, request } from '../core/codec/index';
import {
  GeneralInfoSocketVo,
  GeneralPreInfoSocketVo,
  SubGeneralInfoSocketVo,
  SubGeneralPreInfoSocketVo,
} from './general';

/** `time` is its end in server seconds; 0: never. */
export class PlayerFrameSocketVo extends record({ id: Number, time: Number }) {}

/** `time` is its end in server seconds; 0: never. */
export class PlayerTitleSocketVo extends record({ id: Number, time: Number }) {}

/** Claims the award of a function tutorial; it may go out more than once. */
export class C_FUNCTION_AWARD extends request(12050, { id: Int16 }) {}

export class M_FIRST_ZHAOYUN_EQUIP extends reply(12051) {}

export class C_PLAYER_TOTEM_DATA extends question(12052) {}

/** `status` is a `TotemState`, `step` the totem's star. */
export class M_UPDATE_PLAYER_TOTEM extends reply(12053, { status: Int8, step: Number }) {}

export class C_TOTEM_UPGRADE extends request(12054) {}

export class M_PLAYER_FRAME_PANEL extends reply(12055, { playerFrameList: [PlayerFrameSocketVo] }) {}

export class C_PLAYER_CHANGE_FRAME extends request(12056, { newFrame: Number }) {}
/** `result` 0 is success; the change itself comes as an attribute update. */
export class M_PLAYER_CHANGE_FRAME extends reply(12057, { result: Int8 }) {}

export class M_PLAYER_TITLE_PANEL extends reply(12058, { playerTitleList: [PlayerTitleSocketVo] }) {}

export class C_PLAYER_CHANGE_TITLE extends request(12059, { newTitle: Number }) {}
/** `result` 0 is success; the change itself comes as an attribute update. */
export class M_PLAYER_CHANGE_TITLE extends reply(12060, { result: Int8 }) {}

export class C_USE_ACTIVE_FRAME extends request(12061, { frameId: Number }) {}

export class C_USE_ACTIVE_TITLE extends request(12062, { titleId: Number }) {}

export class M_RETURN_ACTIVE_FRAME extends reply(12063, { result: Int8, frameId: Number }) {}

export class M_RETURN_ACTIVE_TITLE extends reply(12064, { result: Int8, titleId: Number }) {}

export class C_WORLD_LEVEL extends question(12065) {}
export class M_WORLD_LEVEL extends reply(12066, { level: Int16 }) {}

export class C_OTHER_GENERAL_PRE_INFO extends question(12067, { playerId: Int64 }, () => M_OTHER_GENERAL_PRE_INFO) {}
export class M_OTHER_GENERAL_PRE_INFO extends reply(12068, {
  playerId: Int64,
  generalList: [GeneralPreInfoSocketVo],
}) {}

export class C_OTHER_SINGLE_GENERAL_INFO extends question(12069, { playerId: Int64, generalId: Number }) {}
export class M_OTHER_SINGLE_GENERAL_INFO extends reply(12070, {
  playerId: Int64,
  generalList: [GeneralInfoSocketVo],
}) {}

export class C_OTHER_SUB_GENERAL_PRE_INFO extends question(
  12071,
  { playerId: Int64 },
  () => M_OTHER_SUB_GENERAL_PRE_INFO,
) {}
export class M_OTHER_SUB_GENERAL_PRE_INFO extends reply(12072, {
  playerId: Int64,
  subGeneralList: [SubGeneralPreInfoSocketVo],
}) {}

export class C_OTHER_SINGLE_SUB_GENERAL_INFO extends question(12073, { playerId: Int64, subGeneralId: Number }) {}
export class M_OTHER_SINGLE_SUB_GENERAL_INFO extends reply(12074, {
  playerId: Int64,
  subGeneralList: [SubGeneralInfoSocketVo],
}) {}

export class C_FUNCTION_OPEN_LIST extends question(12075) {}
export class M_FUNCTION_OPEN_LIST extends reply(12076, { functionOpenList: [Number] }) {}

export class M_ADD_FUNCTION_OPEN extends reply(12077, { functionId: Number }) {}
