/*
 * Plays the palace through a test server as the rich player, who starts as king, and compares the
 * hints and palace messages that come back. All steps share one client and build on each other:
 * what is claimed, named or offered early decides the later refusals, so their order matters.
 */
import { expect, test } from 'vitest';
import {
  C_ROYAL_PALACE_DAILY,
  C_ROYAL_PALACE_ENEMY,
  C_ROYAL_PALACE_SACRIFICE,
  C_ROYAL_PALACE_WORSHIP,
  M_ROYAL_PALACE_INFO,
  M_WAR_PALACE_BASE,
} from '#protocol';
import { PALACE_HINTS } from '../../../content/war/palace';
import { hintsIn, only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

const { kingOnly, notAllowed, done } = PALACE_HINTS;
const [OWN_GUILD, RIVAL] = ['9007199254760007', '9007199254760001'];

const enemy = (guildId: string) => C_ROYAL_PALACE_ENEMY.of({ guildId });
const sacrifice = (...cityList: number[]) => C_ROYAL_PALACE_SACRIFICE.of({ cityList });

test('the palace gives once a day, and the king decides once', async () => {
  const server = await TestServer.start();
  const client = await server.play('rich');
  const order = client.loginData.map((it) => it.constructor);
  expect(order.indexOf(M_ROYAL_PALACE_INFO)).toBeGreaterThan(order.indexOf(M_WAR_PALACE_BASE));

  // Both are sent twice in one go. The first pair passes without a hint, and the second shows that
  // each has its own refusal.
  const asks = [C_ROYAL_PALACE_DAILY.of({}), C_ROYAL_PALACE_WORSHIP.of({})];
  expect(hintsIn(await client.ask(...asks, ...asks))).toEqual([notAllowed, done]);
  // His own guild, an unknown guild, no city, a doubled city and four cities where three are the
  // most. None of them uses up the choice, as the valid requests below show.
  const wrong = await client.ask(enemy(OWN_GUILD), enemy('1'), sacrifice(), sacrifice(5, 5), sacrifice(5, 9, 16, 1));
  expect(hintsIn(wrong)).toEqual(Array(5).fill(notAllowed));
  expect(only(M_ROYAL_PALACE_INFO, await client.ask(enemy(RIVAL))).enemyId.toString()).toBe(RIVAL);
  const offered = only(M_ROYAL_PALACE_INFO, await client.ask(sacrifice(5, 9)));
  expect(offered.sacrificeList.map(({ value }) => value)).toEqual([5, 9]);
  expect(hintsIn(await client.ask(enemy(RIVAL), sacrifice(16)))).toEqual([notAllowed, done]);

  const deposed = only(M_ROYAL_PALACE_INFO, await client.gm('royal king 0'));
  expect(deposed.guildId.toString()).toBe(RIVAL);
  // Not being king is checked before anything else, so `done` no longer appears.
  expect(hintsIn(await client.ask(enemy(RIVAL), sacrifice(16)))).toEqual([kingOnly, kingOnly]);
});
