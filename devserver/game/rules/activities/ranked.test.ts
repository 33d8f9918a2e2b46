/*
 * Checks the ranked activities through a test server: which tiers can be claimed and when, that
 * copies and families count apart, that a ranking is in order, and that an unpaid gift is refused.
 * Console commands add score and end an activity, so no test has to wait or fight.
 */
import { expect, test } from 'vitest';
import {
  C_KAIFU_DNF_EXCHANGE_ID,
  C_KAIFU_EXPEDITION_GIFT_GAIN,
  C_KAIFU_TOWER_RANK_2,
  M_KAIFU_DNF_END_TIME,
  M_KAIFU_DNF_EXCHANGE_ID,
  M_KAIFU_DNF_EXCHANGE_INFO,
  M_KAIFU_EXPEDITION_GIFT_INFO,
  M_KAIFU_TOWER_EXCHANGE_INFO,
  M_KAIFU_TOWER_EXCHANGE_INFO_3,
  M_KAIFU_TOWER_RANK_2,
  M_SYS_HINT,
} from '#protocol';
import { gm, numbersOf, only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

const hint = [expect.any(M_SYS_HINT)];

test('a reached tier is given once and while the activity runs, and each copy counts for itself', async () => {
  const server = await TestServer.start();
  expect(numbersOf((await server.play('new')).loginData)).not.toContain(M_KAIFU_DNF_END_TIME.MSG);
  const client = await server.play('rich');
  expect(only(M_KAIFU_DNF_EXCHANGE_INFO, client.loginData)).toMatchObject({ totalScore: 500 });
  const claim = (id: number) => client.ask(C_KAIFU_DNF_EXCHANGE_ID.of({ id }));
  // Tier 1 counts as claimed from the start for a rich player, and 3 and 9 match no tier within
  // the total of 500.
  for (const id of [1, 3, 9]) expect(await claim(id)).toEqual(hint);
  expect((await claim(2)).at(-1)).toBeInstanceOf(M_KAIFU_DNF_EXCHANGE_ID);
  expect(await claim(2)).toEqual(hint);

  const scored = await client.ask(gm('add activity score 27 100'));
  expect(only(M_KAIFU_DNF_EXCHANGE_INFO, scored)).toMatchObject({ totalScore: 600 });
  expect(numbersOf(scored)).not.toContain(M_KAIFU_TOWER_EXCHANGE_INFO.MSG);
  // Both copies start from the same total, so the third is exactly 1 above what the first showed
  // at login.
  const other = only(M_KAIFU_TOWER_EXCHANGE_INFO_3, await client.ask(gm('add activity score 12 1')));
  expect(other.totalTrainTime).toBe(only(M_KAIFU_TOWER_EXCHANGE_INFO, client.loginData).totalTrainTime + 1);
  // With 0 seconds left the end equals the present, which already counts as over, so the claim
  // below is refused.
  await client.ask(gm('set activity end 27 0'));
  expect(await claim(3)).toEqual(hint);

  const { rankList } = only(M_KAIFU_TOWER_RANK_2, await client.ask(C_KAIFU_TOWER_RANK_2.of({})));
  // Ranks have to run from 1 without gaps, and the values must not rise from one place to the
  // next.
  expect(rankList.map(({ rank }) => rank)).toEqual(rankList.map((_, index) => index + 1));
  const times = rankList.map(({ trainTime }) => trainTime);
  expect(times).toEqual(times.toSorted((a, b) => b - a));
});

test('a gift that nobody paid for is not given', async () => {
  const client = await (await TestServer.start()).play('rich');
  const { infoList } = only(M_KAIFU_EXPEDITION_GIFT_INFO, client.loginData);
  expect(infoList.map(({ state }) => state.value)).toEqual([0, 0, 0, 0]);
  expect(await client.ask(C_KAIFU_EXPEDITION_GIFT_GAIN.of({ id: 1 }))).toEqual(hint);
});
