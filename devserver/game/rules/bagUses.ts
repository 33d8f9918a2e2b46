/*
 * Defines what happens when gifts, choice packages, money items and equipment or horse debris are
 * used. onEffect and onCompose build rules that pair a test for an item with the action to run.
 * Each action works out the gain first and then calls consume, which swaps the item for it;
 * messages and currency follow only if that worked.
 */
import { ComposeDebrisType, M_ITEM_COMPOSE, M_OPEN_GIFT, UseEffectType } from '#protocol';
import { composeRows, giftRows, itemRows } from '../../content/items';
import { choices } from '../../content/items/gifts';
import type { ItemUse, UseRule } from '../feature';
import { type Amount, awardList, BAG_HINTS } from '../inventory';
import type { Player } from '../Player';
import { currencyOfType, grant } from '../wallet';

const PACKAGES: Record<number, { awardList: Amount[] }> = choices;
/** Language ids. */
const HINTS = { nothingChosen: 100046, obtained: 20001 };

/** The rule for the items with this `UseEffectType`. */
export const onEffect = (effect: UseEffectType, run: UseRule['run']): UseRule => ({
  fits: ({ effectType }) => effectType === effect,
  run,
});

/** The rule for debris of these kinds. `make` gets the result's id (0: draw one) and how many; whole ones only. */
export function onCompose(
  types: readonly ComposeDebrisType[],
  make: (player: Player, use: ItemUse, resultTid: number, times: number) => void,
): UseRule {
  return {
    // Most checks meet items that can't be composed. They have no row, so the lookup gives
    // undefined, which is in none of the lists.
    fits: (_row, tid) => types.includes(composeRows[tid]?.compose_type),
    run(player, use) {
      const { compose_id, compose_num } = composeRows[use.tid];
      // With 50 pieces for one result, a use of 100 makes 2, and a use of 75 is refused as a whole
      // instead of leaving a rest.
      if (use.count % compose_num === 0) make(player, use, compose_id, use.count / compose_num);
      else player.hint(BAG_HINTS.notEnough);
    },
  };
}

/**
 * Opens all the gifts in one go: the fixed part is multiplied by the count, and the random part is
 * drawn anew for every gift. Gains of the same item are summed, so it appears once in the award.
 */
function openGift(player: Player, { tid, row, count, consume }: ItemUse): void {
  const { fix_award, rand_list } = giftRows[row.effectList[0]];
  const sums = new Map(fix_award.map(({ tid, num }) => [tid, num * count]));
  for (let opened = 0; opened < count; opened++) {
    // Each list yields one entry per gift, so 3 gifts with 2 lists make 6 draws.
    for (const { rand_award } of rand_list) {
      const { item_id, num } = rand_award[player.random.between(0, rand_award.length - 1)];
      sums.set(item_id, (sums.get(item_id) ?? 0) + num);
    }
  }
  const award = [...sums].map(([tid, num]) => ({ tid, num }));
  // If the exchange fails, the drawn award is dropped and the player keeps his gifts.
  if (!consume(award)) return;
  player.send(M_OPEN_GIFT.of({ itemTid: tid, itemList: awardList(award) }));
  // The client shows nothing for that message.
  for (const gain of award) player.hint(HINTS.obtained, itemRows[gain.tid].name, String(gain.num));
}

function chooseGift(player: Player, { row, count, target, consume }: ItemUse): void {
  // The client names its choice by item id, so it is looked up in the package and anything else is
  // refused. The amount comes from the table, times the count.
  const chosen = PACKAGES[row.effectList[0]].awardList.find(({ tid }) => tid === target);
  if (chosen) consume([{ tid: chosen.tid, num: chosen.num * count }]);
  else player.hint(HINTS.nothingChosen);
}

function addMoney(player: Player, { row, count, consume }: ItemUse): void {
  const [type, amount] = row.effectList;
  const currency = currencyOfType(type);
  // An unknown currency type stops before the item is used up. Currency doesn't go through the
  // bag, so consume gets no gain and the grant follows it.
  if (currency && consume()) grant(player, { [currency]: amount * count });
}

/** The uses that concern no other feature. */
export const bagUses: UseRule[] = [
  onEffect(UseEffectType.ADD_GIFT, openGift),
  onEffect(UseEffectType.ADD_SELECT_PROPS_GIFT, chooseGift),
  onEffect(UseEffectType.ADD_MONEY, addMoney),
  onCompose([ComposeDebrisType.EQUIP, ComposeDebrisType.HORSE], (player, { tid, consume }, resultTid, num) => {
    // The reply names the debris, not the result, and gives the number of finished items.
    if (consume([{ tid: resultTid, num }])) player.send(M_ITEM_COMPOSE.of({ itemTid: tid, num }));
  }),
];
