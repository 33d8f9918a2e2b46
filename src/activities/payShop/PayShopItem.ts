/*
 * Shows one good of a pay shop and turns a purchase into an event. The copy's look chooses between
 * the tile and the shelf form, and describe translates the good into what the base tile displays.
 * The event carries the shop's sort id, by which the right controller picks it up and sends the
 * request.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { GoodsTileBase, type TileGoods } from '#economy/GoodsTileBase';
import { tagPictureOf } from '#economy/shared/tagPictureOf';
import { Message } from '#ui/base/Message';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { PayShopItemVo } from './PayShopItemVo';
import type { PayShopCopy } from './PayShopRow';
import { word } from './payShopTexts';

/** One good with its price and its buy button, or sold out. Without a good the cell is hidden. */
export class PayShopItem extends GoodsTileBase<PayShopItemVo> {
  /** On a tile and on a shelf. */
  static readonly HEIGHT = { tile: 240, shelf: 250 };
  declare readonly copy: PayShopCopy;

  protected override get tileHeight(): number {
    return PayShopItem.HEIGHT[this.copy.look.hasShelves ? 'shelf' : 'tile'];
  }

  protected override createBuyButton(): SimpleButton {
    if (!this.copy.look.hasShelves) return super.createBuyButton();
    return new SimpleButton('btnSkin_json.btn_12_png', word('buy'));
  }

  protected override configUI(): void {
    super.configUI();
    if (this.copy.look.hasShelves) {
      const hook = new Image('mallSkin_json.gou_png').set({ horizontalCenter: 0, y: -14, touchable: false });
      // Index 1 puts the hook above the first child and beneath the others.
      this.addChildAt(hook, 1);
    }
  }

  protected override dataChanged(): void {
    super.dataChanged();
    // The last line of a shop may leave cells without a good, and those get no effect.
    if (this.data) this.grid.setOrangeEffect();
  }

  protected describe(good: PayShopItemVo): TileGoods {
    const { tid, num, cost, limit, buy, state, isSoldOut } = good;
    // A limit of 0 means unlimited, so nothing is shown. With a limit of 5 and 2 purchases left,
    // the text tells 2.
    const buysLeft = limit === 0 ? '' : word('buysLeft', buy);
    return { tid, num, price: word('price', cost), limit: buysLeft, tag: this.tagOf(state), isSoldOut };
  }

  /** Whether the shop still runs and the bag has room is the server's to say. */
  protected buy({ id, cost }: PayShopItemVo): void {
    const { Manager, look, sortId } = this.copy;
    // A score equal to the price is enough: at a cost of 100, 99 is refused and 100 is sent.
    // Nothing is deducted here; the score changes with the server's next state.
    if (Manager.getInstance().currScore < cost) Message.show(word(look.refusal));
    else GameDispatcher.getInstance().emit(EventName.SEND_PAY_SHOP_BUY, { sortId, id, times: 1 });
  }

  private tagOf(state: number): string {
    // The picture for state 2 varies by shop, while state 1 has the same one in each and any other
    // state has none.
    if (state === 2) return tagPictureOf(this.copy.look.secondTag);
    return state === 1 ? tagPictureOf(1) : '';
  }
}
