import { MoneyType, StoreConst as Store } from '#protocol';
import { VipConst } from '#welfare/vip/VipConst';
import { VipManager } from '#welfare/vip/VipManager';
import { ShopBaseVo } from '../ShopBaseVo';
import { type Word, word } from './storeTexts';

/** The royal palace's store and the melee's have none of these. */
const KINDS = new Map<number, { title: Word; moneyType: MoneyType; vipKey?: number }>([
  [Store.VIEW_INDEX_SOUL, { title: 'soulStore', moneyType: MoneyType.SOUL, vipKey: VipConst.KEY_STORE_SOUL }],
  [
    Store.VIEW_INDEX_HORSE,
    { title: 'horseStore', moneyType: MoneyType.HORSE_ESSENCE, vipKey: VipConst.KEY_STORE_HORSE },
  ],
  [Store.VIEW_INDEX_TUPO, { title: 'tupoStore', moneyType: MoneyType.TUPO, vipKey: VipConst.KEY_STORE_TUPO }],
  [Store.VIEW_INDEX_GOD_EQUIP, { title: 'godEquipStore', moneyType: MoneyType.GOD_EQUIP }],
  [
    Store.VIEW_INDEX_SUB_MASTER,
    { title: 'subMasterStore', moneyType: MoneyType.SOUL, vipKey: VipConst.KEY_STORE_SUB_MASTER },
  ],
  [Store.VIEW_INDEX_GOD_CLOTH, { title: 'godClothStore', moneyType: MoneyType.GOD_CLOTH }],
]);

/** The refreshing stores. */
export const StoreConst = {
  ...Store,
  sortGood: ShopBaseVo.sortGood,

  getTabNameByType(store: number): string {
    const kind = KINDS.get(store);
    return kind ? word(kind.title) : '';
  },

  /** The currency that the bar shows beside gold; -1 for none. */
  getMoneyTypeByType: (store: number): number => KINDS.get(store)?.moneyType ?? -1,

  getVipAddNumByType(store: number): number {
    const key = KINDS.get(store)?.vipKey;
    return key ? VipManager.getInstance().getPowerNumByCurrentLvl(key) : 0;
  },

  /** These take no gold for a refresh, and their refresh item is their currency. */
  refreshesByItemOnly: (store: number) => store === Store.VIEW_INDEX_GOD_EQUIP || store === Store.VIEW_INDEX_GOD_CLOTH,
} as const;
