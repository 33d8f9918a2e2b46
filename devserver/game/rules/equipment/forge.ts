/*
 * Answers the requests to strengthen, advance and wash equipment, and adds the gem requests to the
 * same rule set. What differs between the forge of the generals and that of the sub-generals sits
 * in one table, and the curried rules take an entry of it, so both run the same code. onPiece
 * calls a rule with the player, the piece with its change function, and the request. A rule
 * returns its refusal before it touches the piece; otherwise it takes the price, changes the piece
 * and sends the reply last.
 */
import {
  C_STRENGTH_SUB_EQUIP,
  C_STRENTH_EQUIP,
  C_UPGRADE_EQUIP,
  C_UPGRADE_SUB_EQUIP,
  C_WASHING_EQUIP,
  M_STRENGTH_SUB_EQUIP,
  M_STRENTH_EQUIP,
  M_UPGRADE_EQUIP,
  M_UPGRADE_SUB_EQUIP,
  M_WASHING_EQUIP,
  MallConst,
  openWashRows,
} from '#protocol';
import { mallGoods } from '../../../content/economy/mallGoods';
import { FORGE_REFUSAL } from '../../../content/equipment/forge';
import {
  STRENGTH_PRICE,
  strengthRows,
  subStrengthRows,
  subUpgradeRows,
  upgradeRows,
  WASH,
  washingRows,
} from '../../../content/equipment/forge/tables';
import { itemRows } from '../../../content/items';
import { on, type Rules } from '../../feature';
import { BAG_HINTS, countOf, type Item, take } from '../../inventory';
import { levelOf } from '../../level';
import type { Player } from '../../Player';
import { balance, pay } from '../../wallet';
import type { Refusal } from '../generals/roster';
import { ofGeneral, ofSubGeneral, onPiece, type Piece } from './anvil';
import { consumeCopies } from './copies';
import { gemRequests } from './gems';

const GOLD = 100001;
const ATTEMPTS_BY_KEY = 10;
const LEVELS_PER_PLAYER_LEVEL = 10;

/** What the two forges do not share. */
const FORGES = {
  general: {
    price: STRENGTH_PRICE.general,
    // Looks up the row whose suit is the piece's subType and whose id is its colour. A piece
    // without such a row gets 0, so strengthening it is refused at once as being at the top.
    topLevel: ({ tid, color }: Item) =>
      Object.values(strengthRows).find(({ suit, id }) => suit === itemRows[tid].subType && id === color)?.max_lv ?? 0,
    // A player of level 12 can bring a piece to 120.
    cap: (player: Player) => levelOf(player) * LEVELS_PER_PLAYER_LEVEL,
    steps: upgradeRows,
    Strengthened: M_STRENTH_EQUIP,
    Advanced: M_UPGRADE_EQUIP,
  },
  subGeneral: {
    price: STRENGTH_PRICE.subGeneral,
    topLevel: ({ tid }: Item) => subStrengthRows[tid]?.max_lv ?? 0,
    // Infinity makes the player-level check never hold, so only topLevel and the silver limit this
    // forge.
    cap: () => Number.POSITIVE_INFINITY,
    steps: subUpgradeRows,
    Strengthened: M_STRENGTH_SUB_EQUIP,
    Advanced: M_UPGRADE_SUB_EQUIP,
  },
};
type Forge = (typeof FORGES)[keyof typeof FORGES];
type StrengthRequest = C_STRENTH_EQUIP | C_STRENGTH_SUB_EQUIP;

/**
 * Each level costs a thousandth of the chance: 0.8 at level 200, and 0.1 from level 900 on.
 */
const chanceAt = (level: number) => Math.max(1 - level / 1000, 0.1);

const strengthen =
  (forge: Forge) =>
  (player: Player, { item, change }: Piece, { equipId, generalId, isKey }: StrengthRequest): Refusal => {
    // Both are running totals of this request. Neither the piece nor the purse changes until the
    // attempts are over.
    let [level, silverCoin] = [item.strength, 0];
    const price = () => forge.price.base + forge.price.perLevel * level;
    // Reads the running totals, so it answers differently after each attempt. Because of the
    // order, a piece at both limits is reported as held back by the player's level.
    const refusal = (): Refusal => {
      if (level >= forge.cap(player)) return FORGE_REFUSAL.playerTooLow;
      if (level >= forge.topLevel(item)) return FORGE_REFUSAL.topLevel;
      // The balance is still undebited here, so the next price is added to what the earlier
      // attempts already owe.
      return silverCoin + price() > balance(player, 'silverCoin') ? BAG_HINTS.notEnough : undefined;
    };
    if (refusal()) return refusal();
    // With the key up to ten attempts run, ending quietly when a limit or the silver stops them.
    // The first check above has passed, so at least one is made. A failed attempt costs its price
    // too and leaves the level, and so the next price, as it was.
    for (let left = isKey.value === 1 ? ATTEMPTS_BY_KEY : 1; left > 0 && !refusal(); left--) {
      silverCoin += price();
      if (player.random.next() < chanceAt(level)) level++;
    }
    pay(player, { silverCoin });
    // 1 if any attempt succeeded. Ten attempts with three successes from level 20 reply with 1 and
    // level 23; none gives 0 and level 20.
    const result = Number(level > item.strength);
    if (result) change({ strength: level });
    player.send(forge.Strengthened.of({ equipId, generalId, result, strengthLv: level, isKey }));
  };

const advance =
  (forge: Forge) =>
  (player: Player, { item, change }: Piece, request: C_UPGRADE_EQUIP | C_UPGRADE_SUB_EQUIP): Refusal => {
    // Must come before the raise, or the piece would gain a step that no copies were given for.
    const refusal = consumeCopies(player, item, forge.steps[item.tid], request.materialIdList);
    if (refusal) return refusal;
    change({ upgrade: item.upgrade + 1 });
    player.send(forge.Advanced.of({ generalId: request.generalId, equipId: item.id }));
  };

/** The lock items for so many locks; with `autoBuy`, gold for those that the bag lacks. */
function lockCost(player: Player, locks: number, autoBuy: boolean) {
  const needed = WASH.locksNeeded[locks];
  const goods = mallGoods.find(({ type, itemTid }) => type === MallConst.VIEW_PAGE_GOLD && itemTid === WASH.lock);
  // With 3 locks needed and 1 in the bag, 2 are bought. Without autoBuy, or with no such goods in
  // the mall, nothing is bought and the full 3 are asked of the bag.
  const bought = autoBuy && goods ? Math.max(0, needed - countOf(player, WASH.lock)) : 0;
  return [
    { tid: WASH.lock, num: needed - bought },
    { tid: GOLD, num: bought * (goods?.cpPrice || goods?.price || 0) },
  ];
}

function wash(player: Player, { item, change }: Piece, request: C_WASHING_EQUIP): Refusal {
  const { subType, color } = itemRows[item.tid];
  // The washing row must match both colour and subType; the row's field for the latter is
  // equip_upgrade.
  const row = Object.values(washingRows).find((it) => it.color === color && it.equip_upgrade === subType);
  if (!row) return FORGE_REFUSAL.notWashable;
  const openRows = openWashRows(color);
  // The client counts rows from 1. The set drops repeats, so a row named twice is charged as one
  // lock.
  const locks = new Set(request.lockIndexList.map(({ value }) => value - 1));
  // At least one row must stay unlocked, and a locked row must already hold an attribute. This
  // also turns away indexes outside the list.
  if (locks.size >= openRows || [...locks].some((index) => !item.washingAttr[index])) return FORGE_REFUSAL.wrongLocks;
  const locksCost = lockCost(player, locks.size, request.autoBuy.value === 1);
  // Washing items and locks go in one call, so the roll below is reached only when the whole price
  // was taken.
  if (!take(player, [{ tid: row.washing_item, num: row.item_num }, ...locksCost])) return BAG_HINTS.notEnough;

  const pick = <T>(list: readonly T[]) => list[player.random.between(0, list.length - 1)];
  const roll = () => {
    // The four lists are joined before picking, so a longer list is hit more often; no list has a
    // weight of its own.
    const { key, value } = pick([...row.attr_list, ...row.luck_list, ...row.high_list, ...row.rare_list]);
    return { key, value: pick(value) };
  };
  // Locked rows keep their place and value. The others are rolled independently, so two rows can
  // get the same key, and a piece with fewer rows than its colour opens is filled up.
  change({ washingAttr: Array.from({ length: openRows }, (_, at) => (locks.has(at) ? item.washingAttr[at] : roll())) });
  const { generalId, equipId, lockIndexList } = request;
  player.send(M_WASHING_EQUIP.of({ generalId, equipId, lockIndexList }));
}

/** The forges of the generals and of the sub-generals. */
export const forgeRules: Rules = {
  name: 'forge',
  requests: [
    on(C_STRENTH_EQUIP, onPiece(ofGeneral, strengthen(FORGES.general))),
    on(C_STRENGTH_SUB_EQUIP, onPiece(ofSubGeneral, strengthen(FORGES.subGeneral))),
    on(C_UPGRADE_EQUIP, onPiece(ofGeneral, advance(FORGES.general))),
    on(C_UPGRADE_SUB_EQUIP, onPiece(ofSubGeneral, advance(FORGES.subGeneral))),
    on(C_WASHING_EQUIP, onPiece(ofGeneral, wash)),
    ...gemRequests,
  ],
};
