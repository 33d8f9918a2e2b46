import { goldAnd } from '#economy/CurrencyTabPanelBase';
import { ShopPanelBase } from '#economy/ShopPanelBase';
import { MoneyType } from '#protocol';
import type { TabData } from '#ui/widgets/TabData';
import { DreamShopConst } from './DreamShopConst';
import { DreamShopGoodView } from './DreamShopGoodView';
import { DreamShopManager } from './DreamShopManager';
import { DreamShopScoreView } from './DreamShopScoreView';
import { ownWord, word } from './dreamShopTexts';

const { VIEW_INDEX_COMMON, VIEW_INDEX_SCORE } = DreamShopConst;

/** The window of the military dungeon's shop. */
export class DreamShopPanel extends ShopPanelBase {
  constructor() {
    super('dreamShop');
  }

  protected get manager(): DreamShopManager {
    return DreamShopManager.getInstance();
  }

  protected override get flags(): DreamShopManager {
    return this.manager;
  }

  protected get tabDatas(): TabData[] {
    return [this.tab(VIEW_INDEX_COMMON, word('commonTab')), this.tab(VIEW_INDEX_SCORE, ownWord('scoreTab'))];
  }

  /** A key without a page shows the first. */
  override setPage(page: number): void {
    super.setPage(page === VIEW_INDEX_SCORE ? page : VIEW_INDEX_COMMON);
  }

  protected initClasss(): void {
    this.gClass[VIEW_INDEX_COMMON] = DreamShopGoodView;
    this.gClass[VIEW_INDEX_SCORE] = DreamShopScoreView;
  }

  protected moneyTypesOf(): number[] {
    return goldAnd(MoneyType.DREAM);
  }

  protected override noteOf(page: number): string {
    return page === VIEW_INDEX_SCORE ? ownWord('shopScore', this.manager.score) : word('refreshNote');
  }

  protected override active(): void {
    super.active();
    this.listen(this.manager, DreamShopManager.UPDATE_DATA, this.updateNote);
  }
}
