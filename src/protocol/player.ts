// Module 12: the player's record, name, VIP state and tutorial steps.

import { Int8, Int16, Int64, question, reply, request } from '../core/codec/index';
import { GeneralInfoSocketVo } from './general';
import { AttrBigintSocketVo, AttrIntSocketVo, AttrSocketVo, AttrStringSocketVo, PropAwardSocketVo } from './items';

/** The last push of a login: the player data is complete. */
export class M_PLAYER_END_DATA extends reply(12000) {}

export class M_PLAYER_BASE_DATA extends reply(12001, {
  playerId: Int64,
  playerName: String,
  /** 1 opens the GM tools. */
  gm: Int8,
  job: Int8,
  level: Int16,
  avatar: Number,
  playerVipLvl: Int8,
  goldCoin: Number,
  silverCoin: Int64,
  foodGrass: Int64,
  exp: Int64,
  maxExp: Int64,
  honor: Number,
  feats: Number,
  soul: Number,
  spar: Number,
  expedition: Number,
  rideEssence: Number,
  power: Number,
  guildContribution: Number,
  /** Break-through points. */
  tupo: Number,
  /** The dream currency. */
  mirage: Number,
  palaceSilver: Number,
  /** Martial contest points. */
  wudao: Number,
  trainPoint: Number,
  frame: Number,
  title: Number,
  undergroundStone: Number,
  countryContribution: Number,
  /** The game server that the player belongs to. */
  gameId: Number,
}) {}

export class M_PLAYER_UPDATE_ATTR_INT extends reply(12002, { attrList: [AttrIntSocketVo] }) {}

export class M_PLAYER_UPDATE_ATTR_BIGINT extends reply(12003, { attrList: [AttrBigintSocketVo] }) {}

export class M_PLAYER_UPDATE_ATTR_STRING extends reply(12004, { attrList: [AttrStringSocketVo] }) {}

export class M_PLAYER_EXP extends reply(12005, { source: Int16, curExp: Int64, addExp: Int64 }) {}

export class M_PLAYER_LV_UP extends reply(12006, { level: Number, maxExp: Int64, award: [PropAwardSocketVo] }) {}

export class C_PLAYER_RENAME extends request(12007, { name: String }) {}
/** The new name itself comes as an attribute update. */
export class M_PLAYER_RENAME extends reply(12008) {}

/** When the name may next be changed. */
export class M_PLAYER_RENAME_CD extends reply(12009, { renameTime: Number }) {}

export class C_PLAYER_CHANGE_AVATAR extends request(12010, { newAvatar: Number }) {}
/** `result` 0 is success; 1 and 2 are refusals. */
export class M_PLAYER_CHANGE_AVATAR extends reply(12011, { result: Int8, newAvatar: Number }) {}

/** The lists hold the VIP levels whose free gift is claimed, and whose paid gift is bought. */
export class M_VIP_INFO extends reply(12012, { vipExp: Number, vipLv: Int8, freeGift: [Int8], costGift: [Int8] }) {}

export class C_VIP_FREE_GIFT extends request(12013, { vipLv: Int8 }) {}
export class M_VIP_FREE_GIFT extends reply(12014, { vipLv: Int8 }) {}

export class C_VIP_COST_GIFT extends request(12015, { vipLv: Int8 }) {}
export class M_VIP_COST_GIFT extends reply(12016, { vipLv: Int8 }) {}

export class C_OTHER_GENERAL_INFO extends question(12017, { playerId: Int64 }) {}
export class M_OTHER_GENERAL_INFO extends reply(12018, { playerId: Int64, generalList: [GeneralInfoSocketVo] }) {}

export class C_OTHER_SINGLE_GENERAL extends question(
  12019,
  { playerId: Int64, generalId: Number },
  () => M_OTHER_SINGLE_GENERAL,
) {}
export class M_OTHER_SINGLE_GENERAL extends reply(12020, { playerId: Int64, generalInfo: GeneralInfoSocketVo }) {}

export class C_MARK_GUIDE_STEP extends request(12021, { step: Int16 }) {}

/** The finished steps of the main tutorial; it must come before `M_PLAYER_END_DATA`. */
export class M_GUIDE_STEP_LIST extends reply(12022, { stepList: [Int16] }) {}

export class C_MARK_GUIDE_INT extends request(12023, { id: Int16 }) {}
export class M_MARK_GUIDE_INT extends reply(12024, { id: Int16 }) {}

/** The current conquest target; `awardGeneral` holds templates. */
export class M_GUIDE_AWARD_DATA extends reply(12025, {
  id: Int16,
  cityId: Number,
  awardList: [PropAwardSocketVo],
  awardGeneral: [Number],
}) {}

export class C_GUIDE_AWARD extends request(12026, { id: Int16 }) {}
export class M_GUIDE_AWARD extends reply(12027, {
  id: Int16,
  awardList: [PropAwardSocketVo],
  awardGeneral: [Number],
}) {}

export class C_PLAYER_TREASURE_DATA extends question(12028) {}

export class M_UPDATE_PLAYER_TREASURE extends reply(12029, {
  step: Number,
  stepExp: Number,
  attrList: [AttrSocketVo],
}) {}

export class C_TREASURE_UPGRADE extends request(12030, { autoBuy: Int8 }) {}
export class M_TREASURE_UPGRADE extends reply(12031, { result: Int8 }) {}
