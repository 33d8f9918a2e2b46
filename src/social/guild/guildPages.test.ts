/*
 * Tests two pages of the guild by playing them: the tasks, on which generals are sent out, and the
 * shop, where contribution is spent. Each test enters by the city building and the page's title,
 * then waits for the server's answers in the managers before it checks the screen. The steps of a
 * test form one story, so a general sent out early is missing from a later choice. Both end by
 * comparing the client with the server.
 */
import { expect, test } from 'vitest';
import { MoneyManager } from '#city/MoneyManager';
import { MainCityBuildId } from '#city/mainCity/MainCityConst';
import { allAnswered } from '#core/app/openScreen';
import { RoleManager } from '#core/role/RoleManager';
import { stage } from '#engine';
import { BagManager } from '#items/BagManager';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { GuildTaskState } from '#protocol';
import { pressBuilding } from '#testing/dungeons';
import { buttonLabelled, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees, sendGm } from '#testing/property';
import { screenshot, tap } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { GuildManager } from '../GuildManager';
import { GuildShopGoodsItem } from './shop/GuildShopGoodsItem';
import { GuildTaskFightItem } from './tasks/GuildTaskFightItem';
import { GuildTaskItem } from './tasks/GuildTaskItem';
import { GuildTaskSelectItem } from './tasks/GuildTaskSelectItem';

const SLOW = 120_000;
const manager = () => GuildManager.getInstance();
const role = () => RoleManager.getInstance().roleInfo;

/**
 * Taps at once without waiting for the label, so the button must already be on the stage.
 */
async function press(...labels: string[]): Promise<void> {
  for (const label of labels) {
    tap(buttonLabelled(stage, label));
    await settle(700);
  }
}

/**
 * Returns the player, whom the test needs for its last comparison with the server.
 */
async function openPage(title: string) {
  const player = await enterHud();
  await pressBuilding(MainCityBuildId.Guild);
  await settle();
  await press(title);
  return player;
}

async function selectTask(place: number): Promise<void> {
  tap(shownIn(stage, GuildTaskItem)[place]);
  await settle(100);
}

/** Opens the choice by an empty place, and taps these generals. */
async function choose(...ids: number[]): Promise<void> {
  // The number of generals already chosen is the index of the next empty place: 0 when there are
  // none, 1 once 1010 is in.
  const slots = shownIn(stage, GuildTaskSelectItem);
  tap(slots[manager().selectedTaskMasterList.length]);
  await settle(500);
  for (const id of ids) {
    const cell = shownIn(stage, GuildTaskFightItem).find(({ data }) => data.id === id);
    if (!cell) throw new Error(`The general ${id} is not offered`);
    tap(cell);
  }
}

/**
 * The place is an index into taskList, the same number that selectTask takes among the shown
 * items.
 */
const stateOf = (place: number) => manager().taskList[place].state.value;

test('generals go on tasks and bring back the awards; the board is refreshed', { timeout: SLOW }, async () => {
  const player = await openPage('任務');
  const notices = watchNotices();
  await selectTask(0);
  await choose(1002);
  await press('確定', '派遣');
  await until(() => stateOf(0) === GuildTaskState.RUNNING);
  await settle(100);
  await screenshot('guild-task-running');

  await selectTask(1);
  await choose(1010);
  await press('確定', '派遣');
  // One general is too few for this task, so nothing is sent and 1010 stays chosen.
  expect(notices()).toEqual(['派遣的武將人數不足']);
  // 1056 takes the second and last place, and 1004 then meets the notice that the task is full.
  // The notices are compared as a whole list, so the earlier one must not turn up again.
  await choose(1056, 1004);
  expect(notices()).toEqual(['派遣的武將人數已滿']);
  // 1002 is still away on the first task and must not be offered for another.
  expect(shownIn(stage, GuildTaskFightItem).some(({ data }) => data.id === 1002)).toBe(false);
  await screenshot('guild-task-choice');
  await press('確定');
  await screenshot('guild-task-ready');

  // The other task ends while this one is prepared.
  sendGm('finish guild tasks');
  await until(() => stateOf(0) === GuildTaskState.CLAIMABLE);
  // The end of the first task must leave the choice for the second as it was.
  expect(manager().selectedTaskMasterList).toEqual([1010, 1056]);
  await press('派遣');
  await until(() => stateOf(1) === GuildTaskState.RUNNING);
  // Only the two generals of the second task are away now; 1002 has come back.
  expect(manager().taskIngIdList).toEqual([1010, 1056]);

  await selectTask(0);
  await screenshot('guild-task-done');
  const before = role().guildContribution;
  await press('領取獎勵');
  await until(() => shownIn(stage, ShowRewardPropPanel).length > 0);
  // The award adds 60 contribution, and the place goes straight back to an offered task.
  expect([role().guildContribution - before, stateOf(0)]).toEqual([60, GuildTaskState.OFFERED]);
  ShowRewardPropPanel.getInstance().close();
  await settle();

  // The next task has the number of the old one, but is another.
  await choose(1002);
  await press('確定');
  // The names are noted before the refresh, to prove afterwards that the board has changed.
  const offered = manager().taskList.map(({ taskName }) => taskName.value);
  await press('免費刷新（2）');
  await until(() => manager().taskFreshNum === 1);
  // A choice belongs to the task it was made for, so the refresh has to empty it.
  expect(manager().selectedTaskMasterList).toEqual([]);
  expect(manager().taskList.map(({ taskName }) => taskName.value)).not.toEqual(offered);
  const gold = role().goldCoin;
  await settle();
  // A double tap does not pay for a second one.
  for (const button of Array(2).fill(buttonLabelled(stage, '免費刷新（1）'))) tap(button);
  // All answers must be in before the check, or a second, paid refresh could arrive after it
  // unnoticed.
  await allAnswered();
  await settle();
  expect(manager().taskFreshNum).toBe(0);
  // One free refresh was left, so the count reaches 0 and the gold stays the same. A second
  // request would have cost 20.
  expect(role().goldCoin).toBe(gold);
  await press('20元寶刷新');
  expect(textsOf()).toContain('花費20元寶刷新任務？');
  await press('確定');
  await until(() => role().goldCoin === gold - 20);
  await selectTask(2);
  await settle();
  await screenshot('guild-task-refreshed');
  await expectServerAgrees(player, () => [manager().taskList.length, manager().taskIngIdList, manager().taskFightNum]);
});

test('a member buys in the guild shop, as many at once as he likes', { timeout: SLOW }, async () => {
  const player = await openPage('商店');
  const notices = watchNotices();
  await until(() => shownIn(stage, GuildShopGoodsItem).length > 0);
  await settle(2000);
  // The shop changes which kinds of money are shown; the end of the test checks that leaving it
  // restores the default.
  expect(MoneyManager.getInstance().moneyTypes).toEqual([1, 10]);
  await screenshot('guild-shop');
  // The cell is looked up by the id of its goods at each use, so a check after the purchase reads
  // the cell that shows them then.
  const cellOf = (id: number) => {
    const cell = shownIn(stage, GuildShopGoodsItem).find(({ data }) => data.id === id);
    if (!cell) throw new Error(`The goods ${id} are not in view`);
    return cell;
  };
  const held = BagManager.getInstance().getPropsCountByTid(130004);
  const contribution = role().guildContribution;
  // Without the buy button, the second of the remaining buttons is the one that raises the number.
  const [, plus] = shownIn(cellOf(3), SimpleButton).filter((button) => button !== cellOf(3).buyButton);
  tap(plus);
  tap(plus);
  tap(plus);
  tap(cellOf(3).buyButton);
  // Three units at 120 each take 360 contribution. They bring six items, two for each unit.
  await until(() => role().guildContribution === contribution - 3 * 120);
  await until(() => BagManager.getInstance().getPropsCountByTid(130004) === held + 6);
  await settle(200);
  // The buy button is gone once the three are bought. Reading the notices here also keeps them out
  // of the next list.
  expect([cellOf(3).buyButton.visible, notices().at(-1)?.endsWith('x6')]).toEqual([false, true]);
  // Goods that need a higher guild level show the condition as a label, and a tap on it repeats
  // the condition as a notice.
  tap(shownIn(cellOf(6), Label).find(({ text }) => text === '軍團5級開放') ?? stage);
  expect(notices()).toEqual(['軍團5級開放']);
  await screenshot('guild-shop-sold-out');
  await press('成員');
  expect(MoneyManager.getInstance().moneyTypes).toEqual(MoneyManager.DEFAULT);
  await expectServerAgrees(player);
});
