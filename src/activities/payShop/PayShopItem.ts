import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { tagPictureOf } from '#economy/shared/tagPictureOf';
import { Box, Shape } from '#engine';
import { PropsManager } from '#items/PropsManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Message } from '#ui/base/Message';
import { Label } from '#ui/widgets/Label';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { PayShopItemVo } from './PayShopItemVo';
import type { PayShopCopy } from './PayShopRow';
import { word } from './payShopTexts';

const WIDTH = 191;
const GRID = { x: 51, y: 43, scale: 0.8 };
const QUIET = 0xa58d70;

/** One good with its price and its buy button, or sold out. Without a good the cell is hidden. */
export class PayShopItem extends BaseItemRenderer<PayShopItemVo | undefined> {
  /** On a tile and on a shelf. */
  static readonly HEIGHT = { tile: 240, shelf: 250 };
  declare readonly copy: PayShopCopy;
  private nameLabel: Label;
  private grid: PropsGrid;
  private price: Label;
  private buysLeft: Label;
  private tag: Image;
  private cover: Box;
  private buyButton: SimpleButton;

  protected override configUI(): void {
    const { hasShelves } = this.copy.look;
    const height = PayShopItem.HEIGHT[hasShelves ? 'shelf' : 'tile'];
    this.set({ width: WIDTH, height });
    this.add(new Image('mallSkin_json.goodsBg_png'), { width: WIDTH, height });
    if (hasShelves) this.add(new Image('mallSkin_json.gou_png'), { horizontalCenter: 0, y: -14, touchable: false });
    this.add(new Image('mallSkin_json.nameBg_png'), { x: 5, y: 6, width: 181, height: 32 });
    this.nameLabel = this.add(new Label(), { horizontalCenter: 0, y: 11, size: 18 });
    this.grid = this.add(new PropsGrid(), GRID);
    this.price = this.add(new Label(), { horizontalCenter: 0, y: 137, size: 20, textColor: 0xf3e4c2 });
    this.buysLeft = this.add(new Label(), { horizontalCenter: 0, y: 161, size: 18, textColor: QUIET });
    this.tag = this.add(new Image(), { x: 2, y: 2, touchable: false });
    this.cover = this.add(new Box(), { width: WIDTH, height, touchable: false });
    this.cover.add(new Shape()).rect(0, 0, WIDTH, height, { fill: 0x000000, alpha: 0.3 });
    this.cover.add(new Image('storeSkin_json.sellFlag_png'), { horizontalCenter: 0, y: 48 });
    this.buyButton = hasShelves
      ? new SimpleButton('btnSkin_json.btn_12_png', word('buy'))
      : new SimpleButton('btnTxtSkin_json.btn_buy_png');
    this.onTap(this.add(this.buyButton, { horizontalCenter: 0, bottom: 8, width: 108, height: 50 }), this.onTapHandler);
  }

  protected override dataChanged(): void {
    const { data: good } = this;
    this.visible = good !== undefined;
    if (!good) return;
    this.nameLabel.htmlText = PropsManager.getInstance().getPropConfigData(good.tid)?.colorName ?? '';
    this.grid.setData(good.tid, good.num);
    this.grid.setOrangeEffect();
    this.price.htmlText = word('price', good.cost);
    this.buysLeft.htmlText = good.limit === 0 ? '' : word('buysLeft', good.buy);
    this.tag.source = this.tagOf(good.state);
    this.cover.visible = good.isSoldOut;
    this.buyButton.visible = !good.isSoldOut;
  }

  private tagOf(state: number): string {
    if (state === 2) return tagPictureOf(this.copy.look.secondTag);
    return state === 1 ? tagPictureOf(1) : '';
  }

  /** Whether the shop still runs and the bag has room is the server's to say. */
  private onTapHandler(): void {
    const { Manager, look, sortId } = this.copy;
    if (!this.data) return;
    const { id, cost } = this.data;
    if (Manager.getInstance().currScore < cost) Message.show(word(look.refusal));
    else GameDispatcher.getInstance().emit(EventName.SEND_PAY_SHOP_BUY, { sortId, id, times: 1 });
  }
}
