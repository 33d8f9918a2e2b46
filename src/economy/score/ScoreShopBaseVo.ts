import type { ArenaShopItemSocketVo } from '#protocol';
import { ShopBaseVo } from '../ShopBaseVo';

/** One goods of a score page: it is sold once, perhaps only to those who have come far enough. */
export class ScoreShopBaseVo extends ShopBaseVo {
  /** The score or rank that unlocks it; 0 or less for none. */
  rankLimit = 0;
  override maxBuy = 1;

  parseMsgData(record: ArenaShopItemSocketVo): this {
    this.id = record.id.unsigned;
    this.payType = record.payType.value;
    this.itemTid = record.itemTid;
    this.itemCount = record.itemNum;
    this.opPrice = record.price;
    this.rankLimit = record.rankLimit;
    return this;
  }

  /** What is sold out goes to the end of the list. */
  setBought(purchases: number): void {
    this.hasBuy = purchases;
    this.sort = Number(this.isSoldOut);
  }
}
