import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { eventType } from '#engine';
import type { M_SHOP_BUY, M_SHOP_DATA, ShopDataSocketVo } from '#protocol';
import { ShopBaseVo } from '../ShopBaseVo';
import { ShopManagerBase } from '../ShopManagerBase';
import { MallConst } from './MallConst';
import { MallVo } from './MallVo';

const itemKey = (page: number, itemTid: number) => `${page}_${itemTid}`;

/** The goods of all the mall's pages, the page that the shop window shows, and the goods that the next purchase buys. */
export class MallManager extends ShopManagerBase {
  static readonly SELECTE_CHANGE = eventType('selecte_change');
  static readonly GOODS_PER_LINE = 3;

  private readonly byId = new Map<number, MallVo>();
  /** A goods stays listed on the page where it first came. */
  private readonly byPage = new Map<number, MallVo[]>();
  private readonly byItem = new Map<string, MallVo>();
  private selectedId = 0;

  static getInstance(): MallManager {
    return singleton(MallManager);
  }

  /** 0 for none. Every shop that sells a page of the mall writes it before its purchase. */
  get selecteId(): number {
    return this.selectedId;
  }

  set selecteId(id: number) {
    if (id === this.selectedId) return;
    this.selectedId = id;
    this.emit(MallManager.SELECTE_CHANGE);
  }

  get selecteMallVo(): MallVo | undefined {
    return this.byId.get(this.selectedId);
  }

  get selecteMallList(): MallVo[] {
    return this.getMallListByType(this.type);
  }

  get lines(): number {
    return Math.ceil(this.selecteMallList.length / MallManager.GOODS_PER_LINE);
  }

  /** The message may carry only some goods; it never removes any. */
  parseMallData({ shopData }: M_SHOP_DATA): void {
    for (const record of ShopBaseVo.withKnownItems(shopData)) this.take(record);
    this.emit(MallManager.UPDATE_DATA);
  }

  parseBuySucData({ shopId, num }: M_SHOP_BUY): void {
    const goods = this.byId.get(shopId);
    if (!goods) return;
    goods.dayBuy += num.value;
    goods.weekBuy += num.value;
    this.emit(MallManager.UPDATE_DATA);
  }

  getMallVoById(id: number): MallVo | undefined {
    return this.byId.get(id);
  }

  /** The goods that the player's level lets him see, in their order. */
  getMallListByType(page: number): MallVo[] {
    const level = RoleManager.getInstance().roleInfo.playerLvl;
    const goods = this.byPage.get(page) ?? [];
    return goods.filter(({ minLv, maxLv }) => minLv <= level && level < maxLv).sort(MallConst.sortGood);
  }

  /** Of several that sell the item on that page, the one received last. */
  getMallVoByTid(itemTid: number, page: number = MallConst.VIEW_PAGE_GOLD): MallVo | undefined {
    return this.byItem.get(itemKey(page, itemTid));
  }

  private take(record: ShopDataSocketVo): void {
    const goods = this.byId.get(record.id) ?? this.create(record);
    // Refilled with another item, it must no longer give the price of the old one.
    const oldKey = itemKey(goods.type, goods.itemTid);
    if (this.byItem.get(oldKey) === goods) this.byItem.delete(oldKey);
    goods.parseMsgData(record);
    this.byItem.set(itemKey(goods.type, goods.itemTid), goods);
  }

  private create({ id, type }: ShopDataSocketVo): MallVo {
    const goods = new MallVo();
    this.byId.set(id, goods);
    this.byPage.set(type.value, [...(this.byPage.get(type.value) ?? []), goods]);
    return goods;
  }
}
