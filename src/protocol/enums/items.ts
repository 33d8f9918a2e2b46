import type { ValueOf } from './ValueOf';

export const BagType = { BAG: 1, MASTER: 2, MASTER_VIEW: 3, BUILD_VIEW: 4, NONE: 5 } as const;
export type BagType = ValueOf<typeof BagType>;

/** The smelting pages, and the options of the automatic selection. */
export const SmeltConst = {
  PAGE_EQUIP: 1,
  PAGE_HORSE: 2,
  PAGE_MASTER_DEBRIS: 3,
  PAGE_EQUIP_DEBRIS: 4,
  PAGE_HORSE_DEBRIS: 5,
  PAGE_MASTER: 6,
  PAGE_SUB_MASTER: 7,
  PAGE_SUB_MASTER_DEBRIS: 8,
  PAGE_GOD_EQUIP: 9,
  PAGE_SOUL: 10,
  /** Up to 6: that quality. */
  CHECK_1: 1,
  CHECK_2: 2,
  CHECK_3: 3,
  CHECK_4: 4,
  CHECK_5: 5,
  CHECK_6: 6,
  /** Things that were grown. */
  CHECK_7: 7,
  /** Things that were never grown. */
  CHECK_8: 8,
} as const;

/** The mall's pages. */
export const MallConst = {
  VIEW_PAGE_GOLD: 1,
  VIEW_PAGE_COIN: 2,
  VIEW_PAGE_EQUIP: 3,
  VIEW_PAGE_WAR: 4,
  VIEW_PAGE_FOOD: 5,
  VIEW_PAGE_HONOR: 6,
  VIEW_PAGE_DREAM: 7,
  VIEW_PAGE_BIWU: 8,
  VIEW_PAGE_TRIAL: 9,
  VIEW_PAGE_MELEE_MONEY: 99,
} as const;

/** The refreshing stores. */
export const StoreConst = {
  VIEW_INDEX_SOUL: 1,
  VIEW_INDEX_HORSE: 2,
  VIEW_INDEX_TUPO: 3,
  VIEW_INDEX_ROYAL_PALACE: 4,
  VIEW_INDEX_GOD_EQUIP: 5,
  VIEW_INDEX_MELEE_MONEY: 6,
  VIEW_INDEX_SUB_MASTER: 7,
  VIEW_INDEX_GOD_CLOTH: 8,
} as const;
