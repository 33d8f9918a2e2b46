/** A guild in the score ranking. */
export interface ScoreRankVo {
  rank: number;
  guildName: string;
  score: number;
}
