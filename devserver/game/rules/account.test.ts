/*
 * Starts a TestServer for each test and drives the login exchange through clients: credentials,
 * login answer, role selection, reconnect and kick. Credentials come from the server or its web
 * calls, logIn returns the numeric result, and play goes all the way to a client whose login
 * messages are kept in loginData. Names such as rich~a and rich~b are separate copies with state
 * of their own, so two of them in a test never share gold or tokens. Time moves only when a test
 * advances the server's clock.
 */
import { expect, test } from 'vitest';
import {
  C_ACCOUNT_PLAYER_LIST,
  C_ACCOUNT_SELECT_PLAYER,
  C_FRIEND_LIST,
  C_GM_COMMAND,
  C_MARK_GUIDE_STEP,
  M_ACCOUNT_LOGIN,
  M_ACCOUNT_SELECT_PLAYER,
  M_GUIDE_STEP_LIST,
  M_PLAYER_BASE_DATA,
} from '#protocol';
import { numbersOf, only, type TestClient } from '../../testing/TestClient';
import { TestServer } from '../../testing/TestServer';
import { MAX_ACCOUNTS } from '../Accounts';

/**
 * Reads what was sent during login, so a test that changes something logs in again to see it here.
 */
const baseData = (client: TestClient) => only(M_PLAYER_BASE_DATA, client.loginData);
const steps = (client: TestClient) => only(M_GUIDE_STEP_LIST, client.loginData).stepList.map((step) => step.value);

// The leading 11007 is the answer to the role selection, which must come before any player data.
test('selecting the role brings clock, role and settings first and the end mark last', async () => {
  const server = await TestServer.start();
  const rich = await server.play('rich~gm');
  const numbers = numbersOf(rich.loginData);
  expect(numbers.slice(0, 5)).toEqual([11007, 10002, 12001, 10023, 12022]);
  expect(numbers.indexOf(12000)).toBe(numbers.length - 1);
  expect([baseData(rich).gm.value, steps(rich).length]).toEqual([1, 21]);

  const fresh = await server.play('new');
  expect([baseData(fresh).gm.value, baseData(fresh).level.value, steps(fresh)]).toEqual([0, 1, []]);
  // Marking the same step twice must leave one entry; the next login lists [2], not [2, 2].
  await fresh.ask(C_MARK_GUIDE_STEP.of({ step: 2 }), C_MARK_GUIDE_STEP.of({ step: 2 }));
  expect(steps(await server.play('new'))).toEqual([2]);
  expect(server.log).toEqual([]);
});

test('a login needs a fresh token of this very account', async () => {
  const server = await TestServer.start();
  const [own, other] = [await server.credentials('rich~a'), await server.credentials('rich~b')];
  const client = server.connect();
  // Each case spoils one field and keeps the rest valid, so no check can hide behind another.
  for (const wrong of [{ sign: '' }, { sign: other.sign }, { accId: other.accId }, { accName: 'x' }, { time: 1e9 }]) {
    expect(await client.logIn({ ...own, ...wrong })).toBe(1);
  }
  // Naming the developer platform does not help an account that is not the developer's own.
  expect(await client.logIn({ ...own, sign: '' }, { platform: 'zor' })).toBe(1);
  // After six refusals the connection still has no account, so the role list gets no answer at
  // all.
  expect(await client.ask(C_ACCOUNT_PLAYER_LIST.of({}))).toEqual([]);
  expect(await client.logIn(own)).toBe(0);
  // The token of rich~b has not been accepted before, so only its age can make this login fail.
  server.clock.advance(601);
  expect(await server.connect().logIn(other)).toBe(1);
});

test('the developer login needs no token', async () => {
  const server = await TestServer.start();
  const { userid } = await server.askWeb('get_login_info', { username: 'rich', site: 'zor', serverid: '1' });
  // The sign is empty and the time zero, but accId must still be the one that belongs to the name.
  const credentials = { accName: 'rich', accId: userid, sign: '', time: 0 };
  expect(await server.connect().logIn(credentials, { platform: 'zor' })).toBe(0);
});

// Result 5 means the session still lived and 0 means a plain login. Gold set to 7 before the cut
// shows that the same copy came back, while rich~b still has its own larger amount.
test('a reconnect finds its own copy again, and is told whether the session still lived', async () => {
  const server = await TestServer.start();
  const first = await server.play('rich~a');
  await first.ask(C_GM_COMMAND.of({ command: 'set gold 7' }));
  await server.control('rich~a', { do: 'cut' });

  const second = server.connect();
  expect(await second.logIn(await server.credentials('rich~a'), { session: first.session })).toBe(5);
  expect(baseData(await second.selectRole()).goldCoin).toBe(7);
  expect(baseData(await server.play('rich~b')).goldCoin).toBeGreaterThan(7);

  await server.control('rich~a', { do: 'cut' });
  // After 301 seconds the session has lapsed: the login still succeeds, but as a new one.
  server.clock.advance(301);
  expect(await server.connect().logIn(await server.credentials('rich~a'), { session: second.session })).toBe(0);
});

test('a second login kicks the older socket, whose closing leaves the newer one alone', async () => {
  const server = await TestServer.start();
  const older = await server.play('rich');
  const newer = await server.play('rich');
  // The older socket receives one last message before it closes.
  expect(numbersOf(await older.closed)).toEqual([10003]);
  expect(newer.session).not.toBe(older.session);
  // A request on the newer socket is still answered, so the closing of the older one did not log
  // the account out.
  expect(numbersOf(await newer.ask(C_GM_COMMAND.of({ command: 'set gold 1' })))).toEqual([12002, 10008]);
});

test('a new account creates its role and logs in again on the same socket', async () => {
  const server = await TestServer.start();
  const credentials = await server.credentials('norole~a');
  // The account id can be replaced, to try creating a role with an id that does not belong to the
  // name.
  const create = async (playername: string, aid = credentials.accId) =>
    (await server.askWeb('create_player', { aid, aname: 'norole~a', playername, sex: '2' })).result;
  const client = server.connect();
  await client.logIn(credentials);
  expect(await client.listRoles()).toEqual([]);

  // An empty name, a refused name and a wrong account id each have a result of their own, and none
  // of them creates a role, since the next valid call still succeeds.
  expect([await create(''), await create('中山靖王'), await create('趙雲', '1')]).toEqual([1, 3, 4]);
  // One account holds one role, so the second valid name is refused with 6.
  expect([await create('趙雲'), await create('馬超')]).toEqual([0, 6]);
  expect(await client.logIn(credentials)).toBe(0);
  // The sex sent as '2' comes back as job 2.
  expect(baseData(await client.selectRole())).toMatchObject({ playerName: '趙雲', job: { value: 2 } });
});

test('each guest login, sent without a body, gets a role of its own', async () => {
  const server = await TestServer.start();
  const owner = await server.play('rich');
  const ids = new Set([baseData(owner).playerId.toString()]);
  // Even a connection that names rich as its developer account must get a new guest.
  for (const client of [server.connect('dev_account=rich'), server.connect()]) {
    expect(only(M_ACCOUNT_LOGIN, await client.ask(Uint8Array.of(0x2a, 0xfa))).result.value).toBe(0);
    ids.add(baseData(await client.selectRole()).playerId.toString());
  }
  // Three different ids: the owner's and one for each guest.
  expect(ids.size).toBe(3);
  // Asking with no request collects whatever arrived unprompted; nothing did, so the owner was not
  // kicked.
  expect(await owner.ask()).toEqual([]);
});

test("nothing of the game is served before the account's own role is selected", async () => {
  const server = await TestServer.start();
  // A real player's id, but of another account, so the refusal is about ownership and not about an
  // unknown id.
  const { playerId } = baseData(await server.play('rich~other'));
  const client = server.connect();
  await client.logIn(await server.credentials('rich~a'));
  const replies = await client.ask(
    C_ACCOUNT_SELECT_PLAYER.of({ playerId }),
    C_FRIEND_LIST.of({}),
    C_GM_COMMAND.of({ command: 'set gold 1' }),
  );
  // Only the selection is answered. The other two requests are dropped in silence, as no player is
  // attached to the connection.
  expect(numbersOf(replies)).toEqual([11007]);
  expect(only(M_ACCOUNT_SELECT_PLAYER, replies).result.value).toBe(1);
});

test('idle copies are forgotten, by age and by number, but never one that is online', async () => {
  const server = await TestServer.start();
  const { accounts } = server.devServer.game;
  await server.play('rich~online');
  accounts.open('rich~idle');
  server.clock.advance(3600);
  accounts.open('rich~0');
  // Opening rich~0 is what clears out the idle copy; rich~online is just as old but stays because
  // it is connected.
  expect(accounts.find('rich~idle')).toBeUndefined();
  // With rich~online and rich~0 this makes MAX_ACCOUNTS + 1 accounts, one too many, so the oldest
  // idle one, rich~0, has to go.
  for (let copy = 1; copy < MAX_ACCOUNTS; copy++) accounts.open(`rich~${copy}`);
  const kept = ['rich~0', 'rich~1', 'rich~online'].map((name) => accounts.find(name) !== undefined);
  expect(kept).toEqual([false, true, true]);
});
