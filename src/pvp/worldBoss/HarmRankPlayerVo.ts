import type { BossHurtInfoSocketVo } from '#protocol';

/** What one player has dealt to the boss: in all, or in one hit. */
export class HarmRankPlayerVo {
  playerId = '';
  name = '';
  attackValue = 0;
  /** From 1; 0 for a hit. */
  rank = 0;

  setData({ id, playerName, attHurt }: BossHurtInfoSocketVo, rank = 0): this {
    this.playerId = id.toString();
    this.name = playerName;
    this.attackValue = attHurt;
    this.rank = rank;
    return this;
  }
}
