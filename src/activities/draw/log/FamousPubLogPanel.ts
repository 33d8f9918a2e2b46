import { forCopy } from '#core/lib/forCopy';
import { Image } from '#core/lib/Image';
import { FamousPubLogType } from '#protocol';
import { PopPanel } from '#ui/base/PopPanel';
import { TabBar } from '#ui/widgets/TabBar';
import { TabData } from '#ui/widgets/TabData';
import type { DrawCopy } from '../DrawRow';
import { word } from '../drawTexts';
import { LogTabView } from './LogTabView';

const { All, Own } = FamousPubLogType;

/** The draws of all players and one's own, on two tabs. */
export class FamousPubLogPanel extends PopPanel {
  declare readonly copy: DrawCopy;
  private gTabBtns: TabBar<FamousPubLogType>;
  private gCurPage: FamousPubLogType | undefined;
  private views: Record<FamousPubLogType, LogTabView>;

  constructor() {
    super('', true, 2, 1);
    this.setSize(746, 580);
    this.setImgTitle('drawRecord');
  }

  setPage(page: FamousPubLogType): void {
    if (page === this.gCurPage) return;
    this.gTabBtns.changePageOnly(page);
    if (this.gCurPage !== undefined) this.views[this.gCurPage].removeFromParent();
    this.gCurPage = page;
    this.addChild(this.views[page]);
  }

  protected override configUI(): void {
    this.add(new Image('bgSkin_json.bg_3_png', [7, 5, 1, 1]), { x: 23, y: 132, width: 699, height: 433 });
    const tab = (page: FamousPubLogType, title: string) =>
      new TabData(160, 50, title, 'btnSkin_json.btn_16_png', 'btnSkin_json.btn_17_png', false, 26, false, page);
    this.gTabBtns = this.add(new TabBar<FamousPubLogType>(10), { x: 30, y: 82, width: 350, height: 50 });
    this.gTabBtns.setTabs([tab(All, word('allLog')), tab(Own, word('ownLog'))]);
    this.gTabBtns.addEventListener(TabBar.TAB_CHANGE, this.onTabChangeHandler, this);
    const View = forCopy(LogTabView, this.copy);
    this.views = { [All]: new View(All), [Own]: new View(Own) };
    for (const view of Object.values(this.views)) view.move(23, 87);
  }

  private onTabChangeHandler(): void {
    const { page } = this.gTabBtns;
    if (page !== undefined) this.setPage(page);
  }
}
