/*
 * Checks how the start parameters of a page become settings and signed addresses. Most tests feed
 * an object to `decodeUserParameters` and then read the static fields and getters of the
 * configuration, which are shared, so a later call replaces what an earlier one set. The expected
 * signatures are computed here with a separate MD5 library, not with the code under test. The last
 * test covers the versions in file addresses.
 */
import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { expect, test, vi } from 'vitest';
import { signedUrl } from '#sdk/SignUtil';
import { dropSingletons } from '../lib/singleton';
import { RoleManager } from '../role/RoleManager';
import { ConfigManager } from './ConfigManager';
import { PlatformConfigManager } from './PlatformConfigManager';
import { VersionManager } from './VersionManager';

/**
 * Mixes numbers and numeric strings, as a page may pass either. `devOS` and `sub_channel_id` are
 * left out, so the 2 and the 3 in the expected texts are defaults.
 */
const PARAMETERS = {
  user_name: '甲 a',
  time: '77',
  pf_id: '9',
  channel_id: 4,
  pgid: 'p',
  serverID: 5,
  ip: 'host',
  indexParameters: { z: 1, a: 'b' },
  getPfSrvListUrl: 'list',
  srv_list_sing_key: 'k1',
  getBulletinUrl: 'bulletin',
  bulletin_sing_key: 'k2',
  getTokenUrl: 'token',
  token_sing_key: 'k3',
  recharOrderUrl: 'order/pf/',
  rechar_order_sing_key: 'k4',
  feedBackUrl: 'feedback',
  feed_back_key: 'k5',
};

const digest = (text: string) => bytesToHex(md5(utf8ToBytes(text)));
/**
 * The signature covers the raw data; the encoding is applied for the address alone. Signing the
 * encoded text would give another digest.
 */
const query = (data: string, time: string, key: string) =>
  `?data=${encodeURIComponent(data)}&time=${time}&sign=${digest(data + time + key)}`;

test('the signature is the MD5 of data, time and key, also for a text cut inside an emoji', () => {
  // Data, time and key join to "abc", whose MD5 is a well-known test value, so this line does not
  // depend on the helpers above.
  expect(signedUrl({ address: 'u', key: 'bc' }, {}, 'a')).toBe('u?data=&time=a&sign=900150983cd24fb0d6963f7d28e17f72');
  // The first half of the emoji is a lone surrogate, on which `encodeURIComponent` would throw. It
  // has to become U+FFFD before the text is signed and encoded, so that both see the same
  // characters.
  expect(signedUrl({ address: 'u', key: 'k' }, { a: '😀'[0] }, '1')).toBe(`u${query('a=\ufffd', '1', 'k')}`);
});

test('the start parameters give the three queries that are signed once', () => {
  ConfigManager.decodeUserParameters(PARAMETERS);
  const list = 'pf_id=9&channel_id=4&sub_channel_id=3&user_name=甲 a&recent_login_srv=1&player_info=1';
  const bulletin = 'channel_id=4&sub_channel_id=3&pf_id=9';
  expect(ConfigManager.getPfSrvListUrl).toBe(`list${query(list, '77', 'k1')}`);
  // The parameters keep the order of the object, z before a; sorting them would change the
  // signature.
  expect(ConfigManager.getTokenUrl).toBe(`token${query('z=1&a=b', '77', 'k3')}`);
  // The bulletin address puts its signature first, so the `query` helper does not fit. The signed
  // text is still data, time and key.
  expect(ConfigManager.getBulletinUrl).toBe(
    `bulletin?sign=${digest(`${bulletin}77k2`)}&data=${encodeURIComponent(bulletin)}&time=77`,
  );
  // The login code joins the end of the signed data, and only when the page passes one.
  ConfigManager.decodeUserParameters({ ...PARAMETERS, login_code: 'c' });
  expect(ConfigManager.getPfSrvListUrl).toBe(`list${query(`${list}&login_code=c`, '77', 'k1')}`);
});

test('orders and feedback are signed when asked for, with the role of that moment', () => {
  ConfigManager.decodeUserParameters(PARAMETERS);
  Object.assign(RoleManager.getInstance().roleInfo, { playerID: '8', playerName: 'x&y' });
  // 12,999 ms must give the time 12: whole seconds, rounded down.
  vi.spyOn(Date, 'now').mockReturnValue(12_999);
  const role = 'player_id=8&player_name=x&y';
  // The 99 passed in below appears as 0.99. The `&` in the player's name stays as it is in the
  // signed data and is encoded with the whole text.
  const order = `devOS=2&pf_id=9&srv_id=5&account_id=甲 a&${role}&itemId=g&money=0.99&channel_id=4&sub_channel_id=3&pgid=p`;
  const feedback = `pf_id=9&channel_id=4&sub_channel_id=3&srv_id=5&user_name=甲 a&${role}&ip=host&type=1&node=&sub_node=&title=t&content=c`;
  // This address ends in `pf/` already and gets just the 9, while the feedback address gets
  // `/pf/9`.
  expect(ConfigManager.getRechargeOrderUrl('g', 99)).toBe(`order/pf/9${query(order, '12', 'k4')}`);
  expect(ConfigManager.getFeedBackUrl(1, 't', 'c')).toBe(`feedback/pf/9${query(feedback, '12', 'k5')}`);
});

test('switches are read as a page writes them, and the stores go with the singletons', () => {
  const read = (value: unknown) => {
    ConfigManager.decodeUserParameters({ isRealName: value, openSvipPrivilege: value, adultState: '1' });
    return [ConfigManager.isRealName, PlatformConfigManager.openSvipPrivilege, ConfigManager.adultState];
  };
  // The strings '0' and 'false' are truthy in JavaScript, so a plain truth test would switch them
  // on.
  for (const off of [undefined, false, '', '0', 'false']) expect(read(off)).toEqual([0, false, 2]);
  for (const on of [true, 1, '1', 'true']) expect(read(on)).toEqual([1, true, 2]);
  // Dropping the singletons must also reset the static settings, or one test's values would leak
  // into the next.
  dropSingletons();
  expect([ConfigManager.adultState, PlatformConfigManager.openSvipPrivilege]).toEqual([0, false]);
});

test('a start parameter that is no number takes its default, and the log names it', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  ConfigManager.decodeUserParameters({ ...PARAMETERS, devOS: 'ios', adultState: 'yes' });
  // The two unreadable values fall back to 2 and 1, while the string '9' is still read as a
  // number.
  expect([ConfigManager.devOS, ConfigManager.adultState, ConfigManager.pf_id]).toEqual([2, 1, 9]);
  expect(warn.mock.calls.join()).toMatch(/devOS.*adultState/);
});

// The loopback address is reached by plain http, a named host by https.
test.each([
  ['127.0.0.1', 'http'],
  ['s1.example.com', 'https'],
])('a page on this machine reaches the server %s by %s', (ip, scheme) => {
  ConfigManager.decodeUserParameters({ ip, port: 81 });
  expect(ConfigManager.getLoginUrl).toBe(`${scheme}://${ip}:81/web/get_login_info`);
});

test('a version goes before the extension, never into the host name', () => {
  vi.stubGlobal('verData', { 'ui/a.res.json': 5, 'ui/clip': 'x', 'b.png': '' });
  ConfigManager.cdn_url = 'https://c.test/';
  // The method is taken off its instance, so it has to work without being called on it.
  const { getVirtualUrl } = VersionManager.getInstance();
  // The version goes before the last extension: `a.res.json` with 5 becomes `a.res_5.json`. The
  // table's keys leave out the leading `resource/`.
  expect(getVirtualUrl('resource/ui/a.res.json')).toBe('https://c.test/resource/ui/a.res_5.json');
  // Without an extension the version goes at the very end; a search for the last dot in the whole
  // address would hit the host `c.test`.
  expect(getVirtualUrl('resource/ui/clip')).toBe('https://c.test/resource/ui/clip_x');
  expect(getVirtualUrl('resource/b.png')).toMatch(/^https:\/\/c\.test\/resource\/b\.png\?v=\d/);
});
