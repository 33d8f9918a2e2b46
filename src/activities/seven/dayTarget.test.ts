/*
 * Plays the day targets through the real panel and checks the manager's state after each step. The
 * steps build on each other: the claims put out the day's dot, the recharge lights it again, and
 * the last part compares the states noted before with those after reopening. The game is driven by
 * presses and GM commands, with waits where a change has to arrive first.
 */
import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { M_KAIFU_SEVEN_DAY_INFO, MoneyType, ReceiveState } from '#protocol';
import { isShown, playUntil, press } from '#testing/dungeons';
import { buttonLabelled, shownIn } from '#testing/find';
import { firstShown } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { expectServerAgrees, sendGm } from '#testing/property';
import { activityIcon, takeRewards } from '#testing/rewards';
import { screenshot } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { ThingTipIcon } from '#ui/base/ThingTipIcon';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { StateButton } from '#ui/widgets/StateButton';
import { RechargePage } from '#welfare/recharge/RechargePage';
import { ClaimRow } from '#welfare/shared/ClaimRow';
import { SevenTargetManager_1, SevenTargetManager_2 } from './dayTarget/DayTargetManager';
import { DayTargetPanel } from './dayTarget/DayTargetPanel';
import { SevenTargetDayItem } from './dayTarget/SevenTargetDayItem';

const ICON = ActivityIconConst.SORT_ID_DAY_TARGET;
/**
 * Ids of the two targets that the test follows, as `getStateVoById` takes them.
 */
const [LEVEL, SMALL_PAY] = [11, 13];

const manager = () => SevenTargetManager_1.getInstance();
const gold = () => MoneyUtil.getMoneyCountByType(MoneyType.GOLD_COIN);
const stateOf = (id: number) => manager().getStateVoById(id)?.state;
const panel = () => firstShown(DayTargetPanel);
/**
 * Days count from 1, the cells found on the panel from 0.
 */
const dayCell = (day: number) => shownIn(panel(), SevenTargetDayItem)[day - 1];
const hasDot = (day: number) => shownIn(dayCell(day), ThingTipIcon).length > 0;
const pressTab = (title: string) => press(shownIn(panel(), StateButton).filter(({ label }) => label === title)[0]);
/**
 * For each row, whether it offers something to do: a visible claim button or the text '前往' (go
 * there).
 */
const rowActions = () =>
  shownIn(panel(), ClaimRow).map((row) => row.claimButton.visible || textsOf(row).some((text) => text === '前往'));

test('a day target is claimed and its gift bought; a recharge reaches another; days ahead are only looked at', {
  timeout: 120_000,
}, async () => {
  const player = await enterHud();
  sendGm(`open function ${FunctionOpenConst.FUNOPEN_DAY_TARGET}`);
  // The targets are there only once the manager knows its day, so the icon is not pressed before.
  await playUntil(() => manager().day === 1);
  await settle(3000);
  await press(activityIcon(ICON));
  await screenshot('dayTarget');
  // Day 1 has its dot because awards are waiting; day 2 has none.
  expect([hasDot(1), hasDot(2), stateOf(LEVEL)]).toEqual([true, false, ReceiveState.CanReceive]);
  await press(shownIn(panel(), ClaimRow)[0].claimButton);
  await takeRewards();
  await press(shownIn(panel(), ClaimRow)[1].claimButton);
  await takeRewards();
  // The dot goes out only after both rows are claimed, which is why two claims come before this
  // check.
  expect([hasDot(1), stateOf(LEVEL)]).toEqual([false, ReceiveState.HasReceive]);

  await pressTab('當日禮包');
  await screenshot('dayTarget-gift');
  const before = gold();
  await press(buttonLabelled(panel(), '60元寶'));
  await takeRewards();
  // The gold is compared with the amount before the purchase, so the test does not depend on how
  // much the player owns.
  expect([before - gold(), manager().hasBought(1)]).toEqual([60, true]);

  await pressTab('儲值目標');
  sendGm('pay 600');
  await playUntil(() => stateOf(SMALL_PAY) === ReceiveState.CanReceive);
  // Both rows offer an action now, and the claimable one brings the dot of day 1 back.
  expect([rowActions(), hasDot(1)]).toEqual([[true, true], true]);
  await press(dayCell(2));
  await screenshot('dayTarget-ahead');
  // A day that has not come shows its rows without a claim button or a way to go there.
  expect(rowActions()).toEqual([false, false]);
  // The second copy uses the same ids but keeps its own state: the level target is still claimable
  // there and gift 1 not bought.
  const other = SevenTargetManager_2.getInstance();
  expect([other.getStateVoById(LEVEL)?.state, other.hasBought(1)]).toEqual([ReceiveState.CanReceive, false]);

  await press(dayCell(1));
  await pressTab('儲值目標');
  await press(buttonLabelled(panel(), '前往'));
  // The button leads to the recharge page and closes the panel on the way.
  expect([isShown(DayTargetPanel), isShown(RechargePage)]).toEqual([false, true]);
  await expectServerAgrees(player);
  const claims = () => [stateOf(LEVEL), stateOf(SMALL_PAY), manager().hasBought(1)];
  const believed = claims();
  // The manager is given an empty info message and the panel is opened anew by its icon; the three
  // answers must then equal those noted before.
  manager().updateInfo(M_KAIFU_SEVEN_DAY_INFO.of({}));
  PopPanelManager.getInstance().closeAll();
  await press(activityIcon(ICON));
  expect(claims()).toEqual(believed);
});
