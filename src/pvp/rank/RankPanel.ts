import { Image } from '#core/lib/Image';
import type { Box } from '#engine';
import { PopTabPanel } from '#ui/base/PopTabPanel';
import { RequestTipBaseView } from '#ui/base/RequestTipBaseView';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { TabData } from '#ui/widgets/TabData';
import { RankConst } from './RankConst';
import { RankGeneralView } from './RankGeneralView';
import { RankManager } from './RankManager';
import { RankRoleView } from './RankRoleView';
import { word } from './rankTexts';

const { PAGES, PAGE_FIGHT } = RankConst;

const TAB = { width: 239, height: 64, gap: 2 };
const TABS = { x: 24, y: 92 };
/** How far the marker reaches over the selected tab. */
const RIM = 8;
/** From the help button to the left. */
const TIP_SHIFT = 300;

/** The leaderboards: a column of tabs beside the list of the chosen one. */
export class RankPanel extends PopTabPanel {
  private marker: Image;

  constructor() {
    super('', true, 2, 1);
    this.setSize(1084, 675);
    this.setImgTitle('rank');
    this.setInnerBg(1038, 575);
    this.openSound = 'click_ranking';
  }

  protected get tabDatas(): TabData[] {
    const [up, selected] = ['rankSkin_json.tab_png', 'rankSkin_json.tabSelected_png'];
    const { width, height } = TAB;
    return PAGES.map(
      (page) => new TabData(width, height, RankConst.getRankNameByType(page), up, selected, false, 28, false, page),
    );
  }

  override setPage(page: number): void {
    if (page !== this.gCurPage) {
      const manager = RankManager.getInstance();
      manager.type = page;
      manager.emit(RankManager.RANK_SELF_REQ, page);
    }
    super.setPage(page);
    this.marker.y = TABS.y + (this.gTabBtns.selectedBtn?.y ?? 0) - RIM;
  }

  protected override configUI(): void {
    const size = { width: TAB.width + 2 * RIM, height: TAB.height + 2 * RIM };
    this.marker = this.add(new Image('rankSkin_json.marker_png'), { x: TABS.x - RIM, ...size, touchable: false });
    const help = this.add(new SimpleButton('btnSkin_json.btn_18_png'), { x: 960, y: 20 });
    this.onTap(help, () => {
      const { x, y } = help.localToStage(-TIP_SHIFT, 0);
      RequestTipBaseView.setContent(word('rules'), x, y);
    });
  }

  protected override initTabDatas(): void {
    this.setTabBtnFormat(TAB.gap, 0, 0);
    this.setTabBtnPos(TABS.x, TABS.y);
    this.setTabGroupPos(272, 78);
  }

  protected initClasss(): void {
    for (const page of PAGES) this.gClass[page] = page <= PAGE_FIGHT ? RankRoleView : RankGeneralView;
  }

  /** The lists of players share a view, and so do those of generals. */
  protected override createPage(page: number): Box | undefined {
    const PageClass = this.gClass[page];
    const made = Object.values(this.gTabViews).find((view) => PageClass && view instanceof PageClass);
    return made ?? super.createPage(page);
  }

  /** So that the next opening asks anew, also on the same page. */
  protected override deActive(): void {
    this.dropPage();
  }
}
