/*
 * Adds a struck-through full price to the common goods cell and turns its purchase into a REQ_BUY
 * event. The cell sends nothing itself; the controller listens on the manager and decides.
 */
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { Label } from '#ui/widgets/Label';
import { GoodsCellBase } from '../GoodsCellBase';
import { DnfMallManager } from './DnfMallManager';
import type { DnfMallVo } from './DnfMallVo';

/** One goods of the underground shop. A reduced offer shows its full price struck through. */
export class DnfMallGoodsItem extends GoodsCellBase<DnfMallVo> {
  private fullPrice: Box;
  private fullPriceLabel: Label;

  protected buy(): void {
    DnfMallManager.getInstance().emit(DnfMallManager.REQ_BUY, { id: this.data.id, count: 1 });
  }

  protected override configUI(): void {
    super.configUI();
    this.fullPrice = this.gContent.add(new Box(), { x: 173, y: 78 });
    this.fullPriceLabel = this.fullPrice.add(new Label(), { size: 20, textColor: 0xa58d70 });
    // Reaches 4 pixels past the price on both sides. It stays out of the layout, so the box is
    // sized by the label alone.
    this.fullPrice.add(new Image('storeSkin_json.strike_png'), { left: -4, right: -4, y: 9, inLayout: false });
  }

  protected override drawGoods(): void {
    super.drawGoods();
    const { price, opPrice } = this.data;
    // Set on every draw, so the old price disappears again when the cell gets goods whose price
    // equals opPrice.
    this.fullPrice.visible = price < opPrice;
    this.fullPriceLabel.text = String(opPrice);
  }
}
