import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { eventType } from '#engine';
import {
  type M_REFRESH_STORE,
  type M_STORE_BUY,
  type M_STORE_DATA,
  type M_STORE_REFRESH_CONFIG,
  MoneyType,
} from '#protocol';
import { ShopBaseVo } from '../ShopBaseVo';
import { ShopManagerBase } from '../ShopManagerBase';
import { StoreBaseVo } from './StoreBaseVo';
import { StoreConst } from './StoreConst';
import { StoreVo } from './StoreVo';

/** They lie in the bag, so spending them raises no `CHANGE_MONEY` by itself. */
const BAG_CURRENCIES: readonly number[] = [MoneyType.GOD_EQUIP, MoneyType.GOD_CLOTH];

const goodsKey = (store: number, id: number) => `${store}_${id}`;
const redrawMoney = () => RoleManager.getInstance().roleInfo.emit(RoleVo.CHANGE_MONEY);

/** The goods and the refresh terms of all refreshing stores. Its `type` is the store that the shop window shows. */
export class StoreManager extends ShopManagerBase {
  static readonly UPDATE_CONFIG = eventType('UPDATE_CONFIG');
  static readonly UPDATE_REFRESH = eventType('UPDATE_REFRESH');

  /** For the rest of the run, a refresh for gold does not ask first. */
  todayNoTips = false;
  private terms = new Map<number, StoreBaseVo>();
  private readonly lists = new Map<number, StoreVo[]>();
  /** Also those of replaced lists: the reply to a purchase may come after a refresh. */
  private readonly goods = new Map<string, StoreVo>();

  static getInstance(): StoreManager {
    return singleton(StoreManager);
  }

  get selecteStoreList(): readonly StoreVo[] {
    return this.getStoreListByType(this.type);
  }

  parseConfigData({ storeRefreshConfig }: M_STORE_REFRESH_CONFIG): void {
    this.terms = new Map(storeRefreshConfig.map((record) => [record.type.value, new StoreBaseVo(record)]));
    this.emit(StoreManager.UPDATE_CONFIG);
  }

  parseStoreData({ type, storeInfoList }: M_STORE_DATA): void {
    const list = ShopBaseVo.withKnownItems(storeInfoList).map((record) => new StoreVo().parseMsgData(record));
    this.lists.set(type.value, list);
    for (const goods of list) this.goods.set(goodsKey(type.value, goods.id), goods);
    this.emit(StoreManager.UPDATE_DATA);
  }

  parseBuySucData({ storeType, storeId, num }: M_STORE_BUY): void {
    const goods = this.getStoreVo(storeType.value, storeId);
    if (!goods) return;
    goods.hasBuy += num.value;
    this.emit(StoreManager.UPDATE_DATA);
    if (BAG_CURRENCIES.includes(goods.payType)) redrawMoney();
  }

  parseRefreshSucData({ storeType }: M_REFRESH_STORE): void {
    const terms = this.terms.get(storeType.value);
    if (!terms) return;
    if (terms.freeCount > 0) terms.freeCount--;
    if (terms.maxCount > 0) terms.maxCount--;
    this.emit(StoreManager.UPDATE_REFRESH);
    this.emit(StoreManager.UPDATE_CONFIG);
    if (StoreConst.refreshesByItemOnly(terms.type)) redrawMoney();
  }

  getStoreBaseVoByType(store: number): StoreBaseVo | undefined {
    return this.terms.get(store);
  }

  getStoreVo(store: number, id: number): StoreVo | undefined {
    return this.goods.get(goodsKey(store, id));
  }

  /** In the server's order. */
  getStoreListByType(store: number): readonly StoreVo[] {
    return this.lists.get(store) ?? [];
  }

  /** Swaps a goods of the store shown with the one at `index`, if it has both. It stays there until the next list. */
  moveGoods(id: number, index: number): void {
    const list = this.lists.get(this.type) ?? [];
    const from = list.findIndex((goods) => goods.id === id);
    if (from >= 0 && index < list.length) [list[from], list[index]] = [list[index], list[from]];
  }
}
