/*
 * Switches between two singleton pages under a tab bar. Both ways in, a call from outside and a
 * tap on a tab, end in `setPage`, which takes the old page off and adds the new one. Closing the
 * panel takes the page off too, so an opener has to call `setPage` again.
 */
import { singleton } from '#core/lib/singleton';
import type { Box } from '#engine';
import { PopPanel } from '#ui/base/PopPanel';
import { TabBar } from '#ui/widgets/TabBar';
import { topTab } from '#ui/widgets/tabLooks';
import { DupGossipConst } from '../DupGossipConst';
import { word } from '../gossipTexts';
import { DupGossipAwardView } from './DupGossipAwardView';
import { DupGossipPassView } from './DupGossipPassView';

const { TYPE_RANK_AWARD, TYPE_PASS } = DupGossipConst;

/** The rank awards of the gossip dungeon, and the right door of each floor. */
export class DupGossipAwardPanel extends PopPanel {
  private tabs: TabBar;
  /**
   * The page now on the panel; undefined while the panel is closed.
   */
  private shown: Box | undefined;

  constructor() {
    super('', true, 2, 1);
    this.setSize(746, 580);
    this.setImgTitle('diceAward');
    this.setInnerBg(699, 435, 23, 121);
  }

  setPage(page: number): void {
    const view: Box = page === TYPE_PASS ? singleton(DupGossipPassView) : singleton(DupGossipAwardView);
    // A caller from outside has not touched the tabs, so they are brought into line here. This
    // comes before the early return, so it also happens when the page stays the same.
    this.tabs.changePageOnly(page);
    if (view === this.shown) return;
    this.shown?.removeFromParent();
    this.shown = this.add(view, { x: 25, y: 123 });
  }

  protected override configUI(): void {
    this.tabs = this.add(new TabBar(10, true), { x: 37, y: 76 });
    this.tabs.setTabs([
      topTab(TYPE_RANK_AWARD, word('rankAwardTab'), 117, 45),
      topTab(TYPE_PASS, word('doorsTab'), 117, 45),
    ]);
    this.tabs.addEventListener(TabBar.TAB_CHANGE, () => this.setPage(this.tabs.page ?? TYPE_RANK_AWARD), this);
  }

  protected override deActive(): void {
    this.shown?.removeFromParent();
    // Without this, the next `setPage` for the same page would return early and leave the panel
    // empty.
    this.shown = undefined;
  }
}
