/*
 * Checks how web requests end, how replies are read, and what the channel adapters pass to their
 * SDKs. A mocked `fetch` answers the requests, and the engine's clock is moved by hand, so
 * time-outs and retries need no real waiting. Replies still arrive through promises, which is why
 * the tests poll or settle before they compare calls.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { clock } from '#engine';
import { RechargeManager } from '#welfare/recharge/RechargeManager';
import { raw } from '../config/raw';
import { RoleManager } from '../role/RoleManager';
import { ChangeReportType } from './ChangeReportType';
import { ConfigManager } from './ConfigManager';
import { EventName } from './EventName';
import { GameDispatcher } from './GameDispatcher';
import { REQUEST_TIME_OUT_MS, WebInterfaceUtil } from './WebInterfaceUtil';
import { askWithRetries, readEnvelope } from './webQuery';

/**
 * Waits in real time, so that a reply that should be ignored has had its chance to call back.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve, 30));

test('a reply reaches its receiver with the extra value; a failure is the empty text', async () => {
  const fetch = vi.spyOn(window, 'fetch');
  const callback = vi.fn();
  fetch.mockResolvedValueOnce(new Response('posted'));
  // Only the first "?" parts address from form, so the second stays in the body. The extra value 0
  // is still handed on, as only `undefined` is left out.
  WebInterfaceUtil.getDataXHRByPost('/base?a=1?x', callback, 'owner', 0);
  await expect.poll(() => callback.mock.calls).toEqual([['posted', 0]]);
  expect(callback.mock.contexts).toEqual(['owner']);
  const request = new Request(fetch.mock.calls[0][0]);
  expect([request.method, request.url, request.headers.get('Content-Type'), await request.text()]).toEqual([
    'POST',
    `${location.origin}/base`,
    'application/x-www-form-urlencoded',
    'a=1?x',
  ]);

  // The 502 has a text of its own, yet the receiver must get the empty one.
  fetch.mockResolvedValueOnce(new Response('gateway', { status: 502 })).mockRejectedValueOnce(new Error('offline'));
  WebInterfaceUtil.getDataXHR('/a', callback);
  WebInterfaceUtil.getDataXHR('/b', callback);
  await expect.poll(() => callback.mock.calls.slice(1)).toEqual([[''], ['']]);
});

test('a request that hangs ends once, as the empty reply', async () => {
  let answer = (_: Response) => {};
  vi.spyOn(window, 'fetch').mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const callback = vi.fn();
  WebInterfaceUtil.getDataXHR('/slow', callback);
  clock.advance(REQUEST_TIME_OUT_MS + 1);
  // The mocked `fetch` ignores the abort, so this late reply does come through; the spent timer
  // keeps it from calling back a second time.
  answer(new Response('late'));
  await settle();
  expect(callback.mock.calls).toEqual([['']]);
});

test('a request that cannot start hides the reconnect overlay and keeps its address out of the log', () => {
  const [logged, hidden, giveUp] = [vi.spyOn(console, 'error').mockReturnValue(), vi.fn(), vi.fn()];
  GameDispatcher.getInstance().addEventListener(EventName.HIDE_RECONNECT_VIEW, hidden);
  // The unclosed bracket makes the address invalid, so building the request throws before any
  // `fetch`.
  askWithRetries('https://[?sign=secret', () => true, giveUp);
  expect([hidden.mock.calls.length, giveUp.mock.calls.length]).toEqual([1, 1]);
  expect(String(logged.mock.calls)).not.toContain('secret');
});

test('a query is asked again three times, 2 s apart, and then given up', async () => {
  // Makes a new `Response` for each call, because a body can be read only once.
  const fetch = vi.spyOn(window, 'fetch').mockImplementation(async () => new Response('no'));
  const [take, giveUp] = [vi.fn(() => false), vi.fn()];
  clock.freeze();
  askWithRetries('/q', take, giveUp);
  for (let asked = 1; asked <= 4; asked++) {
    expect(giveUp).not.toHaveBeenCalled();
    await expect.poll(() => take.mock.calls.length).toBe(asked);
    // 1999 ms must not bring the next request; 2 ms more pass the 2000 ms mark.
    clock.advance(1999);
    expect(fetch).toHaveBeenCalledTimes(asked);
    clock.advance(2);
  }
  expect([fetch.mock.calls.length, giveUp.mock.calls.length]).toEqual([4, 1]);
});

// Numbers may arrive as text, so "2" becomes 2, while "x" spoils the whole reply. The error code 7
// comes out as the text '7'.
test.each([
  ['{"status":1,"data":{"n":"2"}}', { kind: 'ok', data: { n: 2 } }],
  ['{"status":0,"errorcode":7,"data":"why"}', { kind: 'refused', errorcode: '7' }],
  ['{"status":1,"data":{"n":"x"}}', { kind: 'empty' }],
  ['<html>', { kind: 'empty' }],
  ['', { kind: 'empty' }],
])('the envelope of %j', (text, envelope) => {
  vi.spyOn(console, 'warn').mockReturnValue();
  expect(readEnvelope(text, raw.record({ n: raw.number }))).toEqual(envelope);
});

test('orders and role reports reach each channel in its own words', async () => {
  onTestFinished(() => {
    for (const name of ['sdkInit', 'recharge', 'report']) Reflect.deleteProperty(window, name);
  });
  const sdk = { payment: vi.fn(), submitAccount: vi.fn(), googlePayment: vi.fn(), uploadRoleMsg: vi.fn() };
  vi.stubGlobal('dapuh5', sdk);
  vi.stubGlobal('zorH5Sdk', sdk);
  // 9500 ms is reported as `roleTime` 9, in whole seconds.
  vi.spyOn(Date, 'now').mockReturnValue(9500);
  Object.assign(ConfigManager, { serverName: 's', serverID: 5, accname: 'acc' });
  Object.assign(RoleManager.getInstance().roleInfo, {
    playerName: '',
    playerLvl: 10,
    playerVipLvl: 2,
    goldCoin: 30,
    playerFight: 400,
  });
  // Divided by 100 on the way out, so the SDK gets 6.99.
  RechargeManager.getInstance().curChargerMoney = 699;
  // Each adapter is loaded and used before the next. One call per SDK function shows that the
  // second takes over from the first.
  for (const load of [() => import('#sdk/DA_PU_SDK'), () => import('#sdk/SOLVEN_SDK')]) {
    await load();
    WebInterfaceUtil.recharge('o', 'g');
    WebInterfaceUtil.changeReport(ChangeReportType.LEVEL_UP);
  }
  const role = {
    serverName: 's',
    serverId: 5,
    level: 10,
    balance: '0',
    vip: 2,
    currency: 30,
    power: 400,
    userCode: 'acc',
  };
  expect(sdk.payment.mock.calls).toEqual([
    [{ ...role, billNo: 'o', productId: 'g', extraInfo: '0', roleName: '', roleId: '' }],
  ]);
  expect(sdk.submitAccount.mock.calls).toEqual([
    [{ ...role, scene_Id: 'levelUp', processId: '0', roleId: '0', roleName: '0', roleTime: 9 }],
  ]);
  expect(sdk.googlePayment.mock.calls).toEqual([['o', 'g', 6.99, '']]);
  expect(sdk.uploadRoleMsg.mock.calls).toEqual([[5, 's', '0', '0', 10, 2, 400, 0, 3, 'acc']]);
});

test('a page without a clipboard copies nothing', () => {
  // The missing page function yields `undefined`, which becomes false.
  expect(WebInterfaceUtil.copyClipBoard('a')).toBe(false);
});
