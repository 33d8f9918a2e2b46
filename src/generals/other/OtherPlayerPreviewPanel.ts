/*
 * Shows another player's army on one of two pages, and holds only the page in use as its child.
 * setType, showPage and active all go through placePage, which takes the other page out before the
 * wanted one is filled or refreshed. A tap on a cell comes back as the page's CHANGE_MASTER_ID
 * event: for a general it asks the dispatcher for the detail panel, for a sub-general it opens a
 * tip.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { PopPanel } from '#ui/base/PopPanel';
import { ItemTips } from '#ui/util/ItemTips';
import { TabBar } from '#ui/widgets/TabBar';
import { MasterTabType } from '../data/MasterTabType';
import { MasterTotalTabType } from '../data/MasterTotalTabType';
import { OtherPlayerManager } from '../data/OtherPlayerManager';
import { RosterPageBase, rosterTab } from '../shared/RosterPageBase';
import { OtherPlayerPreviewSubMasterView } from './OtherPlayerPreviewSubMasterView';
import { OtherPlayerPreviewSubView } from './OtherPlayerPreviewSubView';
import { word } from './otherTexts';

const { MASTER } = MasterTotalTabType;
const PAGE_AT = { x: 24, y: 80 };
/** Only the generals are on offer; a row here would give the sub-generals' page its tab. */
const TABS = [{ page: MASTER, title: 'generals' }] as const;

/** The army of the player who is being looked at. */
export class OtherPlayerPreviewPanel extends PopPanel {
  private generals: OtherPlayerPreviewSubView;
  private subGenerals: OtherPlayerPreviewSubMasterView;
  private tabs: TabBar;

  constructor() {
    super('', true, 2, 1);
    this.setSize(1177, 698);
    this.setImgTitle('otherPlayer');
    this.setInnerBg(1128, 593, 25, 80);
  }

  /** Starts afresh on the generals of a type, by default all, with the first of them selected. */
  setType(type = -1, masterId = 0): void {
    const tabType = type < 0 ? MasterTabType.ALL : type;
    const first = OtherPlayerManager.getInstance().getMasterListByType(tabType).at(0);
    // Moves the tab without raising TAB_CHANGE, whose listener would run showPage on top of the
    // work below.
    this.tabs.changePageOnly(MASTER);
    this.generals.reset();
    this.subGenerals.reset();
    // A masterId of 0 means the first of the list, so an empty list passes undefined and selects
    // nobody.
    this.placePage(MASTER).setType(tabType, undefined, masterId > 0 ? masterId : first?.id);
  }

  /** Turns to a page as the player left it. */
  showPage(roster: number): void {
    const page = this.placePage(roster);
    page.setType(page.masterType, page.masterFunType, page.masterId);
  }

  protected override configUI(): void {
    this.generals = this.add(new OtherPlayerPreviewSubView(), PAGE_AT);
    // This page is positioned but not added; placePage puts it in when its turn comes.
    this.subGenerals = new OtherPlayerPreviewSubMasterView().set(PAGE_AT);
    this.generals.addEventListener(RosterPageBase.CHANGE_MASTER_ID, this.openGeneral, this);
    this.subGenerals.addEventListener(RosterPageBase.CHANGE_MASTER_ID, this.openSubGeneral, this);
    // With one row in TABS the test is 1 > 1, so the bar stays hidden, yet it still marks the
    // page's place among the children.
    this.tabs = this.add(new TabBar(8, false), { x: 1026, y: 90, visible: TABS.length > 1 });
    this.tabs.setTabs(TABS.map(({ page, title }) => rosterTab(word(title), page)));
    this.tabs.addEventListener(TabBar.TAB_CHANGE, () => this.showPage(this.tabs.page ?? MASTER));
  }

  protected override active(): void {
    if (this.isPlayerClose) {
      this.tabs.changePageOnly(MASTER);
      this.generals.scrollV = this.subGenerals.scrollV = 0;
    }
    this.placePage(this.tabs.page ?? MASTER).updateSource();
  }

  private placePage(roster: number): OtherPlayerPreviewSubView | OtherPlayerPreviewSubMasterView {
    const [page, other] = roster === MASTER ? [this.generals, this.subGenerals] : [this.subGenerals, this.generals];
    other.removeFromParent();
    // Inserting at the bar's index keeps the page beneath the tabs.
    return this.addChildAt(page, this.getChildIndex(this.tabs));
  }

  private openGeneral(): void {
    const { masterType: masterTabType, masterId } = this.generals;
    GameDispatcher.getInstance().emit(EventName.OPEN_OTHER_MASTER_DETAIL_PANEL, { masterTabType, masterId });
  }

  private openSubGeneral(): void {
    const subGeneral = OtherPlayerManager.getInstance().getSubMasterVoById(this.subGenerals.masterId);
    if (subGeneral) ItemTips.open('subMaster', subGeneral);
  }
}
