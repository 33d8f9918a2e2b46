import { MallCellBase } from '#economy/mall/MallCellBase';
import { word } from './dreamShopTexts';

/** One goods of the dream shop's common page, with what is left of it this week. */
export class DreamShopGoodsItem extends MallCellBase {
  protected override get limitText(): string {
    const { canWeekBuy } = this.data;
    return canWeekBuy < 0 ? super.limitText : word('weekBuysLeft', canWeekBuy);
  }
}
