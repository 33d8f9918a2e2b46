/*
 * Links the score shop to the server. The server's messages are passed to the copy's Shop manager,
 * and a REQ_BUY emitted on that manager is checked here, then refused with a notice or sent. Score
 * and bought counts change only when the reply comes, not when the request is sent.
 */
import { Controller } from '#core/app/Controller';
import { announcePurchase } from '#economy/shared/purchase';
import type { StoreVo } from '#economy/store/StoreVo';
import { BagManager } from '#items/BagManager';
import { Message } from '#ui/base/Message';
import { word } from '../../rankedTexts';
import type { TravelShopCopy } from './ShopRow';
import { TravelActShopBaseManager } from './TravelActShopBaseManager';

/** Takes in the goods of an activity's score shop, and buys them. */
export class TravelActShopBaseController extends Controller {
  declare readonly copy: TravelShopCopy;

  protected override listNotification(): void {
    this.copy.Shop.getInstance().addEventListener(
      TravelActShopBaseManager.REQ_BUY,
      ({ data }) => this.buy(data.id, data.count),
      this,
    );
  }

  protected override registerMsgHandler(): void {
    const { shop, Shop } = this.copy;
    this.onMsgAfterConfig(shop.info, (message) => Shop.getInstance().parseStoreData(message));
    // The purchase is booked first, because the goods to announce are what the booking returns.
    this.onMsgAfterConfig(shop.bought, (message) => {
      announcePurchase(Shop.getInstance().parseBuySucData(message), message.num.value);
    });
  }

  private buy(id: number, count: number): void {
    const goods = this.copy.Shop.getInstance().getStoreVo(id);
    if (!goods) return;
    const refusal = this.refusalOf(goods, count);
    if (refusal) Message.show(refusal);
    else this.socket.send(this.copy.shop.buy.of({ id, num: count }));
  }

  /**
   * The first reason that applies is the one shown, and an empty string lets the purchase through.
   * Two goods at 20 need a score of 40, so 39 is refused.
   */
  private refusalOf(goods: StoreVo, count: number): string {
    if (goods.isSoldOut) return word('soldOut');
    if (this.copy.Shop.getInstance().myScore < goods.price * count) return word('scoreShort');
    return BagManager.getInstance().isFull ? word('bagFull') : '';
  }
}
