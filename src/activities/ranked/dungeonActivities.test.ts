// The pages that only the dungeons' activities have, by taps.
import { expect, test, vi } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { type Box, stage } from '#engine';
import { BagManager } from '#items/BagManager';
import { isShown } from '#testing/dungeons';
import { buttonLabelled, buttonPictured, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees, sendGm } from '#testing/property';
import { activityIcon, takeRewards } from '#testing/rewards';
import { screenshot, tap } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { DupGeneralActExchangeManager, DupGeneralActManager } from './dupGeneral/DupGeneralActManager';
import { DupGeneralActExchangeItem } from './dupGeneral/exchange/DupGeneralActExchangeItem';
import { HallActManager, MazeManager } from './hall/HallActManager';
import { MazeAwardPanel } from './hall/maze/MazeAwardPanel';
import { MazePanel } from './hall/maze/MazePanel';
import { MazeTile } from './hall/maze/MazeTile';
import { RankedActConst } from './RankedActConst';
import { RankedActPanel } from './RankedActPanel';
import { RankedTierView } from './tiers/RankedTierView';

const { PAGE_EXCHANGE, PAGE_MAZE } = RankedActConst;

/**
 * Lets the screen settle before looking for the panel; if it did not open, the first entry is
 * undefined and the test fails where the panel is first used.
 */
async function openActivity(icon: number): Promise<RankedActPanel> {
  tap(activityIcon(icon));
  await settle();
  return shownIn(stage, RankedActPanel)[0];
}

async function openTab(panel: Box, title: string): Promise<void> {
  tap(buttonLabelled(panel, title));
  await settle();
}

test('items are exchanged, several times in one request', async () => {
  const player = await enterHud();
  const panel = await openActivity(ActivityIconConst.SORT_ID_DUP_GENERAL_ACT);
  await screenshot('dupGeneral-award');
  await openTab(panel, '道具兌換');
  await screenshot('dupGeneral-exchange');
  const exchanges = DupGeneralActExchangeManager.getInstance();
  const hasDot = () => DupGeneralActManager.getInstance().getFlagValue(PAGE_EXCHANGE) === 1;
  // Writes the list as id:state in its own order, so one string checks both the sorting and the
  // states.
  const order = () => exchanges.exchangeList.map(({ id, state }) => `${id}:${state}`).join(' ');
  // Rows in state 1 come first, then 0, then 2; the dot is lit while a row is in state 1.
  expect([order(), hasDot()]).toEqual(['1:1 2:1 3:0 5:0 4:2', true]);

  const cells = () => shownIn(panel, DupGeneralActExchangeItem);
  // The second number is the running total: two per request gives 2, then 4.
  for (const [times, made] of [
    [2, 2],
    [2, 4],
  ]) {
    // The counter starts at 1, so exchanging two takes one tap on the add button. The second round
    // needs that tap again, as the counter is back at 1 by then.
    for (let chosen = 1; chosen < times; chosen++) tap(buttonPictured(cells()[0], 'btn_add'));
    tap(buttonPictured(cells()[0], 'btn_exchange'));
    await takeRewards();
    await until(() => exchanges.getExchangeCount(1) === made);
  }
  // After four exchanges row 1 falls to state 0 and drops behind row 2, so cells()[0] now means
  // row 2.
  expect([order(), hasDot()]).toEqual(['2:1 1:0 3:0 5:0 4:2', true]);
  tap(buttonPictured(cells()[0], 'btn_exchange'));
  await takeRewards();
  await until(() => exchanges.getExchangeCount(2) === 1);
  await screenshot('dupGeneral-exchanged');
  expect([order(), hasDot()]).toEqual(['1:0 2:0 3:0 5:0 4:2', false]);
  await expectServerAgrees(player, order);
  // Row 1 is short of items here, so topping up the bag brings it back to state 1 and to the
  // front.
  sendGm(`add item ${exchanges.consumeTid} 20`);
  await until(() => order().startsWith('1:1 '));
  // Four of row 1 were made above, so one left means a limit of five.
  expect(exchanges.getExchangeVoById(1)?.maxTimes, 'the bag has enough for ten, but one is left').toBe(1);
  for (const [title, name] of [
    ['特惠禮包', 'gift'],
    ['名將排行', 'rank'],
  ]) {
    await openTab(panel, title);
    await screenshot(`dupGeneral-${name}`);
  }
});

test('both floors of the maze are searched', async () => {
  const player = await enterHud();
  const panel = await openActivity(ActivityIconConst.SORT_ID_HALL_ACT);
  const maze = MazeManager.getInstance();
  const notices = watchNotices();
  const tapTile = (pos: number) => tap(shownIn(panel, MazeTile)[pos]);
  const hasDot = () => HallActManager.getInstance().getFlagValue(PAGE_MAZE) === 1;
  const stateOf = (pos: number) => maze.getMazeVo(pos)?.state;
  /** Each box is uncovered and then used. */
  async function search(boxes: readonly number[]): Promise<void> {
    // The same tap uncovers a box and then uses it, so state 1 must have arrived before the second
    // tap is sent.
    for (const box of boxes)
      for (const state of [1, 2]) {
        tapTile(box);
        await until(() => stateOf(box) === state);
      }
  }
  await screenshot('maze-1');
  expect([maze.currLevel, maze.maxLevel, hasDot()]).toEqual([1, 2, true]);

  // Makes the bag look empty for a single tap, which has to be refused with the first notice
  // expected below; the mock is lifted before the same tile is tapped for real.
  const empty = vi.spyOn(BagManager.getInstance(), 'getPropsCountByTid').mockReturnValue(0);
  tapTile(0);
  empty.mockRestore();
  tapTile(0);
  await until(() => stateOf(0) === 1);
  // Tile 0 is uncovered already, so this tap adds no notice; tile 12 is the way down and refuses
  // while boxes are still to be opened.
  tapTile(0);
  tapTile(12);
  expect(notices()).toEqual(['所需道具不足', '開啟本層全部寶箱後，方可前往下一層']);
  await search([3, 11, 20]);
  // With the floor's three boxes found, a tap on a tile not yet tried is turned down by a notice.
  tapTile(1);
  expect(notices().at(-1)).toBe('本層的寶箱已全部現身，無需再探');
  await screenshot('maze-1-found');
  tapTile(12);
  await until(() => maze.currLevel === 2);
  await settle();
  await screenshot('maze-2');
  // The tap is refused until the box already found is opened, and the notices of the first floor
  // are no longer in the list.
  tapTile(0);
  expect(notices()).toEqual(['請先開啟已發現的寶箱']);
  expect(hasDot()).toBe(true);
  await search([6, 13, 22]);
  expect([maze.levelIsFin, maze.itemCount, hasDot()]).toEqual([true, 23, false]);
  await settle();
  await screenshot('maze-2-done');
  await expectServerAgrees(player, () => [...maze.getMazeBoard().values()].map(({ type, state }) => [type, state]));

  tap(buttonLabelled(panel, '迷宮獎勵'));
  await settle();
  await screenshot('maze-awards');
  shownIn(stage, MazeAwardPanel)[0].close();
  expect(textsOf(shownIn(panel, MazePanel)[0])).toContain('第2層');
  for (const [title, name] of [
    ['活動獎勵', 'award'],
    ['挑戰排行', 'rank'],
  ]) {
    await openTab(panel, title);
    await screenshot(`hall-${name}`);
  }
});

test('a jump opens the tiers, whose go button leads into the dungeons', async () => {
  await enterHud();
  for (const code of [6201, 6401]) {
    OpenLinkUtil.open(code);
    await settle();
    await screenshot(`hall-tiers-${code}`);
    expect(isShown(RankedTierView)).toBe(true);
    tap(buttonPictured(stage, 'active_5'));
    await settle();
    expect([isShown(RankedActPanel), PopPanelManager.getInstance().openPanels.length]).toEqual([false, 1]);
    // Without this the popup from the first code could still be counted in the second pass, which
    // expects exactly one.
    PopPanelManager.getInstance().closeAll();
    await settle();
  }
});
