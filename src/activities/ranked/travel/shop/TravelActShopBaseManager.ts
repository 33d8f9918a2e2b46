import { ShopBaseVo } from '#economy/ShopBaseVo';
import { ShopManagerBase } from '#economy/ShopManagerBase';
import { StoreVo } from '#economy/store/StoreVo';
import { Emitter, eventType } from '#engine';
import type { M_BUY_GENERAL_SHOP, M_GENERAL_JOURNEY_SHOP } from '#protocol';
import type { TravelActBaseManager } from '../TravelActBaseManager';

/** The goods that an activity of the journeys sells for its score. */
export class TravelActShopBaseManager extends Emitter {
  static readonly UPDATE_DATA = ShopManagerBase.UPDATE_DATA;
  static readonly REQ_BUY = eventType<{ id: number; count: number }>('REQ_BUY');

  declare readonly copy: { Manager: { getInstance(): TravelActBaseManager } };
  /** As they are shown. */
  shopList: readonly StoreVo[] = [];
  /** Goods that a later list leaves out can still be confirmed. */
  private readonly goods = new Map<number, StoreVo>();

  get myScore(): number {
    return this.copy.Manager.getInstance().myScore;
  }

  parseStoreData({ myScore, shopList }: M_GENERAL_JOURNEY_SHOP): void {
    this.copy.Manager.getInstance().myScore = myScore;
    const goods = ShopBaseVo.withKnownItems(shopList).map((record) => new StoreVo().parseMsgData(record));
    for (const each of goods) this.goods.set(each.id, each);
    this.shopList = goods.sort(ShopBaseVo.sortGood);
    this.emit(TravelActShopBaseManager.UPDATE_DATA);
  }

  /** Returns the goods that were bought; nothing for unknown ones. */
  parseBuySucData({ id, num, myScore }: M_BUY_GENERAL_SHOP): StoreVo | undefined {
    this.copy.Manager.getInstance().myScore = myScore;
    const goods = this.getStoreVo(id.value);
    if (!goods) return undefined;
    goods.hasBuy += num.value;
    this.emit(TravelActShopBaseManager.UPDATE_DATA);
    return goods;
  }

  getStoreVo(id: number): StoreVo | undefined {
    return this.goods.get(id);
  }
}
