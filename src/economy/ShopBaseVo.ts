import { log } from '#core/lib/log';
import type { PropsConfigVo } from '#items/PropsConfigVo';
import { PropsManager } from '#items/PropsManager';

/** One goods of any shop: so many of an item for a price, perhaps with a limit. */
export abstract class ShopBaseVo {
  /** As `canBuyCount`. */
  static readonly NO_LIMIT = -1;

  id = 0;
  /** The money type of the price. */
  payType = 0;
  itemTid = 0;
  /** Items for one purchase. */
  itemCount = 0;
  /** The list price. */
  opPrice = 0;
  /** The reduced price; 0 or less for none. */
  cpPrice = 0;
  sort = 0;
  /** The tag on its cell; 0 for none. */
  state = 0;
  /** Purchases allowed; 0 or less for no limit. */
  maxBuy = 0;
  hasBuy = 0;

  static sortGood(this: void, a: Pick<ShopBaseVo, 'sort' | 'id'>, b: Pick<ShopBaseVo, 'sort' | 'id'>): number {
    return Math.sign(a.sort - b.sort || a.id - b.id);
  }

  /** The wire records whose items the tables know. The others can be neither shown nor bought, and are logged. */
  static withKnownItems<Wire extends { itemTid: number }>(records: readonly Wire[]): Wire[] {
    return records.filter(({ itemTid }) => {
      const isKnown = PropsManager.getInstance().getPropConfigData(itemTid) !== undefined;
      if (!isKnown) log.warn(`A goods is left out: the item ${itemTid} has no row`);
      return isKnown;
    });
  }

  protected static remainder(limit: number, bought: number): number {
    return limit > 0 ? Math.max(limit - bought, 0) : ShopBaseVo.NO_LIMIT;
  }

  /** What one purchase costs now. */
  get price(): number {
    return this.cpPrice > 0 ? this.cpPrice : this.opPrice;
  }

  /** Purchases left: 0 when sold out, `NO_LIMIT` without a limit. */
  get canBuyCount(): number {
    return ShopBaseVo.remainder(this.maxBuy, this.hasBuy);
  }

  get isSoldOut(): boolean {
    return this.canBuyCount === 0;
  }

  get item(): PropsConfigVo | undefined {
    return PropsManager.getInstance().getPropConfigData(this.itemTid);
  }

  abstract parseMsgData(record: never): this;

  /** Whether the player has come far enough to buy it; with `showMsg` a no says why. */
  isOpen(_showMsg = false): boolean {
    return true;
  }
}
