import { DefenseRankType } from '#protocol';
import { PopTabPanel } from '#ui/base/PopTabPanel';
import { topTab } from '#ui/widgets/tabLooks';
import { DefenseCountryRankTabView } from './DefenseCountryRankTabView';
import { DefensePersonalRankTabView } from './DefensePersonalRankTabView';
import { word } from './rankTexts';

const TABS = [
  [DefenseRankType.Country, 'countryTab'],
  [DefenseRankType.Personal, 'playerTab'],
] as const;

/** The rankings of the city defense. It shows what came last: whoever opens it asks for the newest. */
export class DefenseRankPanel extends PopTabPanel<DefenseRankType> {
  constructor() {
    super('', true, 2, 1, true, false);
    this.setSize(870, 660);
    this.setImgTitle('rank');
    this.setInnerBg(824, 510, 23, 122);
    this.openSound = 'click_ranking';
  }

  protected get tabDatas() {
    return TABS.map(([page, title]) => topTab(page, word(title), 129, 47, 26));
  }

  protected override initTabDatas(): void {
    this.setTabBtnFormat(10, 0, 0, false, true);
    this.setTabBtnPos(37, 75);
    this.setTabGroupPos(25, 124);
  }

  protected initClasss(): void {
    this.gClass = {
      [DefenseRankType.Country]: DefenseCountryRankTabView,
      [DefenseRankType.Personal]: DefensePersonalRankTabView,
    };
  }

  /** So that the next opening draws the page anew. */
  protected override deActive(): void {
    this.dropPage();
  }
}
