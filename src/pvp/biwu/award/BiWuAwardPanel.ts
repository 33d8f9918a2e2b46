/*
 * Opens the contest's awards in a pop-up and makes a `BiWuAwardView` for whichever page number it
 * is given. The one tab carries the season's number. The day's awards are reached by setting their
 * page from outside.
 */
import { PopTabPanel } from '#ui/base/PopTabPanel';
import type { TabData } from '#ui/widgets/TabData';
import { topTab } from '#ui/widgets/tabLooks';
import { BiWuConst } from '../BiWuConst';
import { word } from '../biWuTexts';
import { BiWuAwardView } from './BiWuAwardView';

/** What each contest rank earns. Only the season's awards have a tab. */
export class BiWuAwardPanel extends PopTabPanel<number, BiWuAwardView> {
  constructor() {
    super('', true, 2, 1);
    this.setSize(746, 580);
    this.setImgTitle('dupRankAwar');
    this.setInnerBg(699, 435, 23, 121);
  }

  protected override get tabDatas(): readonly TabData[] {
    return [topTab(BiWuConst.TYPE_SPORTS_AWARD, word('seasonTab'), 139, 47, 0)];
  }

  protected override initTabDatas(): void {
    this.setTabBtnFormat(10, 0, 0, false, true);
    this.setTabBtnPos(37, 74);
    this.setTabGroupPos(25, 123);
  }

  protected override initClasss(): void {}

  protected override createPage(page: number): BiWuAwardView {
    return new BiWuAwardView(page);
  }

  /**
   * Lets go of the page when the panel goes inactive, so that the view does not stay on behind it.
   */
  protected override deActive(): void {
    this.dropPage();
  }
}
