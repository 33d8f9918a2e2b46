/*
 * Draws one cell of the score shop and asks for a purchase of a single piece. The price is
 * coloured by whether the copy's score covers it; the request is emitted on the Shop manager,
 * where the controller checks it again before sending.
 */
import { GoodsCellBase, type GoodsCellLayout } from '#economy/GoodsCellBase';
import type { StoreVo } from '#economy/store/StoreVo';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { word } from '../../rankedTexts';
import type { TravelShopCopy } from './ShopRow';
import { TravelActShopBaseManager } from './TravelActShopBaseManager';

/** The price has words in place of an icon. */
const NO_CURRENCY = 0;

/** One goods of an activity's score shop. */
export class TravelActShopItem extends GoodsCellBase<StoreVo> {
  declare readonly copy: TravelShopCopy;

  protected override get layout(): GoodsCellLayout {
    return { ...super.layout, price: { x: 140, y: 104 } };
  }

  protected override drawAmounts(): void {
    super.drawAmounts();
    // The amounts can be drawn while the cell holds no goods, and then there is no price to read.
    if (!this.data) return;
    const { price } = this.data;
    const isAffordable = this.copy.Shop.getInstance().myScore >= price;
    this.price.setData('', NO_CURRENCY, HtmlUtil.condition(price + word('points'), isAffordable));
  }

  protected buy(): void {
    this.copy.Shop.getInstance().emit(TravelActShopBaseManager.REQ_BUY, { id: this.data.id, count: 1 });
  }
}
