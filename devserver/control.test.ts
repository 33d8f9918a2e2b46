/*
 * Gives orders through the control door and checks on the client's side what comes of them: cut
 * sockets, failing queries, refused logins, a moved clock, repeatable draws. Each test starts a
 * server of its own and sends its orders before the logins or queries they are meant for. Several
 * use a second account to show that an order touches just the one it names.
 */
import { expect, test } from 'vitest';
import { C_ENTER_WORLD, C_GM_COMMAND, C_PUB_DRAW, M_PLAYER_BASE_DATA, M_SYS_DATE, M_SYS_HINT } from '#protocol';
import { on } from './game/feature';
import { numbersOf, only } from './testing/TestClient';
import { START_TIME, TestServer } from './testing/TestServer';

test('a cut at a request comes once, before the request is handled, and for that account only', async () => {
  const server = await TestServer.start();
  // The account has not logged in yet; the command itself creates it, so the cut is already
  // waiting when it plays.
  await server.control('rich~a', { do: 'cutAt', at: C_GM_COMMAND.CMD });
  const [client, other] = [await server.play('rich~a'), await server.play('rich~b')];
  const request = C_GM_COMMAND.of({ command: 'set gold 1' });
  expect(await other.ask(request)).toHaveLength(2);
  expect(await client.ask(request)).toEqual([]);
  await client.closed;

  const again = await server.play('rich~a');
  expect(only(M_PLAYER_BASE_DATA, again.loginData).goldCoin).not.toBe(1);
  expect(await again.ask(C_ENTER_WORLD.of({}), request)).toHaveLength(2);
  const { requests, inWorld } = await server.control('rich~a', { do: 'status' });
  // Both sockets share one list: four requests, then five. The first 10007 is the one that was
  // cut, so a request is recorded even when it is not handled; 11006 is the `C_ENTER_WORLD` of the
  // second visit.
  expect(requests.filter((cmd) => cmd !== 10000)).toEqual([
    11000, 11003, 11005, 10007, 11000, 11003, 11005, 11006, 10007,
  ]);
  expect(inWorld).toBe(true);
});

test('the upgrade and the bulletin, which name no account, are found by the cookie of an earlier query', async () => {
  const server = await TestServer.start();
  await server.control('rich~a', { do: 'cutAt', at: 'upgrade' });
  await server.control('rich~a', { do: 'failQuery', query: 'bulletin', count: 1, how: 'empty' });
  const list = await fetch(`${server.platform.server_list}?${server.signed('user_name=rich~a')}`);
  const [cookie] = list.headers.getSetCookie()[0].split(';');
  const bulletin = async (cookie: string) =>
    (await fetch(`${server.platform.bulletinUrl}?${server.signed('')}`, { headers: { cookie } })).text();
  // A call without the cookie neither fails nor uses up the one failure ordered; the first call
  // with it does, and the second is normal again.
  expect([await bulletin(''), await bulletin(cookie), await bulletin(cookie)].map(Boolean)).toEqual([
    true,
    false,
    true,
  ]);

  await server.play('rich~b');
  // The cut has waited for `rich~a` through the login of `rich~b`. This connection uses it up, so
  // the next one can log in.
  await server.connect(cookie).closed;
  expect(await server.connect(cookie).logIn(await server.credentials('rich~a'))).toBe(0);
});

test.each([
  ['notJson', /^<html>/],
  ['status0', /"status":0/],
] as const)('a query fails as %s as often as ordered', async (how, failure) => {
  const server = await TestServer.start();
  await server.control('rich~a', { do: 'failQuery', query: 'token', count: 2, how });
  const failed: boolean[] = [];
  // Another account asks first, to show that it does not lower the count of 2.
  for (const name of ['rich~b', 'rich~a', 'rich~a', 'rich~a']) {
    const reply = await fetch(`${server.platform.getTokenUrl}?${server.signed(`user_name=${name}`)}`);
    failed.push(failure.test(await reply.text()));
  }
  expect(failed).toEqual([false, true, true, false]);
});

test('logins are refused, sessions and tokens ended and the socket kicked on order', async () => {
  const server = await TestServer.start();
  const credentials = await server.credentials('rich');
  const { session, closed } = await server.play('rich');
  await server.control('rich', { do: 'kick' });
  expect(numbersOf(await closed)).toEqual([10003]);

  const logIn = () => server.connect().logIn(credentials, { session });
  await server.control('rich', { do: 'refuseLogins', count: 2, result: 3 });
  // After the two refusals comes 5, a reconnect, because the session outlives the kicked socket.
  expect([await logIn(), await logIn(), await logIn()]).toEqual([3, 3, 5]);
  await server.control('rich', { do: 'endSession' });
  expect(await logIn()).toBe(0);
  // This has to come last: the credentials hold a token issued earlier, so no login with them
  // succeeds from here on.
  await server.control('rich', { do: 'expireToken' });
  expect(await logIn()).toBe(1);
});

test("moving one account's clock tells its client and brings what is due", async () => {
  const server = await TestServer.start({
    name: 'alarm',
    // Stands for a rule with something due: it hints once the account's clock has passed the
    // start.
    update: (player) => player.clock.now > START_TIME && player.hint(1),
  });
  const [client, other] = [await server.play('rich~a'), await server.play('rich~b')];
  await server.control('rich~a', { do: 'advanceClock', seconds: 86_400 });
  const pushes = await client.ask();
  // The new time has to come first, so that the client knows it before it hears what has fallen
  // due.
  expect(numbersOf(pushes)[0]).toBe(10002);
  expect(numbersOf(pushes)).toContain(10009);
  expect(only(M_SYS_DATE, pushes).time).toBe(START_TIME + 86_400);
  expect(await other.ask()).toEqual([]);
});

test('the same seed gives the same draws, whatever other accounts draw', async () => {
  const draw = on(C_PUB_DRAW, (player) => player.hint(player.random.between(1, 1e9)));
  const server = await TestServer.start({ name: 'tavern', requests: [draw] });
  const names = ['rich~a', 'rich~b', 'rich~c'];
  for (const name of names) await server.control(name, { do: 'setSeed', seed: name === 'rich~c' ? 8 : 7 });
  const draws: number[] = [];
  for (const name of [...names, 'rich~a']) {
    const client = await server.play(name);
    draws.push(only(M_SYS_HINT, await client.ask(C_PUB_DRAW.of({ pubId: 1, buyTimes: 1 }))).langId);
  }
  expect(draws[1]).toBe(draws[0]);
  // The four draws are a, b, c and a again: a and b agree, c has another seed, and the second draw
  // of a goes on in its sequence although it logged in anew.
  expect(new Set(draws).size).toBe(3);
});

test('the door is shut to other origins and to malformed commands', async () => {
  const { origin } = await TestServer.start();
  const post = async (body: string, from = origin) =>
    (await fetch(`${origin}/dev/control`, { method: 'POST', body, headers: { origin: from } })).status;
  const command = '{"account":"a","do":"cut"}';
  expect([await post(command), await post(command, 'http://elsewhere.example')]).toEqual([200, 403]);
  // Broken JSON, no object, no account, a missing time and an unknown action.
  for (const body of ['{', 'null', '{"do":"cut"}', '{"account":"a","do":"setClock"}', '{"account":"a","do":"x"}']) {
    expect(await post(body), body).toBe(400);
  }
});
