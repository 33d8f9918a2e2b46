import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { ScoreShopViewBase } from '#economy/score/ScoreShopViewBase';
import { DreamShopManager } from './DreamShopManager';
import { DreamShopScoreItem } from './DreamShopScoreItem';

/** The score page of the dream shop. */
export class DreamShopScoreView extends ScoreShopViewBase {
  constructor() {
    super(DreamShopManager.getInstance(), DreamShopScoreItem);
  }

  protected requestGoods(): void {
    GameDispatcher.getInstance().emit(EventName.DREAM_SHOP_REQ);
  }
}
