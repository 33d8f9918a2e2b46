import type { PropsVo } from '#items/PropsVo';
import type { GiftState, KaifuCbgGiftSocketVo } from '#protocol';
import { AwardUtil } from '#welfare/shared/AwardUtil';

/** A gift that a ranked activity sells for real money. */
export class RankedGiftVo {
  /** Also the condition of its item in the pay catalogue. */
  readonly id: number;
  /** Marked up, by the operator. */
  readonly name: string;
  /** The player's lowest level. */
  readonly lv: number;
  /** In whole units of money. */
  readonly price: number;
  readonly awardList: readonly PropsVo[];
  /** With any other value there is nothing to do. */
  state: GiftState;

  constructor({ id, name, lv, price, awards, state }: KaifuCbgGiftSocketVo) {
    this.id = id.value;
    this.name = name;
    this.lv = lv.value;
    this.price = price.value;
    this.awardList = AwardUtil.fromMessage(awards);
    this.state = state.value as GiftState;
  }
}
