import type { Offer } from '../../../content/economy/goods';
import { SHOP_HINTS } from '../../../content/economy/shopTexts';
import { countDeed } from '../../deeds';
import { BAG_HINTS, canAfford, give, hasRoomFor, take } from '../../inventory';
import type { Player } from '../../Player';
import { tidOfMoneyType } from '../../wallet';

/** Always false, for `return refuse(…)`. */
export function refuse(player: Player, hint: number): false {
  player.hint(hint);
  return false;
}

/** Whether `count` more purchases pass a limit; one of 0 is none. */
export const exceeds = (limit: number, bought: number, count: number) => limit > 0 && bought + count > limit;

/** Takes the price of `count` purchases and gives their items, or refuses with a hint and changes nothing. */
export function sell(player: Player, { itemTid, num, payType, price }: Offer, count = 1): boolean {
  if (count < 1) return refuse(player, SHOP_HINTS.notOffered);
  const cost = [{ tid: tidOfMoneyType(payType), num: price * count }];
  const items = [{ tid: itemTid, num: num * count }];
  if (!canAfford(player, cost)) return refuse(player, SHOP_HINTS.cannotPay);
  if (!hasRoomFor(player, items)) return refuse(player, BAG_HINTS.full);
  countDeed(player, 'goodsBought');
  return take(player, cost) && give(player, items);
}

interface DailyGoods extends Offer {
  id: number;
  /** How many a player may buy on a day; 0: any number. */
  dayCount: number;
}

/** Sells goods with no limit but that of the day, whose purchases are in `today`. */
export function sellDaily(player: Player, today: Tally, goods: DailyGoods, count: number): boolean {
  if (exceeds(goods.dayCount, today.of(goods.id), count)) return refuse(player, SHOP_HINTS.soldOut);
  if (!sell(player, goods, count)) return false;
  today.add(goods.id, count);
  return true;
}

/** The wire records of such goods. */
export const dailyList = <Goods extends DailyGoods>(today: Tally, list: readonly Goods[]) =>
  list.map((goods) => ({ ...goods, todayBuy: today.of(goods.id), sort: goods.id }));

/** Purchases by goods id. */
export class Tally {
  private readonly counts = new Map<number, number>();

  of(id: number): number {
    return this.counts.get(id) ?? 0;
  }

  add(id: number, count = 1): void {
    this.counts.set(id, this.of(id) + count);
  }
}
