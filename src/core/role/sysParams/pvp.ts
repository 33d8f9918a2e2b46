export const pvpParams = {
  /** The most challenges that a player of the arena can hold. */
  ARENA_CHALLENGE_MAX: 6301,
  /** The award package for one worship. */
  MO_BAI_AWARD: 6302,
  /** No contest score falls below it. */
  BIWU_SCORE_MIN: 6303,
} as const;
