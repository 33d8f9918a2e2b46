/*
 * Plays the tier activities through the real interface: icons are tapped, tiers claimed, and the
 * order of each manager's list is compared after each step. That order tells the state, as a
 * claimed tier moves behind the unclaimed ones. The second test feeds messages in by hand to
 * control when the parts of the hub end, and the last checks the arithmetic of the strip's bar
 * alone. The steps of the first test build on each other, so they cannot be reordered freely.
 */
import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { GameManager } from '#core/app/GameManager';
import { singleton } from '#core/lib/singleton';
import { SocketProxy } from '#core/net/SocketProxy';
import { type Box, clock, stage } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import {
  M_ACT_PAY_ACC_INFO,
  M_OPENING_YUNYING_ACTIVITY,
  M_PAY_DAY_ACC_INFO,
  OPENATION_ACTIVITY_TYPE,
  OperationActivityBaseConst,
} from '#protocol';
import { buttonLabelled, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees, sendGm } from '#testing/property';
import { activityIcon, takeRewards } from '#testing/rewards';
import { screenshot, tap } from '#testing/screen';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { RechargeItem } from '#welfare/recharge/RechargeItem';
import { VipPanel } from '#welfare/vip/VipPanel';
import { TotalDayPayManager } from '../dayTiers/DayTierManager';
import { KaifuDailyPayManager } from '../kaifu/KaifuDailyPayManager';
import { OperationActivityManager } from '../operation/OperationActivityManager';
import { TargetStrip } from './TargetStrip';
import type { TierListManager } from './TierListManager';
import { NationalDailyPayManager, TotalConsumeManager, TotalPayManager } from './TierManager';

const { SORT_ID_OPERATION_ACTIVITY: HUB, SORT_ID_NATIONAL_ACT: NATIONAL } = ActivityIconConst;
const { SORT_ID_KAIFU_DAILY_PAY: KAIFU } = ActivityIconConst;

/**
 * Undefined while the icon is not shown, which the tests use to check that it is absent.
 */
const icon = (sortId: number) => ActivityIconManager.getInstance().getRightUpIconByIndex(sortId);
const orderOf = (manager: TierListManager) => manager.getList().map(({ id }) => id);
/**
 * Matches a part of the picture's name and takes the first hit, so with several claim buttons on
 * show it is the first one found that gets tapped. Without a hit the test fails here and names the
 * picture.
 */
const button = (picture: string) =>
  shownIn(stage, SimpleButton).find(({ source }) => source.includes(picture)) ?? expect.unreachable(picture);

async function openByIcon(sortId: number): Promise<Box> {
  // Closes what is open first, so that the first open panel afterwards is the one that the icon
  // brought up.
  PopPanelManager.getInstance().closeAll();
  await settle();
  tap(activityIcon(sortId));
  await settle();
  return PopPanelManager.getInstance().openPanels[0];
}

/**
 * Claims one tier and returns the ids in their new order, after the reward window has been dealt
 * with.
 */
async function claim(manager: TierListManager): Promise<number[]> {
  tap(button('btn_rec_'));
  await takeRewards();
  return orderOf(manager);
}

test('a payment and spending reach tiers in the hubs and in a window, and each is claimed once', async () => {
  const player = await enterHud();
  const [total, consume, national, kaifu] = [
    TotalPayManager,
    TotalConsumeManager,
    NationalDailyPayManager,
    KaifuDailyPayManager,
  ].map((type) => type.getInstance());
  let panel = await openByIcon(HUB);
  // Tier 1 is claimed already and so comes last. Tier 2 can be claimed, which puts the flag on the
  // hub's icon.
  expect([orderOf(total), ThingTipManager.getInstance().getFlagValue(HUB)]).toEqual([[2, 3, 4, 1], 1]);
  expect(await claim(total)).toEqual([3, 4, 1, 2]);
  tap(button('btn_recharge'));
  // The items appear some time after the tap, so the third one is awaited before it is used.
  await until(() => shownIn(singleton(VipPanel), RechargeItem)[2]);
  await settle();
  await screenshot('tiers-recharge');
  tap(shownIn(singleton(VipPanel), RechargeItem)[2]);
  // The payment arrives on its own time. Only with the new sum does tier 3 open, so the hub is not
  // reopened before.
  await until(() => total.sum === 12_800);
  panel = await openByIcon(HUB);
  expect(await claim(total)).toEqual([4, 1, 2, 3]);
  tap(buttonLabelled(panel, '累計消費'));
  await settle();
  expect(await claim(consume)).toEqual([3, 4, 1, 2]);
  const days = TotalDayPayManager.getInstance();
  tap(buttonLabelled(panel, '儲值天數'));
  await settle();
  // Three days reach tiers 2 and 3 at once, so the two claims below need no payment between them:
  // first 2 goes to the back, then 3.
  expect([days.continueDay, orderOf(days)]).toEqual([3, [2, 3, 4, 1]]);
  await screenshot('tiers-days');
  expect(await claim(days)).toEqual([3, 4, 1, 2]);
  expect(await claim(days)).toEqual([4, 1, 2, 3]);
  const { TOTAL_PAY, TOTAL_CONSUME, TOTAL_DAY_PAY } = OPENATION_ACTIVITY_TYPE;
  const hasDot = (tab: number) => OperationActivityManager.getInstance().getFlag(tab);
  // With each reached tier claimed, none of the three tabs may keep its dot.
  expect([TOTAL_PAY, TOTAL_CONSUME, TOTAL_DAY_PAY].filter(hasDot)).toEqual([]);

  panel = await openByIcon(NATIONAL);
  tap(buttonLabelled(panel, '每日儲值'));
  await settle();
  expect(await claim(national)).toEqual([2, 3, 4, 1]);
  // The icon must be missing until the function is opened, or the wait below would prove nothing.
  expect(icon(KAIFU)).toBeUndefined();
  PopPanelManager.getInstance().closeAll();
  sendGm(`open function ${FunctionOpenConst.FUNOPEN_KAIFU_DAILY_PAY}`);
  await until(() => {
    // Moves the game's clock at each poll, so that work waiting on a timer can run while the icon
    // is awaited.
    clock.advance(100);
    return icon(KAIFU);
  });
  await openByIcon(KAIFU);
  expect(await claim(kaifu)).toEqual([2, 3, 4, 1]);
  await screenshot('tiers-kaifu');
  await expectServerAgrees(player, () => [total, consume, days, national, kaifu].map(orderOf));
});

test('the hub keeps its icon until its last part has ended, and a tier claimed too late is refused', async () => {
  await enterHud();
  const proxy = SocketProxy.getInstance();
  // Taken once and kept: the ends below are measured from this moment even after the clock has
  // moved on.
  const now = GameManager.getInstance().clientTime;
  const listed = { activityId: OperationActivityBaseConst.ActivityConsume, endTime: now + 20, openLevel: 1 };
  proxy.receiveMsg(M_OPENING_YUNYING_ACTIVITY.MSG, M_OPENING_YUNYING_ACTIVITY.of({ yunyingActivityList: [listed] }));
  // The single blank tier is enough to give the page a claim button, which is pressed after the
  // end.
  proxy.receiveMsg(M_ACT_PAY_ACC_INFO.MSG, M_ACT_PAY_ACC_INFO.of({ endTime: now + 10, pacAccAwardList: [{}] }));
  proxy.receiveMsg(M_PAY_DAY_ACC_INFO.MSG, M_PAY_DAY_ACC_INFO.of({ endTime: now + 30 }));
  // Seconds from the start to the end that the icon counts down to; 0 if there is no icon.
  const ends = () => (icon(HUB)?.lastSeconds ?? now) - now;
  // Parts end after 10, 20 and 30 seconds, and the icon goes by the nearest end still ahead.
  expect(ends()).toBe(10);
  await openByIcon(HUB);
  clock.advance(11_000);
  expect(ends()).toBe(20);
  const notices = watchNotices();
  // At 11 seconds the page is still open although its activity ended at 10, so the press must give
  // a notice instead of a claim.
  tap(button('btn_rec_'));
  expect(notices()).toEqual(['活動已結束']);
  clock.advance(10_000);
  expect(ends()).toBe(30);
  clock.advance(10_000);
  // After 31 seconds the last part is over too, and the icon goes with it.
  expect(icon(HUB)).toBeUndefined();
});

// Each target takes an equal step of the bar, and the sum fills the step between two targets in
// proportion. With two targets a step is 405: a sum of 300 lies half way from 100 to 500, which
// gives 405 + 202.5 = 607.5. Equal targets are passed together, so 200 over 100, 100 and 300 fills
// two steps of 270 and half of the third, 675. Beyond the last target the bar runs on past 810,
// here to 864.
test.each([
  { targets: [100, 500], sum: 50, width: 202.5 },
  { targets: [100, 500], sum: 300, width: 607.5 },
  { targets: [100, 500], sum: 500, width: 810 },
  { targets: [100, 500], sum: 600, width: 864 },
  { targets: [100, 100, 300], sum: 200, width: 675 },
  { targets: [10, 20, 30, 40, 50, 60, 70], sum: 25, width: 300 },
])('the bar over $targets reaches $width at $sum', ({ targets, sum, width }) => {
  expect(TargetStrip.barWidth(targets, sum)).toBe(width);
});
