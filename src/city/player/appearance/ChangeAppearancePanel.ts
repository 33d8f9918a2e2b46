import { PopTabPanel } from '#ui/base/PopTabPanel';
import { topTab } from '#ui/widgets/tabLooks';
import { word } from '../playerTexts';
import type { AppearancePageBase } from './AppearancePageBase';
import { ChangeAppearanceTabType as Page } from './ChangeAppearanceTabType';
import { ChangeFramePanel } from './ChangeFramePanel';
import { ChangeHeadPanel } from './ChangeHeadPanel';
import { ChangeTitlePanel } from './ChangeTitlePanel';

/** Where the player chooses head, head frame and title. The page of the frames has no tab. */
export class ChangeAppearancePanel extends PopTabPanel<Page, ChangeHeadPanel | AppearancePageBase> {
  constructor() {
    super('', true, 2, 1);
    this.setSize(848, 582);
    this.setImgTitle('selectHead');
    this.setInnerBg(802, 346, 23, 124);
  }

  protected get tabDatas() {
    return [topTab(Page.HEAD, word('heads')), topTab(Page.TITLE, word('titles'))];
  }

  /** Opens on a page, with the frame or title of this id chosen. */
  openTo(page: Page, id?: number): void {
    this.open();
    this.setPage(page, id);
  }

  override setPage(page: Page, id?: number): void {
    super.setPage(page);
    if (page === Page.FRAME) this.gTabBtns.setUnSelecte();
    this.currentView?.selectTo(id);
  }

  protected override initTabDatas(): void {
    this.setTabBtnFormat(10, 0, 0, false, true);
    this.setTabBtnPos(36, 77);
    this.setTabGroupPos(0, 0);
  }

  protected initClasss(): void {
    this.gClass = { [Page.HEAD]: ChangeHeadPanel, [Page.FRAME]: ChangeFramePanel, [Page.TITLE]: ChangeTitlePanel };
  }

  protected override active(): void {
    this.setPage(Page.HEAD);
  }
}
