import { GuildConst, type GuildMemberSocketVo, NOBODY } from '#protocol';

/** A member of the player's guild. */
export class GuildMemberVo {
  playerId = NOBODY;
  playerName = '';
  playerAvatar = 0;
  playerLevel = 0;
  playerVipLv = 0;
  guildJob: number = GuildConst.JOB_MEMBER;
  /** Not 0 while he is online. */
  onlineState = 0;
  /** The server second at which he went offline. */
  offlineTime = 0;
  playerFight = 0;
  contribution = 0;
  feats = 0;

  parseMsgInfo(info: GuildMemberSocketVo): this {
    this.playerId = info.playerId.toString();
    this.playerName = info.playerName;
    this.playerAvatar = info.playerAvatar;
    this.playerLevel = info.playerLevel.value;
    this.playerVipLv = info.playerVipLv.value;
    this.guildJob = info.guildJob.value;
    this.onlineState = info.onlineState.value;
    this.offlineTime = info.offlineTime;
    this.playerFight = info.playerFight;
    this.contribution = info.contribution;
    this.feats = info.feats;
    return this;
  }
}
