/*
 * Buys from one shop of the pay activities and checks score, stock and refusals, then makes a
 * payment and buys from another shop. It shows that purchases stay within one shop while a payment
 * reaches both of the shops looked at.
 */
import { expect, test } from 'vitest';
import { C_PAY_SHOP_BUY, C_PAY_SHOP_BUY_6, M_PAY_SHOP_BUY, M_PAY_SHOP_INFO, M_PAY_SHOP_INFO_6 } from '#protocol';
import { only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

test('score buys goods within their limits, each shop has its own, and payments add to all', async () => {
  const client = await (await TestServer.start()).play('rich');
  const buy = (id: number, times: number) => client.ask(C_PAY_SHOP_BUY.of({ id, times }));
  const bought = await buy(1, 2);
  expect(bought.slice(-2)).toEqual([expect.any(M_PAY_SHOP_BUY), expect.any(M_PAY_SHOP_INFO)]);
  expect(only(M_PAY_SHOP_BUY, bought).itemInfo).toMatchObject([{ tid: 133007, num: 10 }]);
  const { score, itemList } = only(M_PAY_SHOP_INFO, bought);
  // Two purchases leave 1 of the first good and a score of 2000.
  expect([score, itemList[0].buy.value]).toEqual([2000, 1]);
  // Over the limit, sold out, too dear, unknown, none, and a negative count.
  for (const [id, times] of [
    [1, 2],
    [6, 1],
    [9, 1],
    [99, 1],
    [3, 0],
    [3, -1],
  ] as const) {
    expect((await buy(id, times)).filter((reply) => reply instanceof M_PAY_SHOP_BUY)).toEqual([]);
  }
  // The payment of 600 adds 600 / 10 = 60 to each shop. The sixth shop shows 3060, as the
  // purchases above left its score of 3000 alone.
  const paid = await client.gm('pay 600');
  expect([only(M_PAY_SHOP_INFO, paid).score, only(M_PAY_SHOP_INFO_6, paid).score]).toEqual([2060, 3060]);
  const other = await client.ask(C_PAY_SHOP_BUY_6.of({ id: 3, times: 1 }));
  expect(only(M_PAY_SHOP_INFO_6, other).score).toBe(2960);
});
