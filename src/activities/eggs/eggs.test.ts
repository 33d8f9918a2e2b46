/*
 * Drives the eggs through the running game: taps on the stage, a clock moved by hand, and messages
 * that either come from the server or are pushed in as if they did. The first test and the
 * reconnect test rely on real answers. The others replace `send` with a spy that reports success
 * but sends nothing, so they can count requests and decide themselves when an answer comes.
 * Helpers look up eggs and buttons anew at each call, because redrawing may change what is shown.
 */
import { expect, test, vi } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { EventName } from '#core/app/EventName';
import { FeatureRegistry } from '#core/app/FeatureRegistry';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { allAnswered } from '#core/app/openScreen';
import { SocketProxy } from '#core/net/SocketProxy';
import { RoleManager } from '#core/role/RoleManager';
import { clock, stage } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { BagManager } from '#items/BagManager';
import { C_BREAK_EGG, C_LUCKY_EGG_LOG, C_REFRESH_EGG_LIST, M_LUCKY_EGG_INFO, M_REFRESH_EGG_LIST } from '#protocol';
import { buttonLabelled, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees, sendGm } from '#testing/property';
import { activityIcon, takeRewards } from '#testing/rewards';
import { screenshot, tap } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { Alert } from '#ui/base/Alert';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { CheckBox } from '#ui/widgets/CheckBox';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { GoldEggsItem } from './GoldEggsItem';
import { GoldEggsManager } from './GoldEggsManager';

const { SORT_ID_GOLD_EGGS: ICON } = ActivityIconConst;
const GOLD_HAMMER = 133011;
const icon = () => ActivityIconManager.getInstance().getRightUpIconByIndex(ICON);
const eggs = () => shownIn(stage, GoldEggsItem);
const egg = (place = 0) => shownIn(eggs()[place], SimpleButton)[0];
const refreshButton = () => buttonLabelled(stage, '刷新');
const gold = () => RoleManager.getInstance().roleInfo.goldCoin;
/**
 * Sums the state up for comparison: the free refreshes, then the colour of each egg, with an x if
 * broken. `[1, '1x 2']` is one free refresh, a broken egg of colour 1 and a whole one of colour 2.
 */
const stateOf = () => {
  const { eggList, refreshFreeTimes } = GoldEggsManager.getInstance();
  return [refreshFreeTimes, eggList.map(({ color, isBroken }) => `${color}${isBroken ? 'x' : ''}`).join(' ')];
};

/**
 * Opens the window through the registry, without needing the icon, and returns once the eggs have
 * arrived.
 */
async function openEggs(): Promise<void> {
  const screen = FeatureRegistry.getInstance().screen('goldEggs');
  if (typeof screen === 'function') screen();
  await until(() => GoldEggsManager.getInstance().eggList.length > 0);
  await settle();
}

/** Has the icon put up. */
async function openGate(): Promise<void> {
  sendGm(`open function ${FunctionOpenConst.FUNOPEN_GOLD_EGGS}`);
  await until(() => {
    // The clock is moved on at each check, so that work waiting on a timer can run while the icon
    // is awaited.
    clock.advance(100);
    return icon();
  });
  await settle();
}

/** A state as the server would push it. */
function push(fields: Parameters<typeof M_LUCKY_EGG_INFO.of>[0] = {}, seconds = 5000): void {
  const eggList = [{ id: 1, color: 1, breakEggItem: GOLD_HAMMER, breakEggItemNum: 1 }];
  const endTime = GameManager.getInstance().clientTime + seconds;
  const message = M_LUCKY_EGG_INFO.of({ endTime, eggList, refreshCost: 50, ...fields });
  SocketProxy.getInstance().receiveMsg(M_LUCKY_EGG_INFO.MSG, message);
}

test('an egg is smashed, and the eggs are dealt anew, first free and then for gold', async () => {
  const player = await enterHud();
  const manager = GoldEggsManager.getInstance();
  await until(() => manager.isOpen);
  expect(icon()).toBeUndefined();
  await openGate();
  expect(ThingTipManager.getInstance().getFlagValue(ICON)).toBe(1);
  tap(activityIcon(ICON));
  await settle();
  expect(stateOf()).toEqual([1, '1 2 2 3 3 2 3 1']);
  const hammers = BagManager.getInstance().getPropsCountByTid(GOLD_HAMMER);
  await screenshot('eggs');
  tap(egg());
  await takeRewards();
  await screenshot('eggs-smashed');
  expect(stateOf()).toEqual([1, '1x 2 2 3 3 2 3 1']);
  // The first egg, of colour 1, takes two golden hammers.
  expect(hammers - BagManager.getInstance().getPropsCountByTid(GOLD_HAMMER)).toBe(2);

  const goldBefore = gold();
  tap(refreshButton());
  await until(() => manager.refreshFreeTimes === 0);
  await settle();
  // The free refresh leaves the gold alone and brings back only whole eggs.
  expect([gold(), stateOf()[1]]).toEqual([goldBefore, expect.not.stringContaining('x')]);
  const dealt = stateOf()[1];
  tap(refreshButton());
  await settle();
  await screenshot('eggs-paid');
  expect(textsOf(Alert.getInstance())).toContain('是否花費50元寶刷新金蛋？');
  tap(buttonLabelled(Alert.getInstance(), '確定'));
  // The old deal is remembered above, because only a different one shows that the paid refresh was
  // answered.
  await until(() => stateOf()[1] !== dealt);
  expect(goldBefore - gold()).toBe(50);
  // Five seconds take the log view past its next request, which brings in the entry for the smash
  // above.
  clock.advance(5000);
  await until(() => textsOf().some((text) => text.startsWith('您砸蛋獲得')));
  expect(textsOf().some((text) => text.startsWith('<SS>小霸王砸蛋獲得'))).toBe(true);
  await settle();
  await screenshot('eggs-log');

  tap(buttonLabelled(stage, '獎勵預覽'));
  await settle();
  await screenshot('eggs-preview');
  PopPanelManager.getInstance().closeAll();
  await expectServerAgrees(player);
});

test('a refresh or a smash waits for the answer to the last one, so that none costs gold unasked', async () => {
  await enterHud();
  await openEggs();
  const sent = vi.spyOn(SocketProxy.getInstance(), 'send').mockReturnValue(true);
  const actions = () =>
    sent.mock.calls
      .splice(0)
      .map(([request]) => request.CMD)
      .filter((number) => number === C_REFRESH_EGG_LIST.CMD || number === C_BREAK_EGG.CMD);
  const refuse = () => SocketProxy.getInstance().receiveMsg(M_REFRESH_EGG_LIST.MSG, M_REFRESH_EGG_LIST.of({}));
  push({ refreshFreeTimes: 1 });
  await settle();
  // Four things must end the wait: a new state, a refresh answer without content, a lost
  // connection, and ten seconds without an answer.
  const ends = [
    () => push({ refreshFreeTimes: 1 }),
    refuse,
    () => GameDispatcher.getInstance().emit(EventName.SOCKET_CLOSE),
    () => clock.advance(10_000),
  ];
  for (const end of ends) {
    tap(refreshButton());
    // The second refresh and the smash fall into the wait, so one request is expected from three
    // taps. A turn of the loop passes only if the previous ending released the wait.
    tap(refreshButton());
    tap(egg());
    expect(actions()).toEqual([C_REFRESH_EGG_LIST.CMD]);
    end();
    clock.advance(50);
  }
  // This smash also proves that the last ending, the ten seconds, worked.
  tap(egg());
  tap(egg());
  expect(actions()).toEqual([C_BREAK_EGG.CMD]);
});

test('what a smash has changed is asked for when its answer was lost with the connection', async () => {
  await enterHud();
  await openEggs();
  // `dealt` must be the server's settled state, since the end of the test waits for the same eggs
  // to come back.
  await allAnswered();
  const dealt = stateOf();
  // Puts a state in place that the server does not have; only asking again after the reconnect can
  // undo it.
  push();
  expect(stateOf()).not.toEqual(dealt);
  GameDispatcher.getInstance().emit(EventName.SOCKET_RECONNECT);
  await until(() => stateOf()[1] === dealt[1]);
});

test('a paid refresh asks until it is told not to, and neither it nor a smash goes out in vain', async () => {
  await enterHud();
  await openEggs();
  const notices = watchNotices();
  const sent = vi.spyOn(SocketProxy.getInstance(), 'send').mockReturnValue(true);
  const refreshes = () => sent.mock.calls.splice(0).filter(([request]) => request instanceof C_REFRESH_EGG_LIST).length;
  const press = async () => {
    push();
    await settle();
    tap(refreshButton());
    await settle();
  };
  const answer = async (label: string) => {
    tap(buttonLabelled(Alert.getInstance(), label));
    await settle();
  };
  const { roleInfo } = RoleManager.getInstance();
  // One short of the price of 50: confirming sends nothing, and the question is then cancelled.
  roleInfo.goldCoin = 49;
  await press();
  await answer('確定');
  expect(refreshes()).toBe(0);
  await answer('取消');
  roleInfo.goldCoin = 5000;
  await press();
  await answer('取消');
  expect(refreshes()).toBe(0);
  await press();
  // Ticking the box does not pay by itself; this refresh still needs the confirmation, and the
  // next press goes out without a question.
  tap(shownIn(Alert.getInstance(), CheckBox)[0]);
  await answer('確定');
  expect(refreshes()).toBe(1);
  await press();
  expect([Alert.getInstance().onStage, refreshes()]).toEqual([false, 1]);

  // Far more hammers than the player has, so the tap must end in a notice.
  push({ eggList: [{ id: 1, color: 1, breakEggItem: GOLD_HAMMER, breakEggItemNum: 9999 }] });
  await settle();
  notices();
  tap(egg());
  expect(notices()).toEqual(['所需道具不足']);
  // The end lies one second back, so both taps answer with a notice and send nothing.
  push({}, -1);
  await settle();
  sent.mockClear();
  tap(egg());
  tap(refreshButton());
  expect([notices(), sent.mock.calls.length]).toEqual([['活動已結束', '活動已結束'], 0]);
});

test('the log on the screen is asked for at once and every five seconds, and the icon goes at the end', async () => {
  await enterHud();
  const manager = GoldEggsManager.getInstance();
  await until(() => manager.isOpen);
  await openGate();
  // Ten seconds to the end: long enough for the repeated requests, short enough to pass it below.
  push({}, 10);
  expect(icon()).toBeDefined();
  const sent = vi.spyOn(SocketProxy.getInstance(), 'send').mockReturnValue(true);
  const asked = () => sent.mock.calls.splice(0).filter(([request]) => request instanceof C_LUCKY_EGG_LOG).length;
  manager.emit(GoldEggsManager.OPEN_GOLD_EGGS_PANEL);
  expect(asked()).toBe(1);
  clock.advance(10_000);
  // Every half second of each fifth second.
  expect([3, 4]).toContain(asked());
  // Past the end the icon is gone, but the open window stays.
  clock.advance(1000);
  expect([icon(), PopPanelManager.getInstance().openPanels.length]).toEqual([undefined, 1]);
  PopPanelManager.getInstance().closeAll();
  // Throws away what was sent before closing, so that the last count covers only the time the
  // window is hidden.
  asked();
  clock.advance(10_000);
  expect(asked()).toBe(0);
});
