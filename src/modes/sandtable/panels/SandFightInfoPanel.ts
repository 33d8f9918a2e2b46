import { PopTabPanel } from '#ui/base/PopTabPanel';
import { languageTexts } from '#ui/util/languageTexts';
import { TabData } from '#ui/widgets/TabData';
import { SandFightBanditListView } from './SandFightBanditListView';
import { SandFightCityListView } from './SandFightCityListView';

const word = languageTexts({ buildings: 359, bandits: 360 });

enum Page {
  BUILDINGS,
  BANDITS,
}

const tab = (page: Page, title: string) =>
  new TabData(139, 47, title, 'btnSkin_json.btn_16_png', 'btnSkin_json.btn_17_png', false, 0, false, page);

/** The overview of all that stands on the sand table. It opens again on the page that was shown last. */
export class SandFightInfoPanel extends PopTabPanel<Page> {
  constructor() {
    super('', true, 2, 1);
    this.setSize(853, 640);
    this.setImgTitle('sandTable');
    this.setInnerBg(807, 470, 23, 134);
    this.setPage(Page.BUILDINGS);
  }

  protected get tabDatas() {
    return [tab(Page.BUILDINGS, word('buildings')), tab(Page.BANDITS, word('bandits'))];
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
