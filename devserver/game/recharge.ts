import { randomUUID } from 'node:crypto';
import { M_PAY_DATA, M_PLAYER_UPDATE_ATTR_INT, UpdateAttrConst } from '#protocol';
import { countDeed } from './deeds';
import { daily, type PayItem, slice } from './feature';
import type { GameServer } from './GameServer';
import type { Player } from './Player';
import { addVipExp } from './rules/welfare/vip';
import { grant } from './wallet';

/** Ten VIP points for each unit of money. */
const HUNDREDTHS_A_POINT = 10;

export interface Order {
  id: string;
  item: PayItem;
}

/** Placed and not paid: an order alone grants nothing. */
export const openOrders = slice((): Order[] => []);

const purchases = slice(() => ({ total: 0, days: 0, itemIds: new Set<string>() }));
const today = daily(() => ({ total: 0 }));

/** In hundredths. */
export const paidEver = (player: Player) => purchases(player).total;
export const paidToday = (player: Player) => today(player).total;
/** The days with a payment. */
export const payDaysOf = (player: Player) => purchases(player).days;

const catalogueOf = (game: GameServer) => game.rules.flatMap(({ payItems = [] }) => payItems);
const canBuy = (player: Player, item: PayItem) => item.canBuy?.(player) ?? true;

export function pushCatalogue(player: Player, game: GameServer): void {
  const payCfg = catalogueOf(game).map(({ id, type, price, gold, plusGold, subType, condition = '' }) => ({
    itemId: id,
    itemType: type,
    amount: price,
    gold,
    plusGold,
    itemSubType: subType,
    condition: String(condition),
  }));
  player.send(M_PAY_DATA.of({ payCfg, payList: [...purchases(player).itemIds] }));
}

export function pushPaidToday(player: Player): void {
  const attrList = [{ key: UpdateAttrConst.PLAYER_DAILY_PAY, value: paidToday(player) }];
  player.send(M_PLAYER_UPDATE_ATTR_INT.of({ attrList }));
}

/** The order, or why there is none. It never costs what the client says. */
export function placeOrder(game: GameServer, player: Player, itemId: string): Order | 'unknown_item' | 'not_on_sale' {
  const item = catalogueOf(game).find(({ id }) => id === itemId);
  if (!item) return 'unknown_item';
  if (!canBuy(player, item)) return 'not_on_sale';
  const order = { id: randomUUID(), item };
  openOrders(player).push(order);
  return order;
}

/** Pays an order, once. Returns why it cannot be paid, or nothing when it is. */
export function payOrder(game: GameServer, orderId: string): 'unknown_order' | 'not_on_sale' | undefined {
  for (const player of game.accounts.players) {
    const index = openOrders(player).findIndex(({ id }) => id === orderId);
    if (index < 0) continue;
    const [{ item }] = openOrders(player).splice(index, 1);
    if (!canBuy(player, item)) return 'not_on_sale';
    takePayment(game, player, item);
    return undefined;
  }
  return 'unknown_order';
}

/** The money has arrived, whether or not the player is online. */
export function takePayment(game: GameServer, player: Player, item: PayItem): void {
  const { id, price, gold = 0, plusGold = 0 } = item;
  const bought = purchases(player);
  if (gold > 0) grant(player, { goldCoin: gold + (bought.itemIds.has(id) ? plusGold : gold) });
  if (id) bought.itemIds.add(id);
  if (today(player).total === 0 && price > 0) bought.days++;
  bought.total += price;
  today(player).total += price;
  countDeed(player, 'payment');
  pushPaidToday(player);
  addVipExp(player, Math.floor(price / HUNDREDTHS_A_POINT));
  pushCatalogue(player, game);
  game.announcePayment(player, item);
}
