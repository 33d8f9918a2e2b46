import type { Amount } from '../../game/inventory';
import { awards, GOLD, SILVER } from '../awards';
import { debrisTid } from '../items/debris';
import { TOKENS } from './holidayTokens';

/** The general whose debris the last login day gives. */
const GUEST = 1010;

/** By day. */
export const LOGIN_DAYS: readonly { award: Amount[]; generalId?: number }[] = [
  { award: awards([SILVER, 50_000], [110002, 5]) },
  { award: awards([133007, 2], [TOKENS.lantern, 5]) },
  { award: awards([GOLD, 100], [TOKENS.drum, 5]) },
  { award: awards([130004, 20], [TOKENS.flag, 5]) },
  { award: awards([200002, 2], [TOKENS.jade, 2]) },
  { award: awards([GOLD, 200], [TOKENS.horn, 2]) },
  { award: awards([debrisTid(GUEST), 20], [133013, 1], [GOLD, 300]), generalId: GUEST },
];

/** The days that the sample has logged in by now, and those that it has claimed. */
export const LOGIN_START = { days: 3, claimed: [1] };

export interface HolidayExchange {
  id: number;
  cost: Amount[];
  award: Amount[];
  /** Both -1: unlimited. Otherwise the one that is not 0 counts. */
  dayLimit: number;
  totalLimit: number;
}

export const EXCHANGES: readonly HolidayExchange[] = [
  { id: 1, cost: awards([TOKENS.lantern, 5]), award: awards([110002, 3]), dayLimit: -1, totalLimit: -1 },
  {
    id: 2,
    cost: awards([TOKENS.lantern, 5], [TOKENS.flag, 3]),
    award: awards([133007, 1]),
    dayLimit: 3,
    totalLimit: 0,
  },
  {
    id: 3,
    cost: awards([TOKENS.drum, 10], [TOKENS.flag, 5]),
    award: awards([200102, 1]),
    dayLimit: 0,
    totalLimit: 5,
  },
  {
    id: 4,
    cost: awards(...Object.values(TOKENS).map((tid): [number, number] => [tid, 1])),
    award: awards([133013, 1], [GOLD, 300]),
    dayLimit: 0,
    totalLimit: 2,
  },
];
