/*
 * Logs a new player in on a test server and checks that the world level is absent from the login
 * data, then that a request brings exactly one message with the constant.
 */
import { expect, test } from 'vitest';
import { C_WORLD_LEVEL, M_WORLD_LEVEL } from '#protocol';
import { only } from '../../testing/TestClient';
import { TestServer } from '../../testing/TestServer';
import { WORLD_LEVEL } from './worldLevel';

test('the world level comes only when asked for', async () => {
  const client = await (await TestServer.start()).play('new');
  expect(client.loginData.filter((message) => message instanceof M_WORLD_LEVEL)).toEqual([]);
  expect(only(M_WORLD_LEVEL, await client.ask(C_WORLD_LEVEL.of({}))).level.value).toBe(WORLD_LEVEL);
});
