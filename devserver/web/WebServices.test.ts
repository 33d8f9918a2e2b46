/*
 * Checks the web queries over real HTTP. Each test starts its own TestServer, takes addresses and
 * signing keys from the platform configuration fetched at start, and compares the JSON that comes
 * back. Platform queries go out signed, with their fields joined unencoded inside `data`, while
 * the login query sends plain parameters.
 */
import { expect, test } from 'vitest';
import { M_PLAYER_BASE_DATA } from '#protocol';
import { SERVERS } from '../game/servers';
import { only } from '../testing/TestClient';
import { TestServer } from '../testing/TestServer';
import { sign } from './signing';

test('the signature is the MD5 of data, time and key, and a query with another is refused', async () => {
  // Joined without separators in the order data, time, key, the input is `abc`, whose MD5 is a
  // published test value.
  expect(sign('a', 'b', 'c')).toBe('900150983cd24fb0d6963f7d28e17f72');
  // The second server only lends its key: the test relies on two servers never sharing one.
  const [server, other] = [await TestServer.start(), await TestServer.start()];
  const ask = async (key: string) =>
    (await fetch(`${server.platform.bulletinUrl}?${server.signed('pf_id=3&is_grayscale=', key)}`)).json();
  expect(await ask(server.platform.bulletin_sing_key)).toMatchObject({
    status: 1,
    data: { title: expect.any(String) },
  });
  expect(await ask(other.platform.bulletin_sing_key)).toEqual({ status: 0, errorcode: 'bad_sign' });
});

test("the server list points back here and shows the account's character", async () => {
  const server = await TestServer.start();
  const list = async (name: string) =>
    (await server.askPlatform(server.platform.server_list, `user_name=${name}`)).data;
  const { srv_list, recent_login_srv, my_srv_player_info } = await list('rich~測 a');
  for (const entry of srv_list) expect(`http://${entry.domain}:${entry.client_port}`).toBe(server.origin);
  expect(Object.values(my_srv_player_info[recent_login_srv[0].srv_id])).toMatchObject([{ playerName: '中山靖王' }]);
  expect(await list('norole~a')).toMatchObject({ recent_login_srv: [], my_srv_player_info: {} });
});

test('the user data tells the kind of account, and refuses a server that is not open', async () => {
  const server = await TestServer.start();
  const info = (username: string, isOpen = true) =>
    server.askWeb('get_login_info', { username, serverid: `${SERVERS.find((entry) => entry.isOpen === isOpen)?.id}` });
  // Promise.all keeps the order of the names, so the numbers below line up with them: `guest~a`
  // gives the 2.
  const replies = await Promise.all(['norole~a', 'sss', 'new~a', 'rich', 'guest~a'].map((name) => info(name)));
  expect(replies.map((reply) => reply.hasplayer)).toEqual([0, 0, 1, 1, 2]);
  expect((await info('rich', false)).result).not.toBe('ok');
  expect((await info('')).result).not.toBe('ok');
});

test("an order costs the server's price, and no name can change its fields", async () => {
  const server = await TestServer.start();
  const { playerId } = only(M_PLAYER_BASE_DATA, (await server.play('rich')).loginData);
  const order = (itemId: string, name = 'a', id = playerId.toString()) =>
    server.askPlatform(
      `${server.platform.recharOrderUrl}3`,
      `account_id=rich&player_id=${id}&player_name=${name}&itemId=${itemId}&money=0.01`,
    );
  // The query offers 0.01, but `money` is merely an allowed field; the answer takes the amount
  // from the item.
  expect(await order('g648')).toEqual({ status: 1, data: { order_id: expect.any(String), money: 648 } });
  // In turn: an item that cannot be ordered, another player's id, `itemId` given twice, and a
  // field outside `allowedFields`. The last two fail in `parseData`, before any account is opened.
  for (const refused of [order('g0'), order('g6', 'a', '1'), order('g6', 'a&itemId=g648'), order('g6', 'a&vip=1')]) {
    expect((await refused).status).toBe(0);
  }
});

test('feedback is taken as a form, unless its text holds markup or fields', async () => {
  const server = await TestServer.start();
  const send = async (content: string) => {
    const body = server.signed(`user_name=rich&node=&title=建議&content=${content}`);
    return (await (await fetch(`${server.platform.feedBackUrl}/pf/3`, { method: 'POST', body })).json()).status;
  };
  // Plus, percent and line break survive the form encoding. `a&b` fails because the pair `b` has
  // no value, `a&title=b` because `title` comes twice.
  expect(await Promise.all(['很好 +1\n100%', '<b>', 'a=b', 'a&b', 'a&title=b'].map(send))).toEqual([1, 0, 0, 0, 0]);
});
