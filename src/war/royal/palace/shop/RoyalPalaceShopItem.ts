/*
 * Turns the store's data into a tile of the palace's shop and sends the request to buy. The base
 * class calls for two things: describe gives it what to show, and buy says what happens on a
 * purchase. The tile does not change its own goods; a purchase leaves as an event.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GoodsTileBase, type TileGoods } from '#economy/GoodsTileBase';
import { tagPictureOf } from '#economy/shared/tagPictureOf';
import type { StoreVo } from '#economy/store/StoreVo';
import { StoreConst } from '#protocol';
import { Message } from '#ui/base/Message';
import { ColorUtil } from '#ui/util/ColorUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { word } from '../palaceTexts';

/** The tag of each state that has one. */
const TAGS: Readonly<Record<number, number>> = { 1: 1, 2: 4 };

/** One goods of the palace's shop. */
export class RoyalPalaceShopItem extends GoodsTileBase<StoreVo> {
  protected override configUI(): void {
    super.configUI();
    this.price.textColor = this.limit.textColor = ColorUtil.ORANGE_NUM;
  }

  /**
   * A maxBuy of 0 shows no limit; otherwise the purchases left are shown. State 1 gets tag 4's
   * neighbour in TAGS, tag 1, state 2 gets tag 4, and other states get 0.
   */
  protected describe({ itemTid, itemCount, price, maxBuy, canBuyCount, state, isSoldOut }: StoreVo): TileGoods {
    return {
      tid: itemTid,
      num: itemCount,
      price: word('price', price),
      limit: maxBuy === 0 ? '' : word('buysLeft', canBuyCount),
      tag: tagPictureOf(TAGS[state] ?? 0),
      isSoldOut,
    };
  }

  protected buy({ id, payType, price, isSoldOut }: StoreVo): void {
    if (isSoldOut) Message.show(word('soldOut'));
    else if (MoneyUtil.judgeNeedMoneyCountByType(payType, price, true)) {
      // The same goods id is sent with the store it belongs to, one piece for each press.
      const type = StoreConst.VIEW_INDEX_ROYAL_PALACE;
      GameDispatcher.getInstance().emit(EventName.STORE_BUY_REQ, { id, count: 1, type });
    }
  }
}
