/*
 * Checks orders, payment sums, experience bonuses and VIP gifts. Some tests build a game server
 * with just the rules they need and move its clock by hand; the others go through a test client,
 * to see which messages arrive and in what order.
 */
import { expect, test } from 'vitest';
import type { ReplyMessage, RequestMessage } from '#core/codec/index';
import {
  C_VIP_COST_GIFT,
  C_VIP_FREE_GIFT,
  M_PAY_DATA,
  M_PLAYER_UPDATE_ATTR_INT,
  M_SYS_DATE,
  M_SYS_HINT,
  M_VIP_FREE_GIFT,
  M_VIP_INFO,
  PRIVILEGE_TYPE,
  RechargeType,
  UpdateAttrConst,
} from '#protocol';
import { gm } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';
import { deedsOf, deedsToday } from '../../deeds';
import type { Rules } from '../../feature';
import { GameServer } from '../../GameServer';
import { give } from '../../inventory';
import { expOf } from '../../level';
import { privilegeEnds } from '../../privileges';
import { paidEver, paidToday, payOrder, placeOrder } from '../../recharge';
import { payRules } from './pay';

/**
 * Reduces the replies to their classes, so that kind and order can be compared without the fields.
 */
const kinds = (replies: ReplyMessage[]) => replies.map(({ constructor: kind }) => kind);

/**
 * Sets up a game with only the given rules. Its `order` returns the id of a placed order, or the
 * reason for a refusal in the same place, so both can be compared as plain values.
 */
function offline(rules: Rules[]) {
  const game = new GameServer({ log: (line) => expect.fail(line), rules });
  const { player } = game.accounts.open('rich');
  if (!player) throw new Error('The sample has no role');
  const order = (itemId: string) => {
    const placed = placeOrder(game, player, itemId);
    return typeof placed === 'string' ? placed : placed.id;
  };
  return { game, player, order };
}

test('an order is paid once, and what is no longer on sale is refused when ordered and when paid', () => {
  const heard: string[] = [];
  // The item goes off sale through its own payment: the `paid` below fills `heard`, which `canBuy`
  // reads.
  const once = { id: 'once', type: RechargeType.GIFT, price: 100, canBuy: () => !heard.includes('once') };
  const { game, player, order } = offline([
    payRules,
    { name: 'gift', payItems: [once], paid: (_, { id }) => heard.push(id) },
  ]);
  // Both orders for `once` are placed while it is still on sale, so the second can be refused only
  // when it is paid.
  const [pack, first, second] = ['g6', 'once', 'once'].map(order);
  const outcomes = [pack, pack, first, second].map((id) => payOrder(game, id));
  // A paid order is gone, hence `unknown_order` for the repeat. Undefined stands for success.
  expect(outcomes).toEqual([undefined, 'unknown_order', undefined, 'not_on_sale']);
  // Only the two successful payments count: 700 in all, of which `once` is 100 and the pack 600.
  // The gift rule hears of the pack too, though it does not sell it.
  expect([order('once'), heard, paidToday(player)]).toEqual(['not_on_sale', ['g6', 'once'], 700]);
  // A day later the sums and deeds of the day are back at 0, while the lifetime ones stay.
  player.clock.advance(86_400);
  expect([paidEver(player), paidToday(player)]).toEqual([700, 0]);
  expect([deedsOf(player, 'payment'), deedsToday(player, 'payment')]).toEqual([2, 0]);
});

test("the player's card doubles experience until it ends, and so do the first week's exchanges", () => {
  const { player } = offline([]);
  // Measures what the same five items bring in experience at the current time.
  const gain = () => {
    const before = expOf(player);
    give(player, [{ tid: 100008, num: 5 }]);
    return expOf(player) - before;
  };
  // Both bonuses apply at first and multiply: 5 × 2 × 2 = 20. Without the card it is 5 × 2 = 10,
  // and after the first week the plain 5.
  privilegeEnds(player).set(PRIVILEGE_TYPE.PLAYER, player.clock.now + 60);
  expect(gain()).toBe(20);
  // Exactly 60 seconds reach the end of the card, and at that moment it no longer counts.
  player.clock.advance(60);
  expect(gain()).toBe(10);
  player.clock.advance(7 * 86_400);
  expect(gain()).toBe(5);
});

test("a payment pushes the day's sum, the level and the catalogue; a new day pushes its date first", async () => {
  const client = await (await TestServer.start()).play('rich');
  const paid = await client.ask(gm('pay 60000'));
  expect(kinds(paid).slice(0, 3)).toEqual([M_PLAYER_UPDATE_ATTR_INT, M_VIP_INFO, M_PAY_DATA]);
  expect(paid[1]).toMatchObject({ vipLv: { value: 11 }, vipExp: 36_000 });
  const morning = await client.ask(gm('next day'));
  expect(kinds(morning)[0]).toBe(M_SYS_DATE);
  // More than one message can carry attributes, so their lists are joined before the day's payment
  // is looked up.
  const attrs = morning.flatMap((message) => (message instanceof M_PLAYER_UPDATE_ATTR_INT ? message.attrList : []));
  expect(attrs.find(({ key }) => key.value === UpdateAttrConst.PLAYER_DAILY_PAY)?.value).toBe(0);
});

test('a VIP gift that is refused gets a hint and no reply', async () => {
  const client = await (await TestServer.start()).play('rich');
  const answer = async (request: RequestMessage) => kinds(await client.ask(request));
  // The first claim succeeds and may bring other messages along, so only the presence of its reply
  // is tested.
  expect(await answer(C_VIP_FREE_GIFT.of({ vipLv: 3 }))).toContain(M_VIP_FREE_GIFT);
  // Leaves too little gold for the gift that the last line tries to buy.
  await client.ask(gm('set gold 87'));
  // Level 3 was claimed just above, so here it is the repeat that is refused.
  for (const vipLv of [3, 11, 0]) expect(await answer(C_VIP_FREE_GIFT.of({ vipLv }))).toEqual([M_SYS_HINT]);
  expect(await answer(C_VIP_COST_GIFT.of({ vipLv: 1 }))).toEqual([M_SYS_HINT]);
});
