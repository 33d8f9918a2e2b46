import { Box, type Point } from '#engine';
import { TabBar } from '../widgets/TabBar';
import type { TabData } from '../widgets/TabData';
import { PopPanel } from './PopPanel';
import { PopTabView } from './PopTabView';

const NO_PAGE = -1;
/** Where the pages start unless a panel places them itself. */
const PAGE_ORIGIN: Point = { x: 0, y: 88 };

/**
 * A panel that shows one page at a time, chosen by tabs. A subclass gives `tabDatas` and `initClasss`, and usually
 * `initTabDatas` and `getTitleIndex`; all but the last run inside the base constructor, right after `configUI`.
 */
export abstract class PopTabPanel<Page extends number | string = number, View extends Box = Box> extends PopPanel {
  gTabBtns: TabBar<Page>;
  /** The page shown. A panel that wants it shown anew on each opening sets -1 in `deActive`. */
  gCurPage: Page | typeof NO_PAGE;
  protected gTabDatas: readonly TabData<Page>[];
  protected gClass: Partial<Record<Page, new () => View>>;
  /** The pages, each made on its first showing. */
  protected gTabViews: Partial<Record<Page, View>>;
  protected gTabGroup: Box;

  private shownView: View | undefined;
  private pagePos: Point;
  private pageOffset: Point;

  /** The tabs that are available now. */
  protected abstract get tabDatas(): readonly TabData<Page>[];

  /** The view of the page shown. */
  get currentView(): View | undefined {
    return this.shownView;
  }

  /** Opens the panel on a page, or on its first if that page has no tab. */
  showPanel(page?: Page, param: unknown = null): void {
    this.open();
    const hasTab = page !== undefined && this.gTabBtns.getIndexByPage(page) >= 0;
    const shown = hasTab ? page : this.gTabBtns.getPageByIndex(0);
    if (shown !== undefined && this.isPop) this.setPage(shown, param);
  }

  /** Shows a page and hands it `param`. The page that is shown already is left as it is. */
  setPage(page: Page, param: unknown = null): void {
    this.gTabBtns.changePageOnly(page);
    if (page === this.gCurPage) return;
    this.hidePage();
    this.gCurPage = page;
    this.setImgTitle(this.getTitleIndex(page));
    const view = this.gTabViews[page] ?? this.createPage(page);
    this.shownView = this.gTabViews[page] = view;
    if (view instanceof PopTabView) view.tabIndex = this.gTabBtns.getIndexByPage(page);
    if (view) this.gTabGroup.addChild(view);
    // Its `active` may have led on to another page.
    if (view === this.shownView && view instanceof PopTabView) view.show(param);
  }

  /** Rebuilds the tabs from `tabDatas`. The tab of the page shown stays selected. */
  updateTabBtns(): void {
    this.gTabDatas = this.tabDatas;
    this.fillTabBar();
  }

  /** Forgets all pages, before the tabs and the page classes are built anew. */
  reset(): void {
    this.hidePage();
    this.gCurPage = NO_PAGE;
    this.gTabViews = {};
  }

  /** For `deActive`. Left in place, the page would become active at the next opening, ahead of the one asked for. */
  protected dropPage(): void {
    this.shownView?.removeFromParent();
    this.gCurPage = NO_PAGE;
  }

  /** The place for `setTabBtnFormat`, `setTabBtnPos` and `setTabGroupPos`. */
  protected initTabDatas(): void {}

  /** Fills `gClass`. */
  protected abstract initClasss(): void;

  /** The name of a page's title picture; empty leaves the title alone. */
  protected getTitleIndex(_page: Page): string {
    return '';
  }

  /** Override it for pages whose constructors take arguments. */
  protected createPage(page: Page): View | undefined {
    const PageClass: (new () => View) | undefined = this.gClass[page];
    return PageClass && new PageClass();
  }

  protected override init(): void {
    super.init();
    this.gTabDatas = [];
    this.gClass = {};
    this.reset();
    this.gTabGroup = this.add(new Box());
    this.pagePos = PAGE_ORIGIN;
    this.setTabGroupOffset(0, 0);
    this.setTabBtnFormat(0, 0, 0);
    this.initTabDatas();
    this.initClasss();
    this.updateTabBtns();
  }

  /** With a width, the tabs scroll in a box of that size, which starts 42 pixels on to leave room for an arrow. */
  protected setTabBtnFormat(gap: number, width: number, height: number, showArrows = false, horizontal = false): void {
    // A bar keeps its direction for good.
    const old: TabBar<Page> | undefined = this.gTabBtns;
    old?.removeFromParent();
    this.gTabBtns = this.add(new TabBar<Page>(gap, horizontal));
    if (old) this.setTabBtnPos(old.x, old.y);
    this.gTabBtns.setScrollerSize(width, height, showArrows);
    this.gTabBtns.addEventListener(TabBar.TAB_CHANGE, this.onTabChangeHandler, this);
    this.fillTabBar();
  }

  protected setTabBtnPos(x: number, y: number): void {
    this.gTabBtns.move(x, y);
  }

  protected setTabGroupPos(x: number, y: number): void {
    this.pagePos = { x, y };
    this.placePages();
  }

  /** Shifts the pages from their place; a second call replaces the first. */
  protected setTabGroupOffset(x: number, y: number): void {
    this.pageOffset = { x, y };
    this.placePages();
  }

  protected onTabChangeHandler(): void {
    const { page } = this.gTabBtns;
    if (page !== undefined) this.setPage(page);
  }

  private placePages(): void {
    this.gTabGroup.move(this.pagePos.x + this.pageOffset.x, this.pagePos.y + this.pageOffset.y);
  }

  private fillTabBar(): void {
    this.gTabBtns.setTabs(this.gTabDatas);
    if (this.gCurPage === NO_PAGE) return;
    const index = this.gTabDatas.findIndex((tab) => tab.page === this.gCurPage);
    // Left selected, the first tab could not be tapped to leave a page that has lost its own.
    if (index < 0) this.gTabBtns.setUnSelecte();
    else this.gTabBtns.changeIndexOnly(index);
  }

  private hidePage(): void {
    const view = this.shownView;
    this.shownView = undefined;
    if (view instanceof PopTabView) view.hide();
    else view?.removeFromParent();
  }
}
