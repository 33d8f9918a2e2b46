/*
 * Shows one of two roster pages, generals or sub-generals, and opens the chosen entry. The tab bar
 * holds which page is current, and showPage turns that into the visible view. Each page keeps its
 * own type, function and id; a CHANGE_MASTER_ID event from a page makes the panel read the id back
 * from it.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { SubMasterManager } from '#subgenerals/roster/SubMasterManager';
import { PopPanel } from '#ui/base/PopPanel';
import { ItemTips } from '#ui/util/ItemTips';
import { TabBar } from '#ui/widgets/TabBar';
import type { MasterFunType } from '../../data/MasterFunType';
import { MasterTotalTabType } from '../../data/MasterTotalTabType';
import { RosterPageBase, rosterTab } from '../../shared/RosterPageBase';
import { panelWord } from '../panelTexts';
import { MasterPreviewSubView } from './MasterPreviewSubView';
import { SubMasterPreviewSubView } from './SubMasterPreviewSubView';

const { MASTER, SUB_MASTER } = MasterTotalTabType;
const PAGE_AT = { x: 76, y: 30 };
/** The card of a sub-general offers to improve it. */
const IMPROVE_MENU = 1;

/** All of the player's generals, or sub-generals, to choose one from. The general panel opens over it. */
export class MasterPreviewPanel extends PopPanel {
  /**
   * The pages and the bar are made in configUI, not in the constructor, so they must not be
   * touched before it has run.
   */
  private generals: MasterPreviewSubView;
  private subGenerals: SubMasterPreviewSubView;
  private tabs: TabBar;

  constructor() {
    super('', false, -1, 1);
    this.setSize(PopPanel.FULL_WIDTH, PopPanel.FULL_HEIGHT);
    this.setImgTitle('master');
  }

  /**
   * Both pages are reset, not just the one shown: a later tab change fills the other page from the
   * values it holds itself, not from these arguments.
   */
  setType(masterTabType: number, masterFunType: MasterFunType | undefined, id: number, roster = MASTER): void {
    const hasSubGenerals = FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_SUB_MASTER);
    this.tabs.visible = hasSubGenerals;
    this.generals.reset();
    this.subGenerals.reset();
    // Must come before showPage, which reads the bar's page to pick the view.
    this.tabs.changePageOnly(roster);
    this.showPage().setType(masterTabType, masterFunType, id);
  }

  protected override configUI(): void {
    this.generals = new MasterPreviewSubView().set(PAGE_AT);
    this.subGenerals = new SubMasterPreviewSubView().set(PAGE_AT);
    this.generals.addEventListener(RosterPageBase.CHANGE_MASTER_ID, this.openGeneral, this);
    this.subGenerals.addEventListener(RosterPageBase.CHANGE_MASTER_ID, this.openSubGeneral, this);
    this.tabs = this.add(new TabBar(8, false), { x: 1082, y: 40 });
    this.tabs.setTabs([rosterTab(panelWord('generals'), MASTER), rosterTab(panelWord('subGenerals'), SUB_MASTER)]);
    // Refills the page from its own last values, so each page has its own choice.
    this.tabs.addEventListener(TabBar.TAB_CHANGE, () => {
      const page = this.showPage();
      page.setType(page.masterType, page.masterFunType, page.masterId);
    });
  }

  /**
   * Refreshes the generals' page; the other one listens for its own changes.
   */
  protected override active(): void {
    // Levels and stars may have risen in a panel that lay over this one.
    this.listenBus(EventName.CHANGE_MASTER_EXP, () => this.generals.updateSource());
    this.listenBus(EventName.UPDATE_MASTER_ATTR, () => this.generals.updateSource());
  }

  /**
   * Takes the other page off before adding the current one, and returns it so that the caller can
   * fill it.
   */
  private showPage(): MasterPreviewSubView | SubMasterPreviewSubView {
    const showsGenerals = this.tabs.page === MASTER;
    (showsGenerals ? this.subGenerals : this.generals).removeFromParent();
    return this.addChild(showsGenerals ? this.generals : this.subGenerals);
  }

  private openGeneral(): void {
    const { masterType: masterTabType, masterFunType, masterId } = this.generals;
    GameDispatcher.getInstance().emit(EventName.OPEN_MASTER_DETAIL_PANEL, { masterTabType, masterFunType, masterId });
  }

  private openSubGeneral(): void {
    const subGeneral = SubMasterManager.getInstance().getSubMasterVo(this.subGenerals.masterId);
    // No card opens when the id has no record.
    if (subGeneral) ItemTips.open('subMaster', subGeneral, IMPROVE_MENU);
  }
}
