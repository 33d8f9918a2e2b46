/*
 * Plays the draws activity against a test server with one rich player, from the first draw to the
 * next day. Its single test runs in order, and later counts build on earlier draws. It uses the
 * messages of more than one copy to show that the copies count apart.
 */
import { expect, test } from 'vitest';
import {
  C_FAMOUS_BUY_COUNT,
  C_FAMOUS_DRAW,
  C_FAMOUS_DRAW_3,
  C_REQ_FAMOUS_DRAW_3,
  M_FAMOUS_AWARD,
  M_FAMOUS_AWARD_3,
  M_FAMOUS_GENERAL_PANEL_2,
  M_FAMOUS_GENERAL_PANEL_3,
  M_RES_FAMOUS_AWARD_3,
  M_SYS_HINT,
} from '#protocol';
import { numbersOf, only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

const refused = [expect.any(M_SYS_HINT)];
const draw = (count: number, isAutoBuy: number) => C_FAMOUS_DRAW_3.of({ generalId: 12, count, isAutoBuy });
const claim = C_REQ_FAMOUS_DRAW_3.of({ generalId: 12, boxId: 1 });

test('a draw wants items or leave to buy them, counts for its own copy and day, and earns each box once', async () => {
  const server = await TestServer.start();
  expect(numbersOf((await server.play('new')).loginData)).not.toContain(M_FAMOUS_GENERAL_PANEL_3.MSG);
  const client = await server.play('rich');
  const one = await client.ask(C_FAMOUS_DRAW.of({ generalId: 12, isAutoBuy: 0 }));
  expect(one.at(-1)).toMatchObject({ MSG: M_FAMOUS_AWARD.MSG, remainCount: { value: 99 } });
  expect(await client.ask(claim)).toEqual(refused);
  // The bag paid for one draw but holds too few items for ten, so without leave to buy they are
  // refused.
  expect(await client.ask(draw(10, 0))).toEqual(refused);
  const ten = only(M_FAMOUS_AWARD_3, await client.ask(draw(10, 1)));
  // The card starts at 4 draws, so ten make 14. 90 are left, not 89, as the single draw went to
  // another copy.
  expect([ten.hasDrawCount.value, ten.remainCount.value, ten.awardList.length]).toEqual([14, 90, 10]);
  expect((await client.ask(claim)).at(-1)).toBeInstanceOf(M_RES_FAMOUS_AWARD_3);
  expect(await client.ask(claim)).toEqual(refused);
  expect(await client.ask(C_FAMOUS_BUY_COUNT.of({ count: -1 }))).toEqual(refused);

  // Nine more tens use up the 90 that are left.
  for (let tens = 9; tens > 0; tens--) only(M_FAMOUS_AWARD_3, await client.ask(draw(10, 1)));
  expect(await client.ask(draw(1, 1))).toEqual(refused);
  const morning = await client.gm('next day');
  const { remainCount, itemList } = only(M_FAMOUS_GENERAL_PANEL_3, morning);
  // The day's allowance is back at 100, while the total stays at 4 + 100 = 104.
  expect([remainCount.value, itemList[1].hasDrawCount.value]).toEqual([100, 104]);
  expect(only(M_FAMOUS_GENERAL_PANEL_2, morning).itemList[1].hasDrawCount.value).toBe(4);
});
