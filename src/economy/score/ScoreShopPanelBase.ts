/*
 * Gives a shop window its two tabs, their page classes, its money types and the note in its bar,
 * all but the money keyed by the page numbers of `ScoreShopConst`. A subclass supplies the
 * manager, the currency and the two page classes. While the window is active, the manager's update
 * event redraws the note, since new shop data can bring another score.
 */
import type { MoneyType } from '#protocol';
import type { PopTabView } from '#ui/base/PopTabView';
import { languageTexts } from '#ui/util/languageTexts';
import type { TabData } from '#ui/widgets/TabData';
import { goldAnd } from '../CurrencyTabPanelBase';
import { ShopPanelBase } from '../ShopPanelBase';
import { shopWord } from '../shopTexts';
import { ScoreShopConst } from './ScoreShopConst';
import { ScoreShopManagerBase } from './ScoreShopManagerBase';

const word = languageTexts({ refreshNote: 570, commonTab: 1080 });

const { VIEW_INDEX_COMMON, VIEW_INDEX_SCORE } = ScoreShopConst;

/** The window of a shop with two pages: goods of the mall, and goods that the player's score unlocks. */
export abstract class ScoreShopPanelBase extends ShopPanelBase {
  protected abstract override get manager(): ScoreShopManagerBase;

  protected abstract get currency(): MoneyType;

  protected abstract get pages(): { common: new () => PopTabView; score: new () => PopTabView };

  /**
   * The score manager also keeps the red dots: its `checkFlag` sets the one under the score page's
   * key.
   */
  protected override get flags(): ScoreShopManagerBase {
    return this.manager;
  }

  protected get scoreTab(): string {
    return shopWord('scoreTab');
  }

  /** What the bar above the score page says. */
  protected get scoreNote(): string {
    // The manager's score is 0 until the first shop data arrives.
    return shopWord('shopScore', this.manager.score);
  }

  protected get tabDatas(): TabData[] {
    return [this.tab(VIEW_INDEX_COMMON, word('commonTab')), this.tab(VIEW_INDEX_SCORE, this.scoreTab)];
  }

  /** A key without a page shows the first. */
  override setPage(page: number): void {
    // Only 2 leads to the score page; 0, 1, 3 or any other number leads to the common one.
    super.setPage(page === VIEW_INDEX_SCORE ? page : VIEW_INDEX_COMMON);
  }

  /**
   * The keys must be those given to the tabs in `tabDatas`, or a tab would find no page class.
   */
  protected initClasss(): void {
    this.gClass[VIEW_INDEX_COMMON] = this.pages.common;
    this.gClass[VIEW_INDEX_SCORE] = this.pages.score;
  }

  protected moneyTypesOf(): number[] {
    return goldAnd(this.currency);
  }

  protected override noteOf(page: number): string {
    return page === VIEW_INDEX_SCORE ? this.scoreNote : word('refreshNote');
  }

  protected override active(): void {
    super.active();
    this.listen(this.manager, ScoreShopManagerBase.UPDATE_DATA, this.updateNote);
  }
}
