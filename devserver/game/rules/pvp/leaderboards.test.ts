/*
 * Checks on a test server that a leaderboard is sorted, that the player's own place matches it,
 * and that worship is limited to once a day for each row.
 */
import { expect, test } from 'vitest';
import {
  C_RANK_LIST,
  C_RANK_PLAYER,
  C_WORSHIP_PLAYER,
  M_HAS_WORSHIPED_PLAYER,
  M_RANK_LIST,
  M_RANK_PLAYER,
  M_WORSHIP_PLAYER,
  RankConst,
  type RankInfoSocketVo,
} from '#protocol';
import { only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

const type = RankConst.PAGE_FORCE;

test('each row can be worshipped once a day, but for the own', async () => {
  const client = await (await TestServer.start()).play('rich');
  const { rankInfoList } = only(M_RANK_LIST, await client.ask(C_RANK_LIST.of({ type })));
  const values = rankInfoList.map(({ rankNum }) => rankNum);
  expect(values).toEqual(values.toSorted((a, b) => b - a));
  const { id: place, val } = only(M_RANK_PLAYER, await client.ask(C_RANK_PLAYER.of({ type })));
  // Places count from 1, so the own row has index `place - 1`.
  expect(values[place - 1]).toBe(val);

  const worship = async ({ playerId, generalId }: Pick<RankInfoSocketVo, 'playerId' | 'generalId'>) =>
    only(M_WORSHIP_PLAYER, await client.ask(C_WORSHIP_PLAYER.of({ type, playerId, generalId }))).result.value;
  // Index `place` is the row just below the player's.
  const [own, other] = [rankInfoList[place - 1], rankInfoList[place]];
  expect([await worship(own), await worship(other), await worship(other)]).toEqual([0, 1, 0]);
  // The general must match the row too, not only the player.
  expect(await worship({ ...other, generalId: 1 })).toBe(0);
  const nextDay = await client.gm('next day');
  // Midnight itself pushes the emptied lists.
  expect(only(M_HAS_WORSHIPED_PLAYER, nextDay).worshipInfoList.flatMap(({ playerList }) => playerList)).toEqual([]);
  expect(await worship(other)).toBe(1);
});
