import type { StepShopItemSocketVo } from '#protocol';
import { ShopBaseVo } from './ShopBaseVo';

/** One goods of the shops that sell to those who have come far enough: the tower mall's and the guild's. */
export abstract class StepShopBaseVo extends ShopBaseVo {
  /** The group that the server counts it to. */
  subtype = 0;
  /** The step needed; 0 for none. */
  towerLvLimit = 0;

  parseMsgData(record: StepShopItemSocketVo): this {
    this.id = record.id.value;
    this.subtype = record.shopType.value;
    this.towerLvLimit = record.stepTowerLvl.value;
    this.itemTid = record.itemTid;
    this.itemCount = record.num.value;
    this.payType = record.payType.value;
    this.opPrice = record.price;
    this.maxBuy = record.dayCount.value;
    this.hasBuy = record.todayBuy.value;
    this.sort = record.sort.value;
    return this;
  }
}
