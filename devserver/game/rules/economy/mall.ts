/*
 * Sells a fixed list of goods within level bounds and with limits by day and by week. The
 * purchases are kept in two tallies for each player, one that lasts a day and one filed under the
 * Monday of its week. A purchase is checked against both, goes through `sell`, and is then added
 * to both. The full list with its counts is pushed at login and at midnight, while a purchase gets
 * just its own reply.
 */
import { C_SHOP_BUY, M_SHOP_BUY, M_SHOP_DATA } from '#protocol';
import { mallGoods } from '../../../content/economy/mallGoods';
import { SHOP_HINTS } from '../../../content/economy/shopTexts';
import { daily, on, type Rules, slice } from '../../feature';
import { levelOf } from '../../level';
import type { Player } from '../../Player';
import { exceeds, refuse, sell, Tally } from './sell';

/** The last local Monday. */
function startOfWeek({ clock }: Player): number {
  const day = new Date(clock.startOfDay * 1000);
  // Steps back to Monday: a Friday (5) goes back 4 days, a Sunday (0) 6 and a Monday none.
  // `setDate` returns milliseconds, which serve as the key of the week.
  return day.setDate(day.getDate() - ((day.getDay() + 6) % 7));
}

const today = daily(() => new Tally());
const weeks = slice(() => new Map<number, Tally>());

function thisWeek(player: Player): Tally {
  const week = startOfWeek(player);
  const tally = weeks(player).get(week) ?? new Tally();
  // Stores a new tally at once, so that what `buy` adds to it later is kept.
  weeks(player).set(week, tally);
  return tally;
}

function pushGoods(player: Player): void {
  const shopData = mallGoods.map((goods) => {
    const counts = { dayBuy: today(player).of(goods.id), weekBuy: thisWeek(player).of(goods.id) };
    return { ...goods, ...counts, itemNum: goods.num, sort: goods.id };
  });
  player.send(M_SHOP_DATA.of({ shopData }));
}

function buy(player: Player, id: number, count: number): boolean {
  const goods = mallGoods.find((it) => it.id === id);
  const level = levelOf(player);
  if (!goods || level < goods.playerLv || level >= goods.hideLvl) return refuse(player, SHOP_HINTS.notOffered);
  // A count of 0 or less passes both limits and is refused in `sell`.
  if (exceeds(goods.dayCount, today(player).of(id), count)) return refuse(player, SHOP_HINTS.dayUsedUp);
  if (exceeds(goods.weekCount, thisWeek(player).of(id), count)) return refuse(player, SHOP_HINTS.weekUsedUp);
  // A `cpPrice` of 0 means that the normal price holds.
  if (!sell(player, { ...goods, price: goods.cpPrice || goods.price }, count)) return false;
  for (const tally of [today(player), thisWeek(player)]) tally.add(id, count);
  return true;
}

export const mallRules: Rules = {
  name: 'mall',
  login: pushGoods,
  midnight: pushGoods,
  requests: [
    on(C_SHOP_BUY, (player, { shopId, num }) => {
      if (buy(player, shopId, num.value)) player.send(M_SHOP_BUY.of({ shopId, num: num.value }));
    }),
  ],
};
