/*
 * Turns items, generals and sub-generals that the player gives up into a material, at yields set
 * for each furnace page. `plan` picks a batch maker by the page of the first entry, checks the
 * request as a whole and returns the award with a `consume` still to be called. Preview and smelt
 * both go through `plan`, so they reckon alike, but the preview takes nothing. The chosen settings
 * of each page are player state apart from this, sent at login and replaced on request.
 */
import {
  C_ITEM_SMELT,
  C_ITEM_SMELT_PRE,
  C_SET_ITEM_SMELT,
  DebrisSubType,
  PropsEquipSubType as Gear,
  type ItemNumSocketVo,
  M_ITEM_SMELT,
  M_ITEM_SMELT_ALL_SET,
  M_ITEM_SMELT_PRE,
  M_SET_ITEM_SMELT,
  SmeltConst as Page,
  PropsType,
} from '#protocol';
import { SMELT_YIELDS } from '../../../content/economy/furnaceTables';
import { FURNACE_REFUSAL } from '../../../content/economy/furnaceTexts';
import { MATERIAL } from '../../../content/generals/rows';
import { generalRows } from '../../../content/generals/templates';
import { itemRows } from '../../../content/items';
import { subGeneralRows } from '../../../content/subgenerals';
import { on, type Rules, slice } from '../../feature';
import { type Amount, awardList, BAG_HINTS, freePlaces, give, itemById, pushItems } from '../../inventory';
import type { Player } from '../../Player';
import { generalById, generalsOf, type Refusal, removeGenerals } from '../generals/roster';
import { removeSubGenerals, subGeneralsOf } from '../subgenerals';
import { refusalToConsume } from './busy';

/**
 * Counted after the smelt: of five generals three may go, while a fourth would leave one and is
 * refused.
 */
const GENERALS_THAT_STAY = 2;
/**
 * One array stands for all pages at first, so it must not be changed in place; a request puts a
 * new array into the map.
 */
const FIRST_SETTINGS = [Page.CHECK_1, Page.CHECK_2, Page.CHECK_3, Page.CHECK_8];

/** By sub type; other equipment than these is ordinary, and god armour has no page. */
const GEAR_PAGES: Record<number | string, number> = {
  [Gear.HORSE]: Page.PAGE_HORSE,
  [Gear.GOD_WEAPON]: Page.PAGE_GOD_EQUIP,
  [Gear.GOD_CLOTH]: 0,
};
const DEBRIS_PAGES: Record<number | string, number> = {
  [DebrisSubType.MASTER]: Page.PAGE_MASTER_DEBRIS,
  [DebrisSubType.SUB_MASTER]: Page.PAGE_SUB_MASTER_DEBRIS,
  [DebrisSubType.EQUIP]: Page.PAGE_EQUIP_DEBRIS,
  [DebrisSubType.HORSE]: Page.PAGE_HORSE_DEBRIS,
};

/**
 * Returns 0 for what has no page. The `??` matters for god armour: its 0 has to survive, where
 * `||` would send it to the ordinary equipment page.
 */
function pageOf(tid: number): number {
  const { type, subType } = itemRows[tid];
  if (type === PropsType.EQUIP) return GEAR_PAGES[subType] ?? Page.PAGE_EQUIP;
  if (type === PropsType.DEBRIS) return DEBRIS_PAGES[subType];
  return tid === MATERIAL.breakThrough ? Page.PAGE_SOUL : 0;
}

/** Those of the entries named that their page offers. */
interface Batch {
  /**
   * Entries that don't fit are left out silently; `plan` notices because this list is then shorter
   * than the request.
   */
  found: { color: number; num: number }[];
  refusal?: Refusal;
  consume(): void;
}

function itemBatch(player: Player, entries: readonly ItemNumSocketVo[]): Batch {
  const found = entries.flatMap(({ type, itemId, num: { value: num } }) => {
    const item = itemById(player, itemId);
    const fits = item && pageOf(item.tid) === type.value && num >= 1 && num <= item.count;
    return fits ? { item, color: item.color, num } : [];
  });
  const consume = () => {
    // Counts may reach 0 here, and such items are pushed too, since a push with count 0 is what
    // removes them.
    for (const { item, num } of found) item.count -= num;
    pushItems(player, ...found.map(({ item }) => item));
  };
  return { found, consume };
}

/**
 * A general can't be given in numbers, so an entry with any other count is dropped and thereby
 * fails the whole request.
 */
const singleIds = (entries: readonly ItemNumSocketVo[]) =>
  entries.filter(({ num }) => num.value === 1).map(({ itemId }) => itemId);

function generalBatch(player: Player, entries: readonly ItemNumSocketVo[]): Batch {
  const generals = singleIds(entries).flatMap((id) => generalById(player, id) ?? []);
  const leavesTooFew = generalsOf(player).length - generals.length < GENERALS_THAT_STAY;
  return {
    found: generals.map(({ tid }) => ({ color: generalRows[tid].color, num: 1 })),
    refusal: leavesTooFew ? FURNACE_REFUSAL.keepGenerals : refusalToConsume(player, generals),
    consume: () => removeGenerals(player, generals),
  };
}

function subGeneralBatch(player: Player, entries: readonly ItemNumSocketVo[]): Batch {
  // A sub-general who is assigned to a general doesn't count as found, which refuses the request.
  const free = subGeneralsOf(player).filter(({ id, generalId }) => generalId === 0 && singleIds(entries).includes(id));
  // What the sub-generals wear needs places in the bag: two of them with three and two pieces need
  // five free places.
  return {
    found: free.map(({ tid }) => ({ color: subGeneralRows[tid].color, num: 1 })),
    refusal: free.flatMap(({ equipList }) => equipList).length > freePlaces(player) ? BAG_HINTS.full : undefined,
    consume: () => removeSubGenerals(player, free),
  };
}

const ROSTER_BATCHES: Partial<Record<number, typeof itemBatch>> = {
  [Page.PAGE_MASTER]: generalBatch,
  [Page.PAGE_SUB_MASTER]: subGeneralBatch,
};

/** What a smelt would give and how it takes its entries, all or nothing. A refusal is said and gives nothing. */
function plan(player: Player, entries: readonly ItemNumSocketVo[]): { award: Amount[]; consume(): void } | undefined {
  // An empty request gets page 0 and passes both length checks below, so the lookup in
  // `SMELT_YIELDS` alone decides on it.
  const page = entries.at(0)?.type.value ?? 0;
  const { found, refusal, consume } = (ROSTER_BATCHES[page] ?? itemBatch)(player, entries);
  // Entries of another page and repeated ids both make this set smaller than the request. Without
  // it, an item of count 5 named twice with 4 would pass each check by itself and be paid for 8.
  const distinctIds = new Set(entries.filter(({ type }) => type.value === page).map(({ itemId }) => itemId));
  const isSound = page in SMELT_YIELDS && distinctIds.size === entries.length && found.length === entries.length;
  const hint = isSound ? refusal : FURNACE_REFUSAL.notSmeltable;
  if (hint) return void player.hint(hint);
  const { tid, num } = SMELT_YIELDS[page];
  // Each colour doubles the yield: with a `num` of 5, three pieces of colour 3 give 3 * 5 * 4 =
  // 60.
  return { award: [{ tid, num: found.reduce((sum, it) => sum + it.num * num * 2 ** (it.color - 1), 0) }], consume };
}

/**
 * `Object.keys` gives strings, and the map is asked with the numeric tag of a request, hence
 * `Number`.
 */
const settings = slice(
  () => new Map<number, number[]>(Object.keys(SMELT_YIELDS).map((page) => [Number(page), FIRST_SETTINGS])),
);

export const smeltRules: Rules = {
  name: 'smelt',
  login(player) {
    const smeltSetList = [...settings(player)].map(([tag, selectList]) => ({ tag, selectList }));
    player.send(M_ITEM_SMELT_ALL_SET.of({ smeltSetList }));
  },
  requests: [
    on(C_ITEM_SMELT_PRE, (player, { itemList }) => {
      const smelt = plan(player, itemList);
      if (smelt) player.send(M_ITEM_SMELT_PRE.of({ awardList: awardList(smelt.award) }));
    }),
    on(C_ITEM_SMELT, (player, { itemList }) => {
      // Planned anew from the request, since the bag may have changed after the preview.
      const smelt = plan(player, itemList);
      if (!smelt) return;
      // The one yield that needs a place in the bag comes of pieces, which leave theirs.
      smelt.consume();
      give(player, smelt.award);
      player.send(M_ITEM_SMELT.of({ awardList: awardList(smelt.award) }));
    }),
    on(C_SET_ITEM_SMELT, (player, { smeltSet }) => {
      const [tag, selectList] = [smeltSet.tag.value, smeltSet.selectList.map((key) => key.value)];
      if (!settings(player).has(tag)) return player.hint(FURNACE_REFUSAL.notSmeltable);
      settings(player).set(tag, selectList);
      player.send(M_SET_ITEM_SMELT.of({ smeltSet: { tag, selectList } }));
    }),
  ],
};
