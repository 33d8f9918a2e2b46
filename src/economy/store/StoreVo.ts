import type { StoreInfoSocketVo } from '#protocol';
import { ShopBaseVo } from '../ShopBaseVo';

/** One goods of a refreshing store, or of an activity's score shop. Its id counts within its store only. */
export class StoreVo extends ShopBaseVo {
  parseMsgData(record: StoreInfoSocketVo): this {
    this.id = record.id;
    this.itemTid = record.itemTid;
    this.itemCount = record.itemNum.value;
    this.payType = record.payType.value;
    this.opPrice = record.price;
    this.sort = record.sort.value;
    this.state = record.state.value;
    this.maxBuy = record.buyLimit.value;
    this.hasBuy = record.buyTimes.value;
    return this;
  }
}
