import type { Amount } from '../../game/inventory';
import { awards, GOLD, SILVER } from '../awards';
import { VALOUR } from './dungeonTokens';

export interface ItemExchange {
  id: number;
  /** How often it may be exchanged in all. */
  limit: number;
  cost: Amount[];
  award: Amount[];
}

/** The entry that the sample has used up by now. */
export const USED_UP_EXCHANGE = 4;

/** The exchanges of a copy of the general dungeon's activity, from 1. The silver tells the copies apart. */
export const itemExchanges = (copy: number): ItemExchange[] => [
  { id: 1, limit: 5, cost: awards([VALOUR.medal, 2]), award: awards([SILVER, 10_000 + copy], [110002, 3]) },
  {
    id: 2,
    limit: 3,
    cost: awards([VALOUR.medal, 1], [VALOUR.banner, 1]),
    award: awards([133007, 2], [130004, 5], [SILVER, 20_000 + copy]),
  },
  {
    id: 3,
    limit: 2,
    cost: awards([VALOUR.banner, 10]),
    award: awards([GOLD, 500], [133013, 1], [136014, 2], [SILVER, 50_000 + copy]),
  },
  { id: USED_UP_EXCHANGE, limit: 1, cost: awards([VALOUR.medal, 1]), award: awards([SILVER, 5000 + copy]) },
  { id: 5, limit: 1, cost: awards([VALOUR.medal, 50]), award: awards([200102, 1], [GOLD, 1000]) },
];
