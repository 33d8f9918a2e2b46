/** The pages of the ranked activities. The copies share opening events and page pictures, so all agree on these. */
export const RankedActConst = {
  PAGE_AWARD: 1,
  PAGE_EXCHANGE: 2,
  PAGE_GIFT: 3,
  PAGE_RANK: 4,
  PAGE_MAZE: 5,
  PAGE_ROLL: 6,
  PAGE_SHOP: 7,
} as const;
