/*
 * Puts gems into the holes of a general's equipment, takes them out, merges them into the next
 * gem, and tells what a gem gives. A hole whose stoneTid is 0 is empty, and both moves between bag
 * and piece rest on that. Merging and the attribute query work from a template id and involve no
 * piece.
 */
import {
  C_EQUIP_STONE,
  C_STONE_ATTR_GET,
  C_UNLOAD_STONE,
  C_UPGRADE_STONE,
  M_EQUIP_STONE,
  M_STONE_ATTR_GET,
  M_UNLOAD_STONE,
  M_UPGRADE_STONE,
} from '#protocol';
import { FORGE_REFUSAL } from '../../../content/equipment/forge';
import { stoneRows } from '../../../content/equipment/forge/tables';
import { itemRows } from '../../../content/items';
import { on } from '../../feature';
import { give, type Item, itemById, itemsOf, pushItems } from '../../inventory';
import type { Player } from '../../Player';
import type { Refusal } from '../generals/roster';
import { ofGeneral, onPiece, type Piece } from './anvil';
import { gemAttributes } from './attributes';

/**
 * The first matching hole, or -1. Asking for 0 finds the first empty one.
 */
const holeWith = ({ stoneInfo }: Item, stoneTid: number) => stoneInfo.findIndex((hole) => hole.stoneTid === stoneTid);

/**
 * Builds a new list through change rather than writing into the old one; the hole keeps its
 * holeId.
 */
function setHole({ item, change }: Piece, index: number, stoneTid: number): void {
  change({ stoneInfo: item.stoneInfo.with(index, { ...item.stoneInfo[index], stoneTid }) });
}

function inlay(player: Player, piece: Piece, { generalId, equipId, stoneId }: C_EQUIP_STONE): Refusal {
  const gem = itemById(player, stoneId);
  if (!gem || !stoneRows[gem.tid]) return FORGE_REFUSAL.noGem;
  const hole = holeWith(piece.item, 0);
  if (hole < 0) return FORGE_REFUSAL.noFreeHole;
  // A piece takes one gem of each subType, so a second of the same kind is refused even if its
  // template differs.
  const kinds = piece.item.stoneInfo.map(({ stoneTid }) => itemRows[stoneTid]?.subType);
  if (kinds.includes(itemRows[gem.tid].subType)) return FORGE_REFUSAL.kindInlaid;
  // From here the gem is used up, so every refusal has to stand above.
  gem.count--;
  pushItems(player, gem);
  setHole(piece, hole, gem.tid);
  // The request's stoneId is the id of a bag item, but the reply's is the gem's template.
  player.send(M_EQUIP_STONE.of({ generalId, equipId, stoneId: gem.tid }));
}

function takeOut(player: Player, piece: Piece, { generalId, equipId, stoneTid }: C_UNLOAD_STONE): Refusal {
  const hole = holeWith(piece.item, stoneTid);
  // 0 needs its own check, since the search for it would succeed on an empty hole.
  if (stoneTid === 0 || hole < 0) return FORGE_REFUSAL.noGem;
  // The hole is emptied only after the bag has taken the gem; the other order could lose it.
  if (!give(player, [{ tid: stoneTid, num: 1 }])) return;
  setHole(piece, hole, 0);
  player.send(M_UNLOAD_STONE.of({ generalId, equipId, stoneTid }));
}

function synthesise(player: Player, { type, stoneTid }: C_UPGRADE_STONE): void {
  const row = stoneRows[stoneTid];
  if (!row?.next_stone) return void player.hint(FORGE_REFUSAL.topGem);
  const stack = itemsOf(player).find(({ tid }) => tid === stoneTid);
  // Only the first stack of the template counts. With 10 gems and a compose_num of 3, 3 merges are
  // possible.
  const possible = Math.floor((stack?.count ?? 0) / row.compose_num);
  if (!stack || possible === 0) return void player.hint(FORGE_REFUSAL.tooFewGems);
  const num = type.value === 1 ? possible : 1;
  // The used gems are handed over in the same call as the new ones. In the example a full merge
  // gives 3, uses 9 and leaves 1.
  if (!give(player, [{ tid: row.next_stone, num }], { item: stack, count: num * row.compose_num })) return;
  player.send(M_UPGRADE_STONE.of({ type, newStoneTid: row.next_stone }));
}

export const gemRequests = [
  on(C_EQUIP_STONE, onPiece(ofGeneral, inlay)),
  on(C_UNLOAD_STONE, onPiece(ofGeneral, takeOut)),
  on(C_UPGRADE_STONE, synthesise),
  on(C_STONE_ATTR_GET, (player, { tid }) => {
    // At the last gem there is no next_stone, so gemAttributes must cope with undefined.
    const nextAttr = gemAttributes(stoneRows[tid]?.next_stone);
    player.send(M_STONE_ATTR_GET.of({ tid, curAttr: gemAttributes(tid), nextAttr }));
  }),
];
