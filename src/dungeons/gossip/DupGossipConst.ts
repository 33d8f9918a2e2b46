/** The numbers of the gossip dungeon. */
export const DupGossipConst = {
  /** The pages of its award panel. */
  TYPE_RANK_AWARD: 1,
  TYPE_PASS: 2,

  DOORS: 8,
  /** As `startTime`: no door may be fought. */
  CLOSED: -1,

  /** As `selectResult`. */
  RESULT_CLIMBED: 1,
  RESULT_PASSED: 2,
  RESULT_FELL: 3,
  /** Climbed, but the floor's award was taken in an earlier run. */
  RESULT_CLIMBED_AGAIN: 4,
} as const;
