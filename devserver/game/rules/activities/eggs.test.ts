/*
 * Plays the lucky eggs against a test server: breaking an egg, refreshing for free and for a
 * price, and waiting for the next free refresh. The steps share one player, so their order
 * matters.
 */
import { expect, test } from 'vitest';
import {
  C_BREAK_EGG,
  C_LUCKY_EGG_INFO,
  C_REFRESH_EGG_LIST,
  M_BREAK_EGG,
  M_LUCKY_EGG_INFO,
  M_REFRESH_EGG_LIST,
} from '#protocol';
import { only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

test('an egg breaks once, and a refresh deals whole ones, free once an hour', async () => {
  const server = await TestServer.start();
  const client = await server.play('rich');
  const look = (replies: Awaited<ReturnType<typeof client.ask>>) => {
    const { eggList, refreshFreeTimes } = only(M_LUCKY_EGG_INFO, replies);
    // Packs color and state into one number: color 1 is 1 while whole and 11 once broken.
    return {
      free: refreshFreeTimes.value,
      kinds: eggList.map(({ color, isBroken }) => color.value + 10 * isBroken.value),
    };
  };
  const first = look(await client.ask(C_LUCKY_EGG_INFO.of({})));
  const smash = () => client.ask(C_BREAK_EGG.of({ id: 1 }));
  expect(look(await smash())).toEqual({ free: 1, kinds: [11, ...first.kinds.slice(1)] });
  expect((await smash()).filter((reply) => reply instanceof M_BREAK_EGG)).toEqual([]);

  const refresh = () => client.ask(C_REFRESH_EGG_LIST.of({}));
  const dealt = look(await refresh());
  // Only the first egg is sure to change its kind, so only that one is compared with before.
  expect([dealt.free, dealt.kinds[0] === 1, dealt.kinds.every((kind) => kind < 10)]).toEqual([0, false, true]);
  const paid = await refresh();
  expect([only(M_REFRESH_EGG_LIST, paid).result.value, look(paid).free]).toEqual([1, 0]);
  // Moves the clock by the hour after which one more free refresh is due.
  await server.control('rich', { do: 'advanceClock', seconds: 3600 });
  expect(look(await client.ask(C_LUCKY_EGG_INFO.of({}))).free).toBe(1);
});
