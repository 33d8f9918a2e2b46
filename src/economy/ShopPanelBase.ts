import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { Label } from '#ui/widgets/Label';
import { TabData } from '#ui/widgets/TabData';
import { CurrencyTabPanelBase } from './CurrencyTabPanelBase';
import type { ShopManagerBase } from './ShopManagerBase';
import { SHOP_LAYOUT } from './shared/shopLayout';

const TAB = { width: 200, height: 60, gap: 4 };
/** The height in which the tabs scroll, between their arrows. */
const TAB_WINDOW = 508;
/** More would cover the wares that fill the column. */
const MOST_TABS_OVER_WARES = 4;

/**
 * The window of a shop: a column of tabs beside one page. A subclass gives `manager`, `tabDatas` (made by `tab`),
 * `initClasss` and `moneyTypesOf`, and perhaps `flags` and `noteOf`.
 */
export abstract class ShopPanelBase extends CurrencyTabPanelBase {
  private wares: Image;
  private noteBar: Box;
  private note: Label;

  constructor(title: string) {
    super(title);
    this.setSize(SHOP_LAYOUT.width, SHOP_LAYOUT.height);
  }

  protected abstract get manager(): ShopManagerBase;

  override setPage(page: number, param: unknown = null): void {
    this.manager.type = page;
    super.setPage(page, param);
    this.updateNote();
    this.wares.visible = this.gTabBtns.length <= MOST_TABS_OVER_WARES;
    this.gTabBtns.revealSelected();
  }

  protected tab(page: number, title: string): TabData {
    const [up, selected] = ['storeSkin_json.tab_png', 'storeSkin_json.tabSelected_png'];
    return new TabData(TAB.width, TAB.height, title, up, selected, false, 24, false, page);
  }

  /** What the bar above a page's goods says; no text, no bar. */
  protected noteOf(_page: number): string {
    return '';
  }

  protected updateNote(): void {
    this.note.htmlText = this.noteOf(this.manager.type);
    this.noteBar.visible = this.note.text !== '';
  }

  protected override configUI(): void {
    this.add(new Image(UrlManager.getStoreBg('tabColumn')), SHOP_LAYOUT.tabColumn);
    this.wares = this.add(new Image(UrlManager.getStoreBg('wares')), SHOP_LAYOUT.tabColumn);
    this.noteBar = this.add(new Box(), SHOP_LAYOUT.bar);
    this.noteBar.add(new Image('storeSkin_json.refreshBg_png'), { percentWidth: 100, percentHeight: 100 });
    this.note = this.noteBar.add(new Label(), { x: 24, verticalCenter: 0, size: 22 });
  }

  protected override initTabDatas(): void {
    const { x, y, width } = SHOP_LAYOUT.tabColumn;
    this.setTabBtnFormat(TAB.gap, TAB.width, TAB_WINDOW, true);
    this.setTabBtnPos(x + (width - TAB.width) / 2, y);
    this.setTabGroupPos(0, 0);
  }

  protected override active(): void {
    super.active();
    this.manager.isTween = true;
  }
}
