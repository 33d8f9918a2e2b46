import type { AwardEntry } from '#core/role/AwardPackageVo';

/** A player's place in the ranking. */
export interface RankedRankVo {
  rank: number;
  /** As decimal text. */
  playerId: string;
  playerName: string;
  /** What is ranked: points, seconds or goes. */
  value: number;
}

/** What a band of places earns. */
export interface RankedRankConfigVo {
  /** A place or a range, as it is shown. */
  rank: string;
  awards: readonly AwardEntry[];
}
