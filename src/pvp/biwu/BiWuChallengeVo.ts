import { RoleManager } from '#core/role/RoleManager';
import type { WudaoRankSocketVo } from '#protocol';

/** A player of the contest: in the ranking, on offer as a challenger, or one of the two sides of a fight. */
export class BiWuChallengeVo {
  /** 0 for none. */
  rank = 0;
  /** The 64-bit id as decimal text. */
  playerId = '';
  serverId = 0;
  playerName = '';
  playerAvatarId = 0;
  playerHeadFrame = 0;
  score = 0;

  /** With the number of the server, if that is known. A player wrote it: escape it before it enters markup. */
  get playerSerName(): string {
    const { playerName, serverId } = this;
    return serverId ? RoleManager.getInstance().getSerPlayerName(playerName, serverId) : playerName;
  }

  parseMsgData(message: WudaoRankSocketVo): this {
    this.rank = message.rank;
    this.playerId = message.playerId.toString();
    this.serverId = message.gameId;
    this.playerName = message.playerName;
    this.playerAvatarId = message.playerAvatar;
    this.playerHeadFrame = message.playerFrame;
    this.score = message.score;
    return this;
  }
}
