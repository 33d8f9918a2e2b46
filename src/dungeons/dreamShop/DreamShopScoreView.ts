/*
 * Fills the score page from the manager and asks for fresh goods by event, which
 * DreamShopController turns into a message to the server.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { ScoreShopViewBase } from '#economy/score/ScoreShopViewBase';
import { DreamShopManager } from './DreamShopManager';
import { DreamShopScoreItem } from './DreamShopScoreItem';
import type { DreamShopVo } from './DreamShopVo';

/** The score page of the dream shop. */
export class DreamShopScoreView extends ScoreShopViewBase {
  constructor() {
    super(DreamShopManager.getInstance(), DreamShopScoreItem);
  }

  protected listGoods(): DreamShopVo[] {
    // The manager sorts the list at each read, so the order takes in purchases made since the last
    // one.
    return DreamShopManager.getInstance().dreamShopList;
  }

  protected requestGoods(): void {
    GameDispatcher.getInstance().emit(EventName.DREAM_SHOP_REQ);
  }
}
