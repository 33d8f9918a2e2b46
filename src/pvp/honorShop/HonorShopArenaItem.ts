/*
 * Adapts the shared score cell to the arena page. Here `rankLimit` is a rank and not a score, so
 * the text names the rank needed; buying emits an event for a single piece.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { ScoreCellBase } from '#economy/score/ScoreCellBase';
import { HonorShopManager } from './HonorShopManager';
import { word } from './honorShopTexts';

/** One goods of the honour shop's arena page. */
export class HonorShopArenaItem extends ScoreCellBase {
  protected get manager(): HonorShopManager {
    return HonorShopManager.getInstance();
  }

  protected get requirement(): string {
    return word('needsRank', this.data.rankLimit);
  }

  protected buy(): void {
    GameDispatcher.getInstance().emit(EventName.HONOR_SHOP_BUY_REQ, { id: this.data.id, count: 1 });
  }
}
