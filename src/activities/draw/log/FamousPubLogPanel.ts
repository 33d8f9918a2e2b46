/*
 * Shows two logs of one draw in a window and switches between them. Both views are built at the
 * start, but only the current one is a child of the panel, and this is what decides which log is
 * polled. A tap on a tab and a call from outside both end in setPage.
 */
import { forCopy } from '#core/lib/forCopy';
import { FamousPubLogType } from '#protocol';
import { PopPanel } from '#ui/base/PopPanel';
import { stretched } from '#ui/widgets/stretched';
import { TabBar } from '#ui/widgets/TabBar';
import { topTab } from '#ui/widgets/tabLooks';
import type { DrawCopy } from '../DrawRow';
import { word } from '../drawTexts';
import { LogTabView } from './LogTabView';

const { All, Own } = FamousPubLogType;

/** The draws of all players and one's own, on two tabs. */
export class FamousPubLogPanel extends PopPanel {
  declare readonly copy: DrawCopy;
  private gTabBtns: TabBar<FamousPubLogType>;
  /**
   * Undefined until the first setPage, when there is no earlier view to take away.
   */
  private gCurPage: FamousPubLogType | undefined;
  private views: Record<FamousPubLogType, LogTabView>;

  constructor() {
    super('', true, 2, 1);
    this.setSize(746, 580);
    this.setImgTitle('drawRecord');
  }

  setPage(page: FamousPubLogType): void {
    // Choosing the current page again must not take its view off and put it back.
    if (page === this.gCurPage) return;
    this.gTabBtns.changePageOnly(page);
    // Has to run before gCurPage is overwritten, which still names the old view here.
    if (this.gCurPage !== undefined) this.views[this.gCurPage].removeFromParent();
    this.gCurPage = page;
    this.addChild(this.views[page]);
  }

  protected override configUI(): void {
    this.add(stretched('hollow'), { x: 23, y: 132, width: 699, height: 433 });
    this.gTabBtns = this.add(new TabBar<FamousPubLogType>(10), { x: 30, y: 82, width: 350, height: 50 });
    this.gTabBtns.setTabs([topTab(All, word('allLog'), 160, 50, 26), topTab(Own, word('ownLog'), 160, 50, 26)]);
    this.gTabBtns.addEventListener(TabBar.TAB_CHANGE, this.onTabChangeHandler, this);
    const View = forCopy(LogTabView, this.copy);
    this.views = { [All]: new View(All), [Own]: new View(Own) };
    // The list starts 50 below the top of its view, so it covers 137 to 560, inside the frame from
    // 132 to 565.
    for (const view of Object.values(this.views)) view.move(23, 87);
  }

  private onTabChangeHandler(): void {
    const { page } = this.gTabBtns;
    if (page !== undefined) this.setPage(page);
  }
}
