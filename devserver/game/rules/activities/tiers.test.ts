/*
 * Checks the tiers for paying and spending through a test server: what is claimed at login, that
 * copies share a sum but not their claims, and that the daily ones are reset overnight. The sums
 * grow from step to step, so later numbers depend on the earlier payments.
 */
import { expect, test } from 'vitest';
import {
  C_GAIN_ACT_PAY_ACC_AWARD,
  C_GAIN_KAIFU_PAY_AWARD_3,
  C_REFRESH_STORE,
  M_ACT_CONSUME_ACC_INFO,
  M_ACT_PAY_ACC_INFO,
  M_ACT_PAY_ACC_INFO_13,
  M_GAIN_ACT_PAY_ACC_AWARD,
  M_GAIN_KAIFU_PAY_AWARD_3,
  M_KAIFU_DAILY_PAY_INFO_2,
  M_KAIFU_DAILY_PAY_INFO_3,
  M_SYS_HINT,
  StoreRefreshType,
} from '#protocol';
import { gm, numbersOf, only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

/**
 * 1 stands for a claimed tier; 0 is any other, whether reached or not.
 */
const flagsOf = (tiers: readonly { flag: { value: number } }[]) => tiers.map(({ flag }) => flag.value).join('');

test('a reached tier is given once, by its own copy, and the daily ones start anew', async () => {
  const server = await TestServer.start();
  // A new player is not told of these activities at all.
  expect(numbersOf((await server.play('new')).loginData)).not.toContain(M_ACT_PAY_ACC_INFO.MSG);
  const client = await server.play('rich');
  // Nothing has been claimed yet, but the first tier counts as claimed from the start.
  expect(flagsOf(only(M_ACT_PAY_ACC_INFO, client.loginData).pacAccAwardList)).toBe('1000');

  const claim = C_GAIN_ACT_PAY_ACC_AWARD.of({ payAccId: 2 });
  expect((await client.ask(claim)).at(-1)).toBeInstanceOf(M_GAIN_ACT_PAY_ACC_AWARD);
  // Tier 2 has just been given, and for 3 and 9 no reached tier is found, so each request brings a
  // hint alone.
  for (const payAccId of [2, 3, 9]) {
    expect(await client.ask(C_GAIN_ACT_PAY_ACC_AWARD.of({ payAccId }))).toEqual([expect.any(M_SYS_HINT)]);
  }

  const paid = await client.ask(gm('pay 600'));
  // The 600 paid now come on top of the 3000 at which the sum stood.
  expect(only(M_ACT_PAY_ACC_INFO, paid)).toMatchObject({ totalPay: 3600 });
  // Tier 2 was claimed in the first copy, yet it is still open in this one.
  expect(flagsOf(only(M_ACT_PAY_ACC_INFO_13, paid).pacAccAwardList)).toBe('1000');
  expect((await client.ask(C_GAIN_KAIFU_PAY_AWARD_3.of({ id: 1 }))).at(-1)).toBeInstanceOf(M_GAIN_KAIFU_PAY_AWARD_3);
  // A further payment makes the server send the lists again: the claim shows in copy 3 and not in
  // copy 2.
  const again = await client.ask(gm('pay 1'));
  expect(flagsOf(only(M_KAIFU_DAILY_PAY_INFO_3, again).awardList)).toBe('1000');
  expect(flagsOf(only(M_KAIFU_DAILY_PAY_INFO_2, again).awardList)).toBe('0000');
  // With the new day both the claims and the sum paid today are back at nothing.
  const morning = only(M_KAIFU_DAILY_PAY_INFO_3, await client.ask(gm('next day')));
  expect([flagsOf(morning.awardList), morning.todayPay]).toEqual(['0000', 0]);

  const { totalConsume } = only(M_ACT_CONSUME_ACC_INFO, client.loginData);
  const { FREE, GOLD } = StoreRefreshType;
  const refreshes = [FREE, FREE, GOLD].map((refreshType) => C_REFRESH_STORE.of({ storeType: 1, refreshType }));
  const bought = await client.ask(...refreshes);
  expect(only(M_ACT_CONSUME_ACC_INFO, bought).totalConsume).toBeGreaterThan(totalConsume);
});
