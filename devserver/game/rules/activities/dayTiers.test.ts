/*
 * Checks the tiers for days with a payment through a rich client: claiming, refusals, the day
 * count, and two copies that share the count but not the claims.
 */
import { expect, test } from 'vitest';
import {
  C_GAIN_PAY_DAY_ACC_AWARD,
  C_GAIN_PAY_DAY_ACC_AWARD_15,
  M_GAIN_PAY_DAY_ACC_AWARD,
  M_GAIN_PAY_DAY_ACC_AWARD_15,
  M_PAY_DAY_ACC_INFO,
  M_PAY_DAY_ACC_INFO_15,
} from '#protocol';
import { only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

/**
 * Writes the day count and one state digit per tier: '2: 2100' is day 2 with the first tier
 * received, the second ready and two not reached.
 */
const look = ({ continueDay, infoList }: M_PAY_DAY_ACC_INFO) =>
  `${continueDay.value}: ${infoList.map(({ state }) => state.value).join('')}`;

test('a day counts once, and its tier is given once by each copy', async () => {
  const client = await (await TestServer.start()).play('rich');
  const claim = (id: number) => client.ask(C_GAIN_PAY_DAY_ACC_AWARD.of({ id }));
  expect(look(only(M_PAY_DAY_ACC_INFO, client.loginData))).toBe('2: 2100');

  const granted = await claim(2);
  expect(granted.slice(-2)).toEqual([expect.any(M_GAIN_PAY_DAY_ACC_AWARD), expect.any(M_PAY_DAY_ACC_INFO)]);
  expect(look(only(M_PAY_DAY_ACC_INFO, granted))).toBe('2: 2200');
  // Already received, not yet reached, and not in the table: each gets a bare refusal with no new
  // info.
  for (const id of [2, 3, 99]) {
    expect(await claim(id)).toEqual([M_GAIN_PAY_DAY_ACC_AWARD.of({ result: 0 })]);
  }

  await client.gm('pay 600');
  // The second payment of the same day leaves the count at 3.
  expect(look(only(M_PAY_DAY_ACC_INFO, await client.gm('pay 600')))).toBe('3: 2210');
  await client.gm('next day');
  const paid = await client.gm('pay 600');
  expect([look(only(M_PAY_DAY_ACC_INFO, paid)), look(only(M_PAY_DAY_ACC_INFO_15, paid))]).toEqual([
    '4: 2210',
    '4: 2110',
  ]);
  // Tier 2 was claimed in the first copy only, so this one still gives it.
  const other = await client.ask(C_GAIN_PAY_DAY_ACC_AWARD_15.of({ id: 2 }));
  expect(only(M_GAIN_PAY_DAY_ACC_AWARD_15, other).result.value).toBe(1);
});
