import { FlagManagerBase } from '#core/lib/FlagManagerBase';
import { Image } from '#core/lib/Image';
import type { Box, Point } from '#engine';
import { PopTabPanel } from '#ui/base/PopTabPanel';
import { stretched } from '#ui/widgets/stretched';
import { TabData } from '#ui/widgets/TabData';
import { HubFlagManagerBase } from './HubFlagManagerBase';

const HIGHLIGHT_OVERHANG = 11;

/** What differs between the hubs' windows. */
export interface HubLook {
  width: number;
  height: number;
  /** Where the pages start. */
  pages: Point;
  /** Under the top strip, and not a dialog. */
  isFullScreen?: boolean;
}

/**
 * The base of a hub's window: a column of tabs with a highlight and red dots, and the chosen page beside it. A subclass
 * gives `tabDatas` (see `tab`), `initClasss` or `createPage`, `flags`, and `titleSource` or a `drawFrame` of its own.
 * The tabs are built anew on each opening, and only then.
 */
export abstract class HubPanelBase<Page extends number = number, View extends Box = Box> extends PopTabPanel<
  Page,
  View
> {
  /** The windows of welfare. A page has the room from (0, 88), 892 x 580. */
  static readonly WELFARE_LOOK: HubLook = { width: 1187, height: 700, pages: { x: 265, y: 0 } };

  /** The page shown last. */
  protected gCurType: Page | undefined;
  private highlight: Image;

  constructor({ width, height, pages, isFullScreen = false }: HubLook) {
    super('', !isFullScreen, isFullScreen ? 1 : 2, 1, true, false);
    this.setSize(width, height);
    this.setTitle('', true);
    this.setTabGroupPos(pages.x, pages.y);
  }

  /** Where the tabs' dots come from. */
  protected abstract get flags(): HubFlagManagerBase | FlagManagerBase;

  /** The title picture of the standard frame, 191 wide. */
  protected get titleSource(): string {
    return '';
  }

  override setPage(page: Page, param: unknown = null): void {
    this.gCurType = page;
    super.setPage(page, param);
    const button = this.gTabBtns.selectedBtn;
    button?.addChildAt(this.highlight.set({ width: button.width + HIGHLIGHT_OVERHANG }), 1);
  }

  /** An entry of `tabDatas`. */
  protected tab(page: Page, title: string, width = 236): TabData<Page> {
    return new TabData(width, 67, title, 'btnSkin_json.btn_13_png', 'btnSkin_json.btn_14_png', false, 0, false, page);
  }

  /** Whether a tab has a dot. */
  protected hasDot(page: Page): boolean {
    const { flags } = this;
    return flags instanceof FlagManagerBase ? flags.getFlagValue(page) === 1 : flags.getFlag(page);
  }

  protected override configUI(): void {
    this.highlight = new Image('dupSkin_json.selectedBg_png');
    this.highlight.set({ x: -1, y: -5, height: 77, touchable: false, inLayout: false });
    this.drawFrame();
  }

  /** All that lies behind the tabs and the pages. */
  protected drawFrame(): void {
    this.add(stretched('hollow'), { x: 23, y: 77, width: 1141, height: 600 });
    this.add(new Image('bgSkin_json.bg_pattern_png'), { x: 23, y: 492 });
    this.add(stretched('well'), { x: 261, y: 80, width: 900, height: 595 });
    this.add(new Image('activitySkin_json.bg_2_png'), { x: 278, y: -75 });
    this.add(new Image(this.titleSource), { x: 498, y: 0 });
    this.add(new Image('activitySkin_json.bg_1_png'), { x: -50, touchable: false });
    this.add(new Image('activitySkin_json.bg_1_png'), { x: 1235, scaleX: -1, touchable: false });
    this.add(new Image('activitySkin_json.bg_4_png'), { x: -45, y: 480, touchable: false });
  }

  protected override initTabDatas(): void {
    this.setTabBtnFormat(0, 246, 610, true);
    this.setTabBtnPos(25, 40);
  }

  protected override active(): void {
    const { flags } = this;
    if (flags instanceof FlagManagerBase) this.listen(flags, FlagManagerBase.FLAG_VALUE_CHANGE, this.drawDots);
    else this.listen(flags, HubFlagManagerBase.FLAG_CHANGE, this.drawDots);
    this.updateTabBtns();
    this.drawDots();
  }

  /** `open` alone brings back the page that the game closed the window on. */
  protected override openComp(): void {
    if (!this.isPlayerClose && this.gCurType !== undefined) this.showPanel(this.gCurType);
  }

  /** The page is shown anew on the next opening, which may have no tab for it. */
  protected override deActive(): void {
    this.dropPage();
  }

  protected drawDots(): void {
    for (const { page } of this.gTabDatas) {
      if (page !== undefined) this.gTabBtns.setTipIconByPage(page, this.hasDot(page));
    }
  }
}
