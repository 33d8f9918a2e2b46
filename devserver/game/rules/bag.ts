/*
 * Handles using, selling and tidying the items in a player's bag, and a console command that adds
 * some. A use is checked here for count, expiry and level, and then goes to the first rule among
 * all features that fits the item. That rule gets a consume function and decides itself what the
 * item turns into. Selling shares the same count check but skips the rules.
 */
import { C_BAG_ITEM_SALE, C_BAG_TIDY, C_USE_BY_ID, C_USE_BY_TID } from '#protocol';
import { itemRows } from '../../content/items';
import { on, type Rules } from '../feature';
import type { GameServer } from '../GameServer';
import { BAG_HINTS, give, type Item, isExpired, itemById, itemsOf, pushBag, tidy } from '../inventory';
import { levelOf } from '../level';
import type { Player } from '../Player';
import { bagUses } from './bagUses';

/** Language ids. */
const HINTS = { expired: 101256, lowLevel: 101257, noUse: 105102 };
const SILVER = 100002;
const SILVER_PER_QUALITY = 100;

/**
 * Refuses zero and negative counts as well as too large ones, because the count comes from the
 * client. It also narrows the type, so callers may use the item afterwards.
 */
const holds = (item: Item | undefined, count: number): item is Item => !!item && count > 0 && count <= item.count;

function use(player: Player, item: Item | undefined, count: number, target: number, game: GameServer): void {
  if (!holds(item, count)) return void player.hint(BAG_HINTS.notEnough);
  const row = itemRows[item.tid];
  if (isExpired(player, item)) return void player.hint(HINTS.expired);
  if (row.useLvl > levelOf(player)) return void player.hint(HINTS.lowLevel);
  // The search follows the order of the game's rules, so if two fit the same item, the earlier one
  // wins.
  const rule = game.rules.flatMap(({ uses = [] }) => uses).find(({ fits }) => fits(row, item.tid));
  if (!rule) return void player.hint(HINTS.noUse);
  // Removing the item and adding the gain happen in one give call, so they succeed or fail
  // together. Nothing is used up until the rule calls this, and it must check the result before it
  // does more.
  const consume = (gain: Parameters<typeof give>[1] = []) => give(player, gain, { item, count });
  rule.run(player, { tid: item.tid, row, count, target, consume });
}

/**
 * The price depends on quality and count alone: 4 items of colour 3 bring 1200 silver.
 */
function sell(player: Player, item: Item | undefined, count: number): void {
  if (holds(item, count))
    give(player, [{ tid: SILVER, num: SILVER_PER_QUALITY * item.color * count }], { item, count });
  else player.hint(BAG_HINTS.notEnough);
}

export const bagRules: Rules = {
  name: 'bag',
  login: pushBag,
  uses: bagUses,
  requests: [
    on(C_USE_BY_ID, (player, { id, count, target }, game) =>
      use(player, itemById(player, id), count.value, target, game),
    ),
    on(C_USE_BY_TID, (player, { tid, count, target }, game) => {
      // One stack must cover the whole count: two stacks of 6 don't serve a use of 10. Expired
      // stacks are passed over, so an item with only those is answered with the hint for too few.
      const stack = itemsOf(player).find((it) => it.tid === tid && holds(it, count.value) && !isExpired(player, it));
      use(player, stack, count.value, target, game);
    }),
    on(C_BAG_TIDY, (player, { deleteExpired }) => tidy(player, deleteExpired.value === 1)),
    on(C_BAG_ITEM_SALE, (player, { id, count }) => sell(player, itemById(player, id), count.value)),
  ],
  gm: [
    {
      cmd: 'add item',
      desc: '增加道具',
      example: [110001, 10],
      // A returned text is the reason why nothing was added.
      run(player, tid, num) {
        if (!itemRows[tid]) return '沒有這個道具';
        if (!give(player, [{ tid, num }])) return '背包空間不足';
      },
    },
  ],
};
