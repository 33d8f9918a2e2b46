import { daily, slice } from './feature';
import type { Player } from './Player';

/** What tasks, activeness and achievements count, where the state does not tell. */
export type Deed = 'fightWon' | 'taxCollected' | 'goodsBought' | 'signIn' | 'payment' | 'goldSpent';

type Counts = Partial<Record<Deed, number>>;

const ever = slice((): Counts => ({}));
const today = daily((): Counts => ({}));

/** Whoever follows a count compares it in `update`, which runs after each request and each payment. */
export function countDeed(player: Player, deed: Deed, times = 1): void {
  for (const counts of [ever(player), today(player)]) counts[deed] = (counts[deed] ?? 0) + times;
}

export const deedsOf = (player: Player, deed: Deed) => ever(player)[deed] ?? 0;
export const deedsToday = (player: Player, deed: Deed) => today(player)[deed] ?? 0;
