import { MoneyUtil } from '#ui/util/MoneyUtil';
import type { TierForm } from '../RankedRow';

interface TierAmounts {
  /** The total and the target as numbers of the unit shown. */
  have(total: number): number;
  need(target: number): number;
  write(amount: number): string;
}

const asIs = (amount: number) => amount;

/** Short, with two decimals of the largest unit. */
export const writeShort = (score: number) => MoneyUtil.formatMoney(score, false, 1, 2);

/** By form. Hours are cut to tenths in the total but not in the target, so a tier just reached may still look short. */
export const TIER_AMOUNTS: Record<TierForm, TierAmounts> = {
  plain: { have: asIs, need: asIs, write: String },
  short: { have: asIs, need: asIs, write: writeShort },
  hours: { have: (seconds) => Math.floor(seconds / 360) / 10, need: (seconds) => seconds / 3600, write: String },
};
