/*
 * Joins the building page and the bandit page in one tabbed window. The Page values tie each tab
 * to the class of its view, so a new page needs an entry in the enum, the tabs and the class map.
 */
import { PopTabPanel } from '#ui/base/PopTabPanel';
import { languageTexts } from '#ui/util/languageTexts';
import { topTab } from '#ui/widgets/tabLooks';
import { SandFightBanditListView } from './SandFightBanditListView';
import { SandFightCityListView } from './SandFightCityListView';

const word = languageTexts({ buildings: 359, bandits: 360 });

enum Page {
  BUILDINGS,
  BANDITS,
}

/** The overview of all that stands on the sand table. It opens again on the page that was shown last. */
export class SandFightInfoPanel extends PopTabPanel<Page> {
  constructor() {
    super('', true, 2, 1);
    this.setSize(853, 640);
    this.setImgTitle('sandTable');
    this.setInnerBg(807, 470, 23, 134);
    // Set here and not at each opening, so the choice of the first page does not undo the player's
    // later one.
    this.setPage(Page.BUILDINGS);
  }

  protected get tabDatas() {
    return [topTab(Page.BUILDINGS, word('buildings'), 139, 47, 0), topTab(Page.BANDITS, word('bandits'), 139, 47, 0)];
  }

  protected override initTabDatas(): void {
    this.setTabBtnFormat(5, 0, 0, false, true);
    this.setTabBtnPos(37, 87);
    this.setTabGroupPos(25, 136);
  }

  protected initClasss(): void {
    this.gClass = { [Page.BUILDINGS]: SandFightCityListView, [Page.BANDITS]: SandFightBanditListView };
  }
}
