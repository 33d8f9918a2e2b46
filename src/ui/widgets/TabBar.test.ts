/*
 * Exercises a tab bar through taps, drags and direct calls, and compares the selection with the
 * `TAB_CHANGE` events raised. Most cases build their bar with `open`, which records the page at
 * each event; the arrow case builds a vertical bar with a scroll window instead.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Image } from '#core/lib/Image';
import { SoundUtil } from '#core/lib/SoundUtil';
import { clock, stage } from '#engine';
import { loadSampleContent } from '#testing/game';
import { drag, tap } from '#testing/screen';
import { StateButton } from './StateButton';
import { TabBar } from './TabBar';
import { TabData } from './TabData';

const tabs = (...pages: number[]) =>
  pages.map(
    (page) =>
      new TabData(236, 67, `${page}`, 'btnSkin_json.btn_13_png', 'btnSkin_json.btn_14_png', false, 0, false, page),
  );

function open(...pages: number[]) {
  const bar = stage.add(new TabBar(10));
  const changes: (number | undefined)[] = [];
  bar.addEventListener(TabBar.TAB_CHANGE, () => changes.push(bar.page));
  // The listener is already on, so an event from the initial selection would show up in `changes`.
  bar.setTabs(tabs(...pages));
  return { bar, changes, selection: () => bar.getTabBtns().map((button) => button.selecte) };
}

beforeEach(loadSampleContent);

test('a tap selects another tab, but not the selected or a locked one', () => {
  const play = vi.spyOn(SoundUtil, 'playEffectSound').mockImplementation(() => {});
  const { bar, changes, selection } = open(0, 5, 9);
  const [first, second, locked] = bar.getTabBtns();
  const onLock = vi.fn();
  locked.enabled = false;
  locked.addEventListener(StateButton.BUTTON_LOCK, onLock);
  // The first tab is selected already and the locked one refuses, so just the first tap on
  // `second` raises an event and plays a sound.
  for (const button of [first, locked, second, second]) tap(button);
  // Each tab takes 236 plus the gap of 10.
  expect([first.x, second.x, locked.x]).toEqual([0, 246, 492]);
  expect([changes, selection(), play.mock.calls]).toEqual([[5], [false, true, false], [['2003']]]);
  expect(onLock).toHaveBeenCalledOnce();
});

test('code selects with or without the event, and pages that are not there change nothing', () => {
  const { bar, changes, selection } = open(0, 5, 9);
  bar.changePageOnly(9);
  bar.changePageOnly(77);
  bar.setIndexByPage(77);
  bar.showTipIconByPage(77);
  expect([bar.index, changes]).toEqual([2, []]);
  bar.setIndexByPage(0);
  bar.setUnSelecte();
  expect([changes, selection(), bar.page]).toEqual([[0], [false, false, false], undefined]);
});

test('new tabs replace the old ones', () => {
  const { bar, changes } = open(1, 2, 3);
  bar.changeIndexOnly(2);
  bar.setTabs(tabs(7, 8));
  // Names are tab indexes. Each button is inserted at the bottom, so the last tab comes first
  // among the children.
  expect([bar.children.map((tab) => tab.name), bar.page, changes]).toEqual([['1', '0'], 7, []]);
  bar.setTabs([]);
  expect([bar.numChildren, bar.selectedBtn]).toEqual([0, undefined]);
});

test('the arrows show on the sides that hide tabs', () => {
  const bar = stage.add(new TabBar(10, false));
  bar.setScrollerSize(246, 200, true);
  const arrows = () => bar.children[0].children.filter((it) => it instanceof Image).map((it) => it.visible);
  bar.setTabs(tabs(1, 2));
  expect(arrows()).toEqual([false, false]);
  bar.setTabs(tabs(1, 2, 3, 4, 5));
  expect(arrows()).toEqual([false, true]);
  bar.changeIndexOnly(4);
  bar.scrollPosToIndex();
  // Five tabs take 4 * 77 + 67 = 375, so a window of 200 scrolls to 175 at most, short of the last
  // tab's start at 308.
  expect([bar.scrollPos, arrows()]).toEqual([175, [true, false]]);
  drag({ x: 100, y: 100 }, 0, 60, { holdMs: 300 });
  clock.advance(500);
  // The drag leaves the list between its ends, with tabs hidden on both sides, and does not touch
  // the selection.
  expect([bar.index, arrows()]).toEqual([4, [true, true]]);
  bar.scrollPolicy = false;
  const position = bar.scrollPos;
  drag({ x: 100, y: 100 }, 0, 60);
  expect(bar.scrollPos).toBe(position);
});
