/*
 * Sets up the shared score shop window for the dream currency. The base class reads the manager,
 * the currency and the two page classes from the getters here.
 */
import { ScoreShopPanelBase } from '#economy/score/ScoreShopPanelBase';
import { MoneyType } from '#protocol';
import { DreamShopGoodView } from './DreamShopGoodView';
import { DreamShopManager } from './DreamShopManager';
import { DreamShopScoreView } from './DreamShopScoreView';

/** The window of the military dungeon's shop. */
export class DreamShopPanel extends ScoreShopPanelBase {
  constructor() {
    super('dreamShop');
  }

  protected get manager(): DreamShopManager {
    return DreamShopManager.getInstance();
  }

  protected get currency(): MoneyType {
    return MoneyType.DREAM;
  }

  /**
   * These are classes and not instances, so reading the getter creates no page.
   */
  protected get pages() {
    return { common: DreamShopGoodView, score: DreamShopScoreView };
  }
}
