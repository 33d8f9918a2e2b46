/*
 * Plays the pay shop on the game's own stage: the tests tap icons and buttons or push states as
 * server messages, then read back what is shown. The first test lets a purchase go through and
 * waits for the score to fall. The second replaces `send`, so its pushes alone set the shop's
 * state. The third moves the clock past the end and raises the day change separately, because the
 * two have different effects.
 */
import { expect, test, vi } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { FeatureRegistry } from '#core/app/FeatureRegistry';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { Image } from '#core/lib/Image';
import { SocketProxy } from '#core/net/SocketProxy';
import { clock, stage } from '#engine';
import { BagManager } from '#items/BagManager';
import { C_PAY_SHOP_BUY, C_PAY_SHOP_BUY_6, M_PAY_SHOP_INFO, M_PAY_SHOP_INFO_6 } from '#protocol';
import { buttonLabelled, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees } from '#testing/property';
import { activityIcon } from '#testing/rewards';
import { screenshot, tap } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { PayShopItem } from './PayShopItem';
import { PayShopManager } from './PayShopManager';

const { SORT_ID_PAY_SHOP: SHOP } = ActivityIconConst;

/**
 * Searched anew at each call, so a push or another screen leaves no stale cells behind.
 */
const goods = () => shownIn(stage, PayShopItem);
const buyButton = (place = 0) => shownIn(goods()[place], SimpleButton)[0];
/**
 * The flat map drops each image without `state_` in its source, so a cell without a tag gives an
 * empty list.
 */
const tagsOf = (cell: PayShopItem) =>
  shownIn(cell, Image).flatMap(({ source }) => (source.includes('state_') ? source : []));
const openScreen = async (name: string) => {
  // The shops share one cell class, so a window left open would mix its cells into `goods()`.
  PopPanelManager.getInstance().closeAll();
  const screen = FeatureRegistry.getInstance().screen(name);
  if (typeof screen === 'function') screen();
  await settle();
};

/** A state as the server would push it. */
function push(Info: typeof M_PAY_SHOP_INFO, fields: Parameters<typeof M_PAY_SHOP_INFO.of>[0], seconds = 5000): void {
  // The time left is in seconds. `fields` is spread last, so an `endTime` given there would win.
  const endTime = GameManager.getInstance().clientTime + seconds;
  SocketProxy.getInstance().receiveMsg(Info.MSG, Info.of({ endTime, ...fields }));
}

test('a good is bought for score, and the shop follows the server', async () => {
  const player = await enterHud();
  const notices = watchNotices();
  const manager = PayShopManager.getInstance();
  const held = () => BagManager.getInstance().getPropsCountByTid(133007);
  const before = held();
  tap(activityIcon(SHOP));
  await settle();
  await screenshot('payShop');
  expect(textsOf(goods()[0])).toEqual(expect.arrayContaining(['招賢令', '500積分', '還可購買3次']));
  tap(buyButton());
  // One purchase costs 500, so 2500 left means that the score was 3000 before the tap.
  await until(() => manager.currScore === 2500);
  expect([held() - before, notices()]).toEqual([5, ['獲得招賢令x5']]);
  expect(textsOf(goods()[0])).toContain('還可購買2次');
  tap(buttonLabelled(stage, '武將詳情'));
  await settle();
  expect(textsOf()).toContain('洛長風');
  await screenshot('payShop-general');
  for (const name of ['payShop_2', 'payShop_3']) {
    await openScreen(name);
    await screenshot(name);
  }
  await expectServerAgrees(player, () => [manager.currScore, manager.payShopList]);
});

test('the cells tell tags, limits and what is sold out; the price counts as an unsigned number', async () => {
  await enterHud();
  const notices = watchNotices();
  const sent = vi.spyOn(SocketProxy.getInstance(), 'send').mockReturnValue(true);
  // Emptying the call log with `splice` makes each reading cover just the requests since the last
  // one.
  const requests = () => sent.mock.calls.splice(0).map(([request]) => request);
  // `buy` is what may still be bought: 0 of a limit of 3 takes the button away, while a limit of
  // 0, or none at all, keeps it. State 3 has no tag.
  const itemList = [
    { id: 7, tid: 133007, num: 1, cost: 40_000, limit: 0, buy: 0, state: 2 },
    { id: 8, tid: 133007, num: 1, cost: 1, limit: 3, buy: 0, state: 1 },
    { id: 9, tid: 999_999, num: 1, cost: 1, state: 3 },
    { id: 10, tid: 133007, num: 1, cost: 1 },
    { id: 11, tid: 133007, num: 1, cost: 1 },
  ];
  for (const [screen, Info, Buy, secondTag, refusal] of [
    ['payShop', M_PAY_SHOP_INFO, C_PAY_SHOP_BUY, 'state_4', '積分不足'],
    ['payShop_6', M_PAY_SHOP_INFO_6, C_PAY_SHOP_BUY_6, 'state_6', '點數不足'],
  ] as const) {
    await openScreen(screen);
    // One short of the price. Read as a signed 16-bit number, 40,000 would be -25,536, and this
    // score would pass for enough.
    push(Info, { score: 39_999, itemList });
    await settle();
    const shown = goods().map((cell) => [tagsOf(cell), shownIn(cell, SimpleButton).length]);
    expect(shown).toEqual([
      [[`storeSkin_json.${secondTag}_png`], 1],
      [['storeSkin_json.state_1_png'], 0],
      [[], 1],
      [[], 1],
      [[], 1],
    ]);
    // Drops whatever opening the screen has sent, so that the next reading belongs to the tap.
    requests();
    tap(buyButton());
    expect([requests(), notices()]).toEqual([[], [refusal]]);
    push(Info, { score: 40_000, itemList });
    await settle();
    tap(buyButton());
    expect([requests(), notices()]).toEqual([[Buy.of({ id: 7, times: 1 })], []]);
  }
});

test('an ended shop keeps its icon and its window until the day changes', async () => {
  await enterHud();
  const icon = () => ActivityIconManager.getInstance().getRightUpIconByIndex(SHOP);
  const nextDay = () => GameDispatcher.getInstance().emit(GameManager.CROSS_NEXT_DAY);
  const look = () => [Boolean(icon()), PopPanelManager.getInstance().openPanels.length];
  push(M_PAY_SHOP_INFO, {}, 10);
  tap(activityIcon(SHOP));
  await settle();
  // The shop still has its 10 seconds, so this day change must leave it alone.
  nextDay();
  expect(look()).toEqual([true, 1]);
  // 11 seconds go past the end at 10, yet without a day change the icon and the window stay.
  clock.advance(11_000);
  expect([look(), textsOf().includes('活動已結束')]).toEqual([[true, 1], true]);
  push(M_PAY_SHOP_INFO, {}, 10);
  expect(textsOf().includes('活動已結束')).toBe(false);
  clock.advance(11_000);
  nextDay();
  expect(look()).toEqual([false, 0]);
});
