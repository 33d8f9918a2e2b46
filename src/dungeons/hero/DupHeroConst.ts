/** The two difficulties of the hero dungeon. */
export const DupHeroConst = { TYPE_EASY: 1, TYPE_HARD: 2 } as const;
