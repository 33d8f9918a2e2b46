import { GameManager } from '#core/app/GameManager';
import { Emitter, eventType } from '#engine';
import type { M_PAY_SHOP_INFO } from '#protocol';
import { PayShopItemVo } from './PayShopItemVo';
import type { PayShopRow } from './PayShopRow';

/** The goods of a pay shop and the player's score in it, as the server told them last. */
export class PayShopBaseManager extends Emitter {
  static readonly EVENT_PAY_SHOP_UPDATE = eventType('EVENT_PAY_SHOP_UPDATE');

  declare readonly copy: PayShopRow;
  currScore = 0;
  /** In server seconds. */
  endTime = 0;
  /** In the server's order. */
  payShopList: readonly PayShopItemVo[] = [];

  get isOpen(): boolean {
    return this.remainTime > 0;
  }

  /** In seconds; NaN until the server's time is known. */
  get remainTime(): number {
    return this.endTime - GameManager.getInstance().clientTime;
  }

  parsePayShopInfoMsg({ score, endTime, itemList }: M_PAY_SHOP_INFO): void {
    this.currScore = score;
    this.endTime = endTime;
    this.payShopList = itemList.map((record) => new PayShopItemVo().parseData(record));
    this.emit(PayShopBaseManager.EVENT_PAY_SHOP_UPDATE);
  }
}
