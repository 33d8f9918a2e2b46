/** The red dots of the arena. */
export const ArenaConst = {
  /** The honour shop's arena page has goods that the player can buy. */
  FLAG_RANK_SHOP: 1,
} as const;
