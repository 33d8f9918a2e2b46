/*
 * Shows the ranges of washing for weapon, cloth, jade and book, with a tab for each of three
 * qualities. The number of a tab's page is the quality itself, so a tab change only has to hand
 * `tabBar.page` to the four rows. `showPage` picks the tab before it opens the panel.
 */
import { ColorType, PropsEquipSubType } from '#protocol';
import { PopPanel } from '#ui/base/PopPanel';
import { TabBar } from '#ui/widgets/TabBar';
import { TabData } from '#ui/widgets/TabData';
import { BuildWashPreItem } from './BuildWashPreItem';
import { word } from './washTexts';

const { WEAPON, CLOTH, JADE, BOOK } = PropsEquipSubType;
const PAGES = [
  [ColorType.VIOLET, 'violet'],
  [ColorType.ORANGE, 'orange'],
  [ColorType.RED, 'red'],
] as const;
const TAB_PICTURES = ['btnSkin_json.btn_13_png', 'btnSkin_json.btn_14_png'] as const;

/** The values that washing can roll, a page for each of the higher qualities. */
export class BuildWashPrePanel extends PopPanel {
  tabBar: TabBar;
  private rows: BuildWashPreItem[];

  constructor() {
    super('', true, 2, 1);
    this.setSize(829, 598);
    this.setImgTitle('washPre');
    this.setInnerBg(783, 436, 23, 138);
  }

  /** Opens it on the page of a quality. */
  showPage(color: number): void {
    if (color !== this.tabBar.page) this.tabBar.setIndexByPage(color);
    this.open();
  }

  protected override configUI(): void {
    // The rows must exist before `drawRows` first runs. They stand 106 apart, at 144, 250, 356 and
    // 462.
    this.rows = [WEAPON, CLOTH, JADE, BOOK].map((subType, index) =>
      this.add(new BuildWashPreItem(subType), { x: 29, y: 144 + BuildWashPreItem.HEIGHT * index }),
    );
    this.tabBar = this.add(new TabBar(6), { x: 29, y: 80 });
    this.tabBar.setTabs(
      PAGES.map(([color, title]) => new TabData(140, 54, word(title), ...TAB_PICTURES, false, 24, false, color)),
    );
    this.tabBar.addEventListener(TabBar.TAB_CHANGE, this.drawRows, this);
    // The listener is added after the tabs are set, so the first page is drawn by hand.
    this.drawRows();
  }

  private drawRows(): void {
    for (const row of this.rows) row.showQuality(this.tabBar.page ?? ColorType.VIOLET);
  }
}
