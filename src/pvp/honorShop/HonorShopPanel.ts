/*
 * Adapts the shared score shop window to the honour shop: manager, currency and page classes, and
 * its own label and note for the second tab, which is ruled by arena rank instead of a score.
 */
import { ScoreShopPanelBase } from '#economy/score/ScoreShopPanelBase';
import { MoneyType } from '#protocol';
import { ArenaManager } from '../arena/ArenaManager';
import { HonorShopArenaView } from './HonorShopArenaView';
import { HonorShopGoodView } from './HonorShopGoodView';
import { HonorShopManager } from './HonorShopManager';
import { ownWord, word } from './honorShopTexts';

/** The window of the honour shop. */
export class HonorShopPanel extends ScoreShopPanelBase {
  constructor() {
    super('honorShop');
  }

  protected get manager(): HonorShopManager {
    return HonorShopManager.getInstance();
  }

  protected get currency(): MoneyType {
    return MoneyType.HONOR;
  }

  protected get pages() {
    return { common: HonorShopGoodView, score: HonorShopArenaView };
  }

  protected override get scoreTab(): string {
    return ownWord('arenaTab');
  }

  /**
   * A best rank of 0 means that there is none yet, so `||` puts the word for unranked in its
   * place; a rank of 12 is shown as 12.
   */
  protected override get scoreNote(): string {
    return ownWord('bestRank', ArenaManager.getInstance().myHistoryRank || word('unranked'));
  }
}
