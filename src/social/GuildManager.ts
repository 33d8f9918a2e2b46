import { singleton } from '#core/lib/singleton';
import { eventType } from '#engine';
import {
  GuildConst,
  type GuildLogSocketVo,
  type M_ADD_GUILD_LOG,
  type M_GUILD_APPLY_LIST,
  type M_GUILD_INFO,
  type M_GUILD_LIST,
  type M_GUILD_LOG,
  type M_GUILD_MEMBER_DELETE_LIST,
  type M_GUILD_MEMBER_LIST,
  type M_GUILD_MEMBER_UPDATE_LIST,
  type M_INVITE_INFO,
  type M_PLAYER_APPLY_LIST,
  type M_PLAYER_GUILD,
  NOBODY,
} from '#protocol';
import { GuildApplyVo } from './guild/GuildApplyVo';
import { GuildBaseVo } from './guild/GuildBaseVo';
import { GuildMemberVo } from './guild/GuildMemberVo';
import { GuildTaskManagerBase } from './guild/tasks/GuildTaskManagerBase';

/** All that is known of the player's guild, and of those that he could join. The guild screens raise their requests on it. */
export class GuildManager extends GuildTaskManagerBase {
  static readonly GUILD_ID_CHANGE = eventType('GUILD_ID_CHANGE');
  static readonly GUILD_LIST_COMPLETE = eventType('GUILD_LIST_COMPLETE');
  static readonly GUILD_DETAILED_INFO_COMPLETE = eventType('GUILD_DETAILED_INFO_COMPLETE');
  /** A member has come, gone or changed his post. */
  static readonly GUILD_UPDATE_MEMBER_LIST = eventType('GUILD_UPDATE_MEMBER_LIST');
  static readonly GUILD_UPDATE_APPLY_LIST = eventType('GUILD_UPDATE_APPLY_LIST');
  static readonly INVITTE_INFO_UPDATE = eventType('INVITTE_INFO_UPDATE');
  static readonly UPDATE_GUILD_LOG = eventType('UPDATE_GUILD_LOG');
  /** The guilds that the player has applied to have changed. */
  static readonly APPLIED_GUILDS_UPDATE = eventType('APPLIED_GUILDS_UPDATE');

  /** Ask for the list of guilds. */
  static readonly REQ_GUILD = eventType('REQ_GUILD');
  static readonly REQ_GUILD_DETAILED_INFO = eventType('REQ_GUILD_DETAILED_INFO');
  static readonly OPEN_LIST_PANEL = eventType('OPEN_LIST_PANEL');
  static readonly OPEN_APPLY_PANEL = eventType('OPEN_APPLY_PANEL');
  static readonly OPEN_CREATE_PANEL = eventType('OPEN_CREATE_PANEL');
  static readonly REQ_CREATE_GUILD = eventType<{ name: string; nation: number }>('REQ_CREATE_GUILD');
  /** `type` is a `GuildApplyAnswer`; `id` is "0" when it answers all. */
  static readonly AGREE_APPLY = eventType<{ type: number; id: string }>('AGREE_APPLY');
  static readonly REQ_MODIFY_NOTICE = eventType<{ text: string }>('REQ_MODIFY_NOTICE');
  static readonly SEND_MAIL = eventType<{ title: string; content: string }>('SEND_MAIL');
  static readonly REQ_LEVEL_UP = eventType('REQ_LEVEL_UP');
  /** Quit, or dissolve the guild as its last member. */
  static readonly REQ_OUT_GUILD = eventType('REQ_OUT_GUILD');
  static readonly REQ_KICKOUT_GUILD = eventType<{ playerId: string }>('REQ_KICKOUT_GUILD');
  /** Recruit by a notice to everyone. */
  static readonly REQ_WORD_ZHAOMU = eventType('REQ_WORD_ZHAOMU');
  /** Give a member a post. */
  static readonly REQ_WEI_PAI = eventType<{ playerId: string; job: number }>('REQ_WEI_PAI');
  /** Impeach the leader. */
  static readonly REQ_TAN_HE = eventType('REQ_TAN_HE');
  /** Hand the leadership to a member. */
  static readonly REQ_SHAN_RANG = eventType<{ playerId: string }>('REQ_SHAN_RANG');
  static readonly GUILD_INVITE_AGREE = eventType<{ id: string }>('GUILD_INVITE_AGREE');
  /** The id "0" refuses all. */
  static readonly GUILD_INVITE_REFUSE = eventType<{ id: string }>('GUILD_INVITE_REFUSE');
  /** Ask how long the player, who left a guild, may not found one. */
  static readonly GUILD_QUIT_CD = eventType('GUILD_QUIT_CD');

  /** Decimal text; "0" without a guild. */
  guildId = NOBODY;
  /** The player's post, one of `GuildConst`. */
  guildJob: number = GuildConst.JOB_MEMBER;
  contribution = 0;
  /** Missing without a guild, and until its data has come. */
  guildVo: GuildBaseVo | undefined;
  /** The price of the guild's next level, and the member limit and technology that it brings. */
  costNum = 0;
  nextNumLimit = 0;
  nextGuildTech = 0;
  applyList: readonly GuildApplyVo[] = [];
  inviteList: readonly GuildBaseVo[] = [];
  /** The newest first. */
  logList: readonly GuildLogSocketVo[] = [];
  /** Until this server second the player, who left a guild, may not found one. */
  quitCdTime = 0;
  /** The guild list hides the full ones. */
  checkBoxSelected = false;

  private guilds: readonly GuildBaseVo[] = [];
  private appliedGuilds: ReadonlySet<string> = new Set();
  private readonly members = new Map<string, GuildMemberVo>();

  static getInstance(): GuildManager {
    return singleton(GuildManager);
  }

  get hasGuild(): boolean {
    return this.guildId !== NOBODY;
  }

  /** Whether the player belongs to that guild; nobody belongs to "0". */
  isOwn(guildId: string): boolean {
    return this.hasGuild && guildId === this.guildId;
  }

  /** Whether the player may act for the guild. */
  get isOfficer(): boolean {
    return this.hasGuild && this.guildJob < GuildConst.JOB_MEMBER;
  }

  /** 0 without a guild. */
  get country(): number {
    return this.guildVo?.country ?? 0;
  }

  /** 0 without a guild. */
  get guildLevel(): number {
    return this.guildVo?.guildLevel ?? 0;
  }

  /** By post, then those online, then the strongest. */
  get memberList(): readonly GuildMemberVo[] {
    const offline = ({ onlineState }: GuildMemberVo) => Number(onlineState === 0);
    return [...this.members.values()].sort(
      (a, b) => a.guildJob - b.guildJob || offline(a) - offline(b) || b.playerFight - a.playerFight,
    );
  }

  /** Whether any part of the guild waits for the player. */
  get isFlag(): boolean {
    return this.checkApplyRed() || this.checkLevelUpRed() || this.checkTaskHasGet();
  }

  checkApplyRed(): boolean {
    return this.isOfficer && this.applyList.length > 0;
  }

  checkLevelUpRed(): boolean {
    return this.isOfficer && this.costNum > 0 && (this.guildVo?.fund ?? 0) >= this.costNum;
  }

  getShowGuildList(filtered: boolean): readonly GuildBaseVo[] {
    return filtered ? this.guilds.filter(({ isFull }) => !isFull) : this.guilds;
  }

  hasAppliedTo(guildId: string): boolean {
    return this.appliedGuilds.has(guildId);
  }

  getInviteIndexById(guildId: string): number {
    return this.inviteList.findIndex((guild) => guild.guildId === guildId);
  }

  getLogIndex(time: number, optName: string, optedName: string, opt: number, intArgc: number): number {
    return this.logList.findIndex(
      (log) =>
        log.time === time &&
        log.optName === optName &&
        log.optedName === optedName &&
        log.opt.value === opt &&
        log.intArgc.value === intArgc,
    );
  }

  parseMsgGuildInfo({ guildId, guildJob, contribution }: M_PLAYER_GUILD): void {
    const id = guildId.toString();
    const isChanged = id !== this.guildId;
    this.guildId = id;
    this.guildJob = guildJob.value;
    this.contribution = contribution;
    if (isChanged) {
      this.forget();
      this.emit(GuildManager.GUILD_ID_CHANGE);
    }
    this.emit(GuildManager.FLAG_VALUE_CHANGE);
  }

  parseMsgDetailedInfo({ baseInfo, bulletin, costNum, nextNumLimit, nextGuildTech }: M_GUILD_INFO): void {
    this.guildVo = new GuildBaseVo().parseMsgInfo(baseInfo);
    this.guildVo.bulletin = bulletin;
    this.costNum = costNum;
    this.nextNumLimit = nextNumLimit.value;
    this.nextGuildTech = nextGuildTech.value;
    this.emit(GuildManager.GUILD_DETAILED_INFO_COMPLETE);
    this.emit(GuildManager.FLAG_VALUE_CHANGE);
  }

  parseMsgGuildList({ guildList }: M_GUILD_LIST): void {
    this.guilds = guildList.map((info) => new GuildBaseVo().parseMsgInfo(info));
    this.emit(GuildManager.GUILD_LIST_COMPLETE);
  }

  parseMsgPlayerApplyList({ guildId }: M_PLAYER_APPLY_LIST): void {
    this.appliedGuilds = new Set(guildId.map(String));
    this.emit(GuildManager.APPLIED_GUILDS_UPDATE);
  }

  parseMsgInviteInfo({ guildList }: M_INVITE_INFO): void {
    this.inviteList = guildList.map((info) => new GuildBaseVo().parseMsgInfo(info));
    this.emit(GuildManager.INVITTE_INFO_UPDATE);
  }

  parseMsgApplyList({ guildApplyList }: M_GUILD_APPLY_LIST): void {
    this.applyList = guildApplyList.map((info, index) => new GuildApplyVo(info, index));
    this.emit(GuildManager.GUILD_UPDATE_APPLY_LIST);
    this.emit(GuildManager.FLAG_VALUE_CHANGE);
  }

  parseMsgMemberList({ guildList }: M_GUILD_MEMBER_LIST): void {
    this.members.clear();
    for (const info of guildList) this.members.set(info.playerId.toString(), new GuildMemberVo().parseMsgInfo(info));
    this.emit(GuildManager.GUILD_UPDATE_MEMBER_LIST);
  }

  parseUpdateMsgMemberList({ updateList }: M_GUILD_MEMBER_UPDATE_LIST): void {
    const { guildVo, members } = this;
    if (!guildVo) return;
    let isListChanged = false;
    for (const info of updateList) {
      const id = info.playerId.toString();
      const held = members.get(id);
      if (!held) guildVo.memberNumNow++;
      if (held?.guildJob !== info.guildJob.value) isListChanged = true;
      members.set(id, (held ?? new GuildMemberVo()).parseMsgInfo(info));
    }
    if (isListChanged) this.emit(GuildManager.GUILD_UPDATE_MEMBER_LIST);
  }

  parseDeleteMsgMember({ deleteList }: M_GUILD_MEMBER_DELETE_LIST): void {
    for (const { playerId } of deleteList) this.members.delete(playerId.toString());
    // The server counts them all, also those that this client never heard of.
    if (this.guildVo) this.guildVo.memberNumNow -= deleteList.length;
    this.emit(GuildManager.GUILD_UPDATE_MEMBER_LIST);
  }

  parseMsgLog({ logList }: M_GUILD_LOG): void {
    this.logList = logList.toSorted((a, b) => b.time - a.time);
    this.emit(GuildManager.UPDATE_GUILD_LOG);
  }

  parseMsgAddLog({ logList }: M_ADD_GUILD_LOG): void {
    this.logList = [...logList, ...this.logList].sort((a, b) => b.time - a.time);
    this.emit(GuildManager.UPDATE_GUILD_LOG);
  }

  /** Drops what belonged to the guild that was left and, with a new one, the ways into others. */
  private forget(): void {
    this.guildVo = undefined;
    this.costNum = this.nextNumLimit = this.nextGuildTech = 0;
    this.members.clear();
    this.applyList = [];
    this.logList = [];
    this.forgetTasks();
    if (!this.hasGuild) return;
    this.inviteList = [];
    this.appliedGuilds = new Set();
    this.emit(GuildManager.INVITTE_INFO_UPDATE);
  }
}
