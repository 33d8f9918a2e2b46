import { MoneyTopView } from '#city/shared/MoneyTopView';
import { FlagManagerBase } from '#core/lib/FlagManagerBase';
import type { Point } from '#engine';
import { MoneyType } from '#protocol';
import { PopTabPanel } from '#ui/base/PopTabPanel';
import { CurrencyBarManager } from './CurrencyBarManager';

/** Gold and a page's own currency; gold alone for a money type of 0 or less. */
export const goldAnd = (moneyType: number): number[] =>
  moneyType > 0 ? [MoneyType.GOLD_COIN, moneyType] : [MoneyType.GOLD_COIN];

/** A full-screen window with tabs that follow their gates and flags, and the currencies of its page in the strip. */
export abstract class CurrencyTabPanelBase extends PopTabPanel {
  /** @param frame as a `PopPanel`'s: -1 for a window that draws its own. */
  constructor(title: string, frame = 1) {
    super('', false, frame, 1);
    this.setImgTitle(title);
    this.gTopStrip?.content.add(new MoneyTopView(), { x: 960, y: 9 });
  }

  /** Whose flags, by page, the tabs carry as red dots. */
  protected get flags(): FlagManagerBase | undefined {
    return undefined;
  }

  /** From a tab's top right corner. */
  protected get dotOffset(): Point {
    return { x: 0, y: 0 };
  }

  override open(): void {
    const wasOpen = this.isPop;
    super.open();
    if (wasOpen) this.claimBar();
  }

  /** A page without a tab shows with none selected. */
  override setPage(page: number, param: unknown = null): void {
    const pagesOf = (tabs: typeof this.gTabDatas) => tabs.map((tab) => tab.page).join();
    if (pagesOf(this.tabDatas) !== pagesOf(this.gTabDatas)) this.updateTabBtns();
    if (this.gTabBtns.getIndexByPage(page) < 0) this.gTabBtns.setUnSelecte();
    super.setPage(page, param);
    this.updateDots();
    this.updateCurrencies();
  }

  /** The money types that the bar shows on a page; nothing leaves it as it is. */
  protected abstract moneyTypesOf(page: number): readonly number[] | undefined;

  protected override active(): void {
    if (this.flags) this.listen(this.flags, FlagManagerBase.FLAG_VALUE_CHANGE, this.updateDots);
    this.updateDots();
    this.claimBar();
  }

  protected updateCurrencies(): void {
    const moneyTypes = this.moneyTypesOf(this.gCurPage);
    if (moneyTypes) CurrencyBarManager.getInstance().change(this, moneyTypes);
  }

  private claimBar(): void {
    this.whileActive(CurrencyBarManager.getInstance().claim(this, this.moneyTypesOf(this.gCurPage)));
  }

  private updateDots(): void {
    const { flags, dotOffset } = this;
    for (const { page } of this.gTabDatas) {
      if (page === undefined) continue;
      this.gTabBtns.setTipIconByPage(page, flags?.getFlagValue(page) === 1, dotOffset.x, dotOffset.y);
    }
  }
}
