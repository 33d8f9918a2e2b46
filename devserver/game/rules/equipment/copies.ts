import { COPY_REFUSAL } from '../../../content/equipment/forge';
import { BAG_HINTS, give, hasRoomFor, type Item, itemById, pushItems } from '../../inventory';
import type { Player } from '../../Player';
import type { Refusal } from '../generals/roster';

/** The steps of one template, as the three tables of advancing hold them. */
interface Steps {
  equip_upgrade: readonly { step: number; step_item1?: readonly number[] }[];
}

/** Destroys pieces of the bag. Their gems come back; without room for those nothing happens. */
export function consumePieces(player: Player, pieces: readonly Item[]): Refusal {
  const holes = pieces.flatMap(({ stoneInfo }) => stoneInfo);
  const gems = holes.filter(({ stoneTid }) => stoneTid > 0).map(({ stoneTid }) => ({ tid: stoneTid, num: 1 }));
  if (!hasRoomFor(player, gems, pieces.length)) return BAG_HINTS.full;
  pushItems(player, ...pieces.map((piece) => Object.assign(piece, { count: 0 })));
  give(player, gems);
}

/** Takes exactly the copies that the item's next step costs. The caller raises the step and pushes the item. */
export function consumeCopies(player: Player, item: Item, steps: Steps | undefined, ids: readonly number[]): Refusal {
  const [tid, count] = steps?.equip_upgrade.find(({ step }) => step === item.upgrade + 1)?.step_item1 ?? [];
  if (!count) return COPY_REFUSAL.topStep;
  const named = [...new Set(ids)].flatMap((id) => itemById(player, id) ?? []);
  const copies = named.filter((copy) => copy.tid === tid && copy !== item);
  if (ids.length !== count || copies.length !== count) return COPY_REFUSAL.wrongCopies;
  return consumePieces(player, copies);
}
