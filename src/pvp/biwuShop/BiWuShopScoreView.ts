/*
 * Connects the score page to its data in two separate steps: `requestGoods` only emits an event,
 * while `listGoods` reads what the manager holds at that moment, sorted in page order.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { ScoreShopViewBase } from '#economy/score/ScoreShopViewBase';
import { BiWuShopManager } from './BiWuShopManager';
import { BiWuShopScoreItem } from './BiWuShopScoreItem';
import type { BiWuShopVo } from './BiWuShopVo';

/** The score page of the contest's shop. */
export class BiWuShopScoreView extends ScoreShopViewBase {
  constructor() {
    super(BiWuShopManager.getInstance(), BiWuShopScoreItem);
  }

  protected listGoods(): BiWuShopVo[] {
    return BiWuShopManager.getInstance().biWuShopList;
  }

  protected requestGoods(): void {
    GameDispatcher.getInstance().emit(EventName.BI_WU_SHOP_REQ);
  }
}
