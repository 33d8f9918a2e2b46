import type { PropsVo } from '#items/PropsVo';

/** A place of a royal ranking. */
export interface RoyalBattleRankVo {
  rank: number;
  /** Empty for a place that no guild has. */
  guildName: string;
  value: number;
  award_list: readonly PropsVo[];
}
