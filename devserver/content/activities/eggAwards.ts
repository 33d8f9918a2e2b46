import { GOLD_EGG_TYPE } from '#protocol';
import type { Amount } from '../../game/inventory';
import { awards, GOLD, SILVER } from '../awards';

/** What an egg of each kind may hold, and how many hammers it takes. */
export const EGG_KINDS: Record<GOLD_EGG_TYPE, { hammers: number; awards: Amount[] }> = {
  [GOLD_EGG_TYPE.GOLD]: {
    hammers: 2,
    awards: awards([133013, 1], [133007, 5], [136014, 5], [GOLD, 300], [200102, 1], [131001, 3], [200101, 1]),
  },
  [GOLD_EGG_TYPE.SILVER]: { hammers: 1, awards: awards([133007, 1], [131001, 1], [130004, 5], [GOLD, 50]) },
  [GOLD_EGG_TYPE.COPPER]: { hammers: 1, awards: awards([110002, 5], [130001, 10], [SILVER, 50_000]) },
};

/** In gold. */
export const EGG_REFRESH_PRICE = 50;
