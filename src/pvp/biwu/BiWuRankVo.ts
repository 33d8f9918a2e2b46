import { RoleManager } from '#core/role/RoleManager';
import type { WudaoRankSocketVo } from '#protocol';

/** A row of the score ranking. One without a player only fills its place. */
export class BiWuRankVo {
  /** The 64-bit id as decimal text. */
  playerId = '';
  serverId = 0;
  playerName = '';
  score = 0;
  isSelf = false;

  constructor(public rank = 0) {}

  get playerSerName(): string {
    return RoleManager.getInstance().getSerPlayerName(this.playerName, this.serverId);
  }

  parseMsgData(message: WudaoRankSocketVo): this {
    this.rank = message.rank;
    this.playerId = message.playerId.toString();
    this.serverId = message.gameId;
    this.playerName = message.playerName;
    this.score = message.score;
    this.isSelf = this.playerId === RoleManager.getInstance().roleInfo.playerID;
    return this;
  }
}
