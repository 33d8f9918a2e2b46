/*
 * Holds the material pages behind tabs, using the number of a kind as page number, as key of its
 * tab and as key of its view class. Opening by kind and a new record list both end in showType,
 * which rebuilds the tabs, sets the page, draws the dots and scrolls to the selected tab. A kind
 * without a tab falls back to the first one. A change of flags redraws the dots alone.
 */
import { Image } from '#core/lib/Image';
import { PopTabPanel } from '#ui/base/PopTabPanel';
import { TabData } from '#ui/widgets/TabData';
import { DupConst } from '../DupConst';
import { DupMainManager } from '../main/DupMainManager';
import { DupDanView } from './DupDanView';
import { DupAllStepView } from './pages/DupAllStepView';
import { DupBaoJiaView } from './pages/DupBaoJiaView';
import { DupBaoView } from './pages/DupBaoView';
import { DupDanCailiaoView } from './pages/DupDanCailiaoView';
import { DupExpView } from './pages/DupExpView';
import { DupHunView } from './pages/DupHunView';
import { DupMoneyView } from './pages/DupMoneyView';
import { DupShuView } from './pages/DupShuView';
import { DupTuView } from './pages/DupTuView';
import { DupXiuLianView } from './pages/DupXiuLianView';

/**
 * It is negative so that setPage turns it away.
 */
const NO_PAGE = -1;
const TAB = { width: 247, height: 67 };
const TAB_AREA = { width: 257, height: 550 };

/** The material hub: a tab for each material kind that has a record. */
export class DupMainPanel extends PopTabPanel<number, DupDanView> {
  private marker: Image;

  constructor() {
    super('', false, 2, 1);
    this.setSize(1156, 630);
    this.setImgTitle('main_dup');
    this.openSound = 'click_dungeon';
  }

  /**
   * Built from the records at each reading, so a rebuild follows the list. The kind goes in last
   * and becomes the tab's page.
   */
  protected override get tabDatas(): TabData[] {
    const faces = ['btnSkin_json.btn_13_png', 'btnSkin_json.btn_14_png'] as const;
    return DupMainManager.getInstance().materialList.map(
      ({ type }) =>
        new TabData(TAB.width, TAB.height, DupConst.getTypeNameByType(type), ...faces, false, 0, false, type),
    );
  }

  /** Without any tab it stays closed. */
  openByType(type?: number): void {
    if (this.getPageByType(type) === NO_PAGE) return;
    this.open();
    this.showType(type);
  }

  /** The kind if it has a tab, else that of the first tab; -1 without tabs. */
  getPageByType(type?: number): number {
    const kinds = DupMainManager.getInstance().materialList;
    // With the kinds 7 and 1 listed, 1 gives 1, while 6 or no type gives 7.
    return (kinds.find((dup) => dup.type === type) ?? kinds.at(0))?.type ?? NO_PAGE;
  }

  override setPage(page: number, param: unknown = null): void {
    // A record list that leaves no tabs leads here with -1, and the page is then left as it is.
    if (page < 0) return;
    super.setPage(page, param);
    // One marker serves all tabs and moves to the selected button, so this must follow the call
    // that changes the selection.
    this.gTabBtns.selectedBtn?.addChildAt(this.marker, 1);
  }

  protected override configUI(): void {
    this.marker = new Image('dupSkin_json.selectedBg_png').set({ y: -5, touchable: false, inLayout: false });
  }

  protected override initTabDatas(): void {
    this.setTabBtnFormat(0, TAB_AREA.width, TAB_AREA.height, true);
    this.setTabBtnPos(15, -20);
    this.setTabGroupPos(260, 22);
  }

  protected override initClasss(): void {
    // The keys must match the kinds in materialList, since a tab passes its kind on as the page.
    this.gClass = {
      [DupConst.TYPE_DAN]: DupDanView,
      [DupConst.TYPE_HUN_CAILIAO]: DupHunView,
      [DupConst.TYPE_DAN_CAILIAO]: DupDanCailiaoView,
      [DupConst.TYPE_SHU_CAILIAO]: DupShuView,
      [DupConst.TYPE_BAO_CAILIAO]: DupBaoView,
      [DupConst.TYPE_EXP]: DupExpView,
      [DupConst.TYPE_MONEY]: DupMoneyView,
      [DupConst.TYPE_ALL_STEP]: DupAllStepView,
      [DupConst.TYPE_TU]: DupTuView,
      [DupConst.TYPE_XIULIAN]: DupXiuLianView,
      [DupConst.TYPE_BAOJIA]: DupBaoJiaView,
    };
  }

  protected override active(): void {
    const manager = DupMainManager.getInstance();
    // The current page is read when the event comes: the player stays on it while its kind is
    // listed, and otherwise lands on the first tab.
    this.listen(manager, DupMainManager.DUP_LIST_INIT, () => this.showType(this.gCurPage));
    this.listen(manager, DupMainManager.FLAG_VALUE_CHANGE, this.drawDots);
  }

  protected override deActive(): void {
    this.currentView?.removeFromParent();
    // No kind counts as current once the hub is closed.
    this.gCurPage = NO_PAGE;
  }

  private showType(type?: number): void {
    // The tabs come first because the page, its marker and the dots need the new buttons;
    // scrolling comes last, when the selected tab is settled.
    this.updateTabBtns();
    this.setPage(this.getPageByType(type));
    this.drawDots();
    this.gTabBtns.revealSelected();
  }

  private drawDots(): void {
    const manager = DupMainManager.getInstance();
    // Tabs with another flag value are set to false as well, which clears a dot shown earlier.
    for (const { type } of manager.materialList) this.gTabBtns.setTipIconByPage(type, manager.getFlagValue(type) === 1);
  }
}
