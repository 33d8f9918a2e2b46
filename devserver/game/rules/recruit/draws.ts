import { itemRows } from '../../../content/items';
import { type Amount, BAG_HINTS, give, hasRoomFor } from '../../inventory';
import type { Player } from '../../Player';
import type { Refusal } from '../generals/roster';
import { type Family, recruitOf } from './families';

export const SCORE_PER_DRAW = 10;
/** The chance of one entry of a pool, by its quality. */
const WEIGHTS = [0, 30, 30, 30, 20, 6, 2];

export const qualityOf = (itemTid: number) => itemRows[itemTid].color;

export function pick({ random }: Player, pool: readonly number[]): number {
  const tickets = pool.flatMap((tid) => Array<number>(WEIGHTS[qualityOf(tid)]).fill(tid));
  return tickets[random.between(0, tickets.length - 1)];
}

const recruitsIn = (drawn: readonly number[]) => drawn.flatMap((tid) => recruitOf(tid) ?? []);
const itemsIn = (drawn: readonly number[]): Amount[] =>
  drawn.filter((tid) => !recruitOf(tid)).map((tid) => ({ tid, num: 1 }));

/** Why the roster or the bag cannot take what was drawn; nothing when they can. */
export function refusalToKeep(player: Player, family: Family, drawn: readonly number[]): Refusal {
  if (recruitsIn(drawn).length > family.room(player)) return family.rosterFull;
  return hasRoomFor(player, itemsIn(drawn)) ? undefined : BAG_HINTS.full;
}

/** Cards join at once; all else goes to the bag. */
export function keep(player: Player, family: Family, drawn: readonly number[]): void {
  const recruits = recruitsIn(drawn);
  if (recruits.length > 0) family.enlist(player, recruits);
  give(player, itemsIn(drawn));
}

export function tell(player: Player, refusal: Refusal): void {
  if (refusal) player.hint(refusal);
}
