/*
 * Lets the player pick generals from the roster for either kind of rebirth. A tap on a cell
 * changes the manager of the shown tab, whose event redraws the list and the column. Changes to
 * the roster or to the busy list first remove generals who no longer qualify, then sort and fill
 * the list again. Switching tabs and closing both empty the two choices, so that no more than one
 * kind holds generals.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Box } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import type { MasterVo } from '#generals/data/MasterVo';
import { MasterUseCode } from '#protocol';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { TabBar } from '#ui/widgets/TabBar';
import { sideTab } from '#ui/widgets/tabLooks';
import { addFurnaceFrame, addListGround, FURNACE_WINDOW } from '../hub/furnaceWindow';
import { RebirthChoiceColumn } from './RebirthChoiceColumn';
import { RebirthManager } from './RebirthManager';
import { RebirthMasterListItem } from './RebirthMasterListItem';
import { RebirthNewManager } from './RebirthNewManager';
import { ownWord, word } from './rebirthTexts';
import { shownRebirth } from './shownRebirth';

const TAB = { pair: 0, purple: 1 };

const bothKinds = () => [RebirthManager.getInstance(), RebirthNewManager.getInstance()];

/** The window of both kinds of rebirth: the roster to choose from, beside the choice. */
export class RebirthNewPanel extends PopPanel {
  private tabs: TabBar;
  private list: ZorScroller<RebirthMasterListItem>;
  private column: RebirthChoiceColumn;

  constructor() {
    super('', false, -1);
    this.setSize(PopPanel.FULL_WIDTH, PopPanel.FULL_HEIGHT);
    this.setImgTitle('rebirth');
  }

  protected override configUI(): void {
    const { tabs, column } = FURNACE_WINDOW;
    addFurnaceFrame(this);
    this.tabs = this.add(new TabBar(tabs.gap, false), { x: tabs.x, y: tabs.y });
    this.tabs.setTabs([
      sideTab<number>(TAB.pair, ownWord('pairTab')),
      sideTab<number>(TAB.purple, ownWord('purpleTab')),
    ]);
    this.tabs.addEventListener(TabBar.TAB_CHANGE, this.showTab, this);
    const page = this.add(new Box(), FURNACE_WINDOW.page);
    addListGround(page, column.height);
    this.list = page.add(new ZorScroller(RebirthMasterListItem, 780, column.height - 12, 0, 2), { x: 4, y: 6 });
    // The index refers to the items as they stand at the tap, since the list is sorted anew when
    // the roster changes.
    this.list.setClickItemCall(this, (index) => this.toggle(this.list.items[index]));
    this.column = page.add(new RebirthChoiceColumn(), column);
  }

  protected override active(): void {
    const roster = MasterManager.getInstance();
    // Both managers are heard for as long as the window is open, so a tab change needs no new
    // listeners.
    for (const kind of bothKinds()) this.listen(kind, RebirthManager.EVENT_SELECT_CHANGE, this.redraw);
    this.listen(roster, MasterManager.MASTER_LIST_INIT, this.followRoster);
    this.listen(roster, MasterManager.EVENT_MASTER_UPDATE, this.followRoster);
    this.listenBus(EventName.UPDATE_MASTER_ATTR, this.followRoster);
    this.listenBus(EventName.UPDATE_CANNOT_REBIRTH_LIST, this.followRoster);
    this.tabs.index = TAB.pair;
    // Sent after the listeners are in place, so that the reply reaches followRoster() and removes
    // busy generals.
    GameDispatcher.getInstance().emit(EventName.SEND_CANNOT_REBIRTH_LIST);
  }

  protected override deActive(): void {
    // A confirmation still open then finds its choice incomplete and sends nothing.
    for (const kind of bothKinds()) kind.clearChoice();
  }

  private showTab(): void {
    // Both controllers hear the same rebirth event, and each one sends if its choice is not empty.
    // Generals left on the other tab would therefore be consumed too.
    for (const kind of bothKinds()) kind.clearChoice();
    // Must be set before followRoster(), because the sort order and the column's layout depend on
    // it.
    RebirthNewManager.getInstance().isShown = this.tabs.page === TAB.purple;
    this.list.dataProvider = [];
    this.followRoster();
  }

  /** Who is gone or busy leaves the choice. */
  private followRoster(): void {
    const roster = MasterManager.getInstance();
    const rebirth = shownRebirth();
    // Releasing inside the loop skips nobody, because both managers give an array that a release
    // does not alter.
    for (const id of rebirth.chosenIds) {
      if (!roster.getMasterVoById(id) || rebirth.getCannotGeneralError(id) !== MasterUseCode.OKAY) rebirth.release(id);
    }
    this.list.replaceAllDataProvider(roster.getMasterList().sort(this.listOrder));
    this.column.update();
  }

  /** The tab's own qualities first, and like generals side by side. It does not change with the choice. */
  private listOrder(this: void, a: MasterVo, b: MasterVo): number {
    const purple = RebirthNewManager.getInstance();
    // On the purple tab violet generals rank 1 and come before all others, even those of higher
    // color. On the pair tab everyone ranks 0, so the higher color leads. The id settles what is
    // still equal and keeps the order stable.
    const rank = (general: MasterVo) => Number(purple.isShown && purple.isCanRebirth(general));
    return rank(b) - rank(a) || b.color - a.color || a.camp - b.camp || a.awakenLv - b.awakenLv || a.id - b.id;
  }

  private redraw(): void {
    // The same items go in again, unsorted, only to refresh the marks and covers, so no cell moves
    // under the player's finger.
    this.list.replaceAllDataProvider(this.list.items);
    this.column.update();
  }

  private toggle(general: MasterVo): void {
    const rebirth = shownRebirth();
    // Release comes first, so a chosen general can be taken back even when the choice is full.
    // Then kind, busy state and free places are checked in turn, so the player gets one reason at
    // a time. The busy check shows its own notice, hence the bare return.
    if (rebirth.chosenIds.includes(general.id)) rebirth.release(general.id);
    else if (!rebirth.isCanRebirth(general)) Message.show(word('notChoosable'));
    else if (!RebirthManager.getInstance().getIsCanUse(rebirth.getCannotGeneralError(general.id))) return;
    else if (rebirth.isComplete) Message.show(ownWord('choiceFull', rebirth.needCount));
    else rebirth.choose(general.id);
  }
}
