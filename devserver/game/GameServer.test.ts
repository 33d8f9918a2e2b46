/*
 * Checks how the server treats requests that have no working rule: a pure question gets a default
 * reply, one that would change something gets none, and bad input does not end the connection. One
 * test needs no server and calls `defaultReply` for the whole catalogue.
 */
import { expect, test, vi } from 'vitest';
import { encodeFrame } from '#core/codec/index';
import {
  C_CHALLENGE_WORLD_BOSS,
  C_OTHER_GENERAL_INFO,
  C_SHOP_BUY,
  C_WORLD_LEVEL,
  M_OTHER_GENERAL_INFO,
  requestsByCmd,
} from '#protocol';
import { numbersOf, only } from '../testing/TestClient';
import { TestServer } from '../testing/TestServer';
import { defaultReply } from './defaultReply';
import { on } from './feature';

test('a question without a rule gets its fields back and the rest zero', async () => {
  const client = await (await TestServer.start()).play('rich');
  const reply = only(M_OTHER_GENERAL_INFO, await client.ask(C_OTHER_GENERAL_INFO.of({ playerId: 7 })));
  expect([reply.playerId.toString(), reply.generalList]).toEqual(['7', []]);
});

test('no default reply of the whole catalogue claims that something was done, and each can be sent', () => {
  // Matches whole words between underscores or at the end: `C_LEVEL_AWARD_INFO` hits through
  // AWARD, `C_ARENA_SHOP` does not.
  const doing = /_(BUY|GAIN|AWARD|DRAW|REFRESH|RESET|UPGRADE|SET|SETTING|PING|CHAT|BATTLE|FIGHT|START|EXCHANGE)(_|$)/;
  const answered = [...requestsByCmd.values()].flatMap((type) => {
    const reply = defaultReply(type.of({}));
    // `Connection.send` silently drops a message that gets no frame, so the failure has to show up
    // here.
    if (reply) expect(encodeFrame(reply.MSG, reply), type.name).not.toBeNull();
    return reply ? [type.name] : [];
  });
  const onlyLookSo = [
    'C_CHAT_PLAYER',
    'C_GENERAL_JOURNEY_AWARD',
    'C_BATTLE_DEFUAL_GENERAL',
    'C_DEFENSE_GUESS_BATTLE',
    'C_LEVEL_AWARD_INFO',
  ];
  // An exact match: a newly answered name with such a word fails the test until it is added to the
  // list.
  expect(answered.filter((name) => doing.test(name)).sort()).toEqual(onlyLookSo.sort());
  expect(answered).toEqual(expect.arrayContaining(['C_FRIEND_LIST', 'C_PUB_DETAIL_2', 'C_ARENA_SHOP']));
});

test('what would change something stays unanswered and is logged once', async () => {
  const server = await TestServer.start();
  const client = await server.play('rich');
  const requests = [C_CHALLENGE_WORLD_BOSS.of({})];
  expect(await client.ask(...requests, ...requests)).toEqual([]);
  // The request went out twice, so a log line for each would give 2.
  expect(server.log).toHaveLength(requests.length);
});

test('a damaged frame, an unknown number or a rule that throws leaves the socket working', async () => {
  const broken = on(C_SHOP_BUY, () => {
    throw new Error('out of stock');
  });
  const server = await TestServer.start({ name: 'shop', requests: [broken] });
  const client = await server.play('rich');
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const damaged = [Uint8Array.of(1), Uint8Array.of(0, 1), Uint8Array.of(0x2e, 0xe7, 0xff)];
  const replies = await client.ask(...damaged, C_SHOP_BUY.of({ shopId: 1, num: 1 }), C_WORLD_LEVEL.of({}));
  // Restored before the checks, so that a failing one does not leave the console silent.
  error.mockRestore();
  // The single reply belongs to the last request, sent after all the bad ones.
  expect(numbersOf(replies)).toEqual([12066]);
  expect(server.log.join()).toContain('out of stock');
});
