// Turns the wheel of the journeys' activity and spends its score, by taps.
import { expect, test, vi } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { RequestMessage } from '#core/codec/index';
import { SocketProxy } from '#core/net/SocketProxy';
import { RoleManager } from '#core/role/RoleManager';
import { clock, stage } from '#engine';
import { BagManager } from '#items/BagManager';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { TravelPanel } from '#modes/gocity/travel/TravelPanel';
import * as msg from '#protocol';
import { repliesByMsg } from '#protocol/registry';
import { isShown, playUntil } from '#testing/dungeons';
import { buttonLabelled, buttonPictured, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees } from '#testing/property';
import { activityIcon, takeRewards } from '#testing/rewards';
import { screenshot, tap } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { Alert } from '#ui/base/Alert';
import { CheckBox } from '#ui/widgets/CheckBox';
import { RankedActConst } from '../RankedActConst';
import { RankedActPanel } from '../RankedActPanel';
import { TravelActShopBaseManager } from './shop/TravelActShopBaseManager';
import { TravelActShopItem } from './shop/TravelActShopItem';
import * as manager from './TravelActManager';
import { TravelActRollBaseManager } from './wheel/TravelActRollBaseManager';
import { TravelActRollItem } from './wheel/TravelActRollItem';

const wheel = () => manager.TravelActRollManager.getInstance();
/**
 * The three numbers that turning and refreshing change, read from the first copy at the moment of
 * the call.
 */
const stateOf = () => ({ material: wheel().materialCount, score: wheel().myScore, free: wheel().freeCount });
const gold = () => RoleManager.getInstance().roleInfo.goldCoin;
const press = (label: string) => tap(buttonLabelled(stage, label));
/**
 * Plays a message of the server into the client: the type is looked up by number and built from
 * the given fields, so a field left out keeps the type's default.
 */
const receive = (number: number, fields: object = {}) =>
  SocketProxy.getInstance().receiveMsg(number, repliesByMsg.get(number)?.of(fields));

async function openWheel(): Promise<void> {
  tap(activityIcon(ActivityIconConst.SORT_ID_TRAVEL_ACT));
  await settle();
}

/** The numbers of the wheel's requests since it was last asked, but for the log's. Nothing reaches the server. */
function holdRequests(): () => number[] {
  const { mock } = vi.spyOn(SocketProxy.getInstance(), 'send').mockReturnValue(true);
  const ofWheel: readonly (new () => RequestMessage)[] = [
    msg.C_JOURNEY_TURN_DRAW,
    msg.C_JOURNEY_TURN_REFRESH,
    msg.C_JOURNEY_TURN_END,
  ];
  // Taking the calls out with splice makes each reading start afresh. A request of another type
  // maps to an empty array and so drops out of the list.
  return () =>
    mock.calls.splice(0).flatMap(([request]) => (ofWheel.some((type) => request instanceof type) ? request.CMD : []));
}

test('the wheel is turned and refreshed, and the shop takes its score', async () => {
  const player = await enterHud();
  await openWheel();
  await screenshot('travel-wheel');
  expect(stateOf()).toEqual({ material: 25, score: 60, free: 1 });
  const notices = watchNotices();
  press('轉動一次');
  // Pressed while the first draw is still unanswered, so it brings only the notice and no second
  // draw.
  press('轉動十次');
  expect(notices()).toEqual(['結果即將揭曉，請稍候']);
  await until(() => wheel().rollVo);
  // The spin is stepped by hand from the reply on: 1500, 2750 and 200 ms, so the award is there to
  // take after 4450 ms.
  clock.advance(1500);
  await screenshot('travel-spin');
  clock.advance(2750);
  await screenshot('travel-won');
  clock.advance(200);
  await takeRewards();
  // One turn costs one material and earns ten points: 25 becomes 24 and 60 becomes 70.
  expect(stateOf()).toEqual({ material: 24, score: 70, free: 1 });

  tap(shownIn(stage, CheckBox)[0]);
  const rolls = vi.fn();
  // Listens before the press, so that the reply cannot be missed.
  wheel().addEventListener(TravelActRollBaseManager.UPDATE_ROLL, rolls);
  press('轉動十次');
  await until(() => rolls.mock.calls.length > 0);
  clock.advance(380);
  // With the box ticked the award comes much sooner than after a spin: not yet at 380 ms, but by
  // 430 ms.
  expect(ShowRewardPropPanel.getInstance().isShowPop).toBe(false);
  clock.advance(50);
  await settle();
  await screenshot('travel-ten');
  expect(wheel().rollVo?.awardList.length).toBe(10);
  await takeRewards();
  // Ten turns cost nine material and earn a hundred points: 24 becomes 15 and 70 becomes 170.
  expect(stateOf()).toEqual({ material: 15, score: 170, free: 1 });

  const goldBefore = gold();
  const prizes = () => wheel().rollAwardList.map(({ award }) => award?.tid);
  const first = prizes();
  press('刷新');
  await until(() => wheel().freeCount === 0);
  // The free refresh leaves the gold alone. A prize may come up again in its old place, so one
  // changed place is enough.
  expect([gold(), prizes().some((tid, place) => tid !== first[place])]).toEqual([goldBefore, true]);
  clock.advance(100);
  await screenshot('travel-refresh');
  await settle();
  // With the free refresh used up, this one asks first and takes 50 gold only once it is
  // confirmed.
  press('刷新');
  await settle();
  expect(textsOf(Alert.getInstance())).toContain('是否花費50元寶刷新轉盤獎勵？');
  press('確定');
  await until(() => gold() === goldBefore - 50);
  clock.advance(5000);
  // The refresh has not replaced the last draw, so its first prize can be looked for in the
  // wheel's log.
  const [won] = wheel().rollVo?.awardList ?? [];
  const line = `${RoleManager.getInstance().roleInfo.playerName}獲得${won.name}x${won.count}`;
  await playUntil(() => textsOf().includes(line));
  await settle();
  await screenshot('travel-log');

  press('積分商店');
  await settle();
  // Drops the notices gathered so far, so that the later check sees only those of the two
  // purchases.
  notices();
  const cells = shownIn(stage, TravelActShopItem);
  tap(cells[3].buyButton);
  // The fourth goods cost 50, taking 170 to 120, and the third cost 20, taking that to 100. Each
  // wait ends only when the reply has changed the score.
  await until(() => wheel().myScore === 120);
  tap(cells[2].buyButton);
  await until(() => wheel().myScore === 100);
  await settle();
  await screenshot('travel-shop');
  expect(notices().map((text) => text.slice(0, 2))).toEqual(['獲得', '獲得']);
  const shop = () => manager.TravelActShopManager.getInstance().shopList.map(({ canBuyCount }) => canBuyCount);
  // One purchase leaves none of the fourth to buy, while the third still reads -1 after its own.
  expect(shop().slice(0, 4)).toEqual([3, -1, -1, 0]);
  press('遊歷獎勵');
  await settle();
  // This picture is the claim button of a tier's row; the one tapped further down is its go
  // button, which leads to the travel panel and should leave the activity's window closed.
  tap(buttonPictured(stage, 'active_7'));
  await takeRewards();
  await expectServerAgrees(player, () => [stateOf(), shop(), prizes()]);
  tap(buttonPictured(stage, 'active_5'));
  await playUntil(() => isShown(TravelPanel));
  expect(isShown(RankedActPanel)).toBe(false);
});

test('a wheel that is left in any phase reports its end once and shows no award, and can be turned again', async () => {
  await enterHud();
  await openWheel();
  const requests = holdRequests();
  // Always the same reply to a draw, so the test decides when the answer comes and what it brings.
  const drawn = () => receive(24148, { times: 1, bingoId: 3, awardList: [{ tid: 110002, num: 1 }] });
  const leave = async () => {
    press('積分商店');
    // Longer than a whole spin, so an award that was still pending would have shown itself by now.
    clock.advance(6000);
    expect(ShowRewardPropPanel.getInstance().isShowPop).toBe(false);
    press('幸運轉盤');
    await settle();
  };
  // The moments at which the wheel is left: waiting for the reply, waiting when the connection
  // closes, one second into the spin, and at 4200 ms, shortly before the award is due.
  const phases = [
    () => undefined,
    () => GameDispatcher.getInstance().emit(EventName.SOCKET_CLOSE),
    () => [drawn(), clock.advance(1000)],
    () => [drawn(), clock.advance(4200)],
  ];
  for (const reach of phases) {
    press('轉動一次');
    reach();
    await leave();
    // One draw and one report of its end, whichever phase was cut short.
    expect(requests()).toEqual([24147, 24150]);
  }
  // The reply to a draw that was left can come while the next one is under way.
  press('轉動一次');
  await leave();
  press('轉動一次');
  // The first reply stands for the draw that was left, and the second, 3000 ms later, for the one
  // under way.
  drawn();
  clock.advance(3000);
  drawn();
  clock.advance(3000);
  // Now 6000 ms after the first reply but only 3000 after the second. No award yet means that the
  // spin is timed from the second; another 1500 ms completes it.
  expect(ShowRewardPropPanel.getInstance().isShowPop).toBe(false);
  clock.advance(1500);
  await takeRewards();
  // Two draws and two ends, so the extra reply caused no report of its own.
  expect(requests()).toEqual([24147, 24150, 24147, 24150]);
});

test('a lost connection ends the wait for a draw, but no spin', async () => {
  await enterHud();
  await openWheel();
  const requests = holdRequests();
  const comeBack = () => GameDispatcher.getInstance().emit(EventName.SOCKET_RECONNECT);
  press('轉動一次');
  comeBack();
  // Still waiting when the connection returns: the draw is given up and its end reported at once,
  // which frees the wheel for the next press.
  expect(requests()).toEqual([24147, 24150]);
  press('轉動一次');
  receive(24148, { times: 1, bingoId: 3, awardList: [{ tid: 110002, num: 1 }] });
  clock.advance(1000);
  comeBack();
  press('轉動一次');
  // A spin that has begun outlives the reconnection. The press during it sends nothing, so the
  // list holds only the draw that started it.
  expect(requests()).toEqual([24147]);
  clock.advance(3500);
  await takeRewards();
  // The end is reported only after the spin has run out, at 1000 + 3500 = 4500 ms.
  expect(requests()).toEqual([24150]);
});

test('a refresh waits for the last one and for its gold, and a draw for its material', async () => {
  await enterHud();
  await openWheel();
  const requests = holdRequests();
  const push = () => receive(24146, { myFreeTime: 1, turnAwardList: [{ id: 2, state: 1 }] });
  push();
  // Three things that end the wait for a refresh: a new state of the wheel, a closed connection,
  // and ten seconds without an answer.
  const ends = [push, () => GameDispatcher.getInstance().emit(EventName.SOCKET_CLOSE), () => clock.advance(10_000)];
  for (const end of ends) {
    press('刷新');
    press('刷新');
    // The second press falls into the wait and sends nothing. That the next round can send again
    // shows that the wait was ended.
    expect(requests()).toEqual([24149]);
    end();
  }
  expect(shownIn(stage, TravelActRollItem)).toEqual([]);
  // Turns off the question before a paid refresh, so that the gold alone decides whether a request
  // goes out.
  wheel().refreshTodayNoTips = true;
  // The price is 50, so exactly 50 is enough and 49 is one short.
  for (const [goldCoin, sent] of [
    [50, [24149]],
    [49, []],
  ] as const) {
    // A state without fields leaves no free refresh, and it also ends the wait of the round
    // before.
    receive(24146);
    RoleManager.getInstance().roleInfo.goldCoin = goldCoin;
    press('刷新');
    expect(requests()).toEqual(sent);
  }
  Alert.getInstance().close();

  const notices = watchNotices();
  const held = vi.spyOn(BagManager.getInstance(), 'getPropsCountByTid');
  const flag = () => manager.TravelActManager.getInstance().getFlagValue(RankedActConst.PAGE_ROLL);
  // Eight material are one too few for ten turns, which cost nine, but enough for a single one, so
  // the page keeps its flag. With none the flag goes out as well.
  for (const [count, dot] of [
    [8, 1],
    [0, 0],
  ]) {
    held.mockReturnValue(count);
    push();
    press('轉動十次');
    expect([notices(), requests(), flag()]).toEqual([['材料不足'], [], dot]);
  }
  // The count is still mocked as 0 here, so even one turn is refused.
  press('轉動一次');
  expect(notices()).toEqual(['材料不足']);
});

/** By copy: the wheel's log, its reply, state, draw, reply, refresh, end, reply; the shop's state, purchase, reply. */
const NUMBERS = [
  [24144, 24145, 24146, 24147, 24148, 24149, 24150, 24151, 24138, 24139, 24140],
  [24276, 24277, 24278, 24279, 24280, 24281, 24283, 24284, 24270, 24271, 24272],
  [24436, 24437, 24438, 24439, 24440, 24441, 24443, 24444, 24430, 24431, 24432],
  [24509, 24510, 24511, 24512, 24513, 24514, 24516, 24517, 24503, 24504, 24505],
  [24565, 24566, 24567, 24568, 24569, 24570, 24572, 24573, 24559, 24560, 24561],
  [24621, 24622, 24623, 24624, 24625, 24626, 24628, 24629, 24615, 24616, 24617],
];
/**
 * In the order of NUMBERS, since the test pairs the two lists by index.
 */
const COPIES = [
  [manager.TravelActManager, manager.TravelActRollManager, manager.TravelActShopManager],
  [manager.TravelActManager_2, manager.TravelActRollManager_2, manager.TravelActShopManager_2],
  [manager.TravelActManager_3, manager.TravelActRollManager_3, manager.TravelActShopManager_3],
  [manager.TravelActManager_4, manager.TravelActRollManager_4, manager.TravelActShopManager_4],
  [manager.TravelActManager_5, manager.TravelActRollManager_5, manager.TravelActShopManager_5],
  [manager.TravelActManager_6, manager.TravelActRollManager_6, manager.TravelActShopManager_6],
] as const;

test('each copy has its own wheel and its own shop', async () => {
  await enterHud();
  const sent = vi.spyOn(SocketProxy.getInstance(), 'send').mockReturnValue(true);
  // A snapshot of each copy as text, so that a change anywhere in its score, wheel or goods can be
  // found by comparing strings.
  const states = () =>
    COPIES.map(([Top, Roll, Shop]) => {
      const { freeCount, logList, rollVo } = Roll.getInstance();
      const { shopList } = Shop.getInstance();
      return JSON.stringify([Top.getInstance().myScore, freeCount, logList.length, rollVo, shopList]);
    });
  // Uses an item that the client knows, because the shop's manager leaves out goods whose item is
  // unknown.
  const goods = { id: 7, itemTid: 110002, price: 1 };
  for (const [index, numbers] of NUMBERS.entries()) {
    const [, Roll, Shop] = COPIES[index];
    const [askLog, log, info, draw, drawn, refresh, end, refreshed, shop, buy, bought] = numbers;
    const refreshes = vi.fn();
    Roll.getInstance().addEventListener(TravelActRollBaseManager.UPDATE_REFRESH, refreshes);
    // The reply to a refresh is checked by its event, not by the snapshots.
    receive(refreshed);
    expect(refreshes).toHaveBeenCalledOnce();
    // Each score differs from the one before, so the message that brings it is sure to change the
    // state. The shop's list comes before the purchase, because goods 7 has to be known for its
    // bought count to rise.
    const pushes: [number, object][] = [
      [info, { myScore: 901, myFreeTime: 3 }],
      [drawn, { bingoId: 2 }],
      [log, { logList: [{ awardList: [{ tid: 110002, num: 1 }] }] }],
      [shop, { myScore: 902, shopList: [goods] }],
      [bought, { id: 7, num: 1, myScore: 903 }],
    ];
    for (const [number, fields] of pushes) {
      const before = states();
      receive(number, fields);
      // Collects the indexes of the copies whose snapshot changed. For the second row of numbers
      // that has to be [1] alone; a manager bound to the wrong copy would show up as another
      // index.
      expect([number, states().flatMap((state, copy) => (state === before[copy] ? [] : copy))]).toEqual([
        number,
        [index],
      ]);
    }
    // Forgets what was sent while the messages came in, so that only the five requests below are
    // counted.
    sent.mockClear();
    const roll = Roll.getInstance();
    roll.emit(TravelActRollBaseManager.REQ_LOG);
    roll.emit(TravelActRollBaseManager.REQ_ROLL, 10);
    roll.emit(TravelActRollBaseManager.REQ_REFRESH_AWARD);
    roll.emit(TravelActRollBaseManager.REQ_GET_AWARD);
    // Two at a price of 1 are covered by the score of 903 set above, so the controller sends the
    // purchase and does not refuse it.
    Shop.getInstance().emit(TravelActShopBaseManager.REQ_BUY, { id: 7, count: 2 });
    // The numbers follow the order in which the events were emitted, so a request bound to another
    // copy's message fails here.
    expect(sent.mock.calls.map(([request]) => request.CMD)).toEqual([askLog, draw, refresh, end, buy]);
  }
});
