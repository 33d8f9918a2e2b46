/** A country's place in the city defense. */
export interface DefenseCountryRankVo {
  rank: number;
  /** The cities that it holds. */
  occupyNum: number;
  country: number;
}
