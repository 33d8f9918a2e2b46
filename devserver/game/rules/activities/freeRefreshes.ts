import type { Player } from '../../Player';
import { pay } from '../../wallet';

const HOUR = 3600;

export interface FreeRefreshes {
  free: number;
  /** When the next one comes, in server seconds. */
  next: number;
}

/** One at the start, and one more each hour. */
export const startRefreshes = ({ clock }: Player): FreeRefreshes => ({ free: 1, next: clock.now + HOUR });

/** Adds those that have come due. */
export function accrue({ clock }: Player, refreshes: FreeRefreshes): void {
  const due = Math.max(Math.floor((clock.now - refreshes.next) / HOUR) + 1, 0);
  refreshes.free += due;
  refreshes.next += due * HOUR;
}

/** Takes a free one, or else the price in gold. False where the player has neither. */
export function takeRefresh(player: Player, refreshes: FreeRefreshes, goldCoin: number): boolean {
  accrue(player, refreshes);
  if (refreshes.free === 0) return pay(player, { goldCoin });
  refreshes.free--;
  return true;
}
