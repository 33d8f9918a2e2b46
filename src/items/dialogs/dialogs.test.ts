/*
 * Exercises the item dialogs and the shared pop-ups through the screen: the tests tap and drag
 * real controls, then compare texts, values and emitted events. Sample content is loaded before
 * each test, and time moves only as far as `clock.advance` takes it where animations matter. The
 * last test opens the views in turn and checks that nothing stays behind.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LayerManager } from '#core/app/LayerManager';
import { clock, resources, stage } from '#engine';
import { fillBag } from '#testing/bag';
import { shownIn } from '#testing/find';
import { loadSampleContent } from '#testing/game';
import { expectNoLeftovers } from '#testing/leftovers';
import { drag, screenshot, tap } from '#testing/screen';
import { recordEvents, textsOf } from '#testing/watch';
import { Message } from '#ui/base/Message';
import type { PopPanel } from '#ui/base/PopPanel';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { NumberStepper } from '#ui/widgets/NumberStepper';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { BagManager } from '../BagManager';
import { PropsGetVo } from '../PropsGetVo';
import { PropsVo } from '../PropsVo';
import { BagUsePanel } from '../shared/BagUsePanel';
import { CountSlider } from '../shared/CountSlider';
import { GetLinkItem } from '../shared/GetLinkItem';
import { GetLinkSubView } from '../shared/GetLinkSubView';
import { GiftPreDetailPanel } from '../shared/GiftPreDetailPanel';
import { PropAwardTip } from '../shared/PropAwardTip';
import { PropsComposePanel } from '../shared/PropsComposePanel';
import { PropsStateGrid } from '../shared/PropsStateGrid';
import { QuickUseView } from '../shared/QuickUseView';
import { ShowRewardPropPanel } from '../shared/ShowRewardPropPanel';
import { BagDebrisUsePanel } from './BagDebrisUsePanel';
import { BagSalePanel } from './BagSalePanel';
import { PropsGiftPanel } from './PropsGiftPanel';

const [WINE, GOLD_BAG, SWORD_DEBRIS] = [110001, 111001, 254001];
const text = LanguageUtil.getLanguage;
/**
 * Finds the first button on the stage whose picture path contains the given part.
 */
const buttonOf = (picture: string) => shownIn(stage, SimpleButton).filter(({ source }) => source.includes(picture))[0];
/**
 * Makes that many ways to get an item, with ids counting up from 500.
 */
const ways = (count: number) => Array.from({ length: count }, (_, index) => new PropsGetVo(500 + index, '酒館'));

/**
 * The item goes in before the dialog opens, and the wait lets pending resources finish so that
 * positions can be trusted by taps.
 */
async function opened<P extends PopPanel & { setData(item: PropsVo): void }>(dialog: P, item: PropsVo): Promise<P> {
  dialog.setData(item);
  dialog.open();
  await resources.idle();
  return dialog;
}

beforeEach(loadSampleContent);

test('the use dialog opens at the whole stack, as far as a request carries it, and refuses none', async () => {
  const show = vi.spyOn(Message, 'show').mockImplementation(() => {});
  const dialog = await opened(new BagUsePanel(), new PropsVo(GOLD_BAG, 70_000));
  const [slider] = shownIn(dialog, CountSlider);
  // The count already stands at the request limit, so this tap must change nothing.
  tap(slider.plusButton);
  expect(textsOf(dialog)).toContain('32767/70000');
  // The track is 256 wide, so a drag of 400 to the left ends at zero from anywhere on it.
  drag(slider.knob, -400, 0);
  tap(buttonOf('useBtn'));
  // A zero count gives the hint and leaves the dialog open.
  expect([show.mock.calls.flat(), dialog.isPop]).toEqual([[text(138)], true]);
});

test('the gift dialog opens no more gifts than the one stack holds', async () => {
  // Two stacks of the same kind, 3 and 9: the limit must be 3, not 12, because a request names one
  // stack.
  fillBag([
    { id: 1, tid: 200101, count: 3 },
    { id: 2, tid: 200101, count: 9 },
  ]);
  const dialog = await opened(new PropsGiftPanel(), BagManager.getInstance().getPropsById(1) ?? new PropsVo());
  expect(shownIn(dialog, NumberStepper)[0].maximum).toBe(3);
});

test('the debris dialog moves in whole compositions', async () => {
  const show = vi.spyOn(Message, 'show').mockImplementation(() => {});
  const [slider] = shownIn(await opened(new BagDebrisUsePanel(), new PropsVo(SWORD_DEBRIS, 95)), CountSlider);
  // Taps a button and reads the count it leaves.
  const after = (button: SimpleButton) => {
    tap(button);
    return slider.value;
  };
  const { plusButton: plus, minusButton: minus } = slider;
  // With 95 held and 40 per composition the dialog starts at 40. Plus gives 80; the next plus
  // would need 120, so it stays and shows text 990. Two minus taps give 40 and 0, and use at 0
  // shows text 991 without changing the count.
  expect([slider.value, ...[plus, plus, minus, minus, buttonOf('useBtn')].map(after)]).toEqual([40, 80, 80, 40, 0, 0]);
  expect(show.mock.calls.flat()).toEqual([text(990), text(991, 40)]);
  drag(slider.knob, 140, 0);
  // Any raw value from 40 to 79 rounds down to 40.
  expect(slider.value).toBe(40);
});

test('reward lists wait their turn, and every callback runs once', () => {
  const calls: string[] = [];
  const panel = ShowRewardPropPanel.getInstance();
  ShowRewardPropPanel.showByPropsList([new PropsVo(WINE)], () => calls.push('wine'));
  ShowRewardPropPanel.showByPropsList([new PropsVo(GOLD_BAG)], () => calls.push('gold'));
  // An empty list has nothing to show, so its callback runs at once, ahead of the two lists queued
  // before it.
  ShowRewardPropPanel.showByPropsList([], () => calls.push('empty'));
  for (const name of ['村釀', '元寶袋']) {
    expect(textsOf(panel)).toContain(name);
    clock.advance(600);
    tap({ x: 20, y: 20 });
  }
  // One more close must not repeat a callback; each name is expected once.
  panel.close();
  expect([calls, panel.isShowPop]).toEqual([['empty', 'wine', 'gold'], false]);
});

test('award cards stack three high, block taps only while they rise, and go', () => {
  clock.advance(0);
  // Four awards start 100 ms apart, one more than the stack keeps.
  for (let award = 0; award < 4; award++) {
    PropAwardTip.setTids([WINE]);
    clock.advance(100);
  }
  // More children than the four cards means that something else, the tap blocker, is in the layer
  // too.
  expect(LayerManager.topPopLayer.children.length).toBeGreaterThan(4);
  clock.advance(200);
  // The cards stand 215 apart, the newest lowest at 169.
  expect(PropAwardTip.FLYING_ITEM_LIST.map(({ y }) => Math.round(y))).toEqual([169 - 430, 169 - 215, 169]);
  expect(LayerManager.topPopLayer.children).toHaveLength(3);
  clock.advance(1200);
  expect(LayerManager.topPopLayer.children).toEqual([]);
});

test.each([
  [200001, 101284, '村釀'],
  [200002, 101283, '粗赤晶'],
  [200101, 101285, '精紫晶'],
])('the preview of gift %i says text %i and lists %s', (tid, textId, name) => {
  // Each row gives the gift, the number of its description text and one item name that the list
  // must contain.
  GiftPreDetailPanel.showTip(tid);
  expect(textsOf()).toEqual(expect.arrayContaining([text(textId), name]));
});

test('the ways pop-up fits its buttons, follows one and stays, and leaves on a tap outside', async () => {
  const open = vi.spyOn(OpenLinkUtil, 'open').mockImplementation(() => {});
  const view = LayerManager.popLayer.add(new GetLinkSubView(), { x: 300, y: 100 });
  const heights = [5, 4, 3].map((count) => {
    view.setData(new PropsVo(WINE), ways(count));
    return view.height;
  });
  // The fourth button adds 69 to the height but the fifth only 24, so the pop-up does not grow in
  // step with its buttons for ever.
  expect(heights).toEqual([325, 301, 232]);
  tap(shownIn(view, GetLinkItem)[1]);
  // The second way has id 501; following it passes on the item's `tid` and leaves the pop-up on
  // the stage.
  expect([open.mock.calls, view.onStage]).toEqual([[[501, { tid: WINE }]], true]);
  tap({ x: 20, y: 20 });
  expect(view.onStage).toBe(false);
});

test('the quick-use card uses what the bag holds now', async () => {
  fillBag([{ id: 7, tid: GOLD_BAG }]);
  const uses: number[] = [];
  GameDispatcher.getInstance().addEventListener(EventName.USE_PROP_BY_ID, ({ data }) => uses.push(data.id));
  const closes = recordEvents([EventName.CLOSE_QUICKUSE_VIEW]);
  // This record does not come from the bag, whose stack has id 7, so the expected id shows that
  // the view looks the stack up itself.
  LayerManager.popLayer.add(new QuickUseView(), { x: 300, y: 100 }).setData(new PropsVo(GOLD_BAG, 5));
  // Two claimed cells, mirrored by their scale type, stand at x = 570 and 730 for the screenshot.
  for (const type of [-1, 1]) {
    const claimed = LayerManager.popLayer.add(new PropsStateGrid(), { x: 650 + 80 * type, y: 100, selected: true });
    claimed.setScaleType(type);
    claimed.setData(WINE, 3);
  }
  await resources.idle();
  await screenshot('bag-quick-use');
  tap(buttonOf('btn_use'));
  tap(buttonOf('btn_23'));
  // One use and one close are expected from the two taps.
  expect([uses, closes.length]).toEqual([[7], 1]);
});

test('no dialog leaves anything running', async () => {
  for (const dialog of [new BagUsePanel(), new BagDebrisUsePanel(), new BagSalePanel(), new PropsGiftPanel()]) {
    await expectNoLeftovers(() => opened(dialog, new PropsVo(200101, 3)));
  }
  // These panels are singletons opened by static calls, so each is paired with its class to fetch
  // the instance afterwards.
  const panels: [show: () => void, { getInstance(): PopPanel }][] = [
    [() => GiftPreDetailPanel.showTip(200003), GiftPreDetailPanel],
    [() => ShowRewardPropPanel.showByTids([156001]), ShowRewardPropPanel],
    [() => PropsComposePanel.showTip(1010), PropsComposePanel],
  ];
  for (const [show, type] of panels) {
    await expectNoLeftovers(() => {
      show();
      return type.getInstance();
    });
  }
  // These two are plain views without an `open`, so they go straight onto the stage.
  for (const view of [new GetLinkSubView(), new QuickUseView()]) await expectNoLeftovers(() => stage.addChild(view));
});
