import { SoundUtil } from '#core/lib/SoundUtil';
import { BagManager } from '#items/BagManager';
import { PropsConst } from '#items/PropsConst';
import { Message } from '#ui/base/Message';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import type { ShopBaseVo } from '../ShopBaseVo';

const word = languageTexts({ bought: 321, bagFull: 325, soldOut: 344 });

const PURCHASE_SOUND = '10007';

const isQuantity = (count: number) => Number.isInteger(count) && count >= 1 && count <= PropsConst.MAX_REQUEST_COUNT;

/**
 * Whether so many purchases may be asked for; a no tells the player why. The count is not compared with what is left:
 * the server decides that.
 * @param refusal a shop's own reason against it, which comes before the common ones.
 */
export function mayBuy(goods: ShopBaseVo, count: number, refusal = ''): boolean {
  if (!isQuantity(count)) return false;
  if (refusal) return refuse(refusal);
  if (goods.isSoldOut) return refuse(word('soldOut'));
  if (!MoneyUtil.judgeNeedMoneyCountByType(goods.payType, goods.price * count, true)) return false;
  return !BagManager.getInstance().isFull || refuse(word('bagFull'));
}

/** Tells the player what so many purchases have brought. Goods that the client does not hold pass in silence. */
export function announcePurchase(goods: ShopBaseVo | undefined, count = 1): void {
  const item = goods?.item;
  if (!item) return;
  Message.show(word('bought') + HtmlUtil.quality(`${item.name}x${count * goods.itemCount}`, item.color));
  SoundUtil.playEffectSound(PURCHASE_SOUND);
}

function refuse(reason: string): false {
  Message.show(reason);
  return false;
}
