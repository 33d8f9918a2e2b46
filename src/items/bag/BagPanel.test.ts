/*
 * Checks the bag window through its singleton: each test fills the bag, opens the panel and reads
 * the cells that its grid then holds. Changes arrive by fillBag as a whole bag or by changeBag as
 * lists of added and removed items. Requests to tidy are counted as events on the dispatcher. The
 * sample content is loaded before each test.
 */
import { beforeEach, expect, test } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { stage } from '#engine';
import { changeBag, fillBag, stacksOf } from '#testing/bag';
import { buttonLabelled, shownIn } from '#testing/find';
import { loadSampleContent } from '#testing/game';
import { expectNoLeftovers } from '#testing/leftovers';
import { tap } from '#testing/screen';
import { recordEvents } from '#testing/watch';
import { BagManager } from '../BagManager';
import { BagTabType } from '../BagTabType';
import { BagGrid } from './BagGrid';
import { BagPanel } from './BagPanel';

/**
 * WINE is listed on the tab that opens by default and GEM on the tab of gems, so a test can change
 * the bag on or off the shown page.
 */
const [WINE, GEM] = [110001, 120101];

const grid = () => shownIn(stage, BagGrid)[0];
/**
 * An empty cell reads as 0, so gaps show up in the expected lists.
 */
const shownIds = (count: number) =>
  grid()
    .items.slice(0, count)
    .map((cell) => cell.gPropsVo?.id ?? 0);

function openBag(): BagPanel {
  BagPanel.getInstance().open();
  return BagPanel.getInstance();
}

beforeEach(loadSampleContent);

test.each([
  [0, 100, 500, 24],
  [25, 100, 500, 36],
  [30, 100, 500, 36],
  [30, 100, 33, 33],
  [7, 7, 500, 7],
  [25, 27, undefined, 27],
])('%i items in %i places, of which %s may show, make %i cells', (items, capacity, most, cells) => {
  const params = SysParamManager.getInstance();
  // The parameter is removed first, so that the row with undefined runs without any value for it.
  params.sysParamDic.delete(SysParamConst.BAG_MAX_CAPACITY);
  if (most) params.parseConfigData({ [SysParamConst.BAG_MAX_CAPACITY]: { num: most } });
  fillBag(stacksOf(WINE, items), capacity);
  openBag();
  expect(grid().items).toHaveLength(cells);
});

test('a deletion on the tab leaves a gap; other additions and deletions ask for a tidy', () => {
  fillBag([...stacksOf(WINE, 3), { id: 4, tid: GEM }]);
  const tidies = recordEvents([EventName.SEND_BAG_TIDY]);
  openBag();
  changeBag([], [2]);
  // Removing item 2 turns 1, 2, 3 into 1, 0, 3: the cells behind it do not move up.
  expect([shownIds(4), tidies.length]).toEqual([[1, 0, 3, 0], 1]);
  changeBag([], [4]);
  expect(tidies).toHaveLength(2);
  tap(buttonLabelled(stage, '寶石'));
  tap(buttonLabelled(stage, '道具'));
  // The tab switches rebuilt the page and closed the gap, so item 5 lands right behind 3.
  changeBag([{ id: 5, tid: WINE }]);
  expect([shownIds(4), tidies.length]).toEqual([[1, 3, 5, 0], 4]);
});

test('a list that deletes and adds on the tab hides no item', () => {
  fillBag(stacksOf(WINE, 5));
  openBag();
  changeBag([{ id: 6, tid: WINE }], [2]);
  expect(shownIds(6)).toEqual([1, 3, 4, 5, 6, 0]);
});

test('scroll position and selection outlive a changed count and a tidy, the selection no move', () => {
  const stacks = stacksOf(WINE, 60);
  fillBag(stacks);
  openBag();
  tap(grid().cells[8]);
  grid().scrollV = 200;
  changeBag([{ id: 9, tid: WINE, count: 7 }]);
  BagManager.getInstance().isSendTidy = true;
  fillBag(stacks);
  expect([grid().scrollV, grid().itemIndex]).toEqual([200, 8]);
  // The new pos differs from that in the panel's copy of the selected item, so no cell matches and
  // the selection falls back to 0.
  fillBag(stacks.map((stack) => ({ ...stack, pos: stack.id + 1 })));
  expect([grid().scrollV, grid().itemIndex]).toEqual([0, 0]);
});

test('it opens on the page and the item named, and offers to clear what has expired', () => {
  GameManager.getInstance().setServerTime(1000);
  fillBag([...stacksOf(GEM, 3), { id: 4, tid: WINE, expiredTime: 5 }]);
  BagPanel.getInstance().setPage(BagTabType.JEWEL, BagManager.getInstance().getPropsById(3));
  openBag();
  expect(grid().itemIndex).toBe(2);
  const requests: unknown[] = [];
  // Listening starts after the window has opened, so requests sent by the opening itself are not
  // collected.
  GameDispatcher.getInstance().addEventListener(EventName.SEND_BAG_TIDY, ({ data }) => requests.push(data));
  tap(buttonLabelled(stage, '確定'));
  expect(requests).toEqual([{ type: 1, isDelExpired: 1 }]);
});

test('it leaves nothing running', async () => {
  fillBag([{ id: 1, tid: 200003 }, ...stacksOf(WINE, 3, 2)]);
  await expectNoLeftovers(openBag);
});
