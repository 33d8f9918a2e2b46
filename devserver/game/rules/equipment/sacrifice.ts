import { PropsType } from '#protocol';
import { itemRows } from '../../../content/items';
import { type Amount, BAG_HINTS, canAfford, type Item, itemById, take } from '../../inventory';
import type { Player } from '../../Player';
import type { Refusal } from '../generals/roster';
import { consumePieces } from './copies';

/** One requirement of a level. */
export interface Need {
  count: number;
  /** A named template, which settles colour and kind; 0 for any. */
  tid?: number;
  color: number;
  /** 0 for any. */
  kind?: number;
  step: number;
  /** Whether a better colour or a higher step will do. */
  isLeast?: boolean;
}

/** What a requirement looks at, of an item or a sub-general. */
export interface Traits {
  tid: number;
  color: number;
  kind: number | string;
  step: number;
}

function fits(it: Traits, { tid, color, kind, step, isLeast }: Need): boolean {
  const meets = (has: number, asked: number) => (isLeast ? has >= asked : has === asked);
  const isRightSort = tid ? it.tid === tid : meets(it.color, color) && (!kind || it.kind === kind);
  return isRightSort && meets(it.step, step);
}

/**
 * Whether the ids, in the order of the requirements, fill them exactly: each once, none the thing being grown.
 * `traitsOf` answers only for what is free to be given up.
 */
export function fillsNeeds(
  ids: readonly number[],
  needs: readonly Need[],
  grownId: number,
  traitsOf: (id: number) => Traits | undefined,
): boolean {
  const places = needs.flatMap((need) => Array.from({ length: need.count }, () => need));
  if (ids.length !== places.length || new Set([grownId, ...ids]).size <= ids.length) return false;
  return ids.every((id, index) => {
    const traits = traitsOf(id);
    return traits !== undefined && fits(traits, places[index]);
  });
}

/** Takes the items of a level and the bag pieces given up for it, or nothing. */
export function sacrificePieces(
  player: Player,
  grown: Item,
  ids: readonly number[],
  needs: readonly Need[],
  cost: readonly Amount[],
): Refusal {
  const traitsOf = (id: number) => {
    const item = itemById(player, id);
    if (!item || itemRows[item.tid].type !== PropsType.EQUIP) return undefined;
    const { color, subType } = itemRows[item.tid];
    return { tid: item.tid, color, kind: subType, step: item.upgrade };
  };
  if (!fillsNeeds(ids, needs, grown.id, traitsOf) || !canAfford(player, cost)) return BAG_HINTS.notEnough;
  const pieces = ids.flatMap((id) => itemById(player, id) ?? []);
  const refusal = consumePieces(player, pieces);
  if (!refusal) take(player, cost);
  return refusal;
}
