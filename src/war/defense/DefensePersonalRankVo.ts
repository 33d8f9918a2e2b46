/** A player's place in the city defense. */
export interface DefensePersonalRankVo {
  rank: number;
  playerId: string;
  country: number;
  gameId: number;
  /** His successful fights. */
  defeatNum: number;
  /** With the number of his server. */
  playerName: string;
}
