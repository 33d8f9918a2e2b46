// Module 22. The guild id 0 stands for none, `guildJob` is one of `GuildConst`, times are server seconds. In `result`
// 1 is success, and the failures share one numbering across all replies.

import { Int8, Int16, Int64, question, record, reply, request } from '../core/codec/index';

export class GuildBaseInfoSocketVo extends record({
  id: Int64,
  nation: Int8,
  name: String,
  level: Int16,
  /** The leader. */
  masterId: Int64,
  masterName: String,
  memberNum: Number,
  memberNumLimit: Number,
  fight: Number,
  fund: Number,
  tech: Int16,
}) {}

export class GuildMemberSocketVo extends record({
  playerId: Int64,
  playerName: String,
  playerAvatar: Number,
  playerLevel: Int16,
  playerVipLv: Int16,
  guildJob: Int8,
  onlineState: Int8,
  offlineTime: Number,
  playerFight: Number,
  contribution: Number,
  feats: Number,
}) {}

export class DeleteMemberSocketVo extends record({ playerId: Int64, reason: Int8 }) {}

export class GuildApplySocketVo extends record({
  playerId: Int64,
  playerName: String,
  playerLevel: Int16,
  playerFight: Number,
  applyTime: Number,
}) {}

export class GuildLogSocketVo extends record({
  time: Number,
  /** The kind of entry, 1 to 9. */
  opt: Int8,
  /** Who acted. */
  optName: String,
  /** Who was acted upon. */
  optedName: String,
  intArgc: Int16,
}) {}

export class M_PLAYER_GUILD extends reply(22000, {
  guildId: Int64,
  guildJob: Int8,
  contribution: Number,
  guildRecommend: Int8,
}) {}

export class C_GUILD_INFO extends question(22001) {}
export class M_GUILD_INFO extends reply(22002, {
  baseInfo: GuildBaseInfoSocketVo,
  bulletin: String,
  /** This and the next two belong to the next guild level. */
  costNum: Number,
  nextNumLimit: Int16,
  nextGuildTech: Int16,
}) {}

export class C_GUILD_LIST extends question(22003) {}
export class M_GUILD_LIST extends reply(22004, { guildList: [GuildBaseInfoSocketVo] }) {}

export class C_CREAT_GUILD extends request(22005, { guildName: String, nation: Int8 }) {}
export class M_CREAT_GUILD extends reply(22006, { result: Int8 }) {}

/** `type` 1 applies. */
export class C_PLAYER_APPLY_GUILD extends request(22007, { type: Int8, guildId: Int64 }) {}
export class M_PLAYER_APPLY_GUILD extends reply(22008, { type: Int8, result: Int8 }) {}

/** The guilds that the player has applied to. */
export class M_PLAYER_APPLY_LIST extends reply(22009, { guildId: [Int64] }) {}

/** `guildList` holds the members. */
export class M_GUILD_MEMBER_LIST extends reply(22010, { guildList: [GuildMemberSocketVo] }) {}

export class M_GUILD_MEMBER_UPDATE_LIST extends reply(22011, { updateList: [GuildMemberSocketVo] }) {}

export class M_GUILD_MEMBER_DELETE_LIST extends reply(22012, { deleteList: [DeleteMemberSocketVo] }) {}

export class M_GUILD_APPLY_LIST extends reply(22013, { guildApplyList: [GuildApplySocketVo] }) {}

/** `type` is a `GuildApplyAnswer`; `playerId` is 0 when it answers all. */
export class C_AGREE_PLAYER_APPLY extends request(22014, { type: Int8, playerId: Int64 }) {}

export class M_GUILD_LOG extends reply(22016, { logList: [GuildLogSocketVo] }) {}

export class M_ADD_GUILD_LOG extends reply(22017, { logList: [GuildLogSocketVo] }) {}

export class C_WRITE_GUILD_MAIL extends request(22018, { title: String, content: String }) {}
export class M_WRITE_GUILD_MAIL extends reply(22019, { result: Int8 }) {}

export class C_WRITE_GUILD_BULLETIN extends request(22020, { content: String }) {}
export class M_WRITE_GUILD_BULLETIN extends reply(22021, { result: Int8 }) {}

export class C_GUILD_UPGRADE_LVL extends request(22022) {}
export class M_GUILD_UPGRADE_LVL extends reply(22023, { result: Int8 }) {}

export class C_KICK_GUILD_MEMBER extends request(22024, { playerId: Int64 }) {}

export class C_QUIT_GUILD extends request(22025) {}
export class M_QUIT_GUILD extends reply(22026, { result: Int8 }) {}

export class C_GUILD_RECOMMEND extends question(22027) {}
export class M_GUILD_RECOMMEND extends reply(22028, { guildRecommend: Int8 }) {}

/** Posts the recruiting notice. */
export class C_GUILD_RECRUIT extends request(22029) {}

export class C_MANAGE_JOB extends request(22030, { playerId: Int64, guildJob: Int8 }) {}

export class M_KICK_GUILD_MEMBER extends reply(22031, { playerId: Int64, result: Int8 }) {}

export class C_GUILD_IMPEACH extends request(22032) {}
export class M_GUILD_IMPEACH extends reply(22033, { result: Int8 }) {}

export class C_IMPEACH_INFO extends question(22034) {}
export class M_IMPEACH_INFO extends reply(22035, { state: Int8 }) {}

/** Hands the leadership over. */
export class C_MASTER_DEMISE extends request(22036, { playerId: Int64 }) {}
export class M_MASTER_DEMISE extends reply(22037, { result: Int8 }) {}

export class C_INVITE_PLAYER extends request(22038, { playerId: Int64 }) {}

/** The guilds that invite the player. */
export class M_INVITE_INFO extends reply(22039, { guildList: [GuildBaseInfoSocketVo] }) {}

export class C_AGREE_INVITE extends request(22040, { guildId: Int64 }) {}

/** `guildId` 0 refuses all. */
export class C_REFUSE_INVITE extends request(22041, { guildId: Int64 }) {}

export class C_LEAVE_CD extends question(22042) {}
/** Until then the player may not found a guild. */
export class M_LEAVE_CD extends reply(22043, { cdEndTime: Number }) {}
