/*
 * Dresses the generals: puts pieces on, takes them off, moves them from one general to another,
 * and answers queries about them. Worn items form one set per player, and each carries the
 * generalId and pos that say where it sits. A piece moves as the same object between that set and
 * the bag. Requests are checked in full and answered first, and then the moves run inside
 * changeGeneral. The module also registers itself with the outfitters, through which other rules
 * get a general's gear, its attributes and its release.
 */
import {
  C_EQUIP_DETAIL,
  C_GENERAL_EQUIP_LIST,
  C_ITEM_EQUIP,
  C_ITEM_ROB,
  C_UNLOAD_EQUIP,
  M_EQUIP_DETAIL,
  M_GENERAL_EQUIP_LIST,
  M_ITEM_EQUIP,
  M_ITEM_ROB,
  M_UNLOAD_EQUIP,
  PropsEquipSubType,
  PropsType,
} from '#protocol';
import { DRESS_REFUSAL } from '../../../content/equipment';
import { LIMITS } from '../../../content/generals/params';
import { itemRows } from '../../../content/items';
import { on, type Rules } from '../../feature';
import { BAG_HINTS, freePlaces, type Item, itemById, putIn, takeOut } from '../../inventory';
import type { Player } from '../../Player';
import { baseTidOf, type General } from '../generals/General';
import { outfitters } from '../generals/outfit';
import { changeGeneral, generalById, type Refusal, withGeneral } from '../generals/roster';
import { detailOf, outfitAttributes } from './attributes';
import { pushWorn, wornBy, wornItems } from './worn';

const { HORSE, GOD_WEAPON, GOD_CLOTH } = PropsEquipSubType;

/**
 * Decides whether a general may wear the item in the slot; undefined means yes. Ordinary gear
 * depends on its kind alone, god gear also on how far the general has come.
 */
function slotRefusal({ awaken, breakThrough }: General, item: Item, pos: number): Refusal {
  const { type, subType } = itemRows[item.tid];
  if (type !== PropsType.EQUIP) return DRESS_REFUSAL.wrongSlot;
  if (subType !== GOD_WEAPON && subType !== GOD_CLOTH) {
    // Ordinary gear has one slot per kind, numbered like its subType, and none lies beyond HORSE.
    return pos === subType && pos <= HORSE ? undefined : DRESS_REFUSAL.wrongSlot;
  }
  // The first slot of god gear has the number of its kind.
  const [thresholds, reached] =
    subType === GOD_WEAPON ? [LIMITS.godEquipStars, awaken] : [LIMITS.godClothBreakThroughs, breakThrough];
  // For a subType of 6, slot 6 reads the first threshold and slot 7 the second. A slot before or
  // past the range reads undefined and is refused as wrong.
  const needed: number | undefined = thresholds[pos - subType];
  if (needed === undefined) return DRESS_REFUSAL.wrongSlot;
  return reached < needed ? DRESS_REFUSAL.lockedSlot : undefined;
}

const inSlot = (player: Player, generalId: number, pos: number) =>
  wornBy(player, generalId).find((it) => it.pos === pos);
const wornItem = (player: Player, generalId: number, id: number) =>
  wornBy(player, generalId).find((it) => it.id === id);

/**
 * Relies on item.generalId still naming the wearer, so it must run before putOn writes a new one.
 * The item is in neither place afterwards; the caller has to store it.
 */
function takeOff(player: Player, item: Item): void {
  wornItems(player).delete(item);
  pushWorn(player, item.generalId, [], [item]);
}

/**
 * Accepts undefined so that callers can pass an empty slot.
 */
function toBag(player: Player, item: Item | undefined): void {
  if (!item) return;
  takeOff(player, item);
  putIn(player, item);
}

/** What was in the slot goes into the bag. */
function putOn(player: Player, generalId: number, item: Item, pos: number): void {
  // The slot is cleared before the new piece gets its pos, or two items would claim the same one.
  toBag(player, inSlot(player, generalId, pos));
  wornItems(player).add(Object.assign(item, { generalId, pos }));
  pushWorn(player, generalId, [item]);
}

function wear(player: Player, general: General, { equipId, pos, generalId }: C_ITEM_EQUIP): Refusal {
  const item = itemById(player, equipId);
  if (!item) return DRESS_REFUSAL.noItem;
  const refusal = slotRefusal(general, item, pos.value);
  if (refusal) return refusal;
  player.send(M_ITEM_EQUIP.of({ equipId, generalId }));
  changeGeneral(player, general, () => {
    // Leaving the bag comes first: the place it frees can take the piece that putOn displaces,
    // which is why no free place is asked for here.
    takeOut(player, equipId);
    putOn(player, generalId, item, pos.value);
  });
}

function unload(player: Player, general: General, { equipId, generalId }: C_UNLOAD_EQUIP): Refusal {
  const item = wornItem(player, generalId, equipId);
  if (!item) return DRESS_REFUSAL.noItem;
  // Checked before the reply goes out, since afterwards nothing can be refused.
  if (freePlaces(player) <= 0) return BAG_HINTS.full;
  player.send(M_UNLOAD_EQUIP.of({ equipId, generalId }));
  changeGeneral(player, general, () => toBag(player, item));
}

/**
 * Moves a piece straight from one general to another. withGeneral has found the taker; the giver
 * is looked up here.
 */
function takeOver(
  player: Player,
  taker: General,
  { equipId, pos, robGeneralId, robbedGeneralId }: C_ITEM_ROB,
): Refusal {
  const giver = generalById(player, robbedGeneralId);
  const item = wornItem(player, robbedGeneralId, equipId);
  if (!giver || !item) return DRESS_REFUSAL.noItem;
  const refusal = slotRefusal(taker, item, pos.value);
  if (refusal) return refusal;
  // The moved piece never enters the bag, so a place is needed only if the taker's slot is
  // occupied.
  if (inSlot(player, taker.id, pos.value) && freePlaces(player) <= 0) return BAG_HINTS.full;
  player.send(M_ITEM_ROB.of({ equipId, robGeneralId, robbedGeneralId }));
  // The giver goes first, because takeOff reads the old generalId that putOn overwrites. Each
  // general gets a change of their own, as both outfits differ afterwards.
  changeGeneral(player, giver, () => takeOff(player, item));
  changeGeneral(player, taker, () => putOn(player, taker.id, item, pos.value));
}

function describe(
  player: Player,
  { tid, strengthLv, upgradeLv, upQualityStep, stoneList, danAttr }: C_EQUIP_DETAIL,
): void {
  // The tid comes from the client and may have no row, hence the optional access.
  if (itemRows[tid]?.type !== PropsType.EQUIP) return void player.hint(DRESS_REFUSAL.noItem);
  // Describes an item built from the request's own numbers, so the player need not own it.
  const detail = detailOf({
    tid,
    strength: strengthLv.value,
    upgrade: upgradeLv.value,
    upQualityStep: upQualityStep.value,
    stoneInfo: stoneList.map(({ holeId, stoneTid }) => ({ holeId: holeId.value, stoneTid })),
    danAttr: danAttr.map(({ key, value }) => ({ key: key.value, value })),
  });
  player.send(M_EQUIP_DETAIL.of({ tid, strengthLv, upgradeLv, upQualityStep, ...detail }));
}

// Runs on import, so the gear counts for the generals only once this module is loaded.
outfitters.push({
  wornBy,
  attributesOf: (player, general) => outfitAttributes(wornBy(player, general.id), general.tid, baseTidOf(general)),
  release(player, id) {
    const general = generalById(player, id);
    const items = wornBy(player, id);
    if (!general || items.length === 0) return;
    // One change covers all the pieces, rather than one for each.
    changeGeneral(player, general, () => {
      for (const item of items) toBag(player, item);
    });
  },
});

/** What the generals wear goes out at login within their records. */
export const equipmentRules: Rules = {
  name: 'equipment',
  requests: [
    on(C_EQUIP_DETAIL, describe),
    on(C_GENERAL_EQUIP_LIST, (player, { type }) => {
      // Lists worn pieces of one kind across all generals; what lies in the bag is left out.
      const list = [...wornItems(player)].filter(({ tid }) => itemRows[tid].subType === type);
      player.send(M_GENERAL_EQUIP_LIST.of({ type, list }));
    }),
    on(C_ITEM_EQUIP, (player, request) => withGeneral(player, request.generalId, (it) => wear(player, it, request))),
    on(C_UNLOAD_EQUIP, (player, request) =>
      withGeneral(player, request.generalId, (it) => unload(player, it, request)),
    ),
    on(C_ITEM_ROB, (player, request) =>
      withGeneral(player, request.robGeneralId, (it) => takeOver(player, it, request)),
    ),
  ],
};
