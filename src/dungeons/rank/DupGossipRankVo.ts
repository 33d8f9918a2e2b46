import { RoleManager } from '#core/role/RoleManager';
import type { PlayerDupRankSocketVo } from '#protocol';

/** One row of a dungeon's ranking. */
export class DupGossipRankVo {
  dupType = 0;
  rank = 0;
  playerId = '';
  playerName = '';
  guildName = '';
  power = 0;
  /** The furthest stage; in the gossip dungeon the pass time in seconds. */
  value = 0;
  isSelf = false;

  /** The rows of a reply, by rank. */
  static listOf(rows: readonly PlayerDupRankSocketVo[]): DupGossipRankVo[] {
    return rows.map((row) => new DupGossipRankVo().parseMsgData(row)).sort((a, b) => a.rank - b.rank);
  }

  parseMsgData(row: PlayerDupRankSocketVo): this {
    this.dupType = row.dupType.value;
    this.rank = row.rank;
    this.playerId = row.playerId.toString();
    this.playerName = row.playerName;
    this.guildName = row.guildName;
    this.power = row.power;
    this.value = row.passNum;
    this.isSelf = this.playerId === RoleManager.getInstance().roleInfo.playerID;
    return this;
  }
}
