/*
 * Hosts the task pages and shows one at a time. Pages are made when first asked for and kept by
 * kind, so later visits reuse them. Tab changes, jump codes and opening the window all pass
 * through setPage, which keeps the tab bar and the shown page in step.
 */
import { PopPanel } from '#ui/base/PopPanel';
import { TabBar } from '#ui/widgets/TabBar';
import { topTab } from '#ui/widgets/tabLooks';
import { TASK_KINDS, TaskConst, type TaskKind } from './TaskConst';
import { TaskManager } from './TaskManager';
import { TaskPageView } from './TaskPageView';
import { word } from './taskTexts';

/** The task window. Only the main line has a tab; the other pages are reached by their jump codes. */
export class TaskPanel extends PopPanel {
  private tabs: TabBar;
  private pages: Map<TaskKind, TaskPageView>;
  private shownPage: TaskPageView | undefined;

  constructor() {
    super('', true, 2, 1);
    this.setSize(1007, 675);
    this.setImgTitle('task');
    this.setInnerBg(960, 530, 23, 121);
  }

  /** The page of the selected tab. */
  get currPage(): number | undefined {
    return this.tabs.page;
  }

  /** Anything but a page leaves the one shown. */
  setPage(page: number | undefined): void {
    // An undefined or unknown page finds no kind, and nothing is touched.
    const kind = TASK_KINDS.find((it) => it.page === page);
    if (!kind) return;
    this.tabs.setUnSelecte();
    this.tabs.changePageOnly(kind.page);
    // The former page is taken off before the next is added; when the same page is asked for
    // again, it is removed and put back.
    this.shownPage?.removeFromParent();
    this.shownPage = this.pages.get(kind) ?? new TaskPageView(kind, () => this.close());
    this.pages.set(kind, this.add(this.shownPage, { x: 20, y: 123 }));
  }

  protected override configUI(): void {
    this.pages = new Map();
    this.tabs = this.add(new TabBar(5), { x: -5, y: 75, scrollPolicy: false });
    this.tabs.setScrollerSize(550, 47);
    this.tabs.setTabs([topTab<number>(TaskConst.PAGE_MAIN, word('mainTab'), 117, 47, 0)]);
    this.tabs.addEventListener(TabBar.TAB_CHANGE, () => this.setPage(this.tabs.page), this);
  }

  protected override active(): void {
    this.listen(TaskManager.getInstance(), TaskManager.EVENT_TASK_FLAG_UPDATE, this.drawDots);
    // Each opening starts on the main page, so another page has to be set after open.
    this.setPage(TaskConst.PAGE_MAIN);
    this.drawDots();
  }

  private drawDots(): void {
    const { taskFlagDic } = TaskManager.getInstance();
    // A kind without tasks has no flag, which counts as no dot and clears an old one.
    for (const { page, type } of TASK_KINDS) this.tabs.setTipIconByPage(page, taskFlagDic[type] === 1);
  }
}
