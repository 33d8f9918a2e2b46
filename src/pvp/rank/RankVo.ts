import { RoleManager } from '#core/role/RoleManager';
import type { RankInfoSocketVo } from '#protocol';
import { RankConst } from './RankConst';

/** One row of a leaderboard: a player or, on the lists of generals, one of his generals. */
export class RankVo {
  rank = 0;
  /** The list, one of `RankConst`. */
  type = 0;
  playerId = '';
  playerName = '';
  /** On the lists of generals, the general's. */
  playerLv = 0;
  generalId = 0;
  generalName = '';
  /** The value beside the level: what is ranked or, on the list by level, the player's power. */
  fight = 0;
  guildId = '';
  guildName = '';
  vipLv = 0;

  get isSelf(): boolean {
    return this.playerId === RoleManager.getInstance().roleInfo.playerID;
  }

  parseMsgData(rank: number, info: RankInfoSocketVo, type: number): this {
    const ranksPlayers = type === RankConst.PAGE_LV || type === RankConst.PAGE_FIGHT;
    this.rank = rank;
    this.type = type;
    this.playerId = info.playerId.toString();
    this.playerName = info.playerName;
    this.playerLv = (ranksPlayers ? info.playerLv : info.generalLevel).value;
    this.generalId = info.generalId;
    this.generalName = info.generalName;
    this.fight = type === RankConst.PAGE_LV ? info.playerPower : info.rankNum;
    this.guildId = info.guildId.toString();
    this.guildName = info.guildName;
    this.vipLv = info.vipLvl.value;
    return this;
  }
}
