import { CLAIM_HINTS, type Goal } from '../../../content/welfare/tasks/tables';
import { deedsOf, deedsToday } from '../../deeds';
import { type Amount, give } from '../../inventory';
import { levelOf } from '../../level';
import type { Player } from '../../Player';
import { conqueredCitiesOf } from '../campaign';

/** How far the player is towards a goal, up to its amount. A daily goal counts only today's deeds. */
export function progressOf(
  player: Player,
  { event, amount, target_id = 0 }: { event: Goal; amount: number; target_id?: number },
  isDaily: boolean,
): number {
  if (event === 'login') return 1;
  if (event === 'city') return Number(conqueredCitiesOf(player).includes(target_id));
  return Math.min(amount, event === 'level' ? levelOf(player) : (isDaily ? deedsToday : deedsOf)(player, event));
}

/** Gives an award once and notes its id. Without one that is earned, or without room, the player gets a hint. */
export function claimOnce(player: Player, claimed: Set<number>, id: number, earned?: readonly Amount[]): boolean {
  if (claimed.has(id) || !earned) {
    player.hint(claimed.has(id) ? CLAIM_HINTS.claimed : CLAIM_HINTS.notEarned);
    return false;
  }
  if (give(player, earned)) claimed.add(id);
  return claimed.has(id);
}
