/*
 * Plays the paid offers through the running client: a test enters the city, opens an offer by its
 * icon, pays or claims, and compares the managers, icons, dots and award panel. Payments, claims
 * and new days take effect only after a reply, so a step waits with `until` for its result before
 * anything depends on it. The helpers share one assumption, that a single window is open at a
 * time, so a test must get rid of one window before it opens the next by icon. One test skips the
 * city and hands messages to the socket directly.
 */
import { expect, test } from 'vitest';
import { DailyPayManager } from '#activities/tiers/TierManager';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { singleton } from '#core/lib/singleton';
import { SocketProxy } from '#core/net/SocketProxy';
import { RoleManager } from '#core/role/RoleManager';
import { type Box, Scroller } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { TravelAwardGrid } from '#items/shared/TravelAwardGrid';
import { M_MONTH_CARD_PANEL, PRIVILEGE_TYPE } from '#protocol';
import { buttonLabelled, shownIn } from '#testing/find';
import { loadSampleContent, type TestPlayer, until } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { expectServerAgrees, sendGm } from '#testing/property';
import { activityIcon, takeRewards } from '#testing/rewards';
import { screenshot, tap } from '#testing/screen';
import { recordData, textsOf } from '#testing/watch';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { DailyFirstPayManager } from '../firstPay/DailyFirstPayManager';
import { DailyFirstPayView } from '../firstPay/DailyFirstPayView';
import { FundFirstPayPanel } from '../firstPay/FundFirstPayPanel';
import { PayFirstGiftManager } from '../firstPay/PayFirstGiftManager';
import { PayFirstGiftPanel } from '../firstPay/PayFirstGiftPanel';
import { DirectBuyManager } from '../gift/DirectBuyManager';
import { MonthCardController } from '../monthCard/MonthCardController';
import { MonthCardManager } from '../monthCard/MonthCardManager';
import { PrivilegeManager } from '../privilege/PrivilegeManager';
import { PrivilegePanel } from '../privilege/PrivilegePanel';
import { RechargeManager } from '../recharge/RechargeManager';
import { ClaimRow } from '../shared/ClaimRow';

const {
  SORT_ID_ACTIVITY_DAILYPAY: DAILY_PAY,
  SORT_ID_ACTIVITY_GIFT: GIFT,
  SORT_ID_DAILY_FIRST_PAY: DAILY_FIRST,
  SORT_ID_FUND_FIRST_PAY: FIRST_PAY,
  SORT_ID_MONTH_CARD: MONTH_CARD,
  SORT_ID_PRIVILEGE: PRIVILEGE,
  SORT_ID_TOTEM_RECHARGE: TOTEM,
} = ActivityIconConst;
const DAY = 86_400;

/**
 * These are functions so that each check asks the managers at that moment. An icon or dot kept in
 * a constant would not show what a claim has changed.
 */
const role = () => RoleManager.getInstance().roleInfo;
const icon = (sortId: number) => ActivityIconManager.getInstance().getRightUpIconByIndex(sortId);
const hasDot = (sortId: number) => ThingTipManager.getInstance().getFlagValue(sortId) > 0;
const openPanels = () => PopPanelManager.getInstance().openPanels;
/**
 * Finds a button by a part of its picture's name, for buttons without a label of their own. It
 * gives undefined when no such button is shown, which the tests use to prove that a button has
 * gone.
 */
const buttonWith = (root: Box, picture: string) =>
  shownIn(root, SimpleButton).filter(({ source }) => source.includes(picture))[0];
const serverAgrees = (player: TestPlayer) => expectServerAgrees(player, () => [role().playerVipExp]);

async function enterShopping(): Promise<TestPlayer> {
  const player = await enterHud();
  // The tests go straight for icons and price buttons, so entering is not done until the recharge
  // list has entries and the gift icon is there.
  await until(() => RechargeManager.getInstance().getAllRechList(1).length > 0 && icon(GIFT));
  await settle();
  return player;
}

/** Taps an icon and gives the window that opens. */
async function openByIcon(sortId: number): Promise<Box> {
  await settle();
  tap(activityIcon(sortId));
  await settle();
  // Also fails when an earlier window was left open, because the count would then be 2 and the
  // first panel might be the wrong one.
  expect(openPanels()).toHaveLength(1);
  return openPanels()[0];
}

/** Waits for the award panel, closes it, and gives the item ids that it showed. */
async function takeAwards(): Promise<number[]> {
  const panel = ShowRewardPropPanel.getInstance();
  await until(() => panel.onStage);
  await settle();
  // The ids must be read before `takeRewards` closes the panel.
  const tids = shownIn(panel, TravelAwardGrid).map(({ data }) => data.tid);
  await takeRewards();
  return tids;
}

async function nextDay(): Promise<void> {
  // The recording starts before the command is sent, so that the update it causes cannot slip by
  // unseen.
  const days = recordData(EventName.UPDATE_DAILY_PAY_PANEL);
  sendGm('next day');
  await until(() => days.length > 0);
  await settle();
}

test('the month card gives its first award at once and one more each day, and ends after 30', async () => {
  const player = await enterShopping();
  const manager = MonthCardManager.getInstance();
  // Read before the purchase, so that the 400 checked below covers the first award and the daily
  // one together.
  const gold = role().goldCoin;
  await screenshot('offers-hud');
  const panel = await openByIcon(MONTH_CARD);
  await screenshot('offers-month');
  tap(buttonLabelled(panel, '¥30 購買'));
  expect(await takeAwards()).toEqual([100001, 100002]);
  // Buying leaves the first daily award still to be claimed, hence the dot. The icon counts down
  // to the end of the card, 30 x 86400 = 2592000 seconds after the purchase.
  expect([hasDot(MONTH_CARD), icon(MONTH_CARD)?.lastSeconds]).toEqual([true, manager.buyTime + 30 * DAY]);
  tap(buttonLabelled(panel, '領取'));
  expect(await takeAwards()).toEqual([100001, 110002]);
  await until(() => !hasDot(MONTH_CARD));
  expect([role().goldCoin, buttonWith(panel, 'btn_21')]).toEqual([gold + 400, undefined]);
  expect(PrivilegeManager.getInstance().getFlag(PRIVILEGE_TYPE.MONTHCARD)).toBe(true);
  await screenshot('offers-month-claimed');
  await serverAgrees(player);
  // `takeAwards` has closed this panel, and nothing since then may have opened it again.
  expect(ShowRewardPropPanel.getInstance().onStage).toBe(false);
  await nextDay();
  expect(hasDot(MONTH_CARD)).toBe(true);
  // The new day's award is still unclaimed here. Reaching the exact end second is enough to end
  // the card, which resets `buyTime` to 0 and takes both the dot and the privilege with it.
  await player.control({ do: 'setClock', time: manager.endTime });
  await until(() => manager.buyTime === 0);
  expect([hasDot(MONTH_CARD), PrivilegeManager.getInstance().getFlag(PRIVILEGE_TYPE.MONTHCARD)]).toEqual([
    false,
    false,
  ]);
});

test('an owner of the month card does not see its first award again at login', async () => {
  await loadSampleContent();
  MonthCardController.getInstance().init();
  // The first message is like a login with a card already bought, so it shows nothing. The 0 means
  // no card, and only the step from 0 to 2 is a fresh purchase that shows the award. In another
  // order the values would give other results.
  const shown = [1, 0, 2].map((buyTime) => {
    const message = M_MONTH_CARD_PANEL.of({ buyTime, firstAward: [{ tid: 100001, count: 1 }] });
    SocketProxy.getInstance().receiveMsg(M_MONTH_CARD_PANEL.MSG, message);
    return ShowRewardPropPanel.getInstance().isShowPop;
  });
  expect(shown).toEqual([false, false, true]);
});

test('one privilege card is active when it is claimed, another when it is paid', async () => {
  const player = await enterShopping();
  const manager = PrivilegeManager.getInstance();
  const panel = await openByIcon(PRIVILEGE);
  await screenshot('offers-privilege');
  // The width picks out the one scroller meant here; it must start 20 along and not at its left
  // end.
  expect(shownIn(panel, Scroller).find(({ width }) => width === 476)?.scrollH).toBe(20);
  tap(buttonWith(panel, 'btn_buy'));
  await until(() => manager.getFlag(PRIVILEGE_TYPE.MASTER));
  await settle();
  // Paying for this card sets its flag but does not activate it, and no award panel opens on top.
  // The claim that follows does both.
  expect([manager.isHasActive(PRIVILEGE_TYPE.MASTER), openPanels().length]).toEqual([false, 1]);
  tap(buttonWith(panel, 'btn_rec_'));
  expect(await takeAwards()).toHaveLength(9);
  await until(() => manager.isHasActive(PRIVILEGE_TYPE.MASTER));

  tap(buttonLabelled(panel, '主公特權'));
  await settle();
  expect(textsOf(panel)).toContain('售價：¥68');
  await screenshot('offers-privilege-player');
  tap(buttonWith(panel, 'btn_buy'));
  // This card needs no claim: its awards come with the payment, and it is active after that.
  expect(await takeAwards()).toEqual([100001, 100002, 100003]);
  await until(() => manager.isHasActive(PRIVILEGE_TYPE.PLAYER));
  await settle();
  expect(textsOf(panel)).toContain('剩餘時間：29天23小時');
  await screenshot('offers-privilege-active');
  await serverAgrees(player);
  // There is no card of type 77. The window was last on the page of the player card, so ending on
  // `MASTER` shows a real fallback and not just a page left as it was.
  GameDispatcher.getInstance().emit(EventName.OPEN_PRIVILEGE_PANEL, 77);
  expect(singleton(PrivilegePanel).gCurPage).toBe(PRIVILEGE_TYPE.MASTER);
});

test('a direct gift is bought, then claimed; one that ends takes its row and its dot along', async () => {
  const player = await enterShopping();
  const [first, second, third] = DirectBuyManager.getInstance().giftList.map(({ endTime }) => endTime);
  // The icon counts down to the end of the first gift in the list, not to the end of all of them.
  expect(icon(GIFT)?.lastSeconds).toBe(first);
  const panel = await openByIcon(GIFT);
  tap(buttonLabelled(panel, '¥6'));
  await until(() => hasDot(GIFT));
  await settle();
  await screenshot('offers-gift');
  tap(buttonWith(panel, 'btn_rec_'));
  expect(await takeAwards()).toEqual([100001, 133007, 110002]);
  // Once claimed, the first gift no longer counts for the icon, which moves on to the end of the
  // second.
  expect([hasDot(GIFT), icon(GIFT)?.lastSeconds, buttonWith(panel, 'btn_rec')]).toEqual([false, second, undefined]);
  await serverAgrees(player);

  tap(buttonLabelled(panel, '¥30'));
  await until(() => hasDot(GIFT));
  // The second gift is paid for but not claimed when its time runs out. Its dot must go although
  // an award was waiting, and only the third gift keeps a row.
  await player.control({ do: 'setClock', time: second + 1 });
  await until(() => GameManager.getInstance().clientTime > second);
  await settle();
  expect([hasDot(GIFT), icon(GIFT)?.lastSeconds, shownIn(panel, ClaimRow).length]).toEqual([false, third, 1]);
});

test('the double gift has the icon until its last day, then the tiered one; the daily one comes last', async () => {
  const player = await enterShopping();
  const double = PayFirstGiftManager.getInstance();
  expect(hasDot(FIRST_PAY)).toBe(true);
  let panel = await openByIcon(FIRST_PAY);
  // Before any payment the dot only asks for a look, so opening the window is enough to clear it.
  expect([panel.constructor, hasDot(FIRST_PAY)]).toEqual([PayFirstGiftPanel, false]);
  await screenshot('offers-double');
  const wishes = recordData(EventName.OPEN_RECHARGE_PANEL);
  tap(buttonLabelled(panel, '前往儲值'));
  expect(wishes).toHaveLength(1);
  // The button may have led to another window, and `openByIcon` accepts only one.
  PopPanelManager.getInstance().closeAll();
  // This one payment serves the whole test: it unlocks both offers of the double gift and, further
  // on, all three tiers.
  sendGm('pay 9800');
  await until(() => hasDot(FIRST_PAY));
  for (const day of [1, 2, 3]) {
    if (day > 1) await nextDay();
    // The second opening turns to the second offer by itself.
    for (const [index, offer] of double.offerList.entries()) {
      // The double gift borrows the icon picture of the first tier, so the picture alone does not
      // tell which of the two is on.
      expect(icon(FIRST_PAY)?.resId).toBe(ActivityIconConst.RES_ID_FUND_FIRST_PAY);
      panel = await openByIcon(FIRST_PAY);
      if (day === 2) await screenshot('offers-double-day2');
      tap(buttonLabelled(panel, '領取'));
      expect(await takeAwards()).toEqual(offer.dayList[day - 1].awardList.map(({ tid }) => tid));
      // Offers are numbered from 1, so the offer at index 0 is asked for as 1. A value of 0 means
      // that its award for the day has been taken.
      await until(() => double.getFlagValue(index + 1) === 0);
      // A tap near the corner, away from the poster, closes the window so that the next opening
      // starts with none.
      tap({ x: 30, y: 690 });
    }
    // After days 1 and 2 nothing is left to claim. On day 3 the double gift is used up and the
    // icon passes to the tiers, where the first award is already waiting.
    expect(hasDot(FIRST_PAY)).toBe(day === 3);
  }

  for (const [resId, general] of [
    [ActivityIconConst.RES_ID_FUND_FIRST_PAY, '蘇絳雪'],
    [ActivityIconConst.RES_ID_FUND_FIRST_PAY_2, '霍明霜'],
    [ActivityIconConst.RES_ID_FUND_FIRST_PAY_3, '顧長纓'],
  ]) {
    // The payment made at the start has reached all three tiers, so each claim brings on the next
    // tier's icon, already with its dot.
    expect([icon(FIRST_PAY)?.resId, hasDot(FIRST_PAY)]).toEqual([resId, true]);
    panel = await openByIcon(FIRST_PAY);
    // Asking for the window while it is open must not stack a second one.
    GameDispatcher.getInstance().emit(EventName.OPEN_FIRST_PAY_PANEL);
    expect(openPanels().map((it) => it.constructor)).toEqual([FundFirstPayPanel]);
    expect(textsOf(panel)).toContain(general);
    await screenshot('offers-tiers');
    tap(buttonLabelled(panel, '領取'));
    expect(await takeAwards()).toHaveLength(4);
  }
  expect(icon(FIRST_PAY)).toBeUndefined();
  await serverAgrees(player);
  // The same event now opens the daily offer, because the double gift and the tiers are both
  // finished.
  GameDispatcher.getInstance().emit(EventName.OPEN_FIRST_PAY_PANEL);
  expect(openPanels().map((it) => it.constructor)).toEqual([DailyFirstPayView]);
});

test("a day's payment earns the daily first pay and the tiers it reaches, and the next day starts anew", async () => {
  const player = await enterShopping();
  const tiers = () =>
    DailyPayManager.getInstance()
      .getList()
      .map(({ id }) => id);
  // The daily first pay asks for a look before any payment, while the tiers have a dot only when
  // one can be claimed.
  expect([hasDot(DAILY_FIRST), hasDot(DAILY_PAY)]).toEqual([true, false]);
  let panel = await openByIcon(DAILY_FIRST);
  expect(hasDot(DAILY_FIRST)).toBe(false);
  await screenshot('offers-daily-first');
  sendGm('pay 3000');
  await until(() => hasDot(DAILY_FIRST) && hasDot(DAILY_PAY));
  await settle();
  tap(buttonLabelled(panel, '領取'));
  expect(await takeAwards()).toHaveLength(5);
  expect(icon(DAILY_FIRST)).toBeUndefined();

  panel = await openByIcon(DAILY_PAY);
  await screenshot('offers-daily-pay');
  tap(buttonWith(panel, 'btn_rec_'));
  expect(await takeAwards()).toEqual([110002, 100002]);
  // A claimed tier moves to the end of the list. Tier 2 has been reached by the same payment, so
  // the dot stays until that is claimed too.
  expect([tiers(), hasDot(DAILY_PAY)]).toEqual([[2, 3, 4, 1], true]);
  tap(buttonWith(panel, 'btn_rec_'));
  await takeAwards();
  // The 3000 paid today reads as 300 in this list, short of the 980 that the next tier asks for.
  expect([tiers(), hasDot(DAILY_PAY), textsOf(panel).includes('300/980')]).toEqual([[3, 4, 1, 2], false, true]);
  await serverAgrees(player);

  await nextDay();
  // The new day clears both the claims and the payment, so the tiers are back in their first order
  // and the daily offer is unpaid.
  expect([tiers(), DailyFirstPayManager.getInstance().state]).toEqual([[1, 2, 3, 4], 0]);
  PopPanelManager.getInstance().closeAll();
  expect(buttonWith(await openByIcon(DAILY_FIRST), 'btn_firstPay').label).toBe('');
});

test('the totem offer ends with its payment, which announces the totem, or silently if that was missed', async () => {
  const player = await enterShopping();
  const announced = recordData(EventName.FUNCTION_ADD_ICON_REQUEST);
  expect(icon(TOTEM)).toBeUndefined();
  sendGm('set totem 1');
  await until(() => icon(TOTEM));
  // `splice(0)` also empties the record, so the later checks see only what is announced after this
  // point.
  expect(announced.splice(0)).toEqual([FunctionOpenConst.FUNOPEN_TOTEM_RECHARGE]);
  await openByIcon(TOTEM);
  sendGm('set totem 4');
  await until(() => !icon(TOTEM));
  // Getting the totem by other means than the offer closes the open window and removes the icon
  // without any announcement.
  expect([openPanels(), announced]).toEqual([[], []]);

  sendGm('set totem 2');
  await until(() => icon(TOTEM));
  const panel = await openByIcon(TOTEM);
  await screenshot('offers-totem');
  tap(buttonWith(panel, 'rechargeBtn'));
  await until(() => !icon(TOTEM));
  // The only entry is the one for the payment: the offer's return a moment ago was not announced a
  // second time.
  expect([panel.onStage, announced]).toEqual([false, [FunctionOpenConst.FUNOPEN_MASTER_TOTEM]]);
  await serverAgrees(player);
});
