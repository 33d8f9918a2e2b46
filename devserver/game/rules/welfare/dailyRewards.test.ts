/*
 * Checks against a test server that daily claims succeed once and are refused afterwards, and that
 * the tags in a login name set the role's starting state.
 */
import { expect, test } from 'vitest';
import {
  C_GAIN_ACTIVE_AWARD,
  C_GAIN_ACTIVE_BOX,
  C_GAIN_AWARD,
  C_ONLINE_AWARD,
  C_SEVEN_LOGIN_AWARD,
  M_PLAYER_LV_UP,
  M_SYS_HINT,
  M_TASK_LIST,
} from '#protocol';
import { only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

test('what is unearned, unknown or claimed already gets a hint and no reply', async () => {
  const client = await (await TestServer.start()).play('rich');
  // `rich` has earned all five from the start, which the next expectation proves by finding no
  // hint.
  const claims = [
    C_GAIN_AWARD.of({ taskId: 201 }),
    C_GAIN_ACTIVE_AWARD.of({ activeId: 1 }),
    C_GAIN_ACTIVE_BOX.of({ boxId: 1 }),
    C_SEVEN_LOGIN_AWARD.of({ day: 2 }),
    C_ONLINE_AWARD.of({}),
  ];
  expect((await client.ask(...claims)).filter((reply) => reply instanceof M_SYS_HINT)).toEqual([]);
  // These mix ids that exist but are not earned with ids that no table holds, such as 99 and 999.
  const unearned = [
    ...[102, 7, 999].map((taskId) => C_GAIN_AWARD.of({ taskId })),
    ...[2, 99].map((activeId) => C_GAIN_ACTIVE_AWARD.of({ activeId })),
    ...[2, 99].map((boxId) => C_GAIN_ACTIVE_BOX.of({ boxId })),
    ...[4, 0].map((day) => C_SEVEN_LOGIN_AWARD.of({ day })),
  ];
  // The five claims from above have succeeded by now, so here they test the repeat.
  for (const request of [...claims, ...unearned]) expect(await client.ask(request)).toEqual([expect.any(M_SYS_HINT)]);
});

test('a copy starts behind the tasks of its tutorial steps, and at the level of its tag', async () => {
  const client = await (await TestServer.start()).play('new~gm~steps0-16~level19');
  expect(only(M_TASK_LIST, client.loginData).taskList[0].id).toBe(3);
  const setLevel = (level: number) => client.gm(`set lvl ${level}`);
  // Setting level 19 must not count as a rise, which shows that the role began there; 20 then
  // does.
  const rises = async (level: number) => (await setLevel(level)).some((reply) => reply instanceof M_PLAYER_LV_UP);
  expect([await rises(19), await rises(20)]).toEqual([false, true]);
});
