import { randomUUID } from 'node:crypto';
import { slice } from './feature';
import type { Player } from './Player';

/** Prices in hundredths by pay item id. An order never costs what the client says. */
export const PRICES: ReadonlyMap<string, number> = new Map([
  ['g6', 600],
  ['g30', 3000],
  ['g98', 9800],
  ['g198', 19_800],
  ['g328', 32_800],
  ['g648', 64_800],
]);

export interface Order {
  id: string;
  itemId: string;
  price: number;
}

/** Placed and not paid: an order alone grants nothing. */
export const openOrders = slice((): Order[] => []);

export function placeOrder(player: Player, itemId: string): Order | undefined {
  const price = PRICES.get(itemId);
  if (price === undefined) return undefined;
  const order = { id: randomUUID(), itemId, price };
  openOrders(player).push(order);
  return order;
}
