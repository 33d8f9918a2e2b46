import type { ValueOf } from './ValueOf';

export const BagType = { BAG: 1, MASTER: 2, MASTER_VIEW: 3, BUILD_VIEW: 4, NONE: 5 } as const;
export type BagType = ValueOf<typeof BagType>;

/** The qualities of items and generals. */
export const ColorType = { WHITE: 1, GREEN: 2, BLUE: 3, VIOLET: 4, ORANGE: 5, RED: 6 } as const;
export type ColorType = ValueOf<typeof ColorType>;

export const PropsType = {
  EQUIP: 1,
  DEBRIS: 2,
  NORMAL: 3,
  SUB_MASTER_CARD: 4,
  MASTER_CARD: 5,
  JEWEL: 6,
  GIFT: 7,
  VIRTUAL: 8,
  MATERIAL: 9,
} as const;
export type PropsType = ValueOf<typeof PropsType>;

export const PropsEquipSubType = {
  WEAPON: 1,
  CLOTH: 2,
  JADE: 3,
  BOOK: 4,
  HORSE: 5,
  GOD_WEAPON: 6,
  SUB_WEAPON: 11,
  SUB_CLOTH: 12,
  SUB_JADE: 13,
  SUB_BOOK: 14,
  GOD_CLOTH: 15,
} as const;
export type PropsEquipSubType = ValueOf<typeof PropsEquipSubType>;

export const DebrisSubType = { MASTER: 1, SUB_MASTER: 2, EQUIP: 3, HORSE: 4 } as const;
export type DebrisSubType = ValueOf<typeof DebrisSubType>;

// A NORMAL item takes its sub type from any of the next three, so their numbers must not overlap.

export const PropsVirtualSubType = {
  GOLD_COIN: 1,
  SILVER_COIN: 2,
  FOOD_GRASS: 3,
  HONOR: 4,
  FEATS: 5,
  VIP_INTEGRAL: 6,
  MASTER_STAR: 7,
  PLAYER_EXP: 8,
} as const;
export type PropsVirtualSubType = ValueOf<typeof PropsVirtualSubType>;

export const PropsNormalSubType = { MASTER_EXP: 11, HORSE_EXP: 12, SUB_MASTER_BOOK: 13 } as const;
export type PropsNormalSubType = ValueOf<typeof PropsNormalSubType>;

/** `FEATS_CARD` is the sub type of a NORMAL item. */
export const PropsMaterialSubType = {
  EQUIP: 21,
  MASTER: 22,
  HORSE: 23,
  MINOR_MASTER: 24,
  COUNSELLOR: 25,
  FEATS_CARD: 26,
} as const;
export type PropsMaterialSubType = ValueOf<typeof PropsMaterialSubType>;

/** The general's country. */
export const PropsMasterCardSubType = { WEI: 1, SHU: 2, WU: 3, QUN: 4 } as const;
export type PropsMasterCardSubType = ValueOf<typeof PropsMasterCardSubType>;

export const JewelType = { FORCE: 1, INTELLECT: 2, COMMAND: 3, LIFE: 4 } as const;
export type JewelType = ValueOf<typeof JewelType>;

/** What debris composes into. */
export const ComposeDebrisType = {
  EQUIP: 1,
  HORSE: 2,
  MASTER: 3,
  RANDOM_MASTER: 4,
  SUB_MASTER: 5,
  RANDOM_SUB_MASTER: 6,
} as const;
export type ComposeDebrisType = ValueOf<typeof ComposeDebrisType>;

/** What using an item does; the comments give its `effectList`. */
export const UseEffectType = {
  /** [general tid] */
  ADD_GENERAL: 1,
  /** [sub-general tid] */
  ADD_SUB_MASTER: 2,
  /** [award package id], of which the player picks one entry */
  ADD_SELECT_PROPS_GIFT: 3,
  /** [gift id] */
  ADD_GIFT: 4,
  /** [experience per item] */
  ADD_GENERAL_EXP: 5,
  /** [feats per item] */
  ADD_MASTER_FEATS: 6,
  /** [money type, amount per item] */
  ADD_MONEY: 7,
  /** [amount per item] */
  ADD_VIP_EXP: 8,
} as const;
export type UseEffectType = ValueOf<typeof UseEffectType>;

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

/** How the refresh of a store is paid. */
export const StoreRefreshType = { FREE: 1, ITEM: 2, GOLD: 3 } as const;
export type StoreRefreshType = ValueOf<typeof StoreRefreshType>;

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

/** The advance step from which a mount may fly up. */
export const STEP_FLY_UP = 5;
