export const interiorParams = {
  /** A construction with at most this many minutes left is finished for nothing. */
  INTERIOR_FREE_SPEED_MINUTES: 1091,
  /** The gold that the third, fourth and fifth build queue cost. */
  INTERIOR_QUEUE_3_COST: 1093,
  INTERIOR_QUEUE_4_COST: 1094,
  INTERIOR_QUEUE_5_COST: 1095,
} as const;
