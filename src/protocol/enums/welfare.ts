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

export const PayTierFlag = { UNCLAIMED: 0, CLAIMED: 1 } as const;
export type PayTierFlag = ValueOf<typeof PayTierFlag>;

/** In progress, claimable, claimed. */
export const TaskConst = { TASK_STATE_0: 0, TASK_STATE_1: 1, TASK_STATE_2: 2 } as const;

/** In progress, claimable, claimed. */
export const AchievementConst = { ACHIEVEMENT_STATE_0: 0, ACHIEVEMENT_STATE_1: 1, ACHIEVEMENT_STATE_2: 2 } as const;

export const CityTaxConst = { TYPE_COIN: 1, TYPE_FOOD: 2 } as const;

/** `PRAETORIUM` exists on the client only; messages name it by the building id 0. */
export const InteriorBuildingType = { EMPTY: 0, FARMLAND: 1, HOUSE: 2, GRANARY: 3, BANK: 4, PRAETORIUM: 999 } as const;
export type InteriorBuildingType = ValueOf<typeof InteriorBuildingType>;
