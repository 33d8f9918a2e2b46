/*
 * Turns the gift manager's entries into offers for the list cells and redraws them whenever the
 * manager reports a change. Buying goes straight to the payment helper, while claiming is an event
 * that the gift controller sends on.
 */
import { GiftState } from '#protocol';
import { ZorScroller } from '#ui/base/ZorScroller';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { RechargeUtil } from '#welfare/recharge/RechargeUtil';
import type { GiftOffer } from '../../shared/GiftRow';
import { RankedPageBase } from '../RankedPageBase';
import type { GiftsCopy } from '../RankedRow';
import { word } from '../rankedTexts';
import { RankedGiftBaseManager } from './RankedGiftBaseManager';
import { RankedGiftRow } from './RankedGiftRow';
import type { RankedGiftVo } from './RankedGiftVo';

const LIST = { x: 268, y: 108, width: 886, height: 483 };

/** The gifts that a ranked activity sells for real money. */
export class RankedGiftView extends RankedPageBase {
  declare readonly copy: GiftsCopy;
  private list: ZorScroller<RankedGiftRow>;

  protected override configUI(): void {
    super.configUI();
    this.list = this.add(new ZorScroller(RankedGiftRow, LIST.width, LIST.height, 0, 2), LIST);
    this.list.scrollPolicyH = 'off';
    this.addShade(LIST);
  }

  protected override active(): void {
    super.active();
    const manager = this.copy.Gifts.getInstance();
    // A function, so that each call takes the gifts, their states and the player's level as they
    // are then.
    const offers = () => manager.getGiftList().map((gift) => this.offerOf(gift));
    this.listen(manager, RankedGiftBaseManager.UPDATE_DATA, () => this.list.replaceAllDataProvider(offers()));
    // The list is filled once on opening, as an update may have come while nobody listened.
    this.list.dataProvider = offers();
  }

  /**
   * An offer is a snapshot: a later change of the gift's state shows only after UPDATE_DATA has
   * led to new offers.
   */
  private offerOf({ id, name, awardList, state, price }: RankedGiftVo): GiftOffer {
    const { gifts, Gifts } = this.copy;
    // A gift can be bought once, so this is 1 before the purchase and 0 in any other state, giving
    // "1/1" or "0/1".
    const left = Number(state === GiftState.UN_BUY);
    const limit = word('purchasesLeft') + HtmlUtil.color(`${left}/1`, ColorUtil.getConditionColorStr(left, 1));
    return {
      name,
      awards: awardList,
      state,
      price: word(gifts.price) + price,
      limit: gifts.hasLimit ? limit : '',
      onBuy: () => RechargeUtil.buyGift(gifts.subType, id),
      onClaim: () => Gifts.getInstance().emit(RankedGiftBaseManager.REQ_REC_GIFT, { id }),
    };
  }
}
