/*
 * Feeds the arena page from the manager, asks for fresh goods by event, and continues the
 * newcomer's guide once the page has slid in.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { ScoreShopViewBase } from '#economy/score/ScoreShopViewBase';
import { HonorShopArenaItem } from './HonorShopArenaItem';
import { HonorShopManager } from './HonorShopManager';
import type { HonorShopVo } from './HonorShopVo';
import { guideToPurchase } from './honorShopGuide';

/** The arena page of the honour shop. */
export class HonorShopArenaView extends ScoreShopViewBase {
  constructor() {
    super(HonorShopManager.getInstance(), HonorShopArenaItem);
  }

  protected listGoods(): HonorShopVo[] {
    return HonorShopManager.getInstance().honorShopList;
  }

  protected requestGoods(): void {
    GameDispatcher.getInstance().emit(EventName.HONOR_SHOP_REQ);
  }

  /**
   * On an empty list there is no first cell, so the guide receives undefined and, if it is
   * running, ends instead of pointing at nothing.
   */
  protected override slidIn(): void {
    guideToPurchase(this.gList.getItemByIndex(0)?.buyButton);
  }
}
