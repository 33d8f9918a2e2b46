// Module 10: the clock, GM commands, hints, chat, settings, rankings and the pay catalogue. Its requests may go out
// before the player data is complete.

import { Int8, Int16, Int64, question, record, reply, request } from '../core/codec/index';
import { PropBagSocketVo } from './items';

export class GmCommandSocketVo extends record({ module: String, cmd: String, desc: String, example: String }) {}

/** One stored setting; `key` is a `SettingType`. */
export class AttrShortSocketVo extends record({ key: Int16, value: Int8 }) {}

export class HearsayParamSocketVo extends record({
  /** A `LinkType`. */
  type: Int8,
  /** The parts that the type names, joined by "#&". */
  value: String,
  /** The first entry is the item of an item link. */
  item: [PropBagSocketVo],
}) {}

/** A row's place is its position in the list. */
export class RankInfoSocketVo extends record({
  playerId: Int64,
  playerName: String,
  playerLv: Int16,
  playerPower: Number,
  generalId: Number,
  generalName: String,
  generalLevel: Int16,
  /** The value that is ranked, not the place. */
  rankNum: Number,
  vipLvl: Int8,
  guildId: Int64,
  guildName: String,
}) {}

export class PayInfoSocketVo extends record({
  itemId: String,
  /** A `RechargeType`. */
  itemType: Int8,
  /** The price in hundredths. */
  amount: Number,
  gold: Number,
  plusGold: Number,
  /** A `GiftSubType` or a `FundSubType`. */
  itemSubType: String,
  /** The id of the gift or tier that it pays for. */
  condition: String,
}) {}

export class WorshipPlayerInfoSocketVo extends record({ playerId: Int64, genaralId: Number }) {}

export class WorshipInfoSocketVo extends record({ type: Int8, playerList: [WorshipPlayerInfoSocketVo] }) {}

export class BeWorshipedInfoSocketVo extends record({ type: Int8, id: Int64, name: String, time: Number }) {}

export class C_SYS_PING extends request(10000, { time: Number }) {}
export class M_SYS_PING extends reply(10001, { time: Number }) {}

/** The server's clock, and when this server opened and was merged. */
export class M_SYS_DATE extends reply(10002, { time: Number, openDate: Number, mergeDate: Number }) {}

export class M_SYS_KICK extends reply(10003, { reason: Int8 }) {}

export class M_TCP_NODELAY extends reply(10004) {}

export class C_GM_LIST extends question(10005) {}
export class M_GM_LIST extends reply(10006, { cmdList: [GmCommandSocketVo] }) {}

export class C_GM_COMMAND extends request(10007, { command: String }) {}
export class M_GM_COMMAND extends reply(10008, { result: String }) {}

export class M_SYS_HINT extends reply(10009, {
  langId: Number,
  place: Int8,
  /** 0 green, 1 white, else the default. */
  color: Int8,
  /** They fill "{0}", "{1}" and so on of the text `langId`. */
  params: [String],
}) {}

export class M_SYS_RESET extends reply(10010) {}

/** `channel` is a `ChatChannel`; `recvId` is the partner of a private line. */
export class C_CHAT extends request(10012, { channel: Int8, content: String, recvId: Int64 }) {}
/** One line; the player's own come back this way too. */
export class M_CHAT extends reply(10013, {
  channel: Int8,
  content: String,
  senderId: Int64,
  time: Number,
  senderName: String,
  senderAvatar: Number,
  senderVipLv: Int8,
  senderTitleId: Int64,
  recvId: Int64,
  senderFrame: Number,
}) {}

/** A broadcast text for the players from `minLv` to `maxLv`. */
export class M_SYSTEM_HEARSAY extends reply(10014, {
  channel: Int8,
  msg: String,
  /** See `HearsayLocation`. */
  location: Int8,
  isCross: Int8,
  minLv: Int16,
  maxLv: Int16,
  params: [HearsayParamSocketVo],
  /** This player sees the banner even after `endTime`. */
  targetId: Int64,
  endTime: Number,
}) {}

export class C_CHAT_PLAYER extends question(10015, { playerId: Int64 }, () => M_CHAT_PLAYER) {}
export class M_CHAT_PLAYER extends reply(10016, {
  id: Int64,
  name: String,
  avatar: Number,
  frame: Number,
  vipLv: Int8,
  onLine: Int8,
}) {}

export class M_CHAT_PLAYER_ONLINE extends reply(10017, { playerId: Int64, isOnline: Int8 }) {}

export class C_CHAT_CLOSE extends request(10018, { playerId: Int64 }) {}

export class M_BULLETIN_INFO extends reply(10020, { url: String, month: Int8, day: Int8 }) {}

export class M_BULLETIN_POP extends reply(10021) {}

/** `key` is a `SettingType`. */
export class C_SETTING extends request(10022, { key: Int16, val: Int8 }) {}
export class M_SETTING extends reply(10023, { settingList: [AttrShortSocketVo] }) {}

/** `type` is one of `RankConst`. */
export class C_RANK_LIST extends question(10024, { type: Int8 }) {}
export class M_RANK_LIST extends reply(10025, { type: Int8, rankInfoList: [RankInfoSocketVo] }) {}

/** Names the lists that changed. */
export class M_UPDATE_RANK extends reply(10026, { typeList: [Int8] }) {}

/** The player's own standing. */
export class C_RANK_PLAYER extends question(10027, { type: Int8 }) {}
export class M_RANK_PLAYER extends reply(10028, { type: Int8, id: Number, val: Number }) {}

/** `payList` holds the `itemId` of everything bought before. */
export class M_PAY_DATA extends reply(10029, { payCfg: [PayInfoSocketVo], payList: [String] }) {}

/** `flag` is the catalogue version, the start parameter `item_version`. */
export class C_PAY_DATA extends question(10030, { flag: String }) {}

export class M_HAS_WORSHIPED_PLAYER extends reply(10031, { worshipInfoList: [WorshipInfoSocketVo] }) {}

export class C_WORSHIP_PLAYER extends request(10032, { type: Int8, playerId: Int64, generalId: Number }) {}
export class M_WORSHIP_PLAYER extends reply(10033, {
  type: Int8,
  playerId: Int64,
  generalId: Number,
  /** 1: success. */
  result: Int8,
}) {}

export class M_BE_WORSHIPED extends reply(10034, { beWorshipedInfoList: [BeWorshipedInfoSocketVo] }) {}
