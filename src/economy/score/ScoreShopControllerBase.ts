import { Controller } from '#core/app/Controller';
import type { Int8 } from '#core/codec/index';
import { announcePurchase, mayBuy } from '../shared/purchase';
import type { ScoreShopBaseVo } from './ScoreShopBaseVo';
import type { ScoreShopManagerBase } from './ScoreShopManagerBase';

/** The base of the controller of a score page. A subclass ties its own events and messages to these steps. */
export abstract class ScoreShopControllerBase extends Controller {
  protected abstract readonly manager: ScoreShopManagerBase;

  /** So that the red dot is known from the start. */
  override gameStartCallBack(): void {
    this.requestGoods();
  }

  protected abstract requestGoods(): void;

  protected abstract requestPurchase(id: number): void;

  /** A request buys one; `count` only scales the money check. */
  protected buy(goods: ScoreShopBaseVo | undefined, count: number): void {
    if (goods && mayBuy(goods, count)) this.requestPurchase(goods.id);
  }

  protected onBought(message: { id: Int8 }): void {
    this.manager.parseBuySucData(message);
    announcePurchase(this.manager.getGoods(message.id.unsigned));
    this.manager.checkFlag();
  }
}
