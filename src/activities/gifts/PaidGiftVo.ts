import type { PropsVo } from '#items/PropsVo';
import { GiftState, type PropAwardSocketVo } from '#protocol';
import { AwardUtil } from '#welfare/shared/AwardUtil';

/** What a message tells of a gift. */
interface GiftInfo {
  id: string;
  name: string;
  price: number;
  state: number;
  hasBuy: number;
  maxBuy: number;
  awards: readonly PropAwardSocketVo[];
}

/** A gift that is bought for real money, and then claimed. */
export class PaidGiftVo {
  /** Also the condition of its item in the pay catalogue. */
  readonly id: string;
  /** Marked up. */
  readonly name: string;
  /** In whole units of money. */
  readonly price: number;
  readonly maxBuy: number;
  readonly awardList: readonly PropsVo[];
  state: GiftState;
  hasBuy: number;

  constructor({ id, name, price, state, hasBuy, maxBuy, awards }: GiftInfo) {
    this.id = id;
    this.name = name;
    this.price = price;
    this.maxBuy = maxBuy;
    this.awardList = AwardUtil.fromMessage(awards);
    this.hasBuy = hasBuy;
    // Of a state that is none of these, nothing can be done.
    this.state = Object.values(GiftState).find((known) => known === state) ?? GiftState.HAS_REC;
  }

  /** One purchase is used up, and the gift is for sale again while some are left. */
  countClaim(): void {
    this.hasBuy++;
    this.state = this.hasBuy < this.maxBuy ? GiftState.UN_BUY : GiftState.HAS_REC;
  }
}
