/*
 * Tests chat and friends from the client's side, mostly by counting the messages or list entries
 * that come back. The expected numbers rest on the sample lists that a rich player starts with,
 * and they build on one another within a test, so the order of the steps matters. Time passes only
 * where the server's clock is moved.
 */
import { expect, test } from 'vitest';
import * as wire from '#protocol';
import { only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

const { WORLD, GUILD, PRIVATE, SYSTEM } = wire.ChatChannel;

test('a line comes back to its speaker alone, and only an online partner answers', async () => {
  const server = await TestServer.start();
  const client = await server.play('rich');
  expect(client.loginData.filter((it) => it instanceof wire.M_CHAT)).toHaveLength(3);
  const { friendList } = only(wire.M_FRIEND_LIST, await client.ask(wire.C_FRIEND_LIST.of({})));
  // Takes one friend with online state 1 and one with state 0, in that order.
  const [online, offline] = [1, 0].map((state) => friendList.find((it) => it.onlineState.value === state)?.id ?? 0);
  // Gives the number of messages that a line brings back, whatever they are.
  const say = async (channel: number, content: string, recvId: wire.FriendInfoSocketVo['id'] | number = 0) =>
    (await client.ask(wire.C_CHAT.of({ channel, content, recvId }))).length;
  const heard = [await say(WORLD, 'a'), await say(GUILD, 'a'), await say(SYSTEM, 'a'), await say(WORLD, ' ')];
  // World and guild lines give the echo alone, SYSTEM is closed and a blank line is dropped. The
  // online partner adds an answer to the echo, which makes 2; the offline one brings nothing, not
  // even the echo.
  expect([...heard, await say(PRIVATE, 'a', online), await say(PRIVATE, 'a', offline)]).toEqual([1, 1, 0, 0, 2, 0]);
  // The same account on the same server is not greeted a second time.
  const again = await server.play('rich');
  expect(again.loginData.filter((it) => it instanceof wire.M_CHAT)).toEqual([]);
  const guildless = await server.play('new');
  expect(await guildless.ask(wire.C_CHAT.of({ channel: GUILD, content: 'a', recvId: 0 }))).toEqual([]);
});

test('friends come by application, by answer and by search, and go by the black list', async () => {
  const server = await TestServer.start();
  const client = await server.play('rich');
  const friends = async () => only(wire.M_FRIEND_LIST, await client.ask(wire.C_FRIEND_LIST.of({}))).friendList.length;
  const { friendApplyList } = only(wire.M_FRIEND_APPLY_LIST, await client.ask(wire.C_FRIEND_APPLY_LIST.of({})));
  const [{ id: friendId }, { id: other }] = friendApplyList;
  const answered = await client.ask(wire.C_FRIEND_APPLY_REPLY.of({ applyReplyList: [{ friendId, result: 1 }] }));
  // One of the two applicants is answered, so one is left, and the five sample friends become six.
  expect([only(wire.M_FRIEND_APPLY_LIST, answered).friendApplyList.length, await friends()]).toEqual([1, 6]);

  const search = async (name: string) => only(wire.M_FRIEND_QUERY, await client.ask(wire.C_FRIEND_QUERY.of({ name })));
  expect((await search('無此人')).friendQueryResult.value).toBe(0);
  const { id } = (await search('臥龍崗主')).friendQueryInfo;
  const apply = async () =>
    only(wire.M_FRIEND_ADD, await client.ask(wire.C_FRIEND_ADD.of({ id }))).friendAddResult.value;
  // The second application is refused because the first is still pending, and a pending one does
  // not count as a friend yet.
  expect([await apply(), await apply(), await friends()]).toEqual([1, 0, 6]);
  // Five seconds is the time after which an application is accepted. The empty `ask` then collects
  // the list that was pushed without a request.
  server.clock.advance(5);
  expect(only(wire.M_FRIEND_LIST, await client.ask()).friendList).toHaveLength(7);
  // Refused again, this time because he is a friend by now.
  expect(await apply()).toBe(0);

  const blocked = await client.ask(wire.C_BLACK_ADD.of({ playerId: id }));
  expect(only(wire.M_FRIEND_DEL_BACK, blocked).id).toEqual(id);
  // One sample entry and the new one make 2 on the black list, and the friends go from 7 back to
  // 6.
  expect([only(wire.M_BLACK_LIST, blocked).blackList.length, await friends()]).toEqual([2, 6]);
  // Blocking somebody who is still an applicant must also remove the application, and he was the
  // last one.
  const rejected = await client.ask(wire.C_BLACK_ADD.of({ playerId: other }));
  expect(only(wire.M_FRIEND_APPLY_LIST, rejected).friendApplyList).toEqual([]);
});

test('the console lets a friend leave and somebody whisper', async () => {
  const client = await (await TestServer.start()).play('rich');
  const command = (text: string) => client.ask(wire.C_GM_COMMAND.of({ command: text }));
  const left = await command('friend offline 1');
  // The pushed list holds just the friend who changed, so the first entry is the one meant by
  // place 1.
  const [friend] = only(wire.M_FRIEND_LIST, left).friendList;
  expect([friend.onlineState.value, only(wire.M_CHAT_PLAYER_ONLINE, left).playerId]).toEqual([0, friend.id]);
  const { channel, recvId } = only(wire.M_CHAT, await command('whisper'));
  expect([channel.value, recvId]).toEqual([PRIVATE, only(wire.M_PLAYER_BASE_DATA, client.loginData).playerId]);
});
