/*
 * Checks paying from the catalogue to the credited gold. One test feeds the manager directly; the
 * others enter the world and order through the bus or by tapping tiles. Where the hand-over itself
 * matters, a stubbed `recharge` global collects the records, so nothing is paid unless a test does
 * so itself. Time is moved by hand through the clock, because the locks are measured in seconds.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { WebInterfaceUtil } from '#core/app/WebInterfaceUtil';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { clock } from '#engine';
import { payAtDevserver } from '#host/devPayment';
import { GiftSubType, M_PAY_DATA, RechargeType } from '#protocol';
import type { RechargeRecord } from '#sdk/Adapter';
import { watchComplaints } from '#testing/complaints';
import { shownIn } from '#testing/find';
import { enterWorld, until, untilInWorld } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { expectServerAgrees } from '#testing/property';
import { screenshot, tap } from '#testing/screen';
import { recordData, textsOf } from '#testing/watch';
import { Alert } from '#ui/base/Alert';
import { VipPanel } from '../vip/VipPanel';
import { RechargeItem } from './RechargeItem';
import { RechargeManager } from './RechargeManager';

const { GOLD, GIFT, FUND } = RechargeType;
const manager = () => RechargeManager.getInstance();
const role = () => RoleManager.getInstance().roleInfo;
/**
 * The type can be set apart from the id, so that a test can send a pair that does not match.
 */
const order = (id: string, type: number = GOLD) =>
  GameDispatcher.getInstance().emit(EventName.REQ_RECHARGE, { type, id });

/** Enters the world with a till that only notes what it is handed. */
async function enterWithIdleTill() {
  const handed: RechargeRecord[] = [];
  vi.stubGlobal('recharge', (record: RechargeRecord) => handed.push(record));
  const player = await enterWorld();
  // Entering the world does not mean that the catalogue is there, so wait until it lists gold
  // items.
  await until(() => manager().getAllRechList(GOLD).length > 0);
  return { player, handed };
}

test('the catalogue is sorted by price, searched by text, and replaced whole', () => {
  const ids = (...query: Parameters<RechargeManager['getAllRechList']>) =>
    manager()
      .getAllRechList(...query)
      .map(({ id }) => id);
  // `g1` and `g3` both cost 600. The sort is stable, so they keep the order of the message: `g2`
  // (100), `g0` (300), `g1`, `g3`.
  const gold = [300, 600, 100, 600].map((amount, index) => ({ itemId: `g${index}`, itemType: GOLD, amount }));
  // Both gifts share condition 12, so only the sub-type can tell them apart in the lookup below.
  const gifts = [GiftSubType.DIRECTBUY, '7'].map((it) => ({
    itemId: it,
    itemType: GIFT,
    itemSubType: it,
    condition: '12',
  }));
  manager().setRechargeData(M_PAY_DATA.of({ payCfg: [...gold, ...gifts], payList: ['g1'] }));
  expect(ids(GOLD)).toEqual(['g2', 'g0', 'g1', 'g3']);
  // Sub-type 0 filters nothing and yields both gifts, while the number 7 is compared as text and
  // finds only '7'. Platform 2 gets an empty list although there is gold on sale.
  expect([ids(GIFT, 0), ids(GIFT, 7), ids(FUND), ids(GOLD, '', 2)]).toEqual([['DIRECTBUY', '7'], ['7'], [], []]);
  expect(manager().getRechargeVoByCondition(12, GIFT, 7)?.id).toBe('7');
  // An empty message must clear the items and the bought ids alike; nothing is merged with the
  // earlier state.
  manager().setRechargeData(M_PAY_DATA.of({}));
  expect([ids(GOLD), manager().checkIsRecharge('g1')]).toEqual([[], false]);
});

test('a gold pack is doubled the first time and brings its bonus the second; taps are locked between', async () => {
  const player = await enterHud();
  const { goldCoin, playerVipExp } = role();
  const orders = recordData(EventName.REQ_RECHARGE);
  GameDispatcher.getInstance().emit(EventName.OPEN_RECHARGE_PANEL);
  // Looked up afresh on each call, because a catalogue update disposes the old tiles and draws new
  // ones.
  const tile = (index: number) => shownIn(singleton(VipPanel), RechargeItem)[index];
  await until(() => tile(1));
  await settle();
  expect(textsOf(tile(1))).toEqual(['30元']);
  tap(tile(1));
  // 4900 ms is still inside the page's lock of 5000, so the tap on the other tile must not become
  // a second order.
  clock.advance(4900);
  tap(tile(0));
  await until(() => manager().checkIsRecharge('g30'));
  // The pack is worth 300 gold, and the first purchase doubles it to 600.
  expect([orders.length, role().goldCoin - goldCoin]).toEqual([1, 600]);
  await settle();
  expect(textsOf(tile(1))).toEqual(['另贈30元寶', '30元']);
  await screenshot('recharge');
  tap(tile(1));
  await until(() => role().playerVipExp === playerVipExp + 600);
  // The second purchase adds 300 and the bonus of 30, which makes 600 + 330 = 930. Two payments of
  // 30 are 6000 in hundredths.
  expect([role().goldCoin - goldCoin, role().dailyRecharge]).toEqual([930, 6000]);
  await expectServerAgrees(player, () => [role().playerVipLvl, role().playerVipExp]);
});

test('an order that fails says so and hands nothing over', async () => {
  const { player, handed } = await enterWithIdleTill();
  const complaints = watchComplaints('warn');
  const alert = Alert.getInstance();
  // Each alert is closed again, or the next wait for `onStage` would end at once on the old one.
  const expectAlert = async (text: string) => {
    order('g6');
    await until(() => alert.onStage);
    expect(textsOf(alert)).toContain(text);
    Alert.close();
  };
  const FAILURES = { empty: '請求儲值失敗', notJson: '請求儲值失敗', status0: '請求儲值失敗:refused' } as const;
  // The same item is ordered again right after each failure, so this also needs a failed order not
  // to keep the item locked.
  for (const how of ['empty', 'notJson', 'status0'] as const) {
    await player.control({ do: 'failQuery', query: 'rechargeOrder', count: 1, how });
    await expectAlert(FAILURES[how]);
  }
  const ask = vi.spyOn(WebInterfaceUtil, 'getDataXHR');
  // A success status without order data counts as a failure with no reason to show. An error code
  // that looks like markup must appear as literal text.
  for (const [reply, text] of [
    [{ status: 1, data: {} }, '請求儲值失敗'],
    [{ status: 0, errorcode: '<b>5</b>' }, '請求儲值失敗:<b>5</b>'],
  ] as const) {
    // Answers within the call itself, without a request to the server, and only once; the next
    // call is real again unless it is mocked anew.
    ask.mockImplementationOnce((_url, callback, receiver, options) => {
      callback.call(receiver, JSON.stringify(reply), options?.data);
      return true;
    });
    await expectAlert(text);
  }
  // Forgets the earlier requests, so that the check below counts only those of the next two
  // orders.
  ask.mockClear();
  // An unknown item and a known item under an unknown type are both dropped before a request is
  // made, each with its own warning.
  order('g7');
  order('g6', 99);
  expect([handed, ask.mock.calls]).toEqual([[], []]);
  expect(complaints().slice(-2)).toEqual(['充值价格有误', '无对应充值列表']);
});

test('orders that overlap keep their own prices, and the hand-over grants nothing', async () => {
  const { handed } = await enterWithIdleTill();
  const { goldCoin } = role();
  order('g6');
  order('g648');
  await until(() => handed.length === 2);
  // Keyed by goods id, so it does not matter which order is handed over first. The till gets whole
  // units: 6 and 648.
  expect(Object.fromEntries(handed.map(({ goodId, money }) => [goodId, money]))).toEqual({ g6: 6, g648: 648 });
  expect([manager().curChargerMoney, manager().checkIsRecharge('g6'), role().goldCoin]).toEqual([0, false, goldCoin]);
});

test('an item is ordered once in five seconds, and not again while its order is being fetched', async () => {
  const { player, handed } = await enterWithIdleTill();
  clock.freeze();
  const ask = vi.spyOn(WebInterfaceUtil, 'getDataXHR');
  order('g6');
  // Six seconds is longer than the lock, yet the second order is still dropped, because the reply
  // to the first has not been handled.
  clock.advance(6000);
  order('g6');
  expect(ask).toHaveBeenCalledOnce();
  await until(() => handed.length === 1);
  order('g30');
  await until(() => handed.length === 2);
  clock.advance(4900);
  order('g30');
  expect(ask).toHaveBeenCalledTimes(2);
  // 4900 + 100 reaches the full five seconds, so `g30` may be ordered again.
  clock.advance(100);
  await player.control({ do: 'failQuery', query: 'rechargeOrder', count: 1, how: 'empty' });
  order('g30');
  await until(() => Alert.getInstance().onStage);
  order('g30');
  // The four requests are one for `g6` and three for `g30`: the first, the one after the lock that
  // fails, and the one straight after that failure.
  expect(ask).toHaveBeenCalledTimes(4);
});

test('a payment that arrives while the socket is cut shows after the reconnect', async () => {
  const { player, handed } = await enterWithIdleTill();
  const { goldCoin, playerVipLvl } = role();
  order('g648');
  await until(() => handed.length === 1);
  // With the clock stopped, the client does not come back before the payment.
  clock.advance(0);
  await player.control({ do: 'cut' });
  await payAtDevserver(handed[0]);
  // The payment is made, but with the socket cut the client cannot have heard of it yet.
  expect(role().goldCoin).toBe(goldCoin);
  await until(() => {
    // The stopped clock must be pushed on in small steps, or the timers that the reconnect waits
    // for would not run.
    clock.advance(20);
    return manager().checkIsRecharge('g648');
  });
  await untilInWorld(player);
  // 648 buys 6480 gold, and the first purchase doubles it to 12,960.
  expect([role().goldCoin - goldCoin, role().playerVipLvl - playerVipLvl]).toEqual([12_960, 1]);
});
