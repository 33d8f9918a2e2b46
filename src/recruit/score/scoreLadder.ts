import type { PubScoreConfigVo } from '../data/PubConfigVo';

/** A tier as the score column shows it. */
export interface Rung {
  tier: PubScoreConfigVo;
  /** How much of the way up to the next tier is done, from 0 to 1. */
  fill: number;
  /** No fill lies above its own: the marker may play here. */
  isCanShowPointEffect: boolean;
}

/** The tiers come highest first. */
export function scoreLadder(tiers: readonly PubScoreConfigVo[], score: number): Rung[] {
  const fills = tiers.map((tier, index) => {
    if (index === 0 || score <= tier.score) return 0;
    return Math.min(1, (score - tier.score) / (tiers[index - 1].score - tier.score));
  });
  return tiers.map((tier, index) => ({
    tier,
    fill: fills[index],
    isCanShowPointEffect: fills.slice(0, index).every((fill) => fill === 0),
  }));
}
