/** The pages of the contest's award panel, its red dots, and the measures of a fight. */
export const BiWuConst = {
  TYPE_DAY_AWARD: 1,
  /** What the season ends with. */
  TYPE_SPORTS_AWARD: 2,
  /** The score shop has goods that the player can buy. */
  FLAG_SCORE_SHOP: 1,
  /** The rows of a fight: one general of each side meets in each. */
  ROW: 5,
  /** How long an army walks to the middle of its row. */
  MOVE_TIME: 2000,
} as const;
