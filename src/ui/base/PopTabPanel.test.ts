/*
 * Drives a small two-page panel through the real tab bar and checks which pages are made, shown,
 * hidden and placed. The pages write their calls to `log`, and the panel builds its tabs from
 * `pages`, so a test can take a tab away under an open panel. Both are filled anew before each
 * test, ahead of any `Hub`, whose constructor already reads `pages`.
 */
import { beforeEach, expect, test } from 'vitest';
import { buttonLabelled } from '#testing/find';
import { loadSampleContent } from '#testing/game';
import { tap } from '#testing/screen';
import { TabData } from '../widgets/TabData';
import { PopTabPanel } from './PopTabPanel';
import { PopTabView } from './PopTabView';

let log: string[];
let pages: number[];

/**
 * Logs the tab's index, not the page number: page 5 writes 0 and page 7 writes 1. `setPage` sets
 * that index before it calls `show`.
 */
class Page extends PopTabView {
  override show(param: unknown): void {
    log.push(`show ${this.tabIndex} ${param}`);
  }

  override hide(): void {
    log.push(`hide ${this.tabIndex}`);
    super.hide();
  }
}

class Hub extends PopTabPanel {
  constructor() {
    super('', true, 2, 1);
    this.setSize(1000, 600);
  }

  protected get tabDatas(): TabData[] {
    const picture = 'btnSkin_json.btn_13_png';
    return pages.map((page) => new TabData(236, 67, `tab ${page}`, picture, picture, false, 0, false, page));
  }

  protected override initTabDatas(): void {
    // The format call below replaces the bar, but the new one takes over this position.
    this.setTabBtnPos(25, 40);
    this.setTabBtnFormat(0, 246, 500, true);
    this.setTabGroupOffset(178, -15);
  }

  protected initClasss(): void {
    this.gClass = { 5: Page, 7: Page };
  }

  protected override active(): void {
    this.updateTabBtns();
    if (!this.isPlayerClose) this.showPanel(this.gCurPage);
  }
}

beforeEach(async () => {
  log = [];
  pages = [5, 7];
  await loadSampleContent();
});

test('pages are made once, change by their tabs, and the shown one is left alone', () => {
  const hub = new Hub();
  // Page 99 has no tab, so the first page, 5, opens and still receives 'x'.
  hub.showPanel(99, 'x');
  const first = hub.currentView;
  // Page 5 is current, so `setPage` returns early and 'again' never reaches the log.
  hub.setPage(5, 'again');
  tap(buttonLabelled(hub, 'tab 7'));
  expect([hub.gCurPage, first?.onStage]).toEqual([7, false]);
  hub.setPage(5);
  expect(hub.currentView).toBe(first);
  expect(log).toEqual(['show 0 x', 'hide 0', 'show 1 null', 'hide 1', 'show 0 null']);
});

test('the tabs form a column and the pages start below the title', () => {
  const hub = new Hub();
  hub.showPanel();
  const parts = [...hub.gTabBtns.getTabBtns(), hub.currentView];
  // Tabs: 40 + 42 for the arrow = 82, then 82 + 67 = 149. Pages: 88 - 15 = 73.
  expect(parts.map((part) => part?.localToStage()).map((at) => at && hub.stageToLocal(at.x, at.y))).toEqual([
    { x: 25, y: 82 },
    { x: 25, y: 149 },
    { x: 178, y: 73 },
  ]);
});

test('after a closing by the game it comes back on its page, with that tab selected', () => {
  const hub = new Hub();
  hub.showPanel(7);
  hub.close();
  hub.open();
  expect([hub.gCurPage, hub.gTabBtns.page, hub.currentView?.onStage]).toEqual([7, 7, true]);
});

test('a page that lost its tab can be left by the first tab', () => {
  const hub = new Hub();
  hub.showPanel(7);
  pages = [5];
  // No tab matches page 7 now, so the bar is left unselected and tapping its first tab counts as a
  // change.
  hub.updateTabBtns();
  tap(buttonLabelled(hub, 'tab 5'));
  expect(hub.gCurPage).toBe(5);
});

test('a forgotten current page is still hidden by the next, and reset drops all pages', () => {
  const hub = new Hub();
  hub.showPanel(7);
  const old = hub.currentView;
  // Only the number is forgotten; the panel still holds the view itself, and hides that.
  hub.gCurPage = -1;
  hub.setPage(5);
  expect(old?.onStage).toBe(false);
  hub.reset();
  hub.setPage(7);
  expect(hub.currentView).not.toBe(old);
});
