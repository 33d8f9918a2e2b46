import type { Amount } from '../../game/inventory';
import { awards, GOLD, SILVER } from '../awards';
import { DAILY_PAY_TIERS } from '../welfare/offers/goods';

export interface Tier {
  id: number;
  target: number;
  award: Amount[];
}

const tiersAt = (...targets: readonly [number, number, number, number]): Tier[] =>
  [
    awards([110002, 5], [SILVER, 60_000]),
    awards([133007, 2], [130004, 10], [SILVER, 150_000]),
    awards([133007, 5], [200101, 1], [131001, 2]),
    awards([133013, 1], [136014, 10], [GOLD, 500], [200102, 1]),
  ].map((award, index) => ({ id: index + 1, target: targets[index], award }));

/**
 * The tiers of an activity by what they count, and the sum that the sample starts with: of those that outlast the day
 * one tier is claimed by then, and one can be. Payments are in hundredths, spending is in gold.
 */
export const TIERS = {
  total: { tiers: tiersAt(600, 3000, 9800, 32_800), start: 3000 },
  today: { tiers: DAILY_PAY_TIERS, start: 0 },
  spent: { tiers: tiersAt(200, 1000, 5000, 20_000), start: 1000 },
};
