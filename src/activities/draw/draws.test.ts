/*
 * Plays the draw windows from the outside: taps land on the stage, and the checks read what is
 * shown, what the managers hold or what was sent. Some tests let the server answer. Others replace
 * the socket's send, so that no answer arrives by itself, and push panel messages or move the
 * clock to end a wait. Each test enters the game afresh through enterHud, and the expected numbers
 * rest on the state found there, such as seven draw items in the bag.
 */
import { expect, test, vi } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { SocketProxy } from '#core/net/SocketProxy';
import { RoleManager } from '#core/role/RoleManager';
import { clock, stage } from '#engine';
import { BagManager } from '#items/BagManager';
import {
  C_FAMOUS_DRAW_2,
  C_REQ_FAMOUS_LOG_2,
  FamousPubLogType,
  M_FAMOUS_FULL_LOG_2,
  M_FAMOUS_GENERAL_PANEL_2,
  M_FAMOUS_PRIVATE_LOG_2,
  OPENATION_ACTIVITY_TYPE,
} from '#protocol';
import { changeBag } from '#testing/bag';
import { buttonLabelled, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees } from '#testing/property';
import { activityIcon, takeRewards } from '#testing/rewards';
import { drag, screenshot, tap } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { Alert } from '#ui/base/Alert';
import { BuyByMoneyTipPanel } from '#ui/base/BuyByMoneyTipPanel';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { RequestTipBaseView } from '#ui/base/RequestTipBaseView';
import { ThingTipIcon } from '#ui/base/ThingTipIcon';
import { ZorScroller } from '#ui/base/ZorScroller';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { NumberStepper } from '#ui/widgets/NumberStepper';
import { PropsLabelItem } from '#ui/widgets/PropsLabelItem';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { BoxStrip } from './card/BoxStrip';
import { FamousPubAwardItem } from './card/FamousPubAwardItem';
import { FamousPubManager, FamousPubManager_2 } from './FamousPubManager';
import { FamousPubPanel } from './FamousPubPanel';

const { SORT_ID_KAIFU_MASTER_ACT: HUB } = ActivityIconConst;
const DRAW_ITEM = 133031;

const held = (tid: number) => BagManager.getInstance().getPropsCountByTid(tid);
const gold = () => RoleManager.getInstance().roleInfo.goldCoin;
/**
 * The card counts the matching buttons now on the stage, from 0, so the result depends on which
 * page is open.
 */
const drawButton = (name: 'one' | 'ten', card = 0) =>
  shownIn(stage, SimpleButton).filter(({ source }) => source.includes(`btn_draw_${name}`))[card];
const boxes = () => shownIn(stage, FamousPubAwardItem);
/**
 * Lists the draws left, then for each general the draws made, the pieces held and the state of
 * each box. The manager is looked up again on each call. A box state is 0 before its target is
 * reached, 1 when it can be claimed and 2 once claimed.
 */
const state = () => {
  const { remainCount, generals } = FamousPubManager_2.getInstance();
  const stateOf = (general: (typeof generals)[number]) => general.boxAwardList.map((box) => box.getState(general));
  return [remainCount, generals.map((general) => [general.hasDrawCount, general.debrisCount, stateOf(general)])];
};

async function openHub(): Promise<void> {
  tap(activityIcon(HUB));
  await settle();
}

/** A panel message of the first numbered draw, as the server would push it. */
function pushPanel({ cards = 1, remainCount = 50, seconds = 5000, consumeCount = 1 } = {}): void {
  // The ids rise with the card, so that several cards stay distinct: the third gets id 3, general
  // 1003 and piece 141003. Each has a single box, at ten draws.
  const itemList = Array.from({ length: cards }, (_, index) => ({
    id: 1 + index,
    generalTid: 1001 + index,
    pieceTid: 141001 + index,
    pieceTargetCount: 30,
    boxAwardList: [{ id: 1, targetNum: 10 }],
    consumeTid: DRAW_ITEM,
    consumeCount,
  }));
  // The end is counted from the game's own clock, so a test can pass it by advancing the clock
  // further than the seconds given here.
  const endTime = GameManager.getInstance().clientTime + seconds;
  SocketProxy.getInstance().receiveMsg(
    M_FAMOUS_GENERAL_PANEL_2.MSG,
    M_FAMOUS_GENERAL_PANEL_2.of({ endTime, remainCount, itemList }),
  );
}

// Follows one player through the whole feature. The steps build on each other: the draws make the
// second box claimable, that box gives the items which the purchase then adds to, and the log
// lists the draws made.
test('ten draws with a shortfall bought, a box claimed, items bought, and the logs', async () => {
  const player = await enterHud();
  const [goldBefore, itemsBefore] = [gold(), held(DRAW_ITEM)];
  await openHub();
  await screenshot('draw-page');
  tap(drawButton('ten'));
  await settle();
  await screenshot('draw-shortfall');
  // Seven items are held and ten are needed, so the panel offers to buy the missing three.
  tap(buttonLabelled(BuyByMoneyTipPanel.getInstance(), '確定'));
  await until(() => gold() < goldBefore);
  await takeRewards();
  // All seven items are used, and only the shortfall is paid for: 3 items at 80 gold make 240.
  expect([itemsBefore, held(DRAW_ITEM), goldBefore - gold()]).toEqual([7, 0, 3 * 80]);
  const others = [
    [4, 0, [0, 0, 0, 0]],
    [0, 0, [0, 0, 0, 0]],
  ];
  // Ten draws leave 90, and they count for the first general alone. At 35 draws the second box is
  // claimable, while the first had been claimed before.
  expect(state()).toEqual([90, [[35, held(141008), [2, 1, 0, 0]], ...others]]);

  tap(boxes()[1]);
  await takeRewards();
  // Claiming turns the second box from 1 to 2 and puts three draw items into the empty bag. The
  // draw counts stay as they were.
  expect([held(DRAW_ITEM), state()]).toEqual([3, [90, [[35, held(141008), [2, 2, 0, 0]], ...others]]]);
  // A tap on a box that is already claimed opens a tip with its target instead of asking for a
  // reward.
  tap(boxes()[0]);
  await settle();
  expect(textsOf(RequestTipBaseView.getInstance())[0]).toContain('招募10次');
  await screenshot('draw-box');
  tap({ x: 700, y: 118 });
  await settle();

  tap(buttonLabelled(stage, '購買道具'));
  await settle();
  const [stepper] = shownIn(stage, NumberStepper);
  stepper.text = 5;
  await screenshot('draw-buy');
  tap(buttonLabelled(stage, '購買'));
  // The three items from the box and the five bought make eight.
  await until(() => held(DRAW_ITEM) === 8);

  await settle();
  tap(buttonLabelled(stage, '招募記錄'));
  await until(() => textsOf().some((text) => text.includes('獲得了')));
  await settle();
  await screenshot('draw-log');
  tap(buttonLabelled(stage, '我的記錄'));
  await until(() => FamousPubManager_2.getInstance().getRecordListByType(FamousPubLogType.Own).length === 15);
  await settle();
  expect(textsOf().filter((text) => text.includes('獲得了')).length).toBeGreaterThan(5);
  PopPanelManager.getInstance().closeAll();
  await expectServerAgrees(player, state);
});

// Fixes the order of the checks, which shows in the notice: too few draws left is reported even
// during a wait, while a press that only meets the wait is dropped without a word.
test('a press checks what is left, then the wait, then the end; nothing but an answer or its lack ends the wait', async () => {
  await enterHud();
  await openHub();
  const notices = watchNotices();
  // Nothing reaches the server, so no reply can end the wait behind the test's back.
  const sent = vi.spyOn(SocketProxy.getInstance(), 'send').mockReturnValue(true);
  // Taking the calls out of the record means that each press counts only its own requests.
  // Requests of other kinds are ignored.
  const draws = () => sent.mock.calls.splice(0).filter(([request]) => request instanceof C_FAMOUS_DRAW_2).length;
  const press = (name: 'one' | 'ten') => {
    tap(drawButton(name));
    return [draws(), notices()];
  };
  const TOO_FEW = ['剩餘招募次數不足'];
  pushPanel({ remainCount: 5 });
  await settle();
  // With five draws left, ten are refused and one is sent. The second single press falls into the
  // wait. The last press for ten still gets the notice, so the count is checked before the wait.
  expect([press('ten'), press('one'), press('one'), press('ten')]).toEqual([
    [0, TOO_FEW],
    [1, []],
    [0, []],
    [0, TOO_FEW],
  ]);

  // Each of these frees the button again: ten seconds without an answer, a lost connection, or a
  // new panel message.
  const ends = [
    () => clock.advance(10_000),
    () => GameDispatcher.getInstance().emit(EventName.SOCKET_CLOSE),
    () => pushPanel(),
  ];
  for (const end of ends) {
    end();
    clock.advance(100);
    // The first press proves that the wait is over, and the second that a new one has begun. That
    // new wait is what the next round has to end.
    expect([press('one'), press('one')]).toEqual([
      [1, []],
      [0, []],
    ]);
  }
  // The push also ends the wait left by the loop. Otherwise the press would be dropped silently
  // before the check of the end was reached.
  pushPanel({ seconds: 1 });
  clock.advance(2000);
  expect(press('one')).toEqual([0, ['活動已結束']]);
});

// The gold is changed while the purchase panel is already open, so a check made only on opening
// would give the wrong result here.
test('the gold counts when the purchase is confirmed', async () => {
  await enterHud();
  await openHub();
  const sent = vi.spyOn(SocketProxy.getInstance(), 'send').mockReturnValue(true);
  const { roleInfo } = RoleManager.getInstance();
  const confirm = async (goldThen: number) => {
    tap(drawButton('ten'));
    await settle();
    roleInfo.goldCoin = goldThen;
    // Forgets what was sent before, so that the result holds only what the confirmation caused.
    sent.mockClear();
    tap(buttonLabelled(BuyByMoneyTipPanel.getInstance(), '確定'));
    await settle();
    return sent.mock.calls.map(([request]) => request);
  };
  // The three missing items cost 3 * 80 = 240 gold. With 239 nothing is sent and an alert opens
  // instead, which has to be closed before the second round.
  expect(await confirm(239)).toEqual([]);
  tap(buttonLabelled(Alert.getInstance(), '取消'));
  await settle();
  // Exactly 240 is enough. The draw and the purchase travel in one request, marked by isAutoBuy.
  expect(await confirm(240)).toEqual([C_FAMOUS_DRAW_2.of({ generalId: 11, count: 10, isAutoBuy: 1 })]);
});

// Separates two displays that both depend on the bag: the colour of the cost follows the bag at
// once, the dot on the button only the next panel message.
test('a change of the bag recolours the costs, and leaves the dots to the next message', async () => {
  await enterHud();
  await openHub();
  const ten = () => {
    const cost = shownIn(stage, PropsLabelItem)[1];
    const [label] = shownIn(cost, Label).filter(({ text }) => text === 'x10');
    // The first value tells whether the cost of ten is written in green, the second how many dots
    // the button carries.
    return [label.htmlText.includes(ColorUtil.GREEN_STR), shownIn(drawButton('ten'), ThingTipIcon).length];
  };
  expect(ten()).toEqual([false, 0]);
  // Three more items on top of the seven held just reach the ten needed. The stack has an id of
  // its own.
  changeBag([{ id: 99_999, tid: DRAW_ITEM, count: 3 }]);
  expect(ten()).toEqual([true, 0]);
  pushPanel();
  await settle();
  expect(ten()).toEqual([true, 1]);
});

test('the draw of the operation hub draws once for each press', async () => {
  const player = await enterHud();
  GameDispatcher.getInstance().emit(EventName.OPEN_OPERATION_ACTIVITY_PANEL, OPENATION_ACTIVITY_TYPE.FAMOUS_PUB);
  await settle();
  await screenshot('draw-operation');
  const manager = FamousPubManager.getInstance();
  const goldBefore = gold();
  tap(drawButton('ten', 1));
  await settle();
  tap(buttonLabelled(BuyByMoneyTipPanel.getInstance(), '確定'));
  await takeRewards();
  const result = () => [manager.remainCount, manager.generals[1].hasDrawCount, held(DRAW_ITEM), goldBefore - gold()];
  // One press on the button for ten takes one item, from seven to six, and no gold.
  expect(result()).toEqual([99, 5, 6, 0]);
  await expectServerAgrees(player, result);
});

// The strip of boxes lies inside a list that scrolls sideways as well, so the same drag is tried
// on both: from the strip it must leave the list alone, from a draw button it must move it.
test('a finger on the boxes does not move the cards', async () => {
  await enterHud();
  await openHub();
  // Gives the list enough cards to have somewhere to scroll.
  pushPanel({ cards: 5 });
  await settle();
  const [page] = shownIn(stage, FamousPubPanel);
  const [list] = shownIn(page, ZorScroller);
  drag(shownIn(page, BoxStrip)[1], -200, 0, { holdMs: 200 });
  expect(list.scrollH).toBe(0);
  drag(drawButton('one', 1), -200, 0, { holdMs: 200 });
  expect(list.scrollH).toBeGreaterThan(100);
});

test('an ended draw keeps its icon, which opens nothing, until the day changes', async () => {
  await enterHud();
  const icon = () => ActivityIconManager.getInstance().getRightUpIconByIndex(HUB);
  pushPanel({ seconds: 10 });
  await openHub();
  // Eleven seconds pass an end that was ten seconds away. The icon and the open panel both survive
  // it, and only the change of day removes them.
  clock.advance(11_000);
  expect([Boolean(icon()), PopPanelManager.getInstance().openPanels.length]).toEqual([true, 1]);
  GameDispatcher.getInstance().emit(GameManager.CROSS_NEXT_DAY);
  expect([icon(), PopPanelManager.getInstance().openPanels]).toEqual([undefined, []]);
});

test('the log on the screen is asked for at once and every two seconds, and names show as they were written', async () => {
  await enterHud();
  const manager = FamousPubManager_2.getInstance();
  const sent = vi.spyOn(SocketProxy.getInstance(), 'send').mockReturnValue(true);
  // Empties the record on each call and keeps the log types in the order of asking, so each check
  // covers the time since the last one.
  const asked = () =>
    sent.mock.calls.splice(0).flatMap(([it]) => (it instanceof C_REQ_FAMOUS_LOG_2 ? it.logType.value : []));
  const { All, Own } = FamousPubLogType;
  manager.emit(FamousPubManager_2.OPEN_RECORD_PANEL, All);
  clock.advance(4500);
  // The requests fall at 0, 2 and 4 seconds, which makes three within 4.5 seconds.
  expect(asked()).toEqual([All, All, All]);
  tap(buttonLabelled(stage, '我的記錄'));
  clock.advance(2500);
  // Changing the tab asks at once and again after 2 seconds. No request for the other log is among
  // them, so the hidden tab has stopped asking.
  expect(asked()).toEqual([Own, Own]);
  const shown = (Log: typeof M_FAMOUS_FULL_LOG_2 | typeof M_FAMOUS_PRIVATE_LOG_2, playerName: string) => {
    const logList = [{ playerName, piecesId: 141001, piecesNum: 3 }];
    SocketProxy.getInstance().receiveMsg(Log.MSG, Log.of({ logList }));
    clock.advance(100);
    return textsOf().filter((text) => text.includes('獲得了'));
  };
  expect(shown(M_FAMOUS_PRIVATE_LOG_2, '<b>甲</b>')).toEqual(['<b>甲</b>獲得了顧長纓碎片x3']);
  // The log of all players arrives while one's own is on the screen, so the line shown must not
  // change.
  expect(shown(M_FAMOUS_FULL_LOG_2, '乙')).toEqual(['<b>甲</b>獲得了顧長纓碎片x3']);
  PopPanelManager.getInstance().closeAll();
  clock.advance(4000);
  expect(asked()).toEqual([]);
});

// Each box takes 82 of the bar however far apart the targets are, and the bar grows evenly between
// two targets. At 20 draws the first stretch is full and half of the way from 10 to 30 is done: 82
// + 41 = 123. Beyond the last target it stays full, and without targets it is 0.
test.each([
  { targets: [10, 30, 60], drawn: 0, width: 0 },
  { targets: [10, 30, 60], drawn: 5, width: 41 },
  { targets: [10, 30, 60], drawn: 10, width: 82 },
  { targets: [10, 30, 60], drawn: 20, width: 123 },
  { targets: [10, 30, 60], drawn: 60, width: 246 },
  { targets: [10, 30, 60], drawn: 99, width: 246 },
  { targets: [], drawn: 5, width: 0 },
])('the bar over $targets reaches $width at $drawn draws', ({ targets, drawn, width }) => {
  expect(BoxStrip.barWidth(targets, drawn)).toBe(width);
});

// The bar starts at 8, and a box is 70 wide.
test.each([
  { claimable: 0, count: 4, scroll: 0 },
  { claimable: 1, count: 4, scroll: 55 },
  { claimable: 2, count: 4, scroll: 131 },
  { claimable: 2, count: 8, scroll: 137 },
  { claimable: 1, count: 1, scroll: -115 },
])('of $count boxes the strip opens on box $claimable at $scroll', ({ claimable, count, scroll }) => {
  // The steps are 82 wide with a box centred on each end, so the left edge of box 1 is at 8 + 82 -
  // 35 = 55 and that of box 2 at 137. With four boxes the end of the strip comes first and holds
  // the scroll at 131. A strip shorter than its window gives a negative scroll, as with one box.
  expect(BoxStrip.scrollFor(claimable, count)).toBe(scroll);
});
