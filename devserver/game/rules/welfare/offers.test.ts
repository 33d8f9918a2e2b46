/*
 * Checks the paid offers: claims that must be refused, through a test client, and what is on sale
 * before and after cards and gifts end, directly on a game server.
 */
import { expect, test } from 'vitest';
import {
  C_DIRECT_GIFT_AWARD,
  C_FIRST_PAY_AWARD,
  C_GAIN_DAILY_FIRST_PAY_AWARD,
  C_GAIN_DOUBLE_FIRST_PAY_AWARD,
  C_GAIN_PAY_ACC_AWARD,
  C_GET_PRIVILEGE_AWARD,
  C_GM_COMMAND,
  C_MONTH_CARD_AWARD,
  M_GAIN_DOUBLE_FIRST_PAY_AWARD,
  M_MONTH_CARD_AWARD,
  M_PRIVILEGE_AWARD,
  M_SYS_HINT,
  PRIVILEGE_TYPE,
} from '#protocol';
import { TestServer } from '../../../testing/TestServer';
import { GameServer } from '../../GameServer';
import { hasPrivilege } from '../../privileges';
import { payOrder, placeOrder } from '../../recharge';

test('a claim that is not earned, or made twice, gives only a hint and, where the reply has one, result 0', async () => {
  const client = await (await TestServer.start()).play('rich');
  const daily = C_GAIN_DAILY_FIRST_PAY_AWARD.of({});
  const double = C_GAIN_DOUBLE_FIRST_PAY_AWARD.of({ id: 1 });
  const tier = C_GAIN_PAY_ACC_AWARD.of({ payAccId: 1 });
  // The payment makes the three claims after it succeed once, so that their repeats in the loop
  // are refused as already taken.
  await client.ask(C_GM_COMMAND.of({ command: 'pay 3000' }), daily, double, tier);
  // Each pair holds a request and, if its refusal has a reply besides the hint, that reply.
  for (const [request, reply] of [
    [daily],
    [tier],
    [C_GAIN_PAY_ACC_AWARD.of({ payAccId: 3 })],
    // It is reached, but the lower one comes first.
    [C_FIRST_PAY_AWARD.of({ dangwei: 30 })],
    [C_DIRECT_GIFT_AWARD.of({ showLv: 10 })],
    [double, M_GAIN_DOUBLE_FIRST_PAY_AWARD.of({ result: 0 })],
    [C_MONTH_CARD_AWARD.of({}), M_MONTH_CARD_AWARD.of({ result: 0 })],
    [C_GET_PRIVILEGE_AWARD.of({ type: 1 }), M_PRIVILEGE_AWARD.of({ result: 0, type: 1 })],
  ] as const) {
    expect(await client.ask(request)).toEqual([expect.any(M_SYS_HINT), ...(reply ? [reply] : [])]);
  }
});

test('a running card and a bought or ended gift are not on sale; an ended card is again', () => {
  // Any line that the server logs fails the test.
  const game = new GameServer({ log: (line) => expect.fail(line) });
  const player = game.accounts.open('rich').player ?? expect.unreachable();
  // Folds the three outcomes into one word: the refusal of the order, the refusal of the payment,
  // or `paid` when `payOrder` returns nothing.
  const buy = (itemId: string) => {
    const order = placeOrder(game, player, itemId);
    return typeof order === 'string' ? order : (payOrder(game, order.id) ?? 'paid');
  };
  const goods = ['monthCard', `privilege${PRIVILEGE_TYPE.DNF}`, 'direct10'];
  expect(goods.map(buy)).toEqual(['paid', 'paid', 'paid']);
  expect([...goods, 'totem'].map(buy)).toEqual(Array(4).fill('not_on_sale'));
  // This card has no bonus package, so the payment alone puts it into effect, without a claim.
  expect(hasPrivilege(player, PRIVILEGE_TYPE.DNF)).toBe(true);
  // The clock jumps past the end of both cards and of the gifts' hours.
  player.clock.advance(30 * 86_400);
  expect(hasPrivilege(player, PRIVILEGE_TYPE.DNF)).toBe(false);
  // The cards sell again. `direct10` was bought before, while `direct50` never was, so only its
  // ended time can refuse it.
  expect([...goods, 'direct50'].map(buy)).toEqual(['paid', 'paid', 'not_on_sale', 'not_on_sale']);
});
