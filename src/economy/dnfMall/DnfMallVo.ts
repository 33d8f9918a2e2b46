import { MoneyType, type UndergroundShopSocketVo } from '#protocol';
import { ShopBaseVo } from '../ShopBaseVo';

/** One goods of the underground shop, which takes gold only. Its id is that of its item. */
export class DnfMallVo extends ShopBaseVo {
  override payType: number = MoneyType.GOLD_COIN;
  /** The discount as the server states it. */
  cp = 0;

  parseMsgData(record: UndergroundShopSocketVo): this {
    this.id = this.itemTid = record.itemTid;
    this.itemCount = record.itemNum.value;
    this.opPrice = record.oldPrice;
    this.cpPrice = record.nowPrice;
    this.cp = record.discount;
    this.maxBuy = record.limitNum.value;
    this.hasBuy = record.buyNum.value;
    return this;
  }
}
