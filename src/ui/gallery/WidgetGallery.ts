/*
 * Gathers the gallery's pages as tabs of one full-screen panel. PAGES feeds both halves: tabDatas
 * makes a tab from each title, and initClasss registers each view under the same position. A
 * further page therefore needs only an entry there, and the order of the entries is the order of
 * the tabs.
 */
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { PopPanel } from '../base/PopPanel';
import { PopTabPanel } from '../base/PopTabPanel';
import { TabData } from '../widgets/TabData';
import { ControlsPage } from './ControlsPage';
import { DisplaysPage } from './DisplaysPage';
import { ItemsPage } from './ItemsPage';
import { SAMPLE } from './samples';
import { TextsPage } from './TextsPage';
import { WindowsPage } from './WindowsPage';

/** Each page has a room of 1100 by 600. */
const PAGES = [
  { title: SAMPLE.tabs.windows, view: WindowsPage },
  { title: SAMPLE.tabs.controls, view: ControlsPage },
  { title: SAMPLE.tabs.displays, view: DisplaysPage },
  { title: SAMPLE.tabs.items, view: ItemsPage },
  { title: SAMPLE.tabs.texts, view: TextsPage },
];

/** The screen of all widgets in all their states. It cannot be closed, as there may be nothing behind it. */
export class WidgetGallery extends PopTabPanel {
  constructor() {
    super('', false, -1, 1);
    this.setSize(PopPanel.FULL_WIDTH, PopPanel.FULL_HEIGHT);
    this.setImgTitle('widgets');
    // The optional call covers a panel that was built without a close button.
    this.gBtnClose?.removeFromParent();
  }

  static getInstance(): WidgetGallery {
    return singleton(WidgetGallery);
  }

  protected get tabDatas(): TabData[] {
    const [up, selected] = ['btnSkin_json.btn_4_png', 'btnSkin_json.btn_5_png'];
    // The position is passed as the page number, so the tab for items, the fourth entry, carries 3
    // and opens gClass[3].
    return PAGES.map(({ title }, page) => new TabData(116, 60, title, up, selected, false, 0, false, page));
  }

  protected override configUI(): void {
    // Surrounds the page area, which starts at 147, 29. That leaves 20 at the left and right and
    // 14 above and below a page of 1100 by 600.
    this.add(new Image('bgSkin_json.bg_panel_1_png', [15, 17, 1, 1]), { x: 127, y: 15, width: 1140, height: 628 });
  }

  protected override initTabDatas(): void {
    this.setTabBtnFormat(2, 0, 0);
    this.setTabBtnPos(15, 32);
    this.setTabGroupPos(147, 29);
  }

  protected initClasss(): void {
    for (const [page, { view }] of PAGES.entries()) this.gClass[page] = view;
  }
}
