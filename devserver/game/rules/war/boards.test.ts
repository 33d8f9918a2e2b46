/*
 * Follows one player through a won battle and compares the country war's boards before and after
 * it. The kills must show up alike in the kill message and the ranking, and the conquest must
 * raise the posts.
 */
import { expect, test } from 'vitest';
import {
  BattleSide,
  C_COUNTRY_WAR_DISPOSE,
  C_COUNTRY_WAR_JOB,
  C_COUNTRY_WAR_KILL_AWARD,
  C_COUNTRY_WAR_KILL_RANK,
  C_COUNTRY_WAR_SCORE_RANK,
  M_COUNTRY_WAR_JOB,
  M_COUNTRY_WAR_KILL_AWARD,
  M_COUNTRY_WAR_KILL_INFO,
  M_COUNTRY_WAR_KILL_RANK,
  M_COUNTRY_WAR_SCORE_RANK,
  M_COUNTRY_WAR_UPDATE,
  WarUpdateType,
} from '#protocol';
import { only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

const GATE = 8;

test("a battle's kills bring a place, a score and one claim of each award, and the city a higher tier of posts", async () => {
  const server = await TestServer.start();
  const client = await server.play('rich');
  const boards = () =>
    client.ask(C_COUNTRY_WAR_KILL_RANK.of({}), C_COUNTRY_WAR_SCORE_RANK.of({}), C_COUNTRY_WAR_JOB.of({}));
  // Without kills the place is 0, and a claim gets no answer at all.
  const before = await boards();
  expect(only(M_COUNTRY_WAR_KILL_RANK, before)).toMatchObject({ killNum: 0, killRank: { value: 0 } });
  expect(only(M_COUNTRY_WAR_JOB, before).type.value).toBe(3);
  expect(await client.ask(C_COUNTRY_WAR_KILL_AWARD.of({}))).toEqual([]);

  const generalList = [1001, 1002, 1003, 1004, 1005];
  await client.ask(C_COUNTRY_WAR_DISPOSE.of({ cityId: GATE, side: BattleSide.ATTACK, generalList, counsellor: 0 }));
  server.clock.advance(90);
  // Asking with no request collects what the 90 seconds brought about.
  const end = await client.ask();
  expect(only(M_COUNTRY_WAR_UPDATE, end).type.value).toBe(WarUpdateType.ScoreRank);
  const { killNum } = only(M_COUNTRY_WAR_KILL_INFO, end);
  const after = await boards();
  const { killRank, killRankList } = only(M_COUNTRY_WAR_KILL_RANK, after);
  // The row at the player's reported place must carry his own kills, which ties the place to the
  // list.
  expect(killRankList.find(({ rank }) => rank.value === killRank.value)?.killNum).toBe(killNum);
  expect(only(M_COUNTRY_WAR_SCORE_RANK, after).score).toBeGreaterThan(0);
  expect(only(M_COUNTRY_WAR_JOB, after).type.value).toBe(4);

  // Both claims go out together, yet one award is expected: the kills reach the first threshold
  // but not the second.
  const claimed = await client.ask(C_COUNTRY_WAR_KILL_AWARD.of({}), C_COUNTRY_WAR_KILL_AWARD.of({}));
  expect(only(M_COUNTRY_WAR_KILL_AWARD, claimed).awardList).toHaveLength(1);
  // The id names the next award to claim, so 2 means that one has been taken.
  expect(only(M_COUNTRY_WAR_KILL_INFO, claimed).achieveId.value).toBe(2);
});
