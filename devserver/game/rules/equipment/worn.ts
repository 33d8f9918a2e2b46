import { M_EQUIP_UPDATE } from '#protocol';
import { slice } from '../../feature';
import { createItem, type Item } from '../../inventory';
import type { Player } from '../../Player';
import { OUTFITS, type Piece } from './samples';

export const createPieces = (player: Player, generalId: number, pieces: readonly Piece[]): Item[] =>
  pieces.map(([pos, tid, state]) => createItem(player, tid, { ...structuredClone(state), pos, generalId }));

/** All that the player's generals wear; each item names its wearer and its slot. */
export const wornItems = slice((player) => {
  const outfits = player.isRich ? Object.entries(OUTFITS) : [];
  return new Set(outfits.flatMap(([generalId, pieces]) => createPieces(player, Number(generalId), pieces)));
});

export const wornBy = (player: Player, generalId: number): Item[] =>
  [...wornItems(player)].filter((item) => item.generalId === generalId);

/** Tells the client what a general has put on or had changed, and what he no longer wears. */
export function pushWorn(player: Player, generalId: number, changed: Item[], removed: readonly Item[] = []): void {
  player.send(M_EQUIP_UPDATE.of({ generalId, updateList: changed, delList: removed.map(({ id }) => id) }));
}
