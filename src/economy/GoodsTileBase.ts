/*
 * Builds and draws a narrow goods tile that does not depend on the shape of its goods. A subclass
 * turns its goods into a `TileGoods` through `describe`; `dataChanged` calls that for new data and
 * spreads the result over the parts made in `configUI`. A tap on the button hands the current
 * goods back to the subclass through `buy`.
 */
import { Image } from '#core/lib/Image';
import { Box, Shape } from '#engine';
import { PropsManager } from '#items/PropsManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Label } from '#ui/widgets/Label';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';

const WIDTH = 191;
const HEIGHT = 240;
const GRID = { x: 51, y: 43, scale: 0.8 };
/** How far the ribbon in the corner pushes the name aside. */
const BESIDE_TAG = 14;

/** What a tile shows of its goods. The texts are marked up; an empty one is left out. */
export interface TileGoods {
  tid: number;
  num: number;
  price: string;
  limit: string;
  /** The picture in the corner. */
  tag: string;
  isSoldOut: boolean;
}

/** The base of a narrow goods cell, with a buy button or sold out. Without goods the cell is hidden. */
export abstract class GoodsTileBase<Goods> extends BaseItemRenderer<Goods | undefined> {
  buyButton: SimpleButton;
  protected price: Label;
  protected limit: Label;
  protected grid: PropsGrid;
  private nameLabel: Label;
  private tag: Image;
  private cover: Box;

  /**
   * Used while the tile is built, so an override must not depend on the goods.
   */
  protected get tileHeight(): number {
    return HEIGHT;
  }

  protected abstract describe(goods: Goods): TileGoods;

  protected abstract buy(goods: Goods): void;

  protected createBuyButton(): SimpleButton {
    return new SimpleButton('btnTxtSkin_json.btn_buy_png');
  }

  protected override configUI(): void {
    const height = this.tileHeight;
    this.set({ width: WIDTH, height });
    this.add(new Image('mallSkin_json.goodsBg_png'), { width: WIDTH, height });
    this.add(new Image('mallSkin_json.nameBg_png'), { x: 5, y: 6, width: 181, height: 32 });
    this.nameLabel = this.add(new Label(), { horizontalCenter: 0, y: 11, size: 18 });
    this.grid = this.add(new PropsGrid(), GRID);
    this.price = this.add(new Label(), { horizontalCenter: 0, y: 137, size: 20, textColor: 0xf3e4c2 });
    this.limit = this.add(new Label(), { horizontalCenter: 0, y: 161, size: 18, textColor: 0xa58d70 });
    this.tag = this.add(new Image(), { x: 2, y: 2, touchable: false });
    this.cover = this.add(new Box(), { width: WIDTH, height, touchable: false });
    this.cover.add(new Shape()).rect(0, 0, WIDTH, height, { fill: 0x000000, alpha: 0.3 });
    this.cover.add(new Image('storeSkin_json.sellFlag_png'), { horizontalCenter: 0, y: 48 });
    // Placed from the lower edge, unlike the labels: at height 240 its top is at 240 - 8 - 50 =
    // 182, and a taller tile moves it down while the price and limit stay.
    this.buyButton = this.add(this.createBuyButton(), { horizontalCenter: 0, bottom: 8, width: 108, height: 50 });
    // Reads `this.data` at the moment of the tap, so a tile that was given other goods buys what
    // it shows now.
    this.onTap(this.buyButton, () => this.data !== undefined && this.buy(this.data));
  }

  protected override dataChanged(): void {
    const { data: goods } = this;
    this.visible = goods !== undefined;
    if (goods === undefined) return;
    const { tid, num, price, limit, tag, isSoldOut } = this.describe(goods);
    // An item without a config row leaves the name empty instead of failing.
    this.nameLabel.htmlText = PropsManager.getInstance().getPropConfigData(tid)?.colorName ?? '';
    this.grid.setData(tid, num);
    this.price.htmlText = price;
    this.limit.htmlText = limit;
    this.tag.source = tag;
    // An empty `tag` is falsy and puts the name back in the middle, undoing the shift from earlier
    // goods.
    this.nameLabel.horizontalCenter = tag ? BESIDE_TAG : 0;
    // Cover and button are opposites, so a sold-out tile offers nothing to buy.
    this.cover.visible = isSoldOut;
    this.buyButton.visible = !isSoldOut;
  }
}
