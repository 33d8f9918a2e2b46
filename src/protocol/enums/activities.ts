import type { ValueOf } from './ValueOf';

/** The operating activities that the server lists; there is no 2. */
export const OperationActivityBaseConst = {
  DailyPay: 1,
  DailyConsume: 3,
  ActivityConsume: 4,
  ActivityPay: 5,
  ActivityPayShop: 6,
  FamousPub: 7,
  NationalLogin: 8,
  NationalDailyPay: 9,
  NationalTotalDayPay: 10,
  NationalTotalPay: 11,
  NationalGift: 12,
  NationalExchange: 13,
  DoubleTwelveLogin: 14,
  DoubleTwelveDailyPay: 15,
  DoubleTwelveTotalDayPay: 16,
  DoubleTwelveTotalPay: 17,
  DoubleTwelveGift: 18,
  DoubleTwelveExchange: 19,
} as const;

/** The tabs of the operation hub, in their order. */
export const OPENATION_ACTIVITY_TYPE = {
  TOTAL_PAY: 1,
  TOTAL_CONSUME: 2,
  FAMOUS_PUB: 3,
  TOTAL_DAY_PAY: 4,
  DAILY_PAY: 5,
} as const;
export type OPENATION_ACTIVITY_TYPE = ValueOf<typeof OPENATION_ACTIVITY_TYPE>;

/** A gift that is bought by a payment and then claimed. Every activity's gifts count alike. */
export const GiftState = { UN_BUY: 0, HAS_BUY: 1, HAS_REC: 2 } as const;
export type GiftState = ValueOf<typeof GiftState>;
export const DICE_GIFT_STATE = GiftState;
export type DICE_GIFT_STATE = GiftState;
export const DNF_GIFT_STATE = GiftState;
export type DNF_GIFT_STATE = GiftState;
export const DUP_GENERAL_GIFT_STATE = GiftState;
export type DUP_GENERAL_GIFT_STATE = GiftState;
export const EXPEDITION_GIFT_STATE = GiftState;
export type EXPEDITION_GIFT_STATE = GiftState;

/** The kinds of square of the dice board, by the box that lies there. */
export const DICE_BOX_TYPE = { EMPTY_BOX: 0, SMALL_BOX: 1, MIDLE_BOX: 2, BIG_BOX: 3 } as const;
export type DICE_BOX_TYPE = ValueOf<typeof DICE_BOX_TYPE>;

/** Not the order of `ReceiveState`. */
export const SevenTargetState = { CanReceive: 0, UnReceive: 1, HasReceive: 2 } as const;
export type SevenTargetState = ValueOf<typeof SevenTargetState>;

export const GOLD_EGG_TYPE = { GOLD: 1, SILVER: 2, COPPER: 3 } as const;
export type GOLD_EGG_TYPE = ValueOf<typeof GOLD_EGG_TYPE>;

export const FamousPubLogType = { All: 0, Own: 1 } as const;
export type FamousPubLogType = ValueOf<typeof FamousPubLogType>;

export const MazeTileType = { EMPTY: 0, BOX: 1, DOOR: 2 } as const;
export type MazeTileType = ValueOf<typeof MazeTileType>;

/** Covered, uncovered, finished. */
export const MazeTileState = { DEACTIVE: 0, ACTIVE: 1, FIN: 2 } as const;
export type MazeTileState = ValueOf<typeof MazeTileState>;

/** The item that uncovers a tile, in each copy of the maze. */
export const MazeConst = { MAZE_ITEM_TID: 136043 } as const;
export const MazeConst_2 = { MAZE_ITEM_TID: 136044 } as const;
