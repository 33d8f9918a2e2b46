import { expect, test } from 'vitest';
import { C_WORLD_LEVEL, M_WORLD_LEVEL } from '#protocol';
import { only } from '../../testing/TestClient';
import { TestServer } from '../../testing/TestServer';
import { WORLD_LEVEL } from './worldLevel';

test('the world level comes at login and when asked for', async () => {
  const client = await (await TestServer.start()).play('new');
  for (const messages of [client.loginData, await client.ask(C_WORLD_LEVEL.of({}))]) {
    expect(only(M_WORLD_LEVEL, messages).level.value).toBe(WORLD_LEVEL);
  }
});
