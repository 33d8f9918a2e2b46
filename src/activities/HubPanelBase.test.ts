/*
 * Checks the red-dot flags, the hub window and the claim row with a small hub of two tabs. `Flags`
 * holds the state that the parts share: the open tabs, from which the window builds its own, and
 * the parameters that the shown pages report. The second test expects two tabs although the first
 * adds a third, so it needs a fresh `Flags`.
 */
import { expect, test } from 'vitest';
import { singleton } from '#core/lib/singleton';
import { PropsVo } from '#items/PropsVo';
import { ReceiveState } from '#protocol';
import { shownIn } from '#testing/find';
import { loadSampleContent } from '#testing/game';
import { settle } from '#testing/hud';
import { screenshot, tap } from '#testing/screen';
import { recordEvents, textsOf } from '#testing/watch';
import { PopTabView } from '#ui/base/PopTabView';
import { ZorScroller } from '#ui/base/ZorScroller';
import { ClaimRow } from '#welfare/shared/ClaimRow';
import { HubFlagManagerBase } from './HubFlagManagerBase';
import { HubPanelBase } from './HubPanelBase';

class Flags extends HubFlagManagerBase {
  openTabs = [1, 2];
  readonly seen: unknown[] = [];

  protected override isTabOpen(type: number) {
    return this.openTabs.includes(type);
  }
}

const flags = () => singleton(Flags);

class Page extends PopTabView {
  override show(param: unknown) {
    flags().seen.push(param);
  }
}

class Hub extends HubPanelBase {
  constructor() {
    super(HubPanelBase.WELFARE_LOOK);
  }
  protected get flags() {
    return flags();
  }
  protected get tabDatas() {
    return flags().openTabs.map((page) => this.tab(page, `第${page}頁`));
  }
  protected initClasss() {
    this.gClass = { 1: Page, 2: Page };
  }
}

test('a flag speaks on every set but the one that leaves it on, and counts only while its tab is open', () => {
  const changes = recordEvents([HubFlagManagerBase.FLAG_CHANGE], flags());
  // Setting false twice speaks twice, and of the two `true` only the first does: three events. Tab
  // 3 is not in `openTabs` yet, so `hasFlag` is still false.
  for (const flag of [false, false, true, true]) flags().setFlag(3, flag);
  expect([changes.length, flags().getFlag(3), flags().hasFlag()]).toEqual([3, true, false]);
  flags().openTabs.push(3);
  expect(flags().hasFlag()).toBe(true);
});

test('the tabs are those of the opening, their dots follow the flags, and a page is shown anew each time', async () => {
  await loadSampleContent();
  const hub = new Hub();
  const dots = () => hub.gTabBtns.getTabBtns().map((button) => button.hasBubble);
  flags().setFlag(2, true);
  hub.showPanel(2, 'first');
  expect([hub.gTabBtns.page, dots()]).toEqual([2, [false, true]]);
  // The open window keeps its two tabs, as tabs are built only on opening; the dots follow the
  // flags' events at once.
  flags().openTabs = [1];
  flags().setFlag(1, true);
  flags().setFlag(2, false);
  expect(dots()).toEqual([true, false]);

  hub.onClickCloseHandler();
  hub.showPanel(2, 'second');
  // Page 2 has no tab any more, so page 1 comes up instead and still gets the parameter 'second'.
  expect([hub.gCurPage, dots()]).toEqual([1, [true]]);
  hub.onClickCloseHandler();
  hub.showPanel(1, 'third');
  expect(flags().seen).toEqual(['first', 'second', 'third']);

  // Unlike `onClickCloseHandler`, `close` does not count as the player's closing, so `openComp`
  // brings back page 1.
  hub.close();
  hub.open();
  expect(shownIn(hub, Page)).toHaveLength(1);
  hub.close();
  flags().openTabs = [];
  hub.showPanel(1);
  expect([hub.isPop, shownIn(hub, Page)]).toEqual([true, []]);
});

test('a claim row offers what its state allows', async () => {
  await loadSampleContent();
  const hub = new Hub();
  hub.showPanel(1);
  const taps: string[] = [];
  const list = hub.add(new ZorScroller(ClaimRow, 880, 580, 0, 4), { x: 271, y: 88 });
  // States 0 and 1 give 2 and 7 of 6. The second row shows 6/6, so the count is capped; the third
  // shows none and ignores its tap.
  list.dataProvider = Object.values(ReceiveState).map((state) => ({
    caption: '累計儲值',
    awards: [new PropsVo(100001, 60), new PropsVo(133007, 2)],
    state,
    progress: { current: 2 + 5 * state, total: 6 },
    note: () => '剩餘3天',
    onClaim: () => taps.push(`claim ${state}`),
    unmet: { onTap: () => taps.push(`go ${state}`) },
  }));
  await settle();
  await screenshot('hub');
  const rows = shownIn(list, ClaimRow).sort((a, b) => a.itemIndex - b.itemIndex);
  for (const row of rows) tap({ x: 1100, y: row.getStageRect().y + 90 });
  expect(taps).toEqual(['go 0', 'claim 1']);
  expect(rows.map((row) => textsOf(row).find((text) => text.includes('/')))).toEqual(['2/6', '6/6', undefined]);
});
