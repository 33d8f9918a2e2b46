/*
 * Adapts the shared score shop window to this shop: it supplies the manager that holds the goods,
 * the currency they cost, and the view class for the common and the score page.
 */
import { ScoreShopPanelBase } from '#economy/score/ScoreShopPanelBase';
import { MoneyType } from '#protocol';
import { BiWuShopGoodView } from './BiWuShopGoodView';
import { BiWuShopManager } from './BiWuShopManager';
import { BiWuShopScoreView } from './BiWuShopScoreView';

/** The window of the martial contest's shop. */
export class BiWuShopPanel extends ScoreShopPanelBase {
  constructor() {
    super('biWuShop');
  }

  protected get manager(): BiWuShopManager {
    return BiWuShopManager.getInstance();
  }

  protected get currency(): MoneyType {
    return MoneyType.WUDAO;
  }

  protected get pages() {
    return { common: BiWuShopGoodView, score: BiWuShopScoreView };
  }
}
