/*
 * Copies a server record into the fields that the shop base declares, unwrapping the counts that
 * arrive inside value holders.
 */
import { type EquipShopItemSocketVo, MoneyType } from '#protocol';
import { ShopBaseVo } from '../ShopBaseVo';

/** One goods of the equipment mall, which takes silver only. */
export class EquipMallVo extends ShopBaseVo {
  /**
   * parseMsgData does not write the currency, so this value stands.
   */
  override payType: number = MoneyType.SILVER_COIN;

  parseMsgData(record: EquipShopItemSocketVo): this {
    this.id = record.id;
    this.itemTid = record.itemTid;
    this.itemCount = record.itemNum.value;
    this.sort = record.sort.value;
    this.opPrice = record.ylPrice;
    this.state = record.state.value;
    this.maxBuy = record.buyLimit.value;
    this.hasBuy = record.buyCount.value;
    return this;
  }
}
