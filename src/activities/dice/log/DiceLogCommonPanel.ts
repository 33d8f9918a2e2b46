/*
 * Shows the complete dice log in a tabbed panel that takes its lines from `DiceManager`. A tab
 * change or a call of `setPage` leads to `showPage`, which reloads the list only when the page
 * differs from the one remembered in `gCurPage`. The panel does not take itself off the stage:
 * closing is an event, which `DiceLogMainView` answers by sliding it out.
 */
import { Image } from '#core/lib/Image';
import { ChatMaskPanel } from '#social/shared/ChatMaskPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { TabBar } from '#ui/widgets/TabBar';
import { TabData } from '#ui/widgets/TabData';
import { DiceManager } from '../DiceManager';
import { word } from '../diceTexts';
import { DiceLogCommonItem } from './DiceLogCommonItem';

const PAGE_ALL = 1;
const PAGE_OWN = 2;
const OFF_STAGE = -1;
const SCROLL_MS = 200;

function tabOf(page: number, title: string): TabData {
  const [up, selected] = ['chatSkin_json.tab_btn_up_png', 'chatSkin_json.tab_btn_sel_png'];
  return new TabData(64, 107, HtmlUtil.leading(10, title), up, selected, false, 26, false, page, true, true, null, 26);
}

/** The whole log, of all players and of one's own. A touch beside it folds it away. */
export class DiceLogCommonPanel extends ChatMaskPanel {
  private gCurPage: number;
  private tabs: TabBar;
  private list: ZorScroller<DiceLogCommonItem>;

  setPage(page = PAGE_ALL): void {
    this.tabs.changePageOnly(page);
    this.showPage();
  }

  override close(): void {
    DiceManager.getInstance().emit(DiceManager.OPEN_SIMPLE_LOG);
  }

  protected override configUI(): void {
    // No tab has the value -1, so the first `showPage` always counts as a change and fills the
    // list.
    this.gCurPage = OFF_STAGE;
    const ground = new Image('bgSkin_json.bg_panel_2_png', [30, 30, 10, 10]);
    this.add(ground, { x: -11, y: 46, width: 553, height: 685 });
    this.tabs = this.add(new TabBar(2, false), { x: 5, y: 80 });
    this.tabs.setTabs([tabOf(PAGE_ALL, word('allLogs')), tabOf(PAGE_OWN, word('ownLogs'))]);
    this.tabs.addEventListener(TabBar.TAB_CHANGE, this.showPage, this);
    this.add(stretched('hollow'), { x: 67, y: 70, width: 451, height: 636 });
    this.list = this.add(new ZorScroller(DiceLogCommonItem, 438, 625, 0, 5), { x: 75, y: 75, scrollPolicyH: 'off' });
    this.list.setOrientation('rows', 1);
    const closeButton = this.add(new SimpleButton('chatSkin_json.closeBtn_png'), { x: 531, y: 295 });
    this.onTap(closeButton, () => this.close());
  }

  protected override active(): void {
    const manager = DiceManager.getInstance();
    this.listen(manager, DiceManager.INIT_LOG, this.refresh);
    // An update bypasses `refresh` and so asks for no scroll to the end, which would pull a player
    // away from the older lines being read.
    this.listen(manager, DiceManager.UPDATE_LOG, () => this.list.replaceAllDataProvider(this.lines));
    this.refresh();
  }

  protected override deActive(): void {
    // Forgets the page, so that reopening on the same tab still reloads. After closing on page 2,
    // `setPage(2)` compares 2 with -1 and refreshes.
    this.gCurPage = OFF_STAGE;
  }

  private get lines() {
    const { allLogList, privateLogList } = DiceManager.getInstance();
    return this.tabs.page === PAGE_ALL ? allLogList : privateLogList;
  }

  private showPage(): void {
    if (this.tabs.page === this.gCurPage) return;
    this.gCurPage = this.tabs.page ?? PAGE_ALL;
    this.refresh();
  }

  /** From the start, and then to the newest line. */
  private refresh(): void {
    this.list.dataProvider = this.lines;
    this.list.scrollToEnd(SCROLL_MS);
  }
}
