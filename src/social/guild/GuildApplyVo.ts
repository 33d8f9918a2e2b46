import type { GuildApplySocketVo } from '#protocol';

/** Someone who wants to join the player's guild. */
export class GuildApplyVo {
  readonly playerId: string;
  readonly playerName: string;
  readonly playerLevel: number;
  readonly playerFight: number;
  readonly applyTime: number;

  constructor(
    info: GuildApplySocketVo,
    /** His place in the list, from 0. */
    readonly index: number,
  ) {
    this.playerId = info.playerId.toString();
    this.playerName = info.playerName;
    this.playerLevel = info.playerLevel.value;
    this.playerFight = info.playerFight;
    this.applyTime = info.applyTime;
  }
}
