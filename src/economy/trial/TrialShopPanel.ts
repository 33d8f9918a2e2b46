/*
 * Sets up a shop window on `ShopPanelBase` with one tab, its goods view, gold coins as the money
 * shown and a refresh note. The index `VIEW_INDEX_COMMON` ties the tab, the view class and the
 * page together, so all three must keep using the same one.
 */
import { MoneyType } from '#protocol';
import { languageTexts } from '#ui/util/languageTexts';
import type { TabData } from '#ui/widgets/TabData';
import { ShopPanelBase } from '../ShopPanelBase';
import { TrialShopConst } from './TrialShopConst';
import { TrialShopGoodsView } from './TrialShopGoodsView';
import { TrialShopManager } from './TrialShopManager';

const word = languageTexts({ refreshNote: 570, commonTab: 1080 });

/** The window of the trial dungeon's shop. */
export class TrialShopPanel extends ShopPanelBase {
  constructor() {
    super('trialShop');
  }

  protected get manager(): TrialShopManager {
    return TrialShopManager.getInstance();
  }

  protected get tabDatas(): TabData[] {
    return [this.tab(TrialShopConst.VIEW_INDEX_COMMON, word('commonTab'))];
  }

  /** Every value shows its one page. */
  override setPage(_page: number): void {
    // The argument is dropped, so a page without an entry in `gClass` cannot reach the base class
    // from here.
    super.setPage(TrialShopConst.VIEW_INDEX_COMMON);
  }

  protected initClasss(): void {
    this.gClass[TrialShopConst.VIEW_INDEX_COMMON] = TrialShopGoodsView;
  }

  protected moneyTypesOf(): number[] {
    return [MoneyType.GOLD_COIN];
  }

  protected override noteOf(): string {
    return word('refreshNote');
  }
}
