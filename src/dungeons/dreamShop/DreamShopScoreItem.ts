/*
 * Draws a score goods and asks for its purchase. The cell sends nothing to the server itself: its
 * event goes to DreamShopController.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { ScoreCellBase } from '#economy/score/ScoreCellBase';
import { DreamShopManager } from './DreamShopManager';
import { word } from './dreamShopTexts';

/** One goods of the dream shop's score page. */
export class DreamShopScoreItem extends ScoreCellBase {
  protected get manager(): DreamShopManager {
    return DreamShopManager.getInstance();
  }

  protected get requirement(): string {
    return word('needsScore', this.data.rankLimit);
  }

  protected buy(): void {
    // The count is fixed at 1, as each tap asks for a single purchase.
    GameDispatcher.getInstance().emit(EventName.DREAM_SHOP_BUY_REQ, { id: this.data.id, count: 1 });
  }
}
