import type { PayInfoSocketVo } from '#protocol';

/** One thing that is sold for real money. */
export class RechargeVo {
  /** The goods id of an order. */
  readonly id: string;
  /** A `RechargeType`. */
  readonly type: number;
  /** The price, in hundredths. */
  readonly money: number;
  readonly goldNum: number;
  /** The bonus of every purchase but the first. */
  readonly giveGoldNum: number;
  /** A `GiftSubType` or `FundSubType`. */
  readonly subType: string;
  /** The gift or tier that a pack is sold for. */
  readonly condition: string;

  constructor(item: PayInfoSocketVo) {
    this.id = item.itemId;
    this.type = item.itemType.value;
    this.money = item.amount;
    this.goldNum = item.gold;
    this.giveGoldNum = item.plusGold;
    this.subType = item.itemSubType;
    this.condition = item.condition;
  }

  /** The price in whole units of money, as it is shown. */
  get price(): number {
    return this.money / 100;
  }
}
