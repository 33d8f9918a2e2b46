/** The tabs of the boss's award panel. */
export enum BossAwardTab {
  /** By damage rank. */
  HarmRank,
  BossAward,
}
