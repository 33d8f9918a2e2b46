/*
 * Plays the smelting panel through taps and checks the marks in SmeltManager, the requests that go
 * out and what the server then holds. The helpers look up panel, list and cells at each call,
 * because pages change under a test. Some tests let the server answer; those that fill the bag
 * locally stub the socket with catchSmelts(), since the server does not know such items.
 */
import { expect, test, vi } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { MoneyManager } from '#city/MoneyManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LayerManager } from '#core/app/LayerManager';
import { openScreen } from '#core/app/openScreen';
import { singleton } from '#core/lib/singleton';
import { SocketProxy } from '#core/net/SocketProxy';
import { clock, stage } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { GuideManager } from '#guide/GuideManager';
import { BagManager } from '#items/BagManager';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { C_ITEM_SMELT, M_ITEM_SMELT_PRE, MasterUseCode, MoneyType, SmeltSetSocketVo } from '#protocol';
import { SubMasterManager } from '#subgenerals/roster/SubMasterManager';
import { changeBag, fillBag, stacksOf } from '#testing/bag';
import { buttonLabelled, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { firstShown } from '#testing/generals';
import { enterHud, hudIcon, settle } from '#testing/hud';
import { raiseTo } from '#testing/levelUp';
import { expectServerAgrees, reconnect, sendGm } from '#testing/property';
import { screenshot, tap } from '#testing/screen';
import { Pupil } from '#testing/tutorial';
import { recordData, recordEvents, textsOf } from '#testing/watch';
import { Alert } from '#ui/base/Alert';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { ZorScroller } from '#ui/base/ZorScroller';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { CheckBox } from '#ui/widgets/CheckBox';
import { NumberStepper } from '#ui/widgets/NumberStepper';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { RebirthManager } from '../rebirth/RebirthManager';
import type { SmeltCell } from './cells/SmeltCell';
import { SmeltConst as Page } from './SmeltConst';
import { SmeltManager } from './SmeltManager';
import { SmeltPanel } from './SmeltPanel';
import { SmeltPrePanel } from './SmeltPrePanel';

/**
 * These are template ids. Bag entries made from them get small ids of their own, and cellOf()
 * wants those; a general is found by the very number given below.
 */
const [GREEN_BOW, BLUE_ARMOUR, ORANGE_ARMOUR, VIOLET_DEBRIS, WINE] = [151001, 153002, 155002, 141064, 110001];
const [WHITE_GENERAL, GREEN_GENERAL, BLUE_GENERAL] = [1046, 1009, 1005];

const manager = () => SmeltManager.getInstance();
const panel = () => singleton(SmeltPanel);
/**
 * Pairs of id and count become an object: { 1: 7 } means that seven of entry 1 are marked.
 */
const selection = () => Object.fromEntries(manager().getSelSmelt());
const list = (): ZorScroller<SmeltCell> => firstShown<ZorScroller<SmeltCell>>(ZorScroller, panel());
const souls = () => MoneyUtil.getMoneyCountByType(MoneyType.SOUL);
/**
 * True during the flight of a smelt. The question does not count, as the first test shows with an
 * open Alert and no block.
 */
const isBlocked = () => LayerManager.topPopLayer.children.length > 0;
const answer = (label: string) => tap(buttonLabelled(stage, label));

async function open(target: { index?: number; id?: number }): Promise<void> {
  GameDispatcher.getInstance().emit(EventName.OPEN_SMELT_PANEL, target);
  await settle(100);
}

function press(name: 'select' | 'check' | 'smelt'): void {
  tap(shownIn(panel(), SimpleButton).filter(({ source }) => source === `smeltSkin_json.${name}Btn_png`)[0]);
}

function cellOf(id: number): SmeltCell {
  const index = list().items.findIndex((entry) => entry.id === id);
  // An entry out of view may have no cell to tap until the list has scrolled to it.
  if (!list().cellAt(index)) list().scrollToIndex(index);
  return list().cells.filter(({ data }) => data.id === id)[0];
}

function setKeys(tag: number, selectList: number[]): void {
  // Hands the settings straight to the manager, so no answer has to be awaited.
  manager().parseSmeltSetData(SmeltSetSocketVo.of({ tag, selectList }));
}

/** Stops the requests of a test whose bag the server does not know; returns the smelts among them. */
function catchSmelts() {
  // Returning true makes each request look sent although nothing leaves, so no answer comes either
  // and a smelt stays pending.
  const send = vi.spyOn(SocketProxy.getInstance(), 'send').mockReturnValue(true);
  const smelts = () => send.mock.calls.flatMap(([request]) => (request instanceof C_ITEM_SMELT ? request : []));
  // The result is a function, so it also sees what is sent after this call. Each smelt becomes a
  // list of page, id and count.
  return () => smelts().map(({ itemList }) => itemList.map((it) => [it.type.value, it.itemId, it.num.value]));
}

async function collectYield(): Promise<void> {
  await settle(2500);
  await until(() => ShowRewardPropPanel.getInstance().isShowPop);
  await settle(1500);
  tap({ x: 20, y: 700 });
  // The smelted entries are gone, so neither a mark nor a preview may be left over from them.
  expect([isBlocked(), selection(), manager().smeltPreList]).toEqual([false, {}, []]);
}

test('a general, a sub-general, part of a stack and a quick-selection are smelted by taps', async () => {
  const player = await enterHud();
  const before = souls();
  tap(hudIcon(ActivityIconConst.ICON_SMELT));
  await settle();
  press('smelt');
  expect(textsOf()).toContain('請先選擇要熔煉的對象');
  tap(cellOf(WHITE_GENERAL));
  await until(() => manager().smeltPreList.length === 1);
  await settle(2000);
  await screenshot('smelt-generals');
  press('smelt');
  await collectYield();
  expect([souls() - before, MasterManager.getInstance().getMasterVoById(WHITE_GENERAL)]).toEqual([100, undefined]);

  tap(buttonLabelled(panel(), '副將'));
  tap(list().cells[0]);
  await settle();
  await screenshot('smelt-sub');
  press('smelt');
  answer('確定(5s)');
  // The button is locked for five seconds: this tap must leave the question open and start no
  // flight. Once the time is up the label has lost its countdown, and the second tap counts.
  expect([Alert.getInstance().onStage, isBlocked()]).toEqual([true, false]);
  await settle(6000);
  answer('確定');
  await collectYield();
  // Of the six, one is attached and so never listed.
  expect([SubMasterManager.getInstance().subMasterListLen, list().items.length]).toEqual([5, 4]);

  tap(buttonLabelled(panel(), '將碎片'));
  const [stack] = BagManager.getInstance().getPropsListByTid(VIOLET_DEBRIS);
  tap(cellOf(stack.id));
  firstShown(NumberStepper).text = 5;
  await settle();
  await screenshot('smelt-count');
  answer('確定');
  // The cell shows the whole stack and the marked part, so 60(-5) leaves the 55 that are counted
  // after the smelt.
  expect([textsOf(cellOf(stack.id)).includes('60(-5)'), cellOf(stack.id).isSelAll]).toEqual([true, false]);
  await settle();
  await screenshot('smelt-debris');
  press('smelt');
  await collectYield();
  expect(BagManager.getInstance().getPropsCountByTid(VIOLET_DEBRIS)).toBe(55);
  expect(MoneyManager.getInstance().moneyTypes).toEqual([MoneyType.GOLD_COIN, MoneyType.SOUL]);

  tap(buttonLabelled(panel(), '裝備'));
  expect([panel().mallBtn.visible, MoneyManager.getInstance().moneyTypes]).toEqual([false, MoneyManager.DEFAULT]);
  press('check');
  await settle();
  await screenshot('smelt-settings');
  // Index 6 is the seventh box, which is CHECK_7.
  tap(shownIn(stage, CheckBox)[6]);
  answer('確定');
  await until(() => manager().getCheckState(Page.CHECK_7) === 1);
  press('select');
  await until(() => manager().smeltPreList.length === 1);
  press('smelt');
  expect(textsOf()).toContain('所選物品中有培養過的物品，確定要熔煉嗎？');
  answer('確定');
  await settle(100);
  // Stops the clock's advance in mid-flight for the picture; collectYield() then waits out the
  // rest.
  clock.advance(600);
  await screenshot('smelt-flight');
  await collectYield();
  expect([list().items[0].color, manager().getFlagValue(Page.PAGE_EQUIP)]).toEqual([4, 0]);
  await expectServerAgrees(player);
});

test('quick-select takes what the settings name, on each kind of page', async () => {
  await enterHud();
  sendGm(`set busy ${GREEN_GENERAL} ${MasterUseCode.OUTING}`);
  // The green general must be known as busy before the pages open, because the case with keys 1,
  // 2, 3 and 8 expects quick-select to pass him over.
  await until(() => RebirthManager.getInstance().getCannotGeneralError(GREEN_GENERAL));
  catchSmelts();
  const items = [GREEN_BOW, GREEN_BOW, BLUE_ARMOUR, ORANGE_ARMOUR, VIOLET_DEBRIS];
  fillBag(items.map((tid, index) => ({ id: index + 1, tid, count: tid === VIOLET_DEBRIS ? 40_000 : 1 })));
  // Entries 1 and 2 share a template; the step makes only the second a grown one.
  Object.assign(BagManager.getInstance().getPropsById(2) ?? {}, { step: 1 });
  // Keys 2 to 5 name the colours green, blue, violet and orange, 7 the grown entries and 8 the
  // others. So [2, 3, 8] takes bow 1 and armour 3, and [2, 3, 7] only bow 2. Without 7 or 8
  // nothing is taken. Of the stack of 40,000 no more than 32,767 are marked.
  const cases: [page: number, keys: number[], selected: object][] = [
    [Page.PAGE_EQUIP, [2, 3, 8], { 1: 1, 3: 1 }],
    [Page.PAGE_EQUIP, [2, 3, 7], { 2: 1 }],
    [Page.PAGE_EQUIP, [2, 5, 7, 8], { 1: 1, 2: 1, 4: 1 }],
    [Page.PAGE_EQUIP, [1, 2, 3, 4, 5, 6], {}],
    [Page.PAGE_MASTER_DEBRIS, [4, 8], { 5: 32767 }],
    [Page.PAGE_MASTER, [1, 2, 3, 8], { [WHITE_GENERAL]: 1 }],
    [Page.PAGE_MASTER, [1, 2, 3, 7], { [BLUE_GENERAL]: 1 }],
    [Page.PAGE_SUB_MASTER, [4, 5, 8], { 7000004: 1, 7000005: 1 }],
    [Page.PAGE_SUB_MASTER, [4, 5, 7], { 7000002: 1, 7000003: 1, 7000006: 1 }],
  ];
  for (const [index, keys, selected] of cases) {
    setKeys(index, keys);
    await open({ index });
    press('select');
    expect(selection(), `page ${index} with ${keys}`).toEqual(selected);
    // Quick-select adds to what is marked. Closing clears the selection, so the next case on the
    // same page starts from none.
    panel().close();
  }

  setKeys(Page.PAGE_MASTER, [1, 2, 3, 4, 5, 6, 7, 8]);
  await open({});
  tap(cellOf(GREEN_GENERAL));
  expect(textsOf()).toContain('該武將正在出遊中');
  press('select');
  expect(manager().getSelSmeltCount()).toBe(list().items.length - SmeltManager.MIN_COUNT);
  // Quick-select goes down the list and stops at the limit, which leaves the last entry unmarked;
  // a tap on it would exceed the limit and is refused.
  tap(cellOf(list().items[list().items.length - 1].id));
  expect(textsOf()).toContain('麾下至少要保留兩名武將');
});

test('a smelt is sent once with all that is marked, in view or not, and never from a page that has left', async () => {
  await enterHud();
  const smelts = catchSmelts();
  // The bows go in backwards, yet the request is expected by rising id, so the order of arrival
  // must not show in it.
  fillBag([...stacksOf(GREEN_BOW, 40).reverse(), ...stacksOf(ORANGE_ARMOUR, 40, 41)]);
  // Both ways out clear the selection: closing the panel, and changing to another page within it.
  for (const leave of [() => PopPanelManager.getInstance().closeAll(), () => open({ index: Page.PAGE_HORSE })]) {
    await open({ index: Page.PAGE_EQUIP });
    press('select');
    press('smelt');
    clock.advanceFrames(6);
    // A tap during the flight must not unmark anything, hence still 40.
    tap(cellOf(1));
    expect([isBlocked(), manager().getSelSmeltCount()]).toEqual([true, 40]);
    await leave();
    expect([isBlocked(), selection()]).toEqual([false, {}]);
    // Longer than the flight, so a callback that outlived the page would have sent its request by
    // now.
    await settle(6000);
    expect(smelts()).toEqual([]);
  }

  await open({ index: Page.PAGE_EQUIP });
  press('select');
  tap(cellOf(3));
  // Quick-select is not held to MAX_COUNT: 39 are marked at this point, more than the 30 that the
  // message names, so one more by tap is refused.
  tap(cellOf(80));
  expect(textsOf()).toContain('一次最多選擇30項');
  press('smelt');
  await settle(2500);
  // The flight is over but the stubbed request gets no answer, so the page still counts as
  // smelting and a second press only brings the message.
  press('smelt');
  expect([isBlocked(), textsOf().includes('正在熔煉，請稍候')]).toEqual([false, true]);
  await settle(6000);
  const marked = stacksOf(GREEN_BOW, 40).filter(({ id }) => id !== 3);
  expect(smelts()).toEqual([marked.map(({ id }) => [Page.PAGE_EQUIP, id, 1])]);
});

test('the question holds only for the selection that it was asked about', async () => {
  await enterHud();
  const smelts = catchSmelts();
  fillBag(stacksOf(ORANGE_ARMOUR, 3));
  Object.assign(BagManager.getInstance().getPropsById(1) ?? {}, { strengthenLv: 3 });
  // Each of the three changes the selection behind the open question: another entry is marked, the
  // page is left, or a marked entry vanishes from the bag. The version noted with the question no
  // longer matches, so the late yes starts nothing.
  for (const meanwhile of [() => open({ id: 2 }), () => open({ index: Page.PAGE_MASTER }), () => changeBag([], [3])]) {
    await open({ id: 3 });
    await open({ id: 1 });
    press('smelt');
    expect(textsOf()).toContain('所選物品中有橙色及以上品質,培養過的物品，確定要熔煉嗎？');
    await meanwhile();
    answer('確定');
    expect(isBlocked()).toBe(false);
  }
  press('smelt');
  // The tick outlasts the panel: entry 2 is orange too, but its smelt below goes out with no
  // question answered.
  tap(firstShown(CheckBox));
  answer('確定');
  await settle(4000);
  // No answer comes from the stubbed socket; leaving the page ends the pending smelt, without
  // which the next press would be refused.
  panel().close();
  await open({ id: 2 });
  press('smelt');
  await settle(4000);
  expect(
    smelts()
      .flat()
      .map(([, id]) => id),
  ).toEqual([1, 2]);
});

test('opening by an item selects its stack, and the open page follows the bag', async () => {
  await enterHud();
  catchSmelts();
  const stack = { id: 1, tid: VIOLET_DEBRIS, count: 7 };
  fillBag([stack, { id: 2, tid: WINE }]);
  const previews = recordEvents([EventName.SMELT_PRE_REQ]);
  const shown = () => [manager().type, panel().gTabBtns.page, selection()];
  // No entry has id 99, so the given page opens with nothing marked.
  await open({ index: Page.PAGE_EQUIP_DEBRIS, id: 99 });
  expect(shown()).toEqual([Page.PAGE_EQUIP_DEBRIS, undefined, {}]);
  await open({ id: 2 });
  expect(shown()).toEqual([Page.PAGE_EQUIP, Page.PAGE_EQUIP, {}]);
  await open({ id: 1 });
  expect(shown()).toEqual([Page.PAGE_MASTER_DEBRIS, Page.PAGE_MASTER_DEBRIS, { 1: 7 }]);
  expect(textsOf(panel())).toContain('7(-7)');

  // Empties the recorder's own array, so that only requests caused by the bag change are counted.
  previews.length = 0;
  // The mark of 7 is cut to the 4 that are left. That changes the selection, so exactly one new
  // preview is asked for.
  changeBag([{ ...stack, count: 4 }]);
  expect([selection(), previews.length]).toEqual([{ 1: 4 }, 1]);
  const preview = M_ITEM_SMELT_PRE.of({
    awardList: [
      { tid: 100009, count: 1 },
      { tid: 1, count: 1 },
    ],
  });
  manager().parsePreSmeltData(preview);
  expect(manager().smeltPreList.map(({ tid }) => tid)).toEqual([100009]);
  changeBag([], [1]);
  // An answer that arrives after the last mark has gone must not fill the preview again.
  manager().parsePreSmeltData(preview);
  expect([selection(), manager().smeltPreList]).toEqual([{}, []]);

  const stores = recordData(EventName.OPEN_STORE_PANEL);
  await open({ index: Page.PAGE_SOUL });
  tap(panel().mallBtn);
  expect(stores).toEqual([{ index: 3 }]);
});

test('the preview column by itself shows the yield of the selection, and smelts it at once', async () => {
  await enterHud();
  await open({});
  tap(cellOf(WHITE_GENERAL));
  await until(() => manager().smeltPreList.length === 1);
  await openScreen('smeltPreview');
  const smelts = catchSmelts();
  await settle();
  const column = firstShown(SmeltPrePanel);
  expect(textsOf(column)).toContain(manager().smeltPreList[0].name);
  // Nothing is awaited before the check: here the request goes out within the tap, with no flight
  // before it.
  tap(column.smeltButton);
  expect(smelts()).toEqual([[[Page.PAGE_MASTER, WHITE_GENERAL, 1]]]);
});

test('a smelt that a lost connection swallowed is not sent again, and can be asked for anew', async () => {
  const player = await enterHud();
  await open({});
  tap(cellOf(WHITE_GENERAL));
  SocketProxy.getInstance().close();
  await reconnect(player);
  // Nobody taps again: the preview has to arrive after the reconnect for the mark made before it.
  await until(() => manager().smeltPreList.length === 1);
  const smelts = catchSmelts();
  press('smelt');
  await settle(4000);
  expect(smelts()).toHaveLength(1);
  // Real sending must be back before the reconnect, or a repeated smelt would be caught here and
  // never reach the server's record.
  vi.mocked(SocketProxy.getInstance().send).mockRestore();
  await reconnect(player);
  await settle(4000);
  expect((await player.control({ do: 'status' })).requests).not.toContain(C_ITEM_SMELT.CMD);
  // The reconnect has ended the pending smelt but kept the mark, so one press is enough.
  press('smelt');
  await collectYield();
});

// Empty keys let quick-select mark nothing, and guideToSmeltButton() then ends the guide. The last
// value counts both the smelts and the purchases expected.
test.each([
  ['leads from the icon to a purchase in the store', [1, 2, 3, 8], 1],
  ['ends when quick-select takes nothing', [], 0],
])('the guide %s', async (_, keys, smelts) => {
  const player = await enterHud('new~steps0-20');
  const guide = GuideManager.getInstance();
  const pupil = new Pupil();
  const purchases = recordData(EventName.STORE_BUY_REQ);
  setKeys(Page.PAGE_MASTER_DEBRIS, keys);
  await raiseTo(8);
  await pupil.follow(() => guide.nomalGuideId !== 0);
  await until(() => BagManager.getInstance().getPropsVoByTid(141005));
  await pupil.follow(() => guide.nomalGuideId === 0);
  const sent = async ({ CMD }: { CMD: number }) =>
    (await player.control({ do: 'status' })).requests.filter((it) => it === CMD);
  expect(await sent(C_ITEM_SMELT)).toHaveLength(smelts);
  // With 0 smelts the expected array is empty, so a single purchase would fail the test.
  expect(purchases).toMatchObject(Array(smelts).fill({ id: 8 }));
  await until(() => souls() === 0);
  await settle();
  expect([pupil.hole, LayerManager.guideLayer.children, isBlocked()]).toEqual([undefined, [], false]);
});
