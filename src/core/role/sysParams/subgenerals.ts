export const subgeneralsParams = {
  /** The most sub-generals that a player may own. */
  MAX_SUB_MASTER_NUM: 5501,
} as const;
