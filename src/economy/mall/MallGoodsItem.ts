/*
 * Shows one goods as a card and frames it while it is the manager's selection. A tap only writes
 * selecteId; the change event then makes the list redraw, and setData moves the frame. The price
 * is also redrawn alone when the amounts that PriceUtil watches change.
 */
import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { PriceUtil } from '#ui/util/PriceUtil';
import { StringUtil } from '#ui/util/StringUtil';
import { Label } from '#ui/widgets/Label';
import { MoneyLine } from '#ui/widgets/MoneyLine';
import { PropsBaseGrid } from '#ui/widgets/PropsBaseGrid';
import { drawPrice } from '../shared/drawPrice';
import { tagPictureOf } from '../shared/tagPictureOf';
import { MallManager } from './MallManager';
import type { MallVo } from './MallVo';
import { MallZheItem } from './MallZheItem';

const SIZE = { width: 176, height: 214 };

/** One goods on the mall's shelves. A tap selects it for the buy panel. */
export class MallGoodsItem extends BaseContainer {
  /**
   * Undefined on the places left over at the end of the last shelf.
   */
  goods: MallVo | undefined;
  private grid: PropsBaseGrid;
  private nameLabel: Label;
  private price: MoneyLine;
  private badge: MallZheItem;
  private tag: Image;
  private frame: Image;

  /** Without goods it is hidden. */
  setData(goods: MallVo | undefined): void {
    this.goods = goods;
    this.visible = goods !== undefined;
    if (!goods) return;
    this.grid.setData(goods.itemTid, goods.itemCount);
    this.nameLabel.htmlText = StringUtil.getPropsName(goods.item?.colorName ?? '', 22);
    this.badge.setData(goods.cp);
    this.tag.source = tagPictureOf(goods.state);
    this.frame.visible = goods.id === MallManager.getInstance().selecteId;
    this.updatePrice();
  }

  protected override configUI(): void {
    // With touchChildren off a tap lands on the card itself, not on the grid or a label within it.
    this.set({ ...SIZE, touchChildren: false });
    this.add(new Image('mallSkin_json.goodsBg_png'), SIZE);
    this.nameLabel = this.add(new Label(), { y: 134, size: 22, horizontalCenter: 0 });
    this.grid = this.add(new PropsBaseGrid(), { y: 18, horizontalCenter: 0 });
    this.price = this.add(new MoneyLine(), { y: 168, horizontalCenter: 0 });
    this.tag = this.add(new Image(), { x: 2, y: 2 });
    this.badge = this.add(new MallZheItem(), { x: 32, y: 18 });
    // Added last, so that it is drawn over the other parts.
    this.frame = this.add(new Image('mallSkin_json.goodsFrame_png'), SIZE);
    this.onTap(this, () => {
      // The goods is read at the tap, since the same card is later filled with others.
      if (this.goods) MallManager.getInstance().selecteId = this.goods.id;
    });
  }

  protected override active(): void {
    for (const listener of PriceUtil.hearAmounts(this.updatePrice, this)) this.whileActive(listener);
  }

  private updatePrice(): void {
    // Amounts can change while the card stands empty, hence the check.
    if (this.goods) drawPrice(this.price, this.goods.payType, this.goods.price);
  }
}
