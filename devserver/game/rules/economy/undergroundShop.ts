/*
 * Sells a fixed list of marked-down goods, one purchase at a time, with a daily tally by item
 * template. The list is sent only when asked for, and each purchase gets a reply whose result is 1
 * or 0.
 */
import {
  C_DUP_UNDERGROUND_SHOP_BUY,
  C_DUP_UNDERGROUND_SHOP_OPEN,
  M_DUP_UNDERGROUND_SHOP_BUY,
  M_DUP_UNDERGROUND_SHOP_OPEN,
} from '#protocol';
import { SHOP_HINTS } from '../../../content/economy/shopTexts';
import { undergroundGoods } from '../../../content/economy/undergroundGoods';
import { daily, on, type Rules } from '../../feature';
import type { Player } from '../../Player';
import { exceeds, refuse, sell, Tally } from './sell';

const today = daily(() => new Tally());

function pushGoods(player: Player): void {
  const undergroundShop = undergroundGoods.map(({ itemTid, num, price, nowPrice, limitNum }) => {
    // In tenths of the old price: 150 instead of 200 gives 7.5, sent as 8.
    const discount = Math.round((10 * nowPrice) / price);
    return { itemTid, itemNum: num, oldPrice: price, nowPrice, discount, limitNum, buyNum: today(player).of(itemTid) };
  });
  player.send(M_DUP_UNDERGROUND_SHOP_OPEN.of({ undergroundShop }));
}

function buy(player: Player, tid: number): boolean {
  const goods = undergroundGoods.find(({ itemTid }) => itemTid === tid);
  if (!goods) return refuse(player, SHOP_HINTS.notOffered);
  if (exceeds(goods.limitNum, today(player).of(tid), 1)) return refuse(player, SHOP_HINTS.soldOut);
  // `sell` reads `price`, so the reduced price is put in its place; a `nowPrice` of 0 leaves the
  // full one.
  if (!sell(player, { ...goods, price: goods.nowPrice || goods.price })) return false;
  today(player).add(tid);
  return true;
}

export const undergroundShopRules: Rules = {
  name: 'undergroundShop',
  requests: [
    on(C_DUP_UNDERGROUND_SHOP_OPEN, pushGoods),
    on(C_DUP_UNDERGROUND_SHOP_BUY, (player, { tid }) =>
      player.send(M_DUP_UNDERGROUND_SHOP_BUY.of({ tid, result: Number(buy(player, tid)) })),
    ),
  ],
};
