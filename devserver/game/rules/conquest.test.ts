/*
 * Follows the conquest targets from closed to claimable to claimed, by moving the player's city
 * with a GM command and sending claims. The states are read from the pushed panel, so the test
 * also covers that a change is pushed without being asked for.
 */
import { expect, test } from 'vitest';
import { C_MAP_TARGET_AWARD, M_ADD_GENERAL, M_MAP_TARGET_AWARD, M_MAP_TARGET_PANEL, M_SYS_HINT } from '#protocol';
import { only } from '../../testing/TestClient';
import { TestServer } from '../../testing/TestServer';

/**
 * The whole answer to a refused claim: no award and no new panel may come with the hint.
 */
const ONLY_A_HINT = [expect.any(M_SYS_HINT)];

const statesIn = (messages: Parameters<typeof only>[1]) =>
  only(M_MAP_TARGET_PANEL, messages).infoList.map((target) => target.state.value);

test('a target is paid once, and only after its city has fallen', async () => {
  const client = await (await TestServer.start()).play('new~gm');
  const claim = (id: number) => client.ask(C_MAP_TARGET_AWARD.of({ id }));
  const reach = (cityId: number) => client.gm(`set city ${cityId}`);
  expect(statesIn(client.loginData)).toEqual([0, 0, 0, 0, 0, 0]);
  expect(statesIn(await reach(108))).toEqual([1, 0, 0, 0, 0, 0]);
  // Target 2 exists but is not reached yet, and 99 is no target at all.
  expect([await claim(2), await claim(99)]).toEqual([ONLY_A_HINT, ONLY_A_HINT]);

  // City 0 means that none is left to conquer, so all six targets can be claimed.
  expect(statesIn(await reach(0))).toEqual([1, 1, 1, 1, 1, 1]);
  const replies = await claim(2);
  expect(only(M_ADD_GENERAL, replies).addGeneralInfo.map((general) => general.tid)).toEqual([1010]);
  expect([only(M_MAP_TARGET_AWARD, replies).id.value, statesIn(replies)]).toEqual([2, [1, 2, 1, 1, 1, 1]]);
  expect(await claim(2)).toEqual(ONLY_A_HINT);
});
