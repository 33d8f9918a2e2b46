import type { ValueOf } from './ValueOf';

export const RechargeType = { GOLD: 1, GIFT: 2, FUND: 3, MONTH_CARD: 4 } as const;
export type RechargeType = ValueOf<typeof RechargeType>;

/** Travels as text. `PROPS` is no pay item: it marks a choose-one gift in the item table. */
export const GiftSubType = {
  DIRECTBUY: 'DIRECTBUY',
  PRIVILEGE: 'PRIVILEGE',
  TOTEM: 'TOTEM',
  FESTIVAL: 'FESTIVAL',
  MONTH: 'MONTH',
  WEEK: 'WEEK',
  DICE: 'DICE',
  DICE_2: 'DICE_2',
  DICE_3: 'DICE_3',
  DICE_4: 'DICE_4',
  DUP_GENERAL: 'DUP_GENERAL',
  DUP_GENERAL_2: 'DUP_GENERAL_2',
  DUP_GENERAL_3: 'DUP_GENERAL_3',
  DUP_GENERAL_4: 'DUP_GENERAL_4',
  DUP_GENERAL_5: 'DUP_GENERAL_5',
  DUP_GENERAL_6: 'DUP_GENERAL_6',
  DUP_GENERAL_7: 'DUP_GENERAL_7',
  EXPEDITION: 'EXPEDITION',
  DNF: 'DNF',
  PROPS: 'PROPS',
} as const;
export type GiftSubType = ValueOf<typeof GiftSubType>;

/** Travels as text. */
export const FundSubType = { INVEST: 'INVEST' } as const;
export type FundSubType = ValueOf<typeof FundSubType>;

export const PRIVILEGE_TYPE = { MASTER: 1, MONTHCARD: 2, PLAYER: 3, XIULIAN: 4, DNF: 5 } as const;
export type PRIVILEGE_TYPE = ValueOf<typeof PRIVILEGE_TYPE>;

/** `HAS_BUY`: bought, and its award waits. */
export const PRIVILEGE_STATE = { UN_BUY: 0, HAS_BUY: 1, ACTIVE: 2 } as const;
export type PRIVILEGE_STATE = ValueOf<typeof PRIVILEGE_STATE>;

/** A reward tier: target not met, claimable, claimed. */
export const ReceiveState = { UnReceive: 0, CanReceive: 1, HasReceive: 2 } as const;
export type ReceiveState = ValueOf<typeof ReceiveState>;

/** An award of the three first-pay offers: not due, claimable, claimed. */
export const FirstPayState = { UnReach: 0, CanRec: 1, HasRec: 2 } as const;
export type FirstPayState = ValueOf<typeof FirstPayState>;

export const PayTierFlag = { UNCLAIMED: 0, CLAIMED: 1 } as const;
export type PayTierFlag = ValueOf<typeof PayTierFlag>;

/** In progress, claimable, claimed. */
export const TaskConst = { TASK_STATE_0: 0, TASK_STATE_1: 1, TASK_STATE_2: 2 } as const;

/** An entry of the daily activeness; the list is in this order. */
export const ActiveState = { CLAIMABLE: 0, IN_PROGRESS: 1, CLAIMED: 2 } as const;

/** In progress, claimable, claimed. */
export const AchievementConst = {
  ACHIEVEMENT_STATE_0: 0,
  ACHIEVEMENT_STATE_1: 1,
  ACHIEVEMENT_STATE_2: 2,
  /** The kind whose progress the client reads from the campaign map. */
  ACHIEVEMENT_TYPE_CITYMAP: 1,
} as const;

export const CityTaxConst = { TYPE_COIN: 1, TYPE_FOOD: 2 } as const;

/** `PRAETORIUM` exists on the client only; messages name it by the building id 0. */
export const InteriorBuildingType = { EMPTY: 0, FARMLAND: 1, HOUSE: 2, GRANARY: 3, BANK: 4, PRAETORIUM: 999 } as const;
export type InteriorBuildingType = ValueOf<typeof InteriorBuildingType>;

/** What a VIP level can raise: the keys of its `power`. Each value is a count that is added to a feature's own. */
export const VipConst = {
  KEY_ZHAOMU: 1,
  KEY_STORE_SOUL: 2,
  KEY_STORE_HORSE: 3,
  KEY_DUP_MONEY: 4,
  KEY_DUP_STEP: 5,
  KEY_DUP_EXP: 6,
  KEY_JING_JI: 7,
  KEY_DUP_DAN: 8,
  KEY_DUP_HERO_OPEN: 9,
  KEY_DUP_HERO_NUM: 10,
  KEY_DUP_EXPEDITION: 11,
  KEY_DUP_GENERAL_OPEN: 12,
  KEY_DUP_GENERAL_NUM: 13,
  KEY_DUP_CRUSADE_NUM: 16,
  KEY_DUP_XIULIAN_NUM: 17,
  KEY_STORE_TUPO: 18,
  KEY_DUP_COMPETITION_NUM: 19,
  KEY_STORE_SUB_MASTER: 22,
  KEY_DUP_BAOJIA: 23,
} as const;
