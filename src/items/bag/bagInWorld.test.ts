/*
 * Plays the bag through in a running world, from opening the window to what the server gives back.
 * Each test enters as a prepared player, acts by taps, and waits with until for counts, money or
 * panels to change. The helpers build on each other: use opens a tab, selects an item and presses
 * the use button, and dismiss closes the panel that follows. Results are compared with counts
 * noted beforehand. Screenshots are taken along the way.
 */
import { expect, test, vi } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { MainUIManager } from '#city/MainUIManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { type Box, clock, resources, stage } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { GuideManager } from '#guide/GuideManager';
import { GuideMaskView } from '#guide/mask/GuideMaskView';
import { BagType, C_USE_BY_ID } from '#protocol';
import { SubMasterGetPanel } from '#subgenerals/shared/SubMasterGetPanel';
import { buttonLabelled, shownIn } from '#testing/find';
import { enterWorld, until } from '#testing/game';
import { expectNoLeftovers } from '#testing/leftovers';
import { drag, screenshot, tap } from '#testing/screen';
import { recordEvents, textsOf } from '#testing/watch';
import { Message } from '#ui/base/Message';
import { ZorScroller } from '#ui/base/ZorScroller';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { PropsNameGrid } from '#ui/widgets/PropsNameGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { BagManager } from '../BagManager';
import { PropsCardPanel } from '../dialogs/PropsCardPanel';
import { UsePropsCardItem } from '../dialogs/UsePropsCardItem';
import { CountSlider } from '../shared/CountSlider';
import { GiftPreDetailPanel } from '../shared/GiftPreDetailPanel';
import { PropAwardTip } from '../shared/PropAwardTip';
import { PropsComposePanel } from '../shared/PropsComposePanel';
import { ShowRewardPropPanel } from '../shared/ShowRewardPropPanel';
import { BagGrid } from './BagGrid';
import { BagPanel } from './BagPanel';

/**
 * Milliseconds, so each test has two minutes.
 */
const SLOW = 120_000;
const bag = () => BagManager.getInstance();
const held = (tid: number) => bag().getPropsCountByTid(tid);
const grid = () => shownIn(stage, BagGrid)[0];
/**
 * The mark of a sent tidy is down again once the answer is in.
 */
const tidied = () => until(() => !bag().isSendTidy);

/** Skips a fade, or the time in which a panel cannot be closed. */
function pass(ms: number): void {
  clock.advance(ms);
  // The clock has to run on afterwards, since later steps wait for things that take time.
  clock.unfreeze();
}

/** The server answers in order, so all that it had to say has come when a tidy is back. */
async function answered(): Promise<void> {
  GameDispatcher.getInstance().emit(EventName.SEND_BAG_TIDY, { type: BagType.BAG });
  await tidied();
}

async function look(name: string): Promise<void> {
  // Pictures still being loaded would be missing from the screenshot.
  await resources.idle();
  await screenshot(`bag-${name}`);
}

/** Taps the topmost button with that picture. */
async function press(picture: string): Promise<void> {
  await resources.idle();
  // Part of the picture's name is enough to find a button. Later matches lie above earlier ones,
  // which is why the last is taken.
  const buttons = shownIn(stage, SimpleButton).filter(({ source }) => source.includes(picture));
  tap(buttons[buttons.length - 1]);
}

/**
 * Opens the window only if it is not up yet, so tests can go from tab to tab. It waits for the
 * tidy that opening or switching may request; otherwise the answer could rebuild the grid between
 * a selection and the next tap.
 */
async function openTab(title: string): Promise<void> {
  if (!BagPanel.getInstance().isPop) OpenLinkUtil.open(OpenLinkUtil.CODE_BAG_PROPS);
  await resources.idle();
  tap(buttonLabelled(stage, title));
  await tidied();
}

function select(tid: number): void {
  const index = grid().items.findIndex(({ gPropsVo }) => gPropsVo?.tid === tid);
  // The grid has to scroll first: the tap needs a cell that currently carries this index, and an
  // item far down may have none.
  grid().scrollToIndex(index);
  tap(grid().cells.filter(({ itemIndex }) => itemIndex === index)[0]);
}

async function use(tab: string, tid: number): Promise<void> {
  await openTab(tab);
  select(tid);
  await press('btn_use_png');
}

/**
 * Waits for the panel, lets the time pass in which it refuses to close, and then taps beside its
 * content. The check makes sure that this one tap was enough.
 */
async function dismiss(panel: Box & { isShowPop: boolean }): Promise<void> {
  await until(() => panel.isShowPop);
  pass(600);
  tap({ x: 640, y: 700 });
  expect(panel.isShowPop).toBe(false);
}

test('every tab of the rich player holds items', { timeout: SLOW }, async () => {
  await enterWorld('rich');
  // The same order as the tabs on the bar; the index goes into the name of the screenshot.
  for (const [index, title] of ['道具', '裝備', '寶石', '碎片', '坐騎', '神兵', '神裝'].entries()) {
    await openTab(title);
    // In the grid and over the pane; a suit names its pieces once more.
    expect(
      textsOf(BagPanel.getInstance()).filter((it) => it === grid().items[0].gPropsVo?.name).length,
    ).toBeGreaterThanOrEqual(2);
    // The sell button belongs to the pane for other items; the pane for equipment has none.
    expect(textsOf(BagPanel.getInstance()).includes('出售')).toBe(!grid().items[0].gPropsVo?.isEquip);
    await look(`tab-${index}`);
  }
});

test('the window stays centred on a wide and on a tall stage', { timeout: SLOW }, async () => {
  await enterWorld('rich');
  const panel = BagPanel.getInstance();
  await openTab('道具');
  await press('btn_getLink');
  stage.fit(1560, 720);
  // The stage is 280 wider than 1280, and half of that is 140.
  expect([panel.x, panel.y]).toEqual([140, 64]);
  await look('wide-ways');
  stage.fit(1280, 960);
  tap({ x: 640, y: 100 });
  // The stage is 240 taller than 720: half of that, 120, is added to the 64 from before.
  expect([panel.x, panel.y]).toEqual([0, 184]);
  await look('tall');
  GiftPreDetailPanel.showTip(200002);
  await look('tall-preview');
});

test('money and gifts are used', { timeout: SLOW }, async () => {
  await enterWorld('rich');
  const role = RoleManager.getInstance().roleInfo;
  // Noted before the use, as the role record is updated in place by the time of the comparison.
  const gold = role.goldCoin;
  const rewards = ShowRewardPropPanel.getInstance();

  await use('道具', 111001);
  // Takes one off the offered count, so that one card is still held at the end.
  await press('btn_cut_png');
  await look('use');
  await press('useBtn');
  await until(() => held(111001) === 1 && role.goldCoin === gold + 1100);
  await dismiss(rewards);

  await use('道具', 200101);
  const gems = held(120203);
  // The second of the offered items is picked; the wait at the end expects one more of it.
  tap(shownIn(stage, PropsNameGrid)[1]);
  // The pick also opens the item's card.
  pass(400);
  // A tap in the corner closes that card. The pauses around it let its fades run out, so that the
  // use button can be reached.
  tap({ x: 5, y: 5 });
  pass(400);
  await look('gift');
  await press('useBtn');
  expect(PropAwardTip.FLYING_ITEM_LIST).toHaveLength(1);
  // The picture is taken while the award is still in flight; the 1500 that follow carry it to its
  // end.
  clock.advance(200);
  await look('award-tip');
  pass(1500);
  await until(() => held(120203) === gems + 1);

  const wine = held(110001);
  // The spy has to stand before the gift is used, or the hint could go by unseen.
  const hints = vi.spyOn(Message, 'show');
  await use('道具', 200001);
  await press('useBtn');
  await until(() => held(200001) === 0 && held(110001) > wine);
  // The counts may change before the hint arrives, so the test waits for everything the server
  // still had to send.
  await answered();
  expect(hints.mock.calls.join()).toContain('村釀');

  await use('道具', 111006);
  await press('useBtn');
  await until(() => held(111006) === 0);
  expect(textsOf(rewards)).toContain('x600');
  await dismiss(rewards);
});

test('debris and cards bring equipment, generals and sub-generals', { timeout: SLOW }, async () => {
  await enterWorld('rich');
  const rewards = ShowRewardPropPanel.getInstance();

  const swords = held(154001);
  await use('碎片', 254001);
  // Raises the count from one to two, hence two more swords below.
  await press('btn_add_png');
  await press('useBtn');
  await until(() => held(154001) === swords + 2 && rewards.isShowPop);
  await look('rewards');
  await dismiss(rewards);

  const generals = MasterManager.getInstance().masterListLen;
  // No count dialog is confirmed here: pressing use on a general's debris composes at once.
  await use('碎片', 140001);
  await until(() => PropsComposePanel.getInstance().isShowPop);
  expect(MasterManager.getInstance().masterListLen).toBe(generals + 1);
  await look('general');
  await dismiss(PropsComposePanel.getInstance());

  await use('碎片', 140002);
  await until(() => SubMasterGetPanel.getInstance().isShowPop);
  await look('sub-general');
  await dismiss(SubMasterGetPanel.getInstance());

  // A new general, one who is owned and so turns into debris, and a sub-general.
  for (const [card, panel] of [
    [211015, PropsComposePanel.getInstance()],
    [211004, rewards],
    [213002, SubMasterGetPanel.getInstance()],
  ] as const) {
    const cards = held(card);
    await use('道具', card);
    await until(() => held(card) === cards - 1);
    // The card's count can drop before the rest of the answer is in, so the panel is dismissed
    // only after that.
    await answered();
    await dismiss(panel);
  }
  // The general who was already owned came as 60 pieces of debris.
  expect(held(141004)).toBe(60);
});

test('an item is sold, and one with a screen of its own leads there', { timeout: SLOW }, async () => {
  await enterWorld('rich');
  const role = RoleManager.getInstance().roleInfo;
  const silver = role.silverCoin;
  await openTab('寶石');
  const count = held(120101);
  select(120101);
  tap(buttonLabelled(stage, '出售'));
  await look('sale');
  // The first tap opened the sale dialog, and this one presses the button of the same name inside
  // it. One gem brings 200 silver.
  tap(buttonLabelled(stage, '出售'));
  await until(() => held(120101) === count - 1 && role.silverCoin === silver + 200);

  const renames = recordEvents([EventName.OPEN_CHANGE_NAME_PANEL]);
  await use('道具', 135001);
  // Use sends no request to spend the item but asks for the screen where a name is changed.
  expect(renames).toHaveLength(1);
});

test('feats cards are spread over generals, never more than are held', { timeout: SLOW }, async () => {
  await enterWorld('rich');
  await use('道具', 112001);
  const rows = shownIn(stage, UsePropsCardItem);
  const [first, second] = shownIn(stage, CountSlider);
  // The rows first hold provisional data; their ids are needed for the comparison below.
  await until(() => rows.every((row) => !row.dataVo.isPreData));
  await resources.idle();
  for (let card = 0; card < 3; card++) tap(first.plusButton);
  // Pulls the knob much further than the cards allow. With 12 held and 3 given to the first
  // general, the second stops at 9, and the plus tap after it changes nothing. The 0 shows that
  // the drag did not scroll the list.
  drag(second.knob, 400, 30);
  clock.unfreeze();
  tap(second.plusButton);
  expect([first.value, second.value, shownIn(stage, ZorScroller).at(-1)?.scrollV]).toEqual([3, 9, 0]);
  await look('feats');
  const requests: unknown[] = [];
  GameDispatcher.getInstance().addEventListener(EventName.USE_PROP_BY_ID, ({ data }) => requests.push(data));
  await press('useBtn');
  // One request goes out per general who was given cards, in the order of the rows.
  expect(requests).toMatchObject([
    { userId: rows[0].data.id, count: 3 },
    { userId: rows[1].data.id, count: 9 },
  ]);
  await until(() => held(112001) < 12);
  const panel = singleton(PropsCardPanel);
  await expectNoLeftovers(() => {
    BagManager.getInstance().checkUseProps(bag().getPropsListByTid(112002)[0]);
    return panel;
  });
});

const isMasked = () => shownIn(stage, GuideMaskView).length > 0;

/** Follows step 4 into the bag, and taps the use button through its hole until `isDone`. */
async function followStep4(isDone: () => boolean): Promise<void> {
  // The icon may not be on stage at the first look, so the tap is repeated until the window is up.
  await until(() => {
    const icon = MainUIManager.getInstance().getIcon(ActivityIconConst.ICON_BAG);
    if (isMasked() && icon?.onStage) tap(icon);
    return BagPanel.getInstance().isPop;
  });
  await tidied();
  await resources.idle();
  // Two stray taps, on another tab and on the back button. The mask has to swallow both: the
  // window stays open, and the debris is still the first item.
  tap(buttonLabelled(stage, '道具'));
  await press('btn_back');
  expect([isMasked(), grid().items[0].gPropsVo?.tid]).toEqual([true, 141064]);
  await look('guide-use');
  await until(() => {
    // The end is checked before each tap, so none is made once the use has worked.
    if (!isDone()) tap({ x: 1159, y: 635 });
    return isDone();
  });
}

test('step 4 leads to a composed general, past stray taps and a lost request', { timeout: SLOW }, async () => {
  const player = await enterWorld('new~steps0-3');
  const stories = recordEvents([EventName.SHOW_STORY]);
  // The connection is cut when the request to use the item arrives. The window closes without a
  // general, and the step has to be followed a second time.
  await player.control({ do: 'cutAt', at: C_USE_BY_ID.CMD });
  await followStep4(() => !BagPanel.getInstance().isPop);
  await followStep4(() => PropsComposePanel.getInstance().isShowPop);
  expect([GuideManager.getInstance().checkNeedGuide(5), isMasked()]).toEqual([true, false]);
  await dismiss(PropsComposePanel.getInstance());
  expect([stories.length, BagPanel.getInstance().isPop]).toEqual([1, false]);
});

test('without debris, step 4 ends at once and its story plays', { timeout: SLOW }, async () => {
  await enterWorld('new~steps0-2');
  const bus = GameDispatcher.getInstance();
  const [debris] = bag().getPropsListByTid(141064);
  // One piece less is no longer enough to compose the general, which leaves step 4 without
  // anything to do.
  bus.emit(EventName.SEND_ITEM_SELL, { id: debris.id, count: 1 });
  await until(() => held(141064) < debris.count);
  const stories: unknown[] = [];
  bus.addEventListener(EventName.SHOW_STORY, ({ data }) => stories.push(data));
  // Ending step 3 brings up step 4, which has to finish by itself and make step 5 the next one
  // needed.
  bus.emit(EventName.FINISH_GUIDE, 3);
  await until(() => GuideManager.getInstance().checkNeedGuide(5));
  expect(stories).toContainEqual({ index: 10 });
});
