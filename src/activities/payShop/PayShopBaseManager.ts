import { eventType } from '#engine';
import type { M_PAY_SHOP_INFO } from '#protocol';
import { TimedActivityBaseManager } from '../TimedActivityBaseManager';
import { PayShopItemVo } from './PayShopItemVo';
import type { PayShopRow } from './PayShopRow';

/** The goods of a pay shop and the player's score in it, as the server told them last. */
export class PayShopBaseManager extends TimedActivityBaseManager {
  static readonly EVENT_PAY_SHOP_UPDATE = eventType('EVENT_PAY_SHOP_UPDATE');

  declare readonly copy: PayShopRow;
  currScore = 0;
  /** In the server's order. */
  payShopList: readonly PayShopItemVo[] = [];

  parsePayShopInfoMsg({ score, endTime, itemList }: M_PAY_SHOP_INFO): void {
    this.currScore = score;
    this.endTime = endTime;
    this.payShopList = itemList.map((record) => new PayShopItemVo().parseData(record));
    this.emit(PayShopBaseManager.EVENT_PAY_SHOP_UPDATE);
  }
}
