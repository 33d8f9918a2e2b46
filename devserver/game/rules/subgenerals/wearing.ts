/*
 * Moves equipment between the bag and the slots of sub-generals, or straight from one sub-general
 * to another. Each handler makes its checks first and returns a refusal while nothing has changed
 * yet; on success it moves the item, sends its result message and returns nothing. All changes of
 * `equipList` go through `redress`, and `putOn` adds the swap with whatever filled the slot
 * before.
 */
import {
  C_SUB_GENERAL_ITEM_ROB,
  C_SUB_GENERAL_LOAD_EQUIP,
  C_SUB_GENERAL_UNLOAD_EQUIP,
  M_SUB_GENERAL_ITEM_ROB,
  M_SUB_GENERAL_LOAD_EQUIP,
  M_SUB_GENERAL_UNLOAD_EQUIP,
  PropsEquipSubType,
  PropsType,
} from '#protocol';
import { DRESS_REFUSAL } from '../../../content/equipment';
import { itemRows } from '../../../content/items';
import { SUB_REFUSAL } from '../../../content/subgenerals';
import { BAG_HINTS, freePlaces, type Item, itemById, putIn, takeOut } from '../../inventory';
import type { Player } from '../../Player';
import type { Refusal } from '../generals/roster';
import { changeSubGeneral, onSubGeneral, pushSubWorn, type SubGeneral, subGeneralById } from './roster';

const { SUB_WEAPON, SUB_BOOK } = PropsEquipSubType;

/**
 * The slot number must equal the item's `subType` and lie between SUB_WEAPON and SUB_BOOK, both
 * included. A level equal to `useLvl` is enough.
 */
function slotRefusal({ level }: SubGeneral, item: Item, pos: number): Refusal {
  const { type, subType, useLvl } = itemRows[item.tid];
  if (type !== PropsType.EQUIP || pos !== subType || pos < SUB_WEAPON || pos > SUB_BOOK) return DRESS_REFUSAL.wrongSlot;
  return level < useLvl ? SUB_REFUSAL.levelTooLow : undefined;
}

const inSlot = ({ equipList }: SubGeneral, pos: number) => equipList.filter((it) => it.pos === pos);

function redress(player: Player, wearer: SubGeneral, added: Item[], removed: Item[]): void {
  changeSubGeneral(player, wearer, () => {
    // Removed pieces are found by identity, so callers must pass the objects taken from this very
    // list, not copies.
    wearer.equipList = [...wearer.equipList.filter((it) => !removed.includes(it)), ...added];
    pushSubWorn(player, wearer, added, removed);
  });
}

/** What was in the slot goes into the bag. */
function putOn(player: Player, wearer: SubGeneral, item: Item, pos: number): void {
  // The slot is read before `redress` adds the new item, which would otherwise be found here as
  // well and put into the bag.
  const former = inSlot(wearer, pos);
  for (const piece of former) putIn(player, piece);
  redress(player, wearer, [Object.assign(item, { generalId: wearer.id, pos })], former);
}

function wear(player: Player, wearer: SubGeneral, { equipId, pos }: C_SUB_GENERAL_LOAD_EQUIP): Refusal {
  const item = itemById(player, equipId);
  if (!item) return DRESS_REFUSAL.noItem;
  const refusal = slotRefusal(wearer, item, pos.value);
  if (refusal) return refusal;
  // The item leaves the bag before the former piece enters it, so this path makes no check for
  // free places.
  takeOut(player, equipId);
  putOn(player, wearer, item, pos.value);
  player.send(M_SUB_GENERAL_LOAD_EQUIP.of({ result: 1, equipId, subGeneralId: wearer.id }));
}

function unload(player: Player, wearer: SubGeneral, { equipId }: C_SUB_GENERAL_UNLOAD_EQUIP): Refusal {
  const item = wearer.equipList.find(({ id }) => id === equipId);
  if (!item) return DRESS_REFUSAL.noItem;
  if (freePlaces(player) <= 0) return BAG_HINTS.full;
  putIn(player, item);
  redress(player, wearer, [], [item]);
  player.send(M_SUB_GENERAL_UNLOAD_EQUIP.of({ result: 1, equipId, subGeneralId: wearer.id }));
}

function takeOver(player: Player, taker: SubGeneral, request: C_SUB_GENERAL_ITEM_ROB): Refusal {
  const { equipId, pos, robSubGeneralId, robbedSubGeneralId } = request;
  const giver = subGeneralById(player, robbedSubGeneralId);
  const item = giver?.equipList.find(({ id }) => id === equipId);
  // Taking from oneself is answered like a missing item.
  if (!giver || !item || giver === taker) return DRESS_REFUSAL.noItem;
  const refusal = slotRefusal(taker, item, pos.value);
  if (refusal) return refusal;
  // The item does not come from the bag here, so a displaced piece needs a place of its own. With
  // a full bag, an empty slot passes (0 > 0 is false) and a filled one is refused (1 > 0).
  if (inSlot(taker, pos.value).length > freePlaces(player)) return BAG_HINTS.full;
  // The giver loses the item first, so it is never in two lists at once.
  redress(player, giver, [], [item]);
  putOn(player, taker, item, pos.value);
  player.send(M_SUB_GENERAL_ITEM_ROB.of({ result: 1, equipId, robSubGeneralId, robbedSubGeneralId }));
}

export const wearingRequests = [
  onSubGeneral(C_SUB_GENERAL_LOAD_EQUIP, 'subGeneralId', wear),
  onSubGeneral(C_SUB_GENERAL_UNLOAD_EQUIP, 'subGeneralId', unload),
  onSubGeneral(C_SUB_GENERAL_ITEM_ROB, 'robSubGeneralId', takeOver),
];
