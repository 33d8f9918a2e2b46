/*
 * Checks which script addresses the host page may run and which values of its own address become
 * start parameters, by calling the two functions directly with made-up input.
 */
import { expect, test } from 'vitest';
import { makeStartParameters } from './platform';
import { isAllowedScript } from './scripts';

test.each([
  ['http://game.test/v2/main.js', true],
  ['https://cdn.test/main.js', true],
  ['http://plain.test/main.js', false],
  ['https://cdn.test.evil.test/main.js', false],
  ['https://cdn.test@evil.test/main.js', false],
  ['https://cdn.test:8443/main.js', false],
  ['//evil.test/main.js', false],
  ['blob:http://game.test/1', false],
  ['data:text/javascript,1', false],
])('the script %s may run: %s', (address, isAllowed) => {
  const page = 'http://game.test';
  expect(isAllowedScript(new URL(address, page), page, ['https://cdn.test', 'http://plain.test'])).toBe(isAllowed);
});

test('the address names the player, but no service and no content address', () => {
  const platform = { server_list: 'list', getTokenUrl: 'token', channel_id: 3 };
  const login = { user_name: 'a', channel_id: '35', getTokenUrl: 'evil', cdn_url: 'evil', ip: 'evil' };
  // The address's `35` replaces the operator's 3. `toEqual` passes over `getBulletinUrl`, which is
  // undefined here.
  expect(makeStartParameters(platform, new URLSearchParams(login))).toEqual({
    ...platform,
    getPfSrvListUrl: 'list',
    user_name: 'a',
    channel_id: '35',
    time: expect.stringMatching(/^\d{10}$/),
    indexParameters: login,
  });
});
